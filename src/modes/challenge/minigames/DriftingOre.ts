import { Component, type Node, type Vec2 } from '@/engine';
import { type OreField, type OreRow, REACH } from './OreField';

interface OreData {
  oreId: number;
  /** It comes in later. */
  bJoinRoe: boolean;
}

const WHOLE = 10_000;
/** How far out an ore is gone. */
const MARGIN = 100;

/** An ore of a game with a hook: it drifts across the field, and back in from the other side. */
export abstract class DriftingOre<Row extends OreRow = OreRow> extends Component {
  protected abstract readonly field: OreField<Row>;
  private data: OreData | null = null;
  /** What it does in a second; null while it lies still. */
  private velocity: Vec2 | null = null;
  private bEnterScene = false;

  setData(data: OreData): void {
    this.data = data;
    const scale = this.row.scale / WHOLE;
    this.node.setScale(scale, scale, 1);
    this.show(this.row);
  }

  protected abstract show(row: Row): void;

  /** The node whose size is that of the picture. */
  protected get picture(): Node {
    return this.node;
  }

  get row(): Row {
    return this.field.getCfgByOreId(this.getOreId());
  }

  getOreId(): number {
    return this.data?.oreId ?? 0;
  }

  getOreR(): number {
    const { width, height } = this.picture;
    return (Math.min(width, height) / 2) * this.node.scaleX;
  }

  /** Sets off from there. */
  startAction(position: Vec2, angle: number): void {
    const { move_speed, join_speed_min, join_speed_max } = this.row;
    const speed = this.data?.bJoinRoe ? join_speed_min + Math.random() * (join_speed_max - join_speed_min) : move_speed;
    const end = this.field.getOreDestPosition(position, angle);
    const seconds = REACH / speed;
    this.velocity = { x: (end.x - position.x) / seconds, y: (end.y - position.y) / seconds };
    this.bEnterScene = false;
    this.node.setPosition(position.x, position.y);
    this.node.angle = angle;
  }

  stopAction(): void {
    this.velocity = null;
  }

  /** The game moves its ores, so that they rest with it. */
  step(seconds: number): void {
    if (!this.velocity) return;
    const { node, velocity } = this;
    node.setPosition(node.x + velocity.x * seconds, node.y + velocity.y * seconds);
    if (!this.field.isOutSceneRect(node, MARGIN)) this.bEnterScene = true;
    else if (this.bEnterScene) this.startAction({ x: node.x, y: -node.y }, 180 - node.angle);
  }
}

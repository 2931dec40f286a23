import { Component, component, type Node, type NodeData, Prefab, type Rect, type Vec3 } from '@/engine';
import { BezierMove } from '@/ui/motion/BezierMove';
import '@/ui/map/MapDrag';
import type { StarPath } from './pvpColstarCfgMgr';
import { type AttackPath, pvpColstarData } from './pvpColstarData';

declare module '@/engine/core/node' {
  interface Node {
    readonly $AttackArrows: AttackArrows;
  }
}

type Curve = readonly [from: Vec3, control1: Vec3, control2: Vec3, to: Vec3];
interface Way {
  curve: Curve;
  /** What of the map it takes up. */
  room: Rect;
}

/** In units of the map per second. */
const SPEED = 100;
/** Some arrows go one behind the other, each fainter than the one before; in seconds. */
const TRAIN = [1, 2, 3, 0];
const BETWEEN_ARROWS = 0.16;
const BETWEEN_TRAINS = 2;
const OPACITY: Readonly<Record<number, number>> = { 1: 255, 2: 195, 3: 135, 0: 75 };

/**
 * Arrows along the ways on which the player's teams can attack, on a layer of a map that is dragged. They run where the
 * window shows them.
 */
@component('AttackArrows')
export class AttackArrows extends Component {
  static readonly settings = ['arrow'];

  arrow: NodeData | null = null;
  private readonly ways = new Map<string, Way>();
  private readonly idle: Node[] = [];

  onEnable(): void {
    this.schedule(this.send, BETWEEN_TRAINS);
    this.send();
  }

  onDisable(): void {
    for (const pathId of this.ways.keys()) BezierMove.stopByTag(pathId);
  }

  /** Runs by itself now and then; screens call it when teams have moved or points have changed hands. */
  updateEnableAtkPaths(): void {
    const paths: Record<string, AttackPath> = pvpColstarData.isAcitivyTime() ? pvpColstarData.getSelfAtkPaths() : {};
    for (const pathId of [...this.ways.keys()]) {
      if (pathId in paths) continue;
      this.ways.delete(pathId);
      BezierMove.stopByTag(pathId);
    }
    for (const { pathId, path } of Object.values(paths)) {
      if (!this.ways.has(pathId)) this.ways.set(pathId, { curve: curveOf(path), room: roomOf(path) });
    }
  }

  private send(): void {
    this.updateEnableAtkPaths();
    for (const pathId of this.ways.keys()) this.sendAlong(pathId);
  }

  private sendAlong(pathId: string): void {
    const { curve, room } = this.ways.get(pathId)!;
    if (!this.node.parent!.$MapDrag.inSight.isSeen(room)) {
      BezierMove.stopByTag(pathId);
      return;
    }
    for (const [i, order] of TRAIN.entries()) {
      this.scheduleOnce(() => this._moveArrow(pathId, order, curve), i * BETWEEN_ARROWS);
    }
  }

  /** Unless the way is gone by now. */
  private _moveArrow(pathId: string, order: number, [from, control1, control2, to]: Curve): void {
    if (!this.ways.has(pathId)) return;
    const arrow = this.idle.pop() ?? this.makeArrow();
    arrow.active = true;
    arrow.opacity = OPACITY[order] ?? 255;
    arrow.position = from;
    const mover = new BezierMove(from, control1, control2, to);
    mover.setTag(pathId);
    mover.moveNode(arrow, SPEED, () => {
      if (!arrow.isValid) return;
      arrow.active = false;
      this.idle.push(arrow);
    });
  }

  private makeArrow(): Node {
    const arrow = Prefab.within(this.arrow!).instantiate();
    this.node.addChild(arrow);
    return arrow;
  }
}

const curveOf = (path: StarPath): Curve => {
  const at = (i: number): Vec3 => ({ x: path[i], y: path[i + 1], z: 0 });
  return [at(0), at(2), at(4), at(6)];
};

/** A curve stays among its four points. */
function roomOf(path: StarPath): Rect {
  const [xs, ys] = [0, 1].map((axis) => path.filter((_, i) => i % 2 === axis)) as [number[], number[]];
  const [x, y] = [Math.min(...xs), Math.min(...ys)];
  return { x, y, width: Math.max(...xs) - x, height: Math.max(...ys) - y };
}

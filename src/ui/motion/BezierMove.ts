import { type Node, type Vec3, vec3 } from '@/engine';
import { type Tween, tween } from '@/engine/tween';

/** A point of the curve with the length of the way to it. */
interface Milestone extends Vec3 {
  /** From the point before. */
  readonly addLen: number;
  readonly totalLen: number;
}

const SEGMENTS = 50;
const DEFAULT_TAG = 'default';

/**
 * Moves nodes along a curve at constant speed, each turned to where it goes.
 *
 *     new BezierMove(from, control1, control2, to).moveNode(arrow, 200, () => arrow.destroy());
 */
export class BezierMove {
  /** Those that may be moving. */
  static instances: BezierMove[] = [];

  readonly posArr: readonly Milestone[];
  readonly totalLen: number;
  /** How far the node has come, 0 to 1. */
  readonly tweenObj = { num: 0 };
  cbEnd: (() => void) | null = null;
  tag = DEFAULT_TAG;
  private tween: Tween<{ num: number }> | null = null;
  /** The milestone that comes next. */
  private next = 1;

  constructor(
    readonly p1: Vec3,
    control1: Vec3,
    control2: Vec3,
    readonly p2: Vec3,
    segments = SEGMENTS,
  ) {
    this.posArr = milestones([p1, control1, control2, p2], Math.max(2, segments || SEGMENTS));
    this.totalLen = this.posArr.at(-1)!.totalLen;
  }

  /** Stops every mover of that tag; what waited for their ends is told. */
  static stopByTag(tag: string | number): void {
    for (const mover of BezierMove.instances.toReversed()) if (mover.tag === String(tag)) mover.stopMoveNode();
  }

  setTag(tag: string | number): void {
    if (tag !== '') this.tag = String(tag);
  }

  getTag(): string {
    return this.tag;
  }

  /** The node should stand at the start already; `speed` is in units per second. */
  moveNode(node: Node, speed: number, onEnd?: () => void): void {
    if (!node?.isValid) return;
    this.tween?.stop();
    this.cbEnd = onEnd ?? null;
    if (!BezierMove.instances.includes(this)) BezierMove.instances.push(this);
    node.angle = this.getAngleByTwoPos(this.posArr[0], this.posArr[1]);
    const duration = this.totalLen / speed;
    const follow = ({ num }: { num: number }): void => {
      if (num === 0 || !node.isValid) return;
      const now = this.getPosition(duration, num);
      node.angle = this.getAngleByTwoPos(node.position, now);
      node.position = now;
    };
    this.tweenObj.num = 0;
    this.tween = tween(this.tweenObj)
      .to(duration, { num: 1 }, { onUpdate: follow })
      .call(() => this.end())
      .start();
  }

  stopMoveNode(): void {
    this.tween?.stop();
    this.end();
  }

  /** The place after that part of the way. */
  getPosition(_duration: number, ratio: number): Vec3 {
    if (ratio === 0) return { ...this.p1 };
    if (ratio >= 1) return { ...this.p2 };
    const length = this.totalLen * ratio;
    // Nodes go on from where they were.
    if (length < this.posArr[this.next - 1].totalLen) this.next = 1;
    while (this.posArr[this.next].totalLen < length) this.next++;
    const from = this.posArr[this.next - 1];
    const to = this.posArr[this.next];
    const part = to.addLen === 0 ? 0 : (length - from.totalLen) / to.addLen;
    return vec3(from.x + (to.x - from.x) * part, from.y + (to.y - from.y) * part, from.z + (to.z - from.z) * part);
  }

  /** The direction from one place to another: 0 is to the right, 90 up. */
  getAngleByTwoPos(from: Vec3, to: Vec3): number {
    return ((Math.atan2(to.y - from.y, to.x - from.x) * 180) / Math.PI + 360) % 360;
  }

  /** An end that somebody waits for also ends all movers without a tag of their own. */
  private end(): void {
    BezierMove.instances = BezierMove.instances.filter((mover) => mover !== this);
    const { cbEnd } = this;
    this.cbEnd = null;
    if (!cbEnd) return;
    cbEnd();
    BezierMove.stopByTag(DEFAULT_TAG);
  }
}

function milestones([p1, c1, c2, p2]: readonly Vec3[], segments: number): Milestone[] {
  const list: Milestone[] = [{ x: p1.x, y: p1.y, z: p1.z, addLen: 0, totalLen: 0 }];
  for (let k = 1; k <= segments; k++) {
    const t = k / segments;
    const s = 1 - t;
    const at = (axis: 'x' | 'y' | 'z'): number =>
      s ** 3 * p1[axis] + 3 * s * s * t * c1[axis] + 3 * s * t * t * c2[axis] + t ** 3 * p2[axis];
    const before = list[k - 1];
    const point = vec3(at('x'), at('y'), at('z'));
    const addLen = Math.hypot(point.x - before.x, point.y - before.y, point.z - before.z);
    list.push({ ...point, addLen, totalLen: before.totalLen + addLen });
  }
  return list;
}

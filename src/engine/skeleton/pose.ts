import { type Color, rgba, type Vec2 } from '../core/values';
import type { Attachment, BoneRest, SkeletonData, SlotRest } from './skeleton-data';

const RADIANS = Math.PI / 180;

/** A bone of one skeleton. Its own values are relative to the parent and may be written; the world ones follow. */
export class Bone {
  readonly name: string;
  private px: number;
  private py: number;
  private angle: number;
  private sx: number;
  private sy: number;
  private strength = 0;
  /** a, b, c, d and the origin: where the axes and the origin lie in the skeleton's space. */
  private readonly world = new Float64Array(6);

  constructor(
    readonly rest: BoneRest,
    readonly parent: Bone | null,
    private readonly target: Bone | null,
    private readonly pose: Pose,
  ) {
    this.name = rest.name;
    this.px = rest.x;
    this.py = rest.y;
    this.angle = rest.rotation;
    this.sx = rest.scaleX;
    this.sy = rest.scaleY;
  }

  get x(): number {
    return this.px;
  }
  set x(value: number) {
    if (value === this.px) return;
    this.px = value;
    this.pose.touch();
  }

  get y(): number {
    return this.py;
  }
  set y(value: number) {
    if (value === this.py) return;
    this.py = value;
    this.pose.touch();
  }

  /** Degrees, counter-clockwise. */
  get rotation(): number {
    return this.angle;
  }
  set rotation(value: number) {
    if (value === this.angle) return;
    this.angle = value;
    this.pose.touch();
  }

  get scaleX(): number {
    return this.sx;
  }
  set scaleX(value: number) {
    if (value === this.sx) return;
    this.sx = value;
    this.pose.touch();
  }

  get scaleY(): number {
    return this.sy;
  }
  set scaleY(value: number) {
    if (value === this.sy) return;
    this.sy = value;
    this.pose.touch();
  }

  /** How far the bone turns to the one that it aims at, 0 to 1. */
  get aim(): number {
    return this.strength;
  }
  set aim(value: number) {
    if (value === this.strength) return;
    this.strength = value;
    this.pose.touch();
  }

  get worldX(): number {
    return this.matrix[4];
  }
  get worldY(): number {
    return this.matrix[5];
  }
  get a(): number {
    return this.matrix[0];
  }
  get b(): number {
    return this.matrix[1];
  }
  get c(): number {
    return this.matrix[2];
  }
  get d(): number {
    return this.matrix[3];
  }

  /** The transform into the skeleton's space, of the pose as it is now: x' = a·x + c·y + worldX, y' = b·x + d·y + worldY. */
  get matrix(): Float64Array {
    this.pose.settle();
    return this.world;
  }

  /** A point of the skeleton's space in this bone's space. */
  worldToLocal(point: Vec2): Vec2 {
    return localPoint(this.matrix, point.x, point.y);
  }

  /** Follows the parent, whose world transform must be right already. */
  follow(): void {
    const angle = this.strength > 0 && this.target ? this.aimed(this.target) : this.angle;
    const cos = Math.cos(angle * RADIANS);
    const sin = Math.sin(angle * RADIANS);
    const own = this.world;
    const up = this.parent?.world;
    if (!up) {
      own[0] = cos * this.sx;
      own[1] = sin * this.sx;
      own[2] = -sin * this.sy;
      own[3] = cos * this.sy;
      own[4] = this.px;
      own[5] = this.py;
      return;
    }
    own[0] = (up[0] * cos + up[2] * sin) * this.sx;
    own[1] = (up[1] * cos + up[3] * sin) * this.sx;
    own[2] = (up[2] * cos - up[0] * sin) * this.sy;
    own[3] = (up[3] * cos - up[1] * sin) * this.sy;
    own[4] = up[0] * this.px + up[2] * this.py + up[4];
    own[5] = up[1] * this.px + up[3] * this.py + up[5];
  }

  private aimed(target: Bone): number {
    const at = this.parent
      ? localPoint(this.parent.world, target.world[4], target.world[5])
      : { x: target.world[4], y: target.world[5] };
    const wanted = Math.atan2(at.y - this.py, at.x - this.px) / RADIANS;
    const turn = (wanted - this.angle) % 360;
    // The short way round.
    return this.angle + this.strength * (turn > 180 ? turn - 360 : turn < -180 ? turn + 360 : turn);
  }
}

function localPoint(m: Float64Array, x: number, y: number): Vec2 {
  const dx = x - m[4];
  const dy = y - m[5];
  const det = m[0] * m[3] - m[1] * m[2];
  // A bone scaled to nothing has no inside: all points are its origin.
  if (det === 0) return { x: 0, y: 0 };
  return { x: (dx * m[3] - dy * m[2]) / det, y: (dy * m[0] - dx * m[1]) / det };
}

/** A place in the drawing order that shows one picture at a time. */
export class Slot {
  readonly name: string;
  readonly color: Color = rgba();
  /**
   * Carries the picture's unit square, (0, 0) at its top left and (1, 1) at its bottom right, into the skeleton's
   * space: x' = m0·x + m2·y + m4, y' = m1·x + m3·y + m5. Without a picture it leads all to one point. Refilled in place.
   */
  readonly matrix = new Float32Array(6);
  private shown: Attachment | null;

  constructor(
    readonly rest: SlotRest,
    readonly bone: Bone,
    private readonly pose: Pose,
  ) {
    this.name = rest.name;
    this.shown = rest.attachment;
    Object.assign(this.color, rest.color);
  }

  get attachment(): Attachment | null {
    return this.shown;
  }
  set attachment(value: Attachment | null) {
    if (value === this.shown) return;
    this.shown = value;
    this.pose.looks++;
    this.pose.touch();
  }

  tint(r: number, g: number, b: number, a: number): void {
    const color = this.color;
    if (color.r === r && color.g === g && color.b === b && color.a === a) return;
    color.r = r;
    color.g = g;
    color.b = b;
    color.a = a;
    this.pose.looks++;
    this.pose.touch();
  }

  /** Places the picture on the bone, whose world transform must be right already. */
  follow(): void {
    const out = this.matrix;
    if (!this.shown) {
      out.fill(0);
      return;
    }
    const bone = this.bone.matrix;
    const own = this.shown.matrix;
    for (let i = 0; i < 6; i += 2) {
      out[i] = bone[0] * own[i] + bone[2] * own[i + 1];
      out[i + 1] = bone[1] * own[i] + bone[3] * own[i + 1];
    }
    out[4] += bone[4];
    out[5] += bone[5];
  }
}

/** The bones and slots of one skeleton as they stand now. */
export class Pose {
  readonly bones: readonly Bone[];
  /** In drawing order. */
  readonly slots: readonly Slot[];
  /** Something was written since the animations were last applied. */
  touched = true;
  /** Grows whenever a slot shows another picture or colour. */
  looks = 0;
  private bonesStale = true;
  private slotsStale = true;
  private drawn = 0;

  constructor(data: SkeletonData) {
    const bones: Bone[] = [];
    const at = (index: number) => bones[index] ?? null;
    for (const rest of data.bones) bones.push(new Bone(rest, at(rest.parent), at(rest.aimAt), this));
    this.bones = bones;
    this.slots = data.slots.map((rest) => new Slot(rest, bones[rest.bone], this));
  }

  touch(): void {
    this.touched = this.bonesStale = this.slotsStale = true;
  }

  /** Brings the world transforms of all bones up to date. */
  settle(): void {
    if (!this.bonesStale) return;
    this.bonesStale = false;
    for (const bone of this.bones) bone.follow();
  }

  /** Makes the slots ready for drawing. The number that it returns grows whenever they look different. */
  refresh(): number {
    if (this.slotsStale) {
      this.settle();
      this.slotsStale = false;
      for (const slot of this.slots) slot.follow();
      this.drawn++;
    }
    return this.drawn;
  }
}

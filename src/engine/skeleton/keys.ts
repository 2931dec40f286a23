/*
 * Turns the keys of an animation into timelines that pose bones and slots. Numeric keys are
 * sampled at a time and then blended by weight from the value the property has now, so the order
 * in which timelines act on the same property matters. Resetting ignores that value and restores
 * the rest pose. Timelines hold an index and look the bone or slot up in the pose they are given.
 */
import { hex } from '../core/values';
import type { Curve, SlotKeys } from './data';
import type { Bone, Pose, Slot } from './pose';
import type { Attachment } from './skeleton-data';

/** The keys of one property of one bone or slot. */
export interface Timeline {
  /** Moves the property from what it is towards its value at that time, by a weight from 0 to 1. */
  apply(pose: Pose, time: number, weight: number): void;
  /** Puts the property back to rest. */
  reset(pose: Pose): void;
}

/** A property that numbers move: how a key's values act on it, and how it rests. */
interface Channel {
  /**
   * How many numbers a key holds between its time and its curve.
   */
  readonly size: number;
  apply(bone: Bone, value: readonly number[], weight: number): void;
  reset(bone: Bone): void;
}

/**
 * Full weight returns the target itself, free of rounding from the subtraction.
 */
const toward = (from: number, to: number, weight: number): number => (weight === 1 ? to : from + (to - from) * weight);

export const boneChannels = {
  rotate: {
    size: 1,
    apply(bone, [degrees], weight) {
      // Angles blend as plain numbers, without seeking the shorter way round: with rest 60, key 8
      // and weight 0.5, a bone at 60 goes to 64.
      bone.rotation = toward(bone.rotation, bone.rest.rotation + degrees, weight);
    },
    reset(bone) {
      bone.rotation = bone.rest.rotation;
    },
  },
  translate: {
    size: 2,
    apply(bone, [x, y], weight) {
      bone.x = toward(bone.x, bone.rest.x + x, weight);
      bone.y = toward(bone.y, bone.rest.y + y, weight);
    },
    reset(bone) {
      bone.x = bone.rest.x;
      bone.y = bone.rest.y;
    },
  },
  scale: {
    size: 2,
    apply(bone, [x, y], weight) {
      // Keys are factors: rest scale 2 and key 1.5 aim for 3.
      bone.scaleX = toward(bone.scaleX, bone.rest.scaleX * x, weight);
      bone.scaleY = toward(bone.scaleY, bone.rest.scaleY * y, weight);
    },
    reset(bone) {
      bone.scaleX = bone.rest.scaleX;
      bone.scaleY = bone.rest.scaleY;
    },
  },
  aim: {
    size: 1,
    apply(bone, [strength], weight) {
      bone.aim = toward(bone.aim, strength, weight);
    },
    reset(bone) {
      bone.aim = 0;
    },
  },
} satisfies Record<string, Channel>;

const curves: Record<Curve, (t: number) => number> = {
  linear: (t) => t,
  smooth: (t) => t * t * (3 - 2 * t),
  in: (t) => t * t,
  out: (t) => t * (2 - t),
  // Holds the earlier key's values; the jump comes when `at` moves on to the next key.
  step: () => 0,
};

/** Reused by every sampling: the values are consumed at once. */
const sampled = [0, 0, 0, 0];

/** Keyed numbers: each key has its time, `size` values and the curve to the next one. */
class Samples {
  private readonly times: number[] = [];
  private readonly values: number[] = [];
  private readonly curves: ((t: number) => number)[] = [];

  constructor(private readonly size: number) {}

  add(time: number, values: readonly number[], curve: Curve = 'linear'): void {
    this.times.push(time);
    this.values.push(...values);
    this.curves.push(curves[curve]);
  }

  /**
   * Before the first key and after the last, both offsets meet and that key's values hold. With
   * linear keys 0 at second 0 and 8 at second 1, time 0.5 gives 4. Of keys at the same time the
   * last one wins, and the division never meets a zero span, because the next key is strictly
   * later than `time`.
   */
  at(time: number): readonly number[] {
    const { times, values, size } = this;
    let next = 0;
    while (next < times.length && times[next] <= time) next++;
    const from = Math.max(next - 1, 0) * size;
    const to = Math.min(next, times.length - 1) * size;
    const way = from === to ? 0 : this.curves[next - 1]((time - times[next - 1]) / (times[next] - times[next - 1]));
    for (let i = 0; i < size; i++) sampled[i] = values[from + i] + (values[to + i] - values[from + i]) * way;
    return sampled;
  }
}

export type BoneKey = readonly [time: number, ...values: (number | Curve | undefined)[]];

export class BoneTimeline implements Timeline {
  private readonly samples: Samples;

  constructor(
    private readonly bone: number,
    private readonly channel: Channel,
    keys: readonly BoneKey[],
  ) {
    const { size } = channel;
    this.samples = new Samples(size);
    for (const [time, ...rest] of keys) {
      // The curve follows the values: `[1, 8, 'smooth']` with size 1 gives 8 and `smooth`. Without
      // one, `add` falls back to linear.
      this.samples.add(time, rest.slice(0, size) as number[], rest[size] as Curve | undefined);
    }
  }

  apply(pose: Pose, time: number, weight: number): void {
    this.channel.apply(pose.bones[this.bone], this.samples.at(time), weight);
  }

  reset(pose: Pose): void {
    this.channel.reset(pose.bones[this.bone]);
  }
}

export class ColorTimeline implements Timeline {
  private readonly samples = new Samples(4);

  constructor(
    private readonly slot: number,
    keys: NonNullable<SlotKeys['color']>,
  ) {
    for (const [time, text, curve] of keys) {
      const color = hex(text);
      this.samples.add(time, [color.r, color.g, color.b, color.a], curve);
    }
  }

  apply(pose: Pose, time: number, weight: number): void {
    const [r, g, b, a] = this.samples.at(time);
    const slot = pose.slots[this.slot];
    const now = slot.color;
    // All four channels are read before `tint` runs, so it may change the colour in place.
    slot.tint(toward(now.r, r, weight), toward(now.g, g, weight), toward(now.b, b, weight), toward(now.a, a, weight));
  }

  reset(pose: Pose): void {
    const slot = pose.slots[this.slot];
    const { r, g, b, a } = slot.rest.color;
    slot.tint(r, g, b, a);
  }
}

/** Pictures can't be mixed: they change with the animation's first frame and go with its last. */
export class AttachmentTimeline implements Timeline {
  constructor(
    private readonly slot: number,
    private readonly keys: readonly (readonly [time: number, picture: Attachment | null])[],
  ) {}

  /**
   * Takes the last key that is not later than `time`, whatever the weight; before the first key
   * the rest picture shows. With "glow" at 0.3 and null at 0.8, time 0.5 shows the glow and 0.8
   * empties the slot.
   */
  apply(pose: Pose, time: number): void {
    const slot: Slot = pose.slots[this.slot];
    let picture = slot.rest.attachment;
    for (const [from, shown] of this.keys) if (from <= time) picture = shown;
    slot.attachment = picture;
  }

  reset(pose: Pose): void {
    const slot = pose.slots[this.slot];
    slot.attachment = slot.rest.attachment;
  }
}

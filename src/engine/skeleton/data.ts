/**
 * The file format of a skeleton: one JSON file and one picture that holds all its parts.
 *
 * Space is y up, angles are degrees counter-clockwise, times are seconds. What is left out has its natural value,
 * so that a small skeleton stays small:
 *
 * ```json
 * {
 *   "image": "lamp.png",
 *   "regions": { "foot": [0, 0, 60, 20], "arm": [0, 20, 80, 16], "glow": [0, 36, 64, 64] },
 *   "bones": [
 *     { "name": "root" },
 *     { "name": "arm", "parent": "root", "y": 10, "rotation": 60 }
 *   ],
 *   "slots": [
 *     { "name": "foot", "bone": "root", "attachment": "foot" },
 *     { "name": "arm", "bone": "arm", "attachment": "arm" },
 *     { "name": "light", "bone": "arm", "blend": "add" }
 *   ],
 *   "attachments": { "arm": { "x": 40 }, "glow": { "x": 80 } },
 *   "animations": {
 *     "idle": { "bones": { "arm": { "rotate": [[0, 0, "smooth"], [1, 8, "smooth"], [2, 0]] } } },
 *     "skill0": {
 *       "duration": 1,
 *       "slots": { "light": { "attachment": [[0.3, "glow"], [0.8, null]], "color": [[0.3, "#ffffff"], [0.8, "#ffffff00"]] } },
 *       "events": [[0.3, "hit", "1"], [0.8, "hit_end"]]
 *     }
 *   }
 * }
 * ```
 */
export interface SkeletonFile {
  /** Address of the picture, relative to this file; a `data:` address spares its request. */
  image: string;
  /** Parts of the picture in pixels from its top left: x, y, width, height. */
  regions: Record<string, [x: number, y: number, width: number, height: number]>;
  /** Every bone stands after its parent. */
  bones: BoneFile[];
  /** In drawing order, the first one at the back. */
  slots: SlotFile[];
  /** Only for pictures that don't simply lie centred on their bone: a region is an attachment of its own name. */
  attachments?: Record<string, AttachmentFile>;
  animations: Record<string, AnimationFile>;
}

/** Rest pose of a bone, in the space of its parent. */
export interface BoneFile {
  name: string;
  parent?: string;
  x?: number;
  y?: number;
  rotation?: number;
  scaleX?: number;
  scaleY?: number;
  /**
   * A bone that this one points its x axis at, as far as the `aim` keys of the running animations say. Code moves
   * that target to make a weapon follow an enemy. It must be listed before this bone.
   */
  aimAt?: string;
}

export interface SlotFile {
  name: string;
  bone: string;
  /** The picture at rest; none leaves the slot empty until an animation or code fills it. */
  attachment?: string;
  color?: HexColor;
  blend?: BlendMode;
}

/** A picture's centre, turn and size in the space of its slot's bone. */
export interface AttachmentFile {
  /** Defaults to the region with the attachment's own name. */
  region?: string;
  x?: number;
  y?: number;
  rotation?: number;
  /** Defaults to the region's size. */
  width?: number;
  height?: number;
}

export interface AnimationFile {
  /** At least, and by default, the time of the last key or event. */
  duration?: number;
  bones?: Record<string, BoneKeys>;
  slots?: Record<string, SlotKeys>;
  /** In the order of time. */
  events?: [time: number, name: string, text?: string][];
}

/** Keys in the order of time, relative to the rest pose. Each may name the curve that leads to the next one. */
export interface BoneKeys {
  /** Degrees added to the rest rotation; more than a full turn is kept. */
  rotate?: [time: number, degrees: number, curve?: Curve][];
  /** Added to the rest position. */
  translate?: [time: number, x: number, y: number, curve?: Curve][];
  /** Multiplied with the rest scale. */
  scale?: [time: number, x: number, y: number, curve?: Curve][];
  /** How far the bone turns to its `aimAt`: 0 not at all, 1 fully. */
  aim?: [time: number, strength: number, curve?: Curve][];
}

export interface SlotKeys {
  /** Replaces the slot's colour. */
  color?: [time: number, color: HexColor, curve?: Curve][];
  /** Replaces the slot's picture from that time on; null empties the slot. */
  attachment?: [time: number, name: string | null][];
}

/** "#rrggbb" or "#rrggbbaa". */
export type HexColor = string;

/** `smooth` eases both ends, `in` starts slowly, `out` ends slowly, `step` jumps at the next key. */
export type Curve = 'linear' | 'smooth' | 'in' | 'out' | 'step';

export type BlendMode = 'normal' | 'add' | 'multiply' | 'screen';

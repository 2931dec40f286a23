import { Asset, type AssetFile } from '../assets/asset';
import { beside, files, type Picture } from '../assets/files';
import { SpriteFrame } from '../assets/SpriteFrame';
import { type Color, hex } from '../core/values';
import type { AnimationFile, AttachmentFile, BlendMode, SkeletonFile } from './data';
import { AttachmentTimeline, type BoneKey, BoneTimeline, boneChannels, ColorTimeline, type Timeline } from './keys';

/** Bones are named by their place in the list, -1 for none. */
export interface BoneRest {
  readonly name: string;
  /**
   * Smaller than the bone's own index, so a walk through the list in order settles a parent before
   * its children. The same holds for `aimAt`.
   */
  readonly parent: number;
  readonly aimAt: number;
  readonly x: number;
  readonly y: number;
  readonly rotation: number;
  readonly scaleX: number;
  readonly scaleY: number;
}

export interface SlotRest {
  readonly name: string;
  readonly bone: number;
  readonly attachment: Attachment | null;
  /**
   * A Slot copies it into a colour of its own, so tinting leaves this one alone.
   */
  readonly color: Readonly<Color>;
  readonly blend: BlendMode;
}

/** A picture that a slot can show. */
export interface Attachment {
  readonly name: string;
  /** The part of the skeleton's picture, in pixels from its top left. */
  readonly region: { readonly x: number; readonly y: number; readonly width: number; readonly height: number };
  /** Carries the unit square, (0, 0) at the picture's top left, into the space of the slot's bone. */
  readonly matrix: readonly number[];
}

export interface SkeletonEvent {
  readonly time: number;
  readonly name: string;
  readonly stringValue: string;
}

export interface Animation {
  readonly name: string;
  /**
   * Seconds, and at least the time of the last key or event, whatever the file declares.
   */
  readonly duration: number;
  /**
   * They are built with the indexes of bones and slots and get the pose handed in when applied, so
   * one animation can serve several poses.
   */
  readonly timelines: readonly Timeline[];
  readonly events: readonly SkeletonEvent[];
}

/** What all skeletons made from one file share. */
export class SkeletonData extends Asset {
  static readonly extension = 'json';

  readonly bones: readonly BoneRest[];
  readonly slots: readonly SlotRest[];
  /** The one picture that holds all parts. */
  readonly frame: SpriteFrame;
  private readonly attachments = new Map<string, Attachment>();
  private readonly animations = new Map<string, Animation>();
  /**
   * Kept apart from the real ones, so that `findAnimation` still answers null for these names and
   * `animationNames` does not list them.
   */
  private readonly missing = new Map<string, Animation>();

  /** Throws an error that says what is wrong with the file. */
  constructor(
    file: SkeletonFile,
    readonly name = '',
    picture: Picture = { width: 0, height: 0, source: null },
  ) {
    super();
    this.frame = new SpriteFrame(picture);
    this.bones = this.readBones(file);
    // A region is first a picture under its own name, at its pixel size and centred on the bone.
    // An entry of the same name then replaces it, so the order of these two loops matters.
    for (const region of Object.keys(file.regions)) this.addAttachment(region, {}, file);
    for (const [name, entry] of Object.entries(file.attachments ?? {})) this.addAttachment(name, entry, file);
    this.slots = file.slots.map((slot) => ({
      name: slot.name,
      bone: this.indexOf('bone', this.bones, slot.bone),
      attachment: this.picture(slot.attachment),
      color: hex(slot.color ?? '#ffffff'),
      blend: slot.blend ?? 'normal',
    }));
    for (const [name, entry] of Object.entries(file.animations)) {
      this.animations.set(name, this.readAnimation(name, entry));
    }
  }

  static async read({ path, url, need }: AssetFile): Promise<SkeletonData> {
    const file = (await files.json(url, need)) as SkeletonFile;
    const picture = await files.picture(beside(url, file.image), need);
    // The path 'spine/lamp' gives the name 'lamp'. A path without a slash is kept whole, as -1 + 1
    // starts the cut at 0.
    return new SkeletonData(file, path.slice(path.lastIndexOf('/') + 1), picture);
  }

  dispose(): void {
    this.frame.dispose();
  }

  get animationNames(): string[] {
    return [...this.animations.keys()];
  }

  findAnimation(name: string): Animation | null {
    return this.animations.get(name) ?? null;
  }

  /** Stands in for an animation that does not exist: no keys, no length. Says so once. */
  animationOrNothing(name: string): Animation {
    const found = this.animations.get(name) ?? this.missing.get(name);
    if (found) return found;
    console.warn(`Skeleton "${this.name}" has no animation "${name}"; it has ${this.animationNames.join(', ')}.`);
    const nothing: Animation = { name, duration: 0, timelines: [], events: [] };
    this.missing.set(name, nothing);
    return nothing;
  }

  findAttachment(name: string): Attachment | null {
    return this.attachments.get(name) ?? null;
  }

  /**
   * A bone that names itself or a later one throws, which also rules out cycles.
   */
  private readBones(file: SkeletonFile): BoneRest[] {
    const bones: BoneRest[] = [];
    // Looked up among the earlier ones only, so that one pass places them all.
    const earlier = (name?: string) => (name === undefined ? -1 : this.indexOf('earlier bone', bones, name));
    for (const { name, parent, aimAt, x = 0, y = 0, rotation = 0, scaleX = 1, scaleY = 1 } of file.bones) {
      bones.push({ name, parent: earlier(parent), aimAt: earlier(aimAt), x, y, rotation, scaleX, scaleY });
    }
    return bones;
  }

  private addAttachment(name: string, entry: AttachmentFile, file: SkeletonFile): void {
    const region = file.regions[entry.region ?? name];
    if (!region) throw this.error(`attachment "${name}" has no region`);
    const [left, top, pixelsWide, pixelsHigh] = region;
    const { x = 0, y = 0, rotation = 0, width = pixelsWide, height = pixelsHigh } = entry;
    const cos = Math.cos((rotation * Math.PI) / 180);
    const sin = Math.sin((rotation * Math.PI) / 180);
    const right = [cos * width, sin * width];
    // Down is minus y, as the skeleton's y points up. With x 5, rotation 90 and a size of 10 by
    // 10, `right` is (0, 10) and `down` is (10, 0). The top left corner is the centre minus half
    // of both, (0, -5), which puts the middle of the unit square back at (5, 0).
    const down = [sin * height, -cos * height];
    this.attachments.set(name, {
      name,
      region: { x: left, y: top, width: pixelsWide, height: pixelsHigh },
      matrix: [...right, ...down, x - (right[0] + down[0]) / 2, y - (right[1] + down[1]) / 2],
    });
  }

  private readAnimation(name: string, entry: AnimationFile): Animation {
    const timelines: Timeline[] = [];
    let last = 0;
    // Hands the keys back unchanged and raises `last` on the way, so a list must pass through here
    // before the duration is worked out at the end. Keys at 0 and 1 give a duration of 1, even if
    // the file declares 0.5.
    const until = <Key extends readonly [number, ...unknown[]]>(keys: readonly Key[]): readonly Key[] => {
      for (const [time] of keys) last = Math.max(last, time);
      return keys;
    };
    for (const [boneName, keys] of Object.entries(entry.bones ?? {})) {
      const bone = this.indexOf('bone', this.bones, boneName);
      for (const [kind, list] of Object.entries(keys) as [keyof typeof boneChannels, BoneKey[]][]) {
        // The cast above checks nothing at run time, so an unknown channel is caught here, even if
        // its list of keys is empty.
        if (!boneChannels[kind]) throw this.error(`animation "${name}" keys "${kind}" of bone "${boneName}"`);
        if (list.length > 0) timelines.push(new BoneTimeline(bone, boneChannels[kind], until(list)));
      }
    }
    for (const [slotName, { color, attachment }] of Object.entries(entry.slots ?? {})) {
      const slot = this.indexOf('slot', this.slots, slotName);
      if (color?.length) timelines.push(new ColorTimeline(slot, [...until(color)]));
      if (attachment?.length) {
        // Names become attachments now, so a wrong one fails while loading. A null stays null and
        // means no picture.
        const keys = until(attachment).map(([time, shown]) => [time, this.picture(shown)] as const);
        timelines.push(new AttachmentTimeline(slot, keys));
      }
    }
    // The order of the file is kept. `Tracks` walks the events with one rising index, so they must
    // stand in order of time.
    const events = until(entry.events ?? []).map(([time, event, text = '']) => ({
      time,
      name: event,
      stringValue: text,
    }));
    return { name, duration: Math.max(entry.duration ?? 0, last), timelines, events };
  }

  private picture(name: string | null | undefined): Attachment | null {
    if (name === null || name === undefined) return null;
    const found = this.findAttachment(name);
    if (!found) throw this.error(`there is no attachment "${name}"`);
    return found;
  }

  /**
   * Never answers -1, as an unknown name throws. Of two entries with the same name the first one
   * wins.
   */
  private indexOf(kind: string, list: readonly { readonly name: string }[], name: string): number {
    const index = list.findIndex((entry) => entry.name === name);
    if (index < 0) throw this.error(`there is no ${kind} "${name}"`);
    return index;
  }

  private error(what: string): Error {
    return new Error(`Skeleton "${this.name}": ${what}.`);
  }
}

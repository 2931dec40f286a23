/*
 * Draws a coloured light effect from a glow, a ring, rays and five sparks, and gives it a single
 * burst and an endless shimmer. effectSkeleton picks the colour from the name, packs the parts and
 * builds the bones and slots that burst and shimmer refer to by name. named then spreads the two
 * movements over the long list of animation names that may be asked for. Other skeletons borrow
 * named, fade and cues for their own animations.
 */
import type { AnimationFile, BoneKeys, SkeletonFile, SlotKeys } from '@/engine/skeleton/data';
import { lighten } from '../draw/color';
import { pick, random } from '../draw/random';
import { circle, ellipse, glow, polygon, ring, shape } from '../draw/svg';
import { sheet } from './sheet';

const COLORS = ['#3fd0e0', '#5aa8ff', '#b48cff', '#ffb04a', '#ff6f5a', '#6fe0a0'];
/** Who stands at the left is blue everywhere, and who stands at the right is red. */
const SIDES: Record<string, string> = { supportL: '#5aa8ff', supportR: '#ff6f5a' };
/**
 * The bones, the slots and both animations count up to this number, so they stay in step when it
 * changes.
 */
const SPARKS = 5;

/** Names that battles and screens ask for, with the numbers that they may end in. */
const NAMES: Record<string, string> = {
  skill: '012345',
  run: '123456',
  wait: '01234',
  end: '01234',
  start: '12',
  stand: '12',
  idle: '2',
  hit: '12',
};
const OTHERS = ['Skill0', 'run10', 'run11', 'loop', 'show', 'hide', 'open', 'move', 'aim', 'attack', 'born'];
/**
 * The dollar sign belongs to run alone: "run" is endless but "run1" and "run10" play once, while
 * "stand2" or "wait0" are endless by their beginning.
 */
const ENDLESS = /^(stand|idle|wait|loop|run$)/;

/** Every name that somebody may wait for, with the endless or the single form of a movement. */
export function named(once: AnimationFile, endless: AnimationFile): Record<string, AnimationFile> {
  // The names share the two animation objects rather than getting copies, so a change to one entry
  // would show under many names.
  const all: Record<string, AnimationFile> = {};
  const add = (name: string) => {
    all[name] = ENDLESS.test(name) ? endless : once;
  };
  // Each word is added bare and then with each digit: "hit" gives hit, hit1 and hit2.
  for (const [name, numbers] of Object.entries(NAMES)) {
    add(name);
    for (const number of numbers) add(name + number);
  }
  OTHERS.forEach(add);
  return all;
}

/** What battles and screens hang their next step on. */
export const cues = (duration: number): NonNullable<AnimationFile['events']> => [
  [duration * 0.3, 'show'],
  [duration * 0.4, 'hit', '0.5'],
  [duration * 0.5, 'attack'],
  [duration * 0.6, 'hit_end', '0.5'],
  [duration * 0.7, 'bj'],
  [duration * 0.85, 'hide'],
];

/**
 * Shows the named attachment from time 0 and keys its alpha as the last two hex digits of a white
 * colour. An alpha of 0.5 becomes 128 and so "ffffff80"; 0.05 becomes 13 and needs the padding to
 * give "0d". Alpha has to stay within 0 and 1, since 1.1 would give three digits.
 */
export const fade = (name: string, ...keys: [time: number, alpha: number][]): SlotKeys => ({
  attachment: [[0, name]],
  color: keys.map(([time, alpha]) => [
    time,
    `ffffff${Math.round(alpha * 255)
      .toString(16)
      .padStart(2, '0')}`,
    'smooth',
  ]),
});

/** A burst of light that opens, throws sparks and is gone. */
function burst(): AnimationFile {
  const long = 0.9;
  const bones: Record<string, BoneKeys> = {
    glow: {
      scale: [
        [0, 0.2, 0.2, 'out'],
        [0.2, 1.15, 1.15, 'out'],
        [long, 0.8, 0.8],
      ],
    },
    ring: {
      scale: [
        [0, 0.1, 0.1, 'out'],
        [0.7, 1.35, 1.35],
      ],
    },
    rays: {
      scale: [
        [0, 0.2, 0.2, 'out'],
        [0.18, 1.1, 1.1],
        [0.55, 0.5, 0.5],
      ],
      rotate: [
        [0, 0, 'out'],
        [0.55, 50],
      ],
    },
  };
  const slots: Record<string, SlotKeys> = {
    glow: fade('glow', [0, 0], [0.12, 1], [long, 0]),
    ring: fade('ring', [0, 1], [0.25, 0.9], [0.7, 0]),
    rays: fade('rays', [0, 1], [0.2, 1], [0.55, 0]),
  };
  for (let i = 0; i < SPARKS; i++) {
    // Spreads the distances so that the sparks do not form an even circle: 90, 127, 104, 141 and
    // 118 for the five of them.
    const out = 90 + ((i * 37) % 60);
    bones[`spark${i}`] = {
      translate: [
        [0, 10, 0, 'out'],
        [0.75, out, 0],
      ],
      scale: [
        [0, 1.4, 1],
        [0.75, 0.3, 0.4],
      ],
    };
    slots[`spark${i}`] = fade('spark', [0, 0], [0.08, 1], [0.75, 0]);
  }
  // With 0.9 seconds the cue "show" falls at 0.27, "hit" at 0.36 and "attack" at 0.45.
  return { duration: long, bones, slots, events: cues(long) };
}

/** A calm light that circles without an end. */
function shimmer(): AnimationFile {
  const long = 2.4;
  // Ring and rays begin and end with the same scale, and the ring makes one full turn, so its last
  // key meets its first.
  const bones: Record<string, BoneKeys> = {
    ring: {
      rotate: [
        [0, 0],
        [long, -360],
      ],
      scale: [
        [0, 0.8, 0.8, 'smooth'],
        [long / 2, 0.86, 0.86, 'smooth'],
        [long, 0.8, 0.8],
      ],
    },
    rays: {
      rotate: [
        [0, 0],
        [long, 90],
      ],
      scale: [[0, 0.62, 0.62]],
    },
  };
  const slots: Record<string, SlotKeys> = {
    glow: fade('glow', [0, 0.35], [long / 2, 0.6], [long, 0.35]),
    ring: fade('ring', [0, 0.45], [long, 0.45]),
    rays: fade('rays', [0, 0.12], [long / 2, 0.28], [long, 0.12]),
  };
  for (let i = 0; i < SPARKS; i++) {
    // The sparks set out 0.24 seconds apart, at 0, 0.24, 0.48, 0.72 and 0.96. Each needs 1.2
    // seconds, so the last is gone at 2.16, before the 2.4 seconds are over.
    const start = (i / SPARKS) * long * 0.5;
    bones[`spark${i}`] = {
      translate: [
        [0, 50, 0],
        [start, 50, 0, 'out'],
        [start + long * 0.5, 96, 0],
      ],
    };
    // The second key holds the spark dark until it sets out; without it the light would rise
    // slowly from time 0. The spark at 0.24 stays dark until 0.25, is brightest at 0.54 and gone
    // at 1.44.
    slots[`spark${i}`] = fade('spark', [0, 0], [start + 0.01, 0], [start + 0.3, 0.9], [start + long * 0.5, 0]);
  }
  return { duration: long, bones, slots, events: cues(long) };
}

export function effectSkeleton(name: string): { file: Omit<SkeletonFile, 'image'>; picture: string } {
  // Only the piece after the last underscore decides the side, so a name ending in "_supportL" is
  // blue. Other names get a random colour seeded with the full name, which keeps it the same on
  // each run.
  const color = SIDES[name.split('_').at(-1)!] ?? pick(COLORS, random(`effect ${name}`));
  const bright = lighten(color, 0.6);
  // The id "lit" in the glow's fill has to match the one given to the gradient below.
  const { picture, ...parts } = sheet(
    [
      { name: 'glow', svg: circle(0, 0, 110, 'url(#lit)') },
      {
        name: 'ring',
        svg:
          ring(0, 0, 92, color, 5) + ring(0, 0, 84, bright, 1.5) + ring(0, 0, 100, color, 1, 'stroke-dasharray="16 9"'),
      },
      {
        name: 'rays',
        svg:
          shape(polygon(0, 0, 118, 7, -90, 16), color, 'opacity=".55"') + shape(polygon(0, 0, 84, 7, -64, 11), bright),
      },
      {
        name: 'spark',
        svg: ellipse(0, 0, 16, 5, color, 'opacity=".6"') + shape([-13, 0, 0, -2.4, 13, 0, 0, 2.4], '#fff'),
      },
    ],
    glow('lit', color),
    1,
  );
  const bones: SkeletonFile['bones'] = [{ name: 'root' }];
  const slots: SkeletonFile['slots'] = [];
  for (const part of ['glow', 'ring', 'rays']) {
    bones.push({ name: part, parent: 'root' });
    slots.push({ name: part, bone: part, blend: 'add' });
  }
  for (let i = 0; i < SPARKS; i++) {
    // A spark only moves along its own x axis; the still "way" bone above it gives the direction.
    // The five ways point to 12, 84, 156, 228 and 300 degrees.
    bones.push(
      { name: `way${i}`, parent: 'root', rotation: (i * 360) / SPARKS + 12 },
      { name: `spark${i}`, parent: `way${i}` },
    );
    slots.push({ name: `spark${i}`, bone: `spark${i}`, blend: 'add' });
  }
  return { file: { ...parts, bones, slots, animations: named(burst(), shimmer()) }, picture };
}

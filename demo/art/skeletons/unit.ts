import type { AnimationFile, BoneFile, SkeletonFile, SlotFile, SlotKeys } from '@/engine/skeleton/data';
import { ellipse, glow, shape } from '../draw/svg';
import { type Figure, figure } from '../mecha/figure';
import { type Frame, move, type Pose } from './motion';
import { sheet } from './sheet';

const ROBOT = /^7\d{3}$/;

/** Shots leave from there at rest; code moves the bone to where a weapon shall point. */
const CROSSHAIR = 'crosshair';

const hits = (...times: number[]): NonNullable<AnimationFile['events']> =>
  times.map((time, i) => [time, i < times.length - 1 ? 'hit' : 'hit_end', String(1 / times.length)]);

const inOrder = (events: NonNullable<AnimationFile['events']>) => events.sort(([a], [b]) => a - b);

/** The same few for all units: of one sound no more than some copies are heard at once. */
const heard = (sound: 'cut' | 'shot' | 'blast', ...times: number[]): NonNullable<AnimationFile['events']> =>
  times.map((time) => [time, 'sound', `battle_${sound}`]);

/** The camera comes nearer for great skills, and is shaken by their last blow. */
const great = (last: number, end: number): NonNullable<AnimationFile['events']> => [
  [0.1, 'camera_focus', '2_10'],
  ...heard('blast', last),
  [last, 'shake2', '8,3,9'],
  [end - 0.3, 'camera_reset', '8'],
];

/** The trail of a cut before the body, thickest in its middle. */
function crescent(r: number, thick: number): number[] {
  const outer: number[] = [];
  const inner: number[] = [];
  for (let i = 0; i <= 10; i++) {
    const angle = ((-78 + i * 12.5) * Math.PI) / 180;
    const near = r - thick * Math.sin((Math.PI * i) / 10);
    outer.push(Math.cos(angle) * r, Math.sin(angle) * r);
    inner.unshift(Math.cos(angle) * near, Math.sin(angle) * near);
  }
  return outer.concat(inner);
}

/** Shows a light on a slot that is empty at rest. */
const flash = (name: string, at: readonly number[], long = 0.14): SlotKeys => ({
  attachment: at.flatMap((time): [number, string | null][] => [
    [time, name],
    [time + long, null],
  ]),
  color: at.flatMap((time): [number, string, 'out' | 'step'][] => [
    [time, 'ffffff', 'out'],
    [time + long, 'ffffff00', 'step'],
  ]),
});

const READY: Pose = { y: -5, x: -4, lean: 4 };

/** A cut: wind up, strike, follow through. `power` widens it. */
function strike(f: Figure, from: number, power: number): Frame[] {
  const heavy = f.plan === 'bulwark' ? 1.25 : 1;
  return [
    [
      from,
      { x: -12, y: -7, lean: 12 * power, head: -8, arm: -75 * power, elbow: 40, weapon: 78 * power, farArm: 20 },
      'in',
    ],
    [
      from + 0.16 * heavy,
      {
        x: 30,
        y: -15,
        lean: -20 * power,
        head: 14,
        arm: 62,
        elbow: -26,
        weapon: -52,
        farArm: -30,
        far: { x: 28, y: 0 },
      },
      'out',
    ],
    [
      from + 0.36 * heavy,
      {
        x: 32,
        y: -17,
        lean: -24 * power,
        head: 16,
        arm: 70,
        elbow: -20,
        weapon: -76,
        farArm: -34,
        far: { x: 28, y: 0 },
      },
    ],
  ];
}

/** A shot: the weapon comes up, kicks and settles. */
const shot = (at: number, power: number): Frame[] => [
  [at, { ...READY, arm: 10, elbow: -6, weapon: -2 }, 'step'],
  [at + 0.001, { x: -9 * power, y: -7, lean: 7 * power, arm: -6, elbow: 8, weapon: 6 * power, head: -4 }, 'out'],
  [at + 0.13, { ...READY, arm: 9, elbow: -6, weapon: -2 }],
];

function skill(f: Figure, shots: number, power: number): AnimationFile {
  const ranged = f.plan === 'ranger' || f.plan === 'siege';
  const start = 0.28 + (power > 1 ? 0.45 : 0);
  const gap = ranged ? 0.2 : 0.46;
  const times = Array.from({ length: shots }, (_, i) => start + i * gap);
  const last = times.at(-1)!;
  const end = last + (ranged ? 0.45 : 0.75);
  const charge: Frame[] = power > 1 ? [[0.4, { y: -14, lean: -8, head: 8, arm: -16, elbow: 18, farArm: 26 }]] : [];
  const acts = times.flatMap((time) => (ranged ? shot(time, power) : strike(f, time - 0.08, power)));
  const blows = ranged ? times : times.map((time) => time + 0.08);
  return {
    duration: end,
    bones: move(f, [[0, {}], ...charge, ...acts, [end, {}]]),
    slots: {
      [ranged ? 'muzzle' : 'cut']: flash(ranged ? 'flash' : 'slash', blows, ranged ? 0.1 : 0.2),
      aura: power > 1 ? flash('aura', [0.05], 0.62) : {},
    },
    events: inOrder([
      ...(ranged ? [] : ([[0.04, 'move']] as [number, string][])),
      [Math.max(0.06, start - 0.2), 'shoot_start', '5,1'],
      ...hits(...blows),
      ...heard(ranged ? 'shot' : 'cut', ...blows),
      [blows.at(-1)!, 'shake', '6,3,8'],
      ...(power > 1 ? great(blows.at(-1)!, end) : []),
      [end - 0.3, 'shoot_end', '5'],
      ...(ranged ? [] : ([[end - 0.24, 'back1']] as [number, string][])),
    ]),
  };
}

/** Two long steps; a foot pushes back on the ground for half of the time and swings forward for the other half. */
function run(f: Figure): AnimationFile {
  const long = 0.68;
  const step = (phase: number) => {
    const p = phase % 1;
    if (p < 0.5) return { x: 38 - p * 2 * 78, y: 0, turn: 0 };
    const swing = (p - 0.5) * 2;
    return {
      x: -40 + 78 * swing * swing * (3 - 2 * swing),
      y: Math.sin(Math.PI * swing) * 26,
      turn: -38 * Math.sin(Math.PI * swing),
    };
  };
  const frames: Frame[] = [];
  for (let i = 0; i <= 8; i++) {
    const p = i / 8;
    const swing = Math.sin(p * Math.PI * 2);
    frames.push([
      p * long,
      {
        y: -9 + 4 * Math.cos(p * Math.PI * 4),
        lean: -13,
        head: 10,
        arm: -10 + 15 * swing,
        elbow: 8,
        weapon: -6 - 10 * swing,
        farArm: -16 * swing,
        // Both feet run on one line, wherever they rest.
        near: shifted(step(p), -f.feet.near.x - 6),
        far: shifted(step(p + 0.5), -f.feet.far.x + 6),
      },
      'linear',
    ]);
  }
  return { duration: long, bones: move(f, frames) };
}

const shifted = <S extends { x: number }>(step: S, x: number): S => ({ ...step, x: step.x + x });

function animations(f: Figure, id: string): Record<string, AnimationFile> {
  const breathe = (long: number, deep: number): AnimationFile => ({
    duration: long,
    bones: move(f, [
      [0, { y: -1 }],
      [
        long / 2,
        {
          y: -1 - 3 * deep,
          lean: -1.6 * deep,
          head: 1.4 * deep,
          arm: 2.4 * deep,
          elbow: -3 * deep,
          farArm: -2 * deep,
          weapon: 1.6 * deep,
        },
      ],
      [long, { y: -1 }],
    ]),
  });
  const recoil = (strength: number): AnimationFile => ({
    duration: 0.36,
    bones: move(f, [
      [0, {}, 'out'],
      [
        0.07,
        {
          x: -10 * strength,
          y: -4 * strength,
          lean: 12 * strength,
          head: 12 * strength,
          arm: -14 * strength,
          farArm: 16 * strength,
        },
      ],
      [0.36, {}],
    ]),
  });
  const idle = breathe(2.4, 1);
  const cheer: AnimationFile = {
    duration: 1.6,
    bones: move(f, [
      [0, {}, 'in'],
      [0.3, { y: -12, lean: -6 }, 'out'],
      [0.6, { y: 0, lean: 6, head: 6, arm: 118, elbow: -28, weapon: -22, farArm: -12 }],
      [1.6, { y: -2, lean: 5, head: 5, arm: 114, elbow: -26, weapon: -20, farArm: -10 }],
    ]),
    slots: { aura: flash('aura', [0.5], 0.7) },
  };
  const appear: AnimationFile = {
    duration: 0.9,
    bones: move(f, [
      [0, { y: -20, lean: -14 }, 'out'],
      [0.9, {}],
    ]),
    slots: { aura: flash('aura', [0], 0.8) },
    events: [
      [0.2, 'show'],
      [0.5, 'attack'],
      [0.8, 'hide'],
    ],
  };
  const light = (keys: SlotKeys): AnimationFile => ({ duration: 0.4, slots: { aura: keys } });
  return {
    idle,
    idle2: breathe(3.2, 0.4),
    stand: idle,
    wait1: idle,
    run: run(f),
    // On the adventure's map they look away, to the viewer or to the side; the drawn ones are always seen from there.
    ...Object.fromEntries(['zm', 'bm', 'cm', 'bcm', 'zcm'].map((way) => [`${way}_run`, run(f)])),
    skill0: skill(f, ROBOT.test(id) ? 3 : 2, 1),
    skill1: skill(f, 3, 1),
    skill2: skill(f, 4, 1.25),
    skill3: skill(f, 5, 1.25),
    Skill0: skill(f, 2, 1),
    damS: recoil(0.7),
    damL: recoil(1.4),
    hit: recoil(1),
    die: {
      duration: 1.1,
      bones: move(f, [
        [0, {}, 'out'],
        [0.15, { x: -12, lean: 16, head: 14, arm: -20, farArm: 24 }, 'in'],
        [
          0.7,
          { x: 6, y: -46, lean: -34, head: -24, arm: 30, elbow: -30, weapon: -30, farArm: -16, farElbow: -26 },
          'out',
        ],
        [1.1, { x: 6, y: -48, lean: -40, head: -28, arm: 36, elbow: -34, weapon: -34, farArm: -20, farElbow: -30 }],
      ]),
      slots: { muzzle: flash('flash', [0.1, 0.4], 0.2) },
    },
    win: cheer,
    start: appear,
    run1: appear,
    aim: { duration: 1, bones: f.plan === 'ranger' || f.plan === 'siege' ? { weapon: { aim: [[0, 1]] } } : {} },
    show: light({
      attachment: [[0, 'aura']],
      color: [
        [0, 'ffffff00'],
        [0.4, 'ffffff90'],
      ],
    }),
    hide: light({
      attachment: [[0, 'aura']],
      color: [
        [0, 'ffffff90'],
        [0.4, 'ffffff00'],
      ],
    }),
  };
}

/**
 * A mecha cut into its parts. `size` enlarges it for places that show it larger than a battle does. A portrait stands
 * still where others run.
 */
export function unitSkeleton(
  id: string,
  size = 1,
  portrait = false,
): { file: Omit<SkeletonFile, 'image'>; picture: string } {
  const f = figure(id);
  const lights = [
    { name: 'flash', svg: ellipse(34, 0, 46, 15, 'url(#lit)') + shape([0, -4, 70, 0, 0, 4], '#fff') },
    {
      name: 'slash',
      svg: shape(crescent(118, 34), f.light, 'opacity=".5"') + shape(crescent(114, 13), '#fff', 'opacity=".8"'),
    },
    { name: 'aura', svg: ellipse(0, -f.height / 2, 95, f.height * 0.62, 'url(#lit)') },
  ];
  const parts = sheet([...f.limbs, ...lights], f.defs + glow('lit', f.light), Math.min(2, size));
  const bones: BoneFile[] = [
    { name: 'root', scaleX: size, scaleY: size },
    { name: CROSSHAIR, parent: 'root', x: 260, y: f.height * 0.58 },
    ...f.joints.map(({ name, parent, x, y, turn }) => ({
      name,
      parent,
      x,
      y,
      rotation: turn,
      ...(name === 'weapon' && { aimAt: CROSSHAIR }),
    })),
    { name: 'qiangkou', parent: 'weapon', x: 100, y: 5 },
  ];
  // Rows of launchers on the back, for units that fire barrages.
  for (let i = 0; i < 6; i++) {
    bones.push({ name: `qiangkou${i + 1}`, parent: 'chest', x: -34 + (i % 3) * 10, y: 66 + Math.floor(i / 3) * 10 });
  }
  const slots: SlotFile[] = f.limbs.map(({ name, joint }) => ({ name, bone: joint, attachment: name }));
  slots.splice(1, 0, { name: 'aura', bone: 'root', blend: 'add' });
  slots.push({ name: 'muzzle', bone: 'qiangkou', blend: 'add' }, { name: 'cut', bone: 'body', blend: 'add' });
  const all = animations(f, id);
  if (portrait) all.run = all.idle!;
  // What robots do lands in segments.
  if (ROBOT.test(id)) {
    const { events = [], ...moves } = all.skill0;
    all.skill0 = {
      ...moves,
      events: events.map(([time, name, text]) => [time, name.replace(/^hit.*/, 'combo'), text]),
    };
  }
  // A second set of the same moves, which some units change to.
  if (id === '25509') for (const [name, entry] of Object.entries(all)) all[`${name}_JR`] = entry;
  return {
    file: { regions: parts.regions, bones, slots, attachments: parts.attachments, animations: all },
    picture: parts.picture,
  };
}

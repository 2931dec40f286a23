/*
 * Draws and times the scenes of the recruitment as skeletons, with the vault behind the files, the
 * blaze before them, and the files and the strip of light by themselves. Vault and blaze are tied
 * only by the shared moments OPEN, BLAZE and END, so a change there shifts both. Both also use the
 * same flying streaks, whose bones and keys come from separate helpers and meet by name. Each
 * builder passes its pieces through `sheet` and joins the result with bones, slots and animations.
 */
import type { AnimationFile, BoneFile, BoneKeys, SlotFile, SlotKeys } from '@/engine/skeleton/data';
import { darken, lighten } from '../draw/color';
import { Ink } from '../draw/ink';
import { plate } from '../draw/plate';
import { circle, ellipse, line, polygon, ring, shape } from '../draw/svg';
import type { DrawnSkeleton } from '.';
import { fade } from './effect';
import { sheet } from './sheet';

/*
 * The recruitment: a vault unlocks and opens onto a tunnel of light, out of which sealed files fly at the player.
 */

const LIGHT = '#5fd8ea';
const BLADES = 8;
const STREAKS = 18;
/** When the vault is open, when the light comes for everything, and when it is over. */
const OPEN = 1;
const BLAZE = 2.85;
const END = 3.3;
/**
 * Length of a blade, and also how far blades and streaks fly.
 */
const REACH = 900;

/**
 * Divides a full turn evenly: a count of 8 gives 0, 45 and so on up to 315 degrees.
 */
const spread = (count: number, make: (i: number, degrees: number) => void): void => {
  for (let i = 0; i < count; i++) make(i, (i * 360) / count);
};

/** One blade of the iris: it covers its part of the widest window, with its tip in the middle. */
function blade(ink: Ink): string {
  // Eight wedges of tan(22.5°) * 900 = 372.8 would just touch. The extra 6 makes neighbours
  // overlap, so no light shows through the seams.
  const half = Math.tan(Math.PI / BLADES) * REACH + 6;
  const steel = ink.tone('#2b4257');
  // `way` is the share of the length and `side` the share of the half width at that distance, with
  // -1 and 1 on the edges. So at(0.5, 1) is about (450, 189).
  const at = (way: number, side: number) => [REACH * way, half * way * side];
  return (
    plate([-6, 0, ...at(1, -1), ...at(1, 1)], steel, 4) +
    shape([...at(0.16, -0.8), ...at(0.3, -0.8), ...at(0.3, 0.8), ...at(0.16, 0.8)], darken('#2b4257', 0.35)) +
    shape([...at(0.36, -0.62), ...at(0.52, -0.5), ...at(0.52, 0.5), ...at(0.36, 0.62)], darken('#2b4257', 0.2)) +
    line([...at(0.33, -0.86), ...at(0.33, 0.86)], LIGHT, 3, 'opacity=".8"') +
    line([...at(0.56, -0.9), ...at(0.56, 0.9)], lighten('#2b4257', 0.3), 3) +
    line([...at(0.38, 0), ...at(0.5, 0)], '#ffc46b', 7, 'opacity=".85"') +
    line([0, 0, ...at(1, -1)], LIGHT, 3, 'opacity=".75"')
  );
}

/** Something that flies outwards all the time between two moments, each in its own rhythm. */
function streaming(count: number, from: number, to: number, strength: number) {
  const bones: Record<string, BoneKeys> = {};
  const slots: Record<string, SlotKeys> = {};
  for (let i = 0; i < count; i++) {
    const name = `streak${i}`;
    // Flights last between 0.5 and 0.82 seconds, spread by remainder instead of chance, so each
    // build is the same. Streak 1 has 7 % 5 = 2, which makes 0.66.
    const round = 0.5 + ((i * 7) % 5) * 0.08;
    const way: NonNullable<BoneKeys['translate']> = [];
    const long: NonNullable<BoneKeys['scale']> = [];
    // Dark from the start until the first flight. Key times have to rise, so `from` must be
    // greater than 0.
    const light: [number, number][] = [[0, 0]];
    // Only whole flights are laid down. From 1 to 3.3, streak 0 flies at 1, 1.5, 2 and 2.5; a
    // fifth would end at 3.5 and is left out.
    for (let at = from + ((i * 13) % 10) * 0.05; at + round <= to; at += round) {
      // The flight ends 0.01 early on a 'step' key, which holds the far position until the next
      // flight begins. Without it the streak would be seen sliding back to the middle.
      way.push([at, 60, 0, 'in'], [at + round - 0.01, REACH, 0, 'step']);
      long.push([at, 0.2, 0.6, 'in'], [at + round - 0.01, 3.2, 1.6, 'step']);
      light.push([at, 0], [at + round * 0.3, strength], [at + round - 0.01, strength * 0.6]);
    }
    light.push([to, 0]);
    bones[name] = { translate: way, scale: long };
    // Every streak slot shows the one piece `streak`, so `fade` gets that name and not the slot's.
    slots[name] = fade('streak', ...light);
  }
  return { bones, slots };
}

/**
 * The `way` bone carries the angle and its child the movement, so a shift along x leads outwards
 * in any direction. Up to 12 degrees are added to break the even spacing: streak 1 of 18 lies at
 * 20 + 4 = 24. Give `streaming` the same count, as its keys find these bones by name.
 */
const streakBones = (count: number): { bones: BoneFile[]; slots: SlotFile[] } => {
  const bones: BoneFile[] = [];
  const slots: SlotFile[] = [];
  spread(count, (i, degrees) => {
    bones.push({ name: `way${i}`, parent: 'root', rotation: degrees + ((i * 17) % 13) });
    bones.push({ name: `streak${i}`, parent: `way${i}` });
    slots.push({ name: `streak${i}`, bone: `streak${i}`, blend: 'add' });
  });
  return { bones, slots };
};

/** Behind the files: the vault's doors, and what lies beyond them. `stand` is the open tunnel at rest. */
export function vaultSkeleton(): DrawnSkeleton {
  const ink = new Ink();
  // Half a pixel for each unit keeps the long blades small in the picture, at about 455 pixels
  // instead of 910. `sheet` still reports sizes in units, so bones and keys are not affected.
  const { picture, ...parts } = sheet(
    [
      { name: 'blade', svg: blade(ink) },
      { name: 'glow', svg: circle(0, 0, 300, ink.glow(LIGHT)) },
      { name: 'core', svg: circle(0, 0, 200, ink.glow('#ffffff')) },
      {
        name: 'ring',
        svg:
          ring(0, 0, 300, LIGHT, 5, 'opacity=".8"') +
          ring(0, 0, 282, '#ffffff', 1.5, 'opacity=".6"') +
          ring(0, 0, 268, LIGHT, 12, 'stroke-dasharray="5 30" opacity=".7"'),
      },
      {
        name: 'lock',
        svg:
          plate(polygon(0, 0, 150, 8, 0), ink.tone('#3c5870'), 5) +
          shape(polygon(0, 0, 112, 8, 0), '#0d1a27') +
          ring(0, 0, 88, LIGHT, 6, 'stroke-dasharray="46 23"') +
          shape(polygon(0, 0, 56, 4, -90, 17), LIGHT) +
          shape(polygon(0, 0, 36, 4, -90, 11), '#fff'),
      },
      { name: 'streak', svg: ellipse(0, 0, 70, 3, LIGHT, 'opacity=".6"') + ellipse(20, 0, 44, 1.4, '#fff') },
    ],
    ink.defs,
    0.5,
  );

  const rings = [0, 1, 2];
  const { bones: ways, slots: streaks } = streakBones(STREAKS);
  const bones: BoneFile[] = [{ name: 'root' }, { name: 'core', parent: 'root' }, { name: 'glow', parent: 'root' }];
  const slots: SlotFile[] = [{ name: 'glow', bone: 'glow', blend: 'add' }];
  for (const i of rings) {
    bones.push({ name: `ring${i}`, parent: 'root' });
    slots.push({ name: `ring${i}`, bone: `ring${i}`, blend: 'add' });
  }
  bones.push(...ways);
  slots.push(...streaks, { name: 'core', bone: 'core', blend: 'add' });
  // Doors and lock are added after all the light, so that they cover it while the vault is shut.
  // As with the streaks, the outer bone turns and the inner one moves.
  spread(BLADES, (i, degrees) => {
    bones.push({ name: `door${i}`, parent: 'root', rotation: degrees }, { name: `blade${i}`, parent: `door${i}` });
    slots.push({ name: `blade${i}`, bone: `blade${i}` });
  });
  bones.push({ name: 'lock', parent: 'root' });
  slots.push({ name: 'lock', bone: 'lock' });

  const opening = (): AnimationFile => {
    // The streaks begin slightly before OPEN, about when the blades start to fly apart at 0.92.
    const stream = streaming(STREAKS, OPEN - 0.1, END, 0.8);
    // The lock turns in two goes and is done at 0.72, the moment the blades first stir. It then
    // swells and shrinks to nothing by OPEN; its slot is never emptied, so scale 0 is what hides
    // it.
    const moves: Record<string, BoneKeys> = {
      ...stream.bones,
      lock: {
        rotate: [
          [0, 0, 'smooth'],
          [0.3, 45, 'smooth'],
          [0.42, 45, 'smooth'],
          [0.72, 180],
        ],
        scale: [
          [0, 1, 1],
          [0.72, 1, 1, 'smooth'],
          [0.84, 1.16, 1.16, 'in'],
          [1, 0, 0],
        ],
      },
      glow: {
        scale: [
          [0.7, 0.5, 0.5, 'out'],
          [1.4, 2.6, 2.6],
          [END, 3.4, 3.4],
        ],
      },
      core: {
        scale: [
          [0.7, 0.2, 0.2, 'out'],
          [OPEN, 1.5, 1.5, 'out'],
          [1.5, 0.7, 0.7, 'smooth'],
          [BLAZE, 1, 1],
        ],
      },
    };
    const looks: Record<string, SlotKeys> = {
      ...stream.slots,
      lock: { attachment: [[0, 'lock']] },
      glow: fade('glow', [0, 0.2], [0.7, 0.5], [OPEN, 1], [END, 0.9]),
      core: fade('core', [0, 0], [0.72, 0.4], [OPEN, 1], [1.5, 0.7], [END, 1]),
    };
    // Rings set out at 1, 1.55 and 2.1 and each fades over 1.3 seconds, so the next is there
    // before the last is gone at 2.3. Neighbours turn in opposite ways.
    for (const i of rings) {
      const start = OPEN + i * 0.55;
      moves[`ring${i}`] = {
        scale: [
          [start, 0.15, 0.15, 'in'],
          [start + 1.3, 3.4, 3.4],
        ],
        rotate: [
          [start, 0],
          [start + 1.3, i % 2 ? -70 : 70],
        ],
      };
      looks[`ring${i}`] = fade('ring', [0, 0], [start, 0], [start + 0.3, 0.9], [start + 1.3, 0]);
    }
    // The blades loosen by 16, wait, then shoot out along their own direction with a sideways
    // shift and a turn, which gives the swirl of an iris. They are taken away at 1.46, right after
    // their last movement key.
    for (let i = 0; i < BLADES; i++) {
      moves[`blade${i}`] = {
        translate: [
          [0.72, 0, 0, 'out'],
          [0.84, 16, 0],
          [0.92, 16, 0, 'in'],
          [1.45, REACH, 260],
        ],
        rotate: [
          [0.92, 0, 'in'],
          [1.45, 34],
        ],
      };
      looks[`blade${i}`] = {
        attachment: [
          [0, 'blade'],
          [1.46, null],
        ],
      };
    }
    return {
      duration: END,
      bones: moves,
      slots: looks,
      events: [
        [OPEN, 'show'],
        [BLAZE, 'hide'],
      ],
    };
  };

  const long = 8;
  // Keys only glow and rings. The other slots name no attachment of their own, so doors, lock,
  // core and streaks do not show here. The rings rest at scales 0.75, 1.2 and 1.65, fainter as
  // they grow. A quarter turn moves the dashed circle by 2π * 268 / 4 = 421 units, almost exactly
  // 12 dash periods of 35, so the repeat hardly shows.
  const stand: AnimationFile = {
    duration: long,
    bones: {
      glow: {
        scale: [
          [0, 2, 2, 'smooth'],
          [long / 2, 2.3, 2.3, 'smooth'],
          [long, 2, 2],
        ],
      },
      ...Object.fromEntries(
        rings.map((i) => [
          `ring${i}`,
          {
            scale: [[0, 0.75 + i * 0.45, 0.75 + i * 0.45]],
            rotate: [
              [0, 0],
              [long, i % 2 ? -90 : 90],
            ],
          } satisfies BoneKeys,
        ]),
      ),
    },
    slots: {
      glow: fade('glow', [0, 0.5], [long / 2, 0.7], [long, 0.5]),
      ...Object.fromEntries(
        rings.map((i) => [`ring${i}`, fade('ring', [0, 0.34 - i * 0.08], [long, 0.34 - i * 0.08])]),
      ),
    },
  };
  return {
    file: {
      ...parts,
      bones,
      slots,
      animations: { run1: opening(), run2: opening(), start: opening(), skill0: opening(), stand },
    },
    picture,
  };
}

/** Before the files: a shock as the vault opens, streaks that pass the player, and the light that ends it. */
export function blazeSkeleton(): DrawnSkeleton {
  const ink = new Ink();
  // Used for both the bones and the keys of the streaks, which have to agree.
  const count = 10;
  const { picture, ...parts } = sheet(
    [
      { name: 'flash', svg: circle(0, 0, 180, ink.glow('#ffffff')) },
      { name: 'disc', svg: circle(0, 0, 60, '#ffffff') },
      { name: 'shock', svg: ring(0, 0, 190, '#ffffff', 3) + ring(0, 0, 180, LIGHT, 9, 'opacity=".5"') },
      { name: 'streak', svg: ellipse(0, 0, 90, 3, LIGHT, 'opacity=".5"') + ellipse(24, 0, 60, 1.2, '#fff') },
    ],
    ink.defs,
    1,
  );
  const { bones: ways, slots: streaks } = streakBones(count);
  // `strength` sets only how bright the streaks are. The flash starts just before OPEN to cover
  // the breaking of the doors. The disc starts 0.1 before BLAZE, when the vault sends 'hide', and
  // grows to 60 * 18 = 1080 units, more than REACH.
  const run = (strength: number): AnimationFile => {
    const stream = streaming(count, OPEN, END, strength);
    return {
      duration: END,
      bones: {
        ...stream.bones,
        flash: {
          scale: [
            [OPEN - 0.06, 0.3, 0.3, 'out'],
            [OPEN + 0.3, 6, 6],
          ],
        },
        shock: {
          scale: [
            [OPEN, 0.1, 0.1, 'out'],
            [OPEN + 0.6, 5, 5],
          ],
        },
        disc: {
          scale: [
            [BLAZE - 0.1, 0, 0, 'in'],
            [END - 0.1, 18, 18],
          ],
        },
      },
      slots: {
        ...stream.slots,
        flash: fade('flash', [0, 0], [OPEN - 0.06, 0], [OPEN + 0.04, 1], [OPEN + 0.5, 0]),
        shock: fade('shock', [0, 0], [OPEN, 1], [OPEN + 0.6, 0]),
        disc: { attachment: [[BLAZE - 0.1, 'disc']] },
      },
    };
  };
  return {
    file: {
      ...parts,
      bones: [{ name: 'root' }, ...ways, ...['flash', 'shock', 'disc'].map((name) => ({ name, parent: 'root' }))],
      slots: [
        ...streaks,
        { name: 'shock', bone: 'shock', blend: 'add' },
        { name: 'flash', bone: 'flash', blend: 'add' },
        { name: 'disc', bone: 'disc' },
      ],
      animations: { run1: run(0.4), run2: run(0.75) },
    },
    picture,
  };
}

/**
 * Tried from top to bottom, so the first pattern found in the name wins. A name that fits none
 * takes the first row, which has no rays.
 */
const SEALS: readonly (readonly [words: RegExp, color: string, rays: readonly string[]])[] = [
  [/lan/, '#4aa3ff', []],
  [/zi/, '#b47cff', ['#b47cff']],
  [/cheng/, '#ffa53d', ['#ffa53d', '#ffe27a']],
  [/cai/, '#ffe27a', ['#ff8ad8', '#7ef0ff', '#ffe27a']],
];

/** A sealed file in the colour of what it holds: it appears, then hovers with its light. */
export function fileSkeleton(name: string): DrawnSkeleton {
  const [, color, rays] = SEALS.find(([words]) => words.test(name)) ?? SEALS[0];
  const ink = new Ink();
  const dark = darken(color, 0.62);
  const cover = [-52, -78, 40, -78, 56, -62, 56, 78, -40, 78, -56, 62, -56, -74];
  // Each ray colour needs a piece, slot and bone of its own. With no rays all the maps below come
  // out empty and the file simply has its halo.
  const { picture, ...parts } = sheet(
    [
      { name: 'halo', svg: circle(0, 0, 170, ink.glow(color)) },
      ...rays.map((ray, i) => ({
        name: `rays${i}`,
        svg: shape(polygon(0, 0, 190, 9, i * 14, 26), ray, 'opacity=".4"'),
      })),
      {
        name: 'file',
        svg:
          plate(cover, ink.tone(dark), 4) +
          line([...cover, cover[0], cover[1]], lighten(color, 0.35), 3) +
          shape([-44, -66, -30, -66, -30, 66, -44, 58], color, 'opacity=".8"') +
          ring(10, 0, 34, color, 4) +
          ring(10, 0, 26, lighten(color, 0.5), 1.5, 'stroke-dasharray="9 5"') +
          shape(polygon(10, 0, 24, 4, -90, 7), lighten(color, 0.7)) +
          line([-18, -56, 40, -56], color, 4, 'opacity=".7"') +
          line([-18, 56, 24, 56], color, 4, 'opacity=".7"'),
      },
      { name: 'gleam', svg: shape([-70, -14, 70, -2, 70, 14, -70, 2], '#fff', 'opacity=".5"') },
    ],
    ink.defs,
    1,
  );
  const start = 0.5;
  const long = 1.6;
  // Odd rays turn the other way. The 40 degrees used below are 360 / 9, the spacing of the star's
  // nine points, so a repeat starts on the same picture.
  const turning = (from: number, to: number) =>
    Object.fromEntries(
      rays.map((_, i) => [
        `rays${i}`,
        {
          rotate: [
            [0, from],
            [long, i % 2 ? -to : to],
          ],
        } as BoneKeys,
      ]),
    );
  const lit = (...keys: [number, number][]) =>
    Object.fromEntries(rays.map((_, i) => [`rays${i}`, fade(`rays${i}`, ...keys)]));
  const body = { file: { attachment: [[0, 'file']] } } satisfies Record<string, SlotKeys>;
  // `stand` begins with the values on which `start` ends: scale 1, no tilt, rays at 0.9 and halo
  // at 0.8. Change them in pairs or the file will jump. The gleam crosses in the first 0.6 seconds
  // and is dark for the remaining one.
  const animations: Record<string, AnimationFile> = {
    start: {
      duration: start,
      bones: {
        body: {
          scale: [
            [0, 0, 0, 'out'],
            [0.32, 1.18, 1.18, 'smooth'],
            [start, 1, 1],
          ],
          rotate: [
            [0, -80, 'out'],
            [0.36, 6, 'smooth'],
            [start, 0],
          ],
        },
        halo: {
          scale: [
            [0, 0.2, 0.2, 'out'],
            [0.25, 1.5, 1.5, 'smooth'],
            [start, 1, 1],
          ],
        },
      },
      slots: { ...body, ...lit([0, 0], [0.2, 0], [start, 0.9]), halo: fade('halo', [0, 0], [0.2, 1], [start, 0.8]) },
    },
    stand: {
      duration: long,
      bones: {
        ...turning(0, 40),
        body: {
          translate: [
            [0, 0, 0, 'smooth'],
            [long / 2, 0, 8, 'smooth'],
            [long, 0, 0],
          ],
          rotate: [
            [0, 0, 'smooth'],
            [long / 2, 3, 'smooth'],
            [long, 0],
          ],
        },
        gleam: {
          translate: [
            [0, 0, -70],
            [0.6, 0, 70],
          ],
        },
      },
      slots: {
        ...body,
        ...lit([0, 0.9], [long, 0.9]),
        halo: fade('halo', [0, 0.8], [long / 2, 1], [long, 0.8]),
        gleam: fade('gleam', [0, 0], [0.3, 0.7], [0.6, 0]),
      },
    },
  };
  return {
    file: {
      ...parts,
      bones: [
        { name: 'root' },
        { name: 'halo', parent: 'root' },
        ...rays.map((_, i) => ({ name: `rays${i}`, parent: 'root' })),
        { name: 'body', parent: 'root' },
        { name: 'gleam', parent: 'body' },
      ],
      slots: [
        { name: 'halo', bone: 'halo', blend: 'add' },
        ...rays.map((_, i) => ({ name: `rays${i}`, bone: `rays${i}`, blend: 'add' as const })),
        { name: 'file', bone: 'body' },
        { name: 'gleam', bone: 'gleam', blend: 'add' },
      ],
      animations,
    },
    picture,
  };
}

/** A strip of light that shoots across behind a name, and goes on shining. */
export function stripSkeleton(): DrawnSkeleton {
  const ink = new Ink();
  const { picture, ...parts } = sheet(
    [
      { name: 'strip', svg: ellipse(0, 0, 380, 64, ink.glow(LIGHT)) + ellipse(0, 0, 360, 2.4, '#fff') },
      { name: 'spark', svg: ellipse(0, 0, 90, 5, ink.glow('#ffffff')) },
    ],
    ink.defs,
    1,
  );
  const enter = 0.4;
  const once: AnimationFile = {
    duration: enter,
    bones: {
      strip: {
        scale: [
          [0, 0.05, 2, 'out'],
          [enter, 1, 1],
        ],
      },
      spark: {
        translate: [
          [0, -380, 0, 'out'],
          [enter, 380, 0],
        ],
      },
    },
    slots: { strip: fade('strip', [0, 1], [enter, 0.7]), spark: fade('spark', [0, 1], [enter, 0]) },
  };
  const long = 2.4;
  // Picks up the strip at 0.7, where `once` leaves it. The spark crosses in the first half and is
  // unseen in the second, which hides its return to the left.
  const stand: AnimationFile = {
    duration: long,
    bones: {
      spark: {
        translate: [
          [0, -380, 0, 'smooth'],
          [1.2, 380, 0],
        ],
      },
    },
    slots: {
      strip: fade('strip', [0, 0.7], [long / 2, 0.45], [long, 0.7]),
      spark: fade('spark', [0, 0], [0.6, 0.8], [1.2, 0]),
    },
  };
  return {
    file: {
      ...parts,
      bones: [{ name: 'root' }, { name: 'strip', parent: 'root' }, { name: 'spark', parent: 'root' }],
      slots: ['strip', 'spark'].map((name) => ({ name, bone: name, blend: 'add' as const })),
      animations: { start: once, run: once, stand },
    },
    picture,
  };
}

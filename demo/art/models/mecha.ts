/*
 * Builds a walking unit from blocks and gives it its animations. The design of an id supplies
 * colours, proportions and plan; mechaParts() turns them into a tree of jointed parts, and clips()
 * writes movements for those same part names. mechaModel() hands both to gltf(), which adds each
 * key to the rest pose of its part. Part names are thus the link between the two halves: a part
 * renamed on one side only would stop moving without an error.
 */
import { design } from '../mecha/design';
import { type Clip, gltf, type Keys, type Part } from './gltf';
import { Solid, type Vec } from './solid';

/** Model units of one unit of the drawn figure: a mecha stands about 2 high. */
export const SCALE = 0.009;

/** The unit of that id as a low-poly model that looks to the front: the same build, colours and weapon as drawn. */
export function mechaModel(id: string): string {
  // Only these two plans shoot; the others get the clips for close combat. The light of the design
  // becomes the colour of all lamps.
  const { near } = design(id);
  return gltf(mechaParts(id), clips(near.plan === 'ranger' || near.plan === 'siege'), near.light);
}

/** Each part hangs on an earlier one, the first on nothing. */
export function mechaParts(id: string): Part[] {
  const { near: d } = design(id);
  const { armour, trim, frame, metal } = d.colors;
  const { chest: wide, limb, leg, shoulder } = d.build;
  // Leg lengths also set the height of the hip: with a leg factor of 1 they are 42 and 46, so the
  // hip is at 100, or 0.9 after scaling. Longer legs therefore lift the whole body.
  const [thigh, shin] = [42 * leg, 46 * leg];
  const hip = thigh + shin + 12;
  const parts: Part[] = [{ name: 'unit', scale: SCALE }];
  // Draws at once into two fresh solids and appends the part. Either may stay empty, as gltf()
  // then makes no mesh of it. Positions and turns are relative to the parent, so a joint carries
  // along all that is added below it.
  const add = (name: string, parent: string, at: Vec, draw: (body: Solid, lamps: Solid) => void, turn?: Vec) => {
    const [body, lamps] = [new Solid(), new Solid()];
    draw(body, lamps);
    parts.push({ name, parent, at, turn, body, lamps });
  };

  // The root of all movement: clips shift and tilt this part, while the unit above it only holds
  // the scale. Shifts in clips are therefore in drawn units, and -50 is 0.45 in the model.
  add('body', 'unit', [0, hip, 0], (b) =>
    b
      .block(frame, { at: [0, -12, 0], size: [26 * wide, 20, 22] })
      .block(trim, { at: [0, -22, 11], size: [14, 24, 7], taper: 1.3, cut: 0.1 })
      .block(armour, { at: [-16 * wide, -24, 0], size: [12, 26, 26], taper: [0.9, 0.8] })
      .block(armour, { at: [16 * wide, -24, 0], size: [12, 26, 26], taper: [0.9, 0.8] }),
  );
  add('chest', 'body', [0, 6, 0], (b, lamps) => {
    // The blocks are stacked from the waist up: armour from 16 to 36, then from 36 to 58, and the
    // neck from 56 to 64, where the head is hung.
    b.block(frame, { at: [0, -2, 0], size: [24 * wide, 22, 18] })
      .block(armour, { at: [0, 16, 0], size: [34 * wide, 20, 28], taper: [1.6, 1.3] })
      .block(armour, { at: [0, 36, 0], size: [54 * wide, 22, 36], taper: [0.86, 0.66], lean: [0, -2] })
      .block(trim, { at: [-13 * wide, 22, 15], size: [17 * wide, 24, 9], taper: [1.1, 0.6], lean: [0, 1] })
      .block(trim, { at: [13 * wide, 22, 15], size: [17 * wide, 24, 9], taper: [1.1, 0.6], lean: [0, 1] })
      .block(frame, { at: [0, 56, -1], size: [20 * wide, 8, 18] });
    lamps.block('#ffffff', { at: [0, 31, 18], size: [7, 9, 5], cut: 0.3 });
    back(d.plan, d.variant.back, { armour, trim, frame, metal }, b, lamps);
  });
  add('head', 'chest', [0, 64, 1], (b, lamps) => {
    b.block(armour, { at: [0, 2, 0], size: [19, 12, 22], taper: 1.08 })
      .block(armour, { at: [0, 14, -1], size: [20, 12, 23], taper: [0.7, 0.66], lean: [0, -2] })
      .block(trim, { at: [0, 0, 9], size: [11, 9, 7], taper: [1.2, 0.7] })
      .block(metal, { at: [-11, 6, -1], size: [4, 10, 9] })
      .block(metal, { at: [11, 6, -1], size: [4, 10, 9] });
    lamps.block('#ffffff', { at: [0, 11, 10.6], size: [15, 4.4, 3], cut: 0.08 });
    // The remainder picks the crest: 0 gives two horns, 1 a single ridge, and 2 leaves the head
    // bare.
    const horns = d.variant.head % 3;
    if (horns === 0)
      for (const side of [-1, 1])
        b.block(trim, { at: [side * 4, 18, 10], size: [5, 24, 3], taper: 0.15, lean: [side * 20, -4], cut: 0 });
    if (horns === 1) b.block(trim, { at: [0, 22, 2], size: [4, 16, 18], taper: [0.5, 0.3], lean: [0, -9], cut: 0 });
  });

  // The unit looks towards positive z, so its left is at positive x. The sign mirrors positions,
  // leans and sideways turns; sizes stay as they are.
  for (const [side, sign] of [
    ['Left', 1],
    ['Right', -1],
  ] as const) {
    const s = shoulder;
    add(`arm${side}`, 'chest', [sign * 33 * wide, 48, 0], (b, lamps) => {
      b.block(frame, { at: [sign * 3, -26, 0], size: [12 * limb, 30, 12 * limb] })
        .block(armour, { at: [sign * 6 * s, -14 * s, 0], size: [27 * s, 18 * s, 34 * s], taper: [1.12, 1.08] })
        .block(armour, {
          at: [sign * 6 * s, 4 * s, 0],
          size: [30 * s, 12 * s, 36 * s],
          taper: [0.7, 0.62],
          lean: [-sign * 2, 0],
        })
        .block(trim, { at: [sign * 17 * s, -10 * s, 0], size: [7, 18 * s, 20 * s], taper: [0.7, 0.8] });
      lamps.block('#ffffff', { at: [sign * 20.6 * s, -3 * s, 0], size: [2, 3, 12], cut: 0 });
    });
    // The forearm rests bent forward by 48 degrees. What is held in the hand has to turn back by
    // about as much to point ahead.
    add(
      `elbow${side}`,
      `arm${side}`,
      [sign * 3, -28, 0],
      (b) =>
        b
          .block(armour, { at: [0, -28, 0], size: [17 * limb, 30, 19 * limb], taper: [1.08, 1.1] })
          .block(trim, { at: [sign * 8 * limb, -22, 0], size: [5, 20, 11], taper: 0.9 })
          .block(frame, { at: [0, -39, 1], size: [11 * limb, 12, 12 * limb] }),
      [-48, 0, 0],
    );
    // Rest turns about x of -9, 16 and -7 for leg, knee and foot add up to 0, and the sideways 5
    // is taken back at the foot. The legs look slightly bent and spread while the soles stay
    // nearly level.
    add(
      `leg${side}`,
      'body',
      [sign * 13 * wide, -8, 0],
      (b) =>
        b
          .block(frame, { at: [0, -thigh, 0], size: [13 * limb, thigh, 13 * limb] })
          .block(armour, { at: [sign, -thigh + 8, 0], size: [20 * limb, thigh - 8, 23 * limb], taper: [1.1, 1.12] }),
      [-9, 0, sign * 5],
    );
    add(
      `knee${side}`,
      `leg${side}`,
      [0, -thigh, 0],
      (b, lamps) => {
        // The upper piece begins where the lower one ends. With a shin of 46 the lower runs from
        // -42 to -16.7 and the upper from there to 1.7, just over the knee.
        b.block(armour, { at: [0, -shin + 4, -1], size: [24 * limb, shin * 0.55, 28 * limb], taper: [0.94, 0.92] })
          .block(armour, {
            at: [0, -shin * 0.45 + 4, -1],
            size: [22 * limb, shin * 0.4, 25 * limb],
            taper: [0.72, 0.7],
          })
          .block(trim, { at: [0, -10, 11 * limb], size: [14 * limb, 20, 9], taper: [0.8, 0.6], lean: [0, 1] })
          .block(trim, { at: [0, -shin + 14, -14 * limb], size: [13 * limb, 24, 8], taper: 0.7 });
        lamps.block('#ffffff', { at: [0, -shin + 12, 13.4 * limb], size: [3, 14, 2], cut: 0 });
      },
      [16, 0, 0],
    );
    add(
      `foot${side}`,
      `knee${side}`,
      [0, -shin, 0],
      (b) =>
        b
          .block(frame, { at: [0, -4, 0], size: [13 * limb, 12, 14 * limb] })
          .block(armour, { at: [0, -12, 5], size: [21 * limb, 12, 40 * limb], taper: [0.72, 0.5], lean: [0, -7] }),
      [-7, 0, -sign * 5],
    );
  }

  // 48 cancels the -48 of the elbow, so at rest the weapon is level. Because it hangs on the
  // elbow, it follows each movement of chest, arm and forearm.
  add(
    'weapon',
    'elbowRight',
    [0, -35, 3],
    (b, lamps) => weapon(d.plan, { armour, trim, frame, metal }, b, lamps),
    [48, 0, 0],
  );
  // The left hand holds something only for some plans: a shield for these two, a second blade for
  // the striker. No clip names either part; both just follow the elbow.
  if (d.plan === 'vanguard' || d.plan === 'bulwark')
    add(
      'shield',
      'elbowLeft',
      [14, -16, 4],
      (b, lamps) => {
        // 42 against the -48 of the elbow leaves the shield tilted by 6 degrees.
        b.block(armour, { at: [0, -34, 0], size: [8, 44, 30], taper: [1, 1.5] }).block(armour, {
          at: [0, 10, 0],
          size: [8, 30, 45],
          taper: [0.8, 0.6],
        });
        lamps.block('#ffffff', { at: [4.4, -14, 0], size: [1.6, 30, 5], cut: 0 });
      },
      [42, 0, 0],
    );
  if (d.plan === 'striker')
    add(
      'blade',
      'elbowLeft',
      [0, -35, 3],
      (b, lamps) => weapon('striker', { armour, trim, frame, metal }, b, lamps),
      [48, 0, 0],
    );
  return parts;
}

type Colors = Record<'armour' | 'trim' | 'frame' | 'metal', string>;

/**
 * Draws into the solids of the chest, so the positions count from there and the pack moves with
 * it. The plan goes first: the variant matters only for plans other than aegis and siege, where
 * odd gives fins and even gives thrusters.
 */
function back(plan: string, variant: number, c: Colors, b: Solid, lamps: Solid): void {
  b.block(c.frame, { at: [0, 20, -20], size: [30, 34, 14] });
  for (const side of [-1, 1]) {
    if (plan === 'aegis') {
      // Three feathers on each side, each further out, lower and more inclined than the last: x is
      // 12, 16 and 20, y is 44, 32 and 20. The middle one has the trim colour.
      for (let i = 0; i < 3; i++)
        b.block(i % 2 ? c.trim : c.armour, {
          at: [side * (12 + i * 4), 44 - i * 12, -26],
          size: [18, 62, 6],
          taper: 0.2,
          lean: [side * (30 + i * 22), -10],
          cut: 0.3,
        });
    } else if (plan === 'siege') {
      b.block(c.armour, { at: [side * 24, 56, -16], size: [19, 17, 34] }).block(c.metal, {
        at: [side * 24, 64, 0],
        size: [9, 44, 9],
        forward: true,
        round: 8,
      });
      // The barrel ends at 44, and this disc from 43 to 45 shows as a glow at its mouth.
      lamps.block('#ffffff', { at: [side * 24, 64, 43], size: [6, 2, 6], forward: true, round: 8 });
    } else if (variant % 2) {
      b.block(c.armour, { at: [side * 13, 26, -28], size: [10, 52, 5], taper: 0.25, lean: [side * 40, -14], cut: 0.2 });
    } else {
      b.block(c.armour, { at: [side * 16, 18, -26], size: [17, 36, 18], taper: 0.8 }).block(c.frame, {
        at: [side * 16, 8, -27],
        size: [10, 11, 10],
        taper: 1.2,
        round: 8,
      });
      lamps.block('#ffffff', { at: [side * 16, 7, -27], size: [7, 2, 7], round: 8 });
    }
  }
}

/** Weapons point to the front. */
function weapon(plan: string, c: Colors, b: Solid, lamps: Solid): void {
  // With this the length of a block, its second size, runs along z instead of up. The origin is
  // the grip, so a negative z puts the start behind the hand.
  const along = { forward: true } as const;
  switch (plan) {
    case 'ranger':
    case 'siege':
      // Body and barrel meet at 44, and the muzzle from 92 to 102 covers the end of the barrel at
      // 96.
      b.block(c.armour, { ...along, at: [0, 3, -28], size: [10, 72, 15] })
        .block(c.metal, { ...along, at: [0, 4, 44], size: [6, 52, 6], round: 8 })
        .block(c.frame, { ...along, at: [0, 4, 92], size: [9, 10, 9], round: 8 })
        .block(c.frame, { ...along, at: [0, 13, -8], size: [6, 26, 6] });
      lamps.block('#ffffff', { ...along, at: [5.2, 4, -10], size: [1, 34, 3], cut: 0 });
      break;
    case 'bulwark':
      // The shaft ends at 74, in the middle of the hammer head. The head isn't laid forward, so
      // its 52 run upright, from -26 to 26 about the shaft.
      b.block(c.frame, { ...along, at: [0, 0, -36], size: [6, 110, 6], round: 8 }).block(c.armour, {
        at: [0, -26, 74],
        size: [28, 52, 34],
      });
      lamps.block('#ffffff', { at: [14.4, -12, 74], size: [1.4, 24, 8], cut: 0 });
      break;
    case 'aegis':
      b.block(c.frame, { ...along, at: [0, 0, -60], size: [5, 116, 5], round: 8 }).block(c.metal, {
        ...along,
        at: [0, 0, 52],
        size: [8, 78, 24],
        taper: 0.06,
        cut: 0.3,
      });
      // Slightly wider than the blade, 9 against 8, so that the light shows on both flat sides.
      lamps.block('#ffffff', { ...along, at: [0, 0, 60], size: [9, 46, 3], taper: 0.1, cut: 0 });
      break;
    default:
      // A sword for the plans without a case of their own, such as striker and vanguard.
      b.block(c.frame, { ...along, at: [0, 0, -16], size: [6, 26, 6], round: 8 })
        .block(c.trim, { ...along, at: [0, 0, 8], size: [9, 8, 24] })
        .block(c.metal, { ...along, at: [0, 0, 15], size: [4, 96, 13], taper: [0.4, 0.3], cut: 0.3 });
      lamps.block('#ffffff', { ...along, at: [0, 0, 17], size: [4.8, 82, 3], taper: 0.4, cut: 0 });
  }
}

/** Clips by the names that screens ask for. Angles below 0 raise a limb to the front. */
function clips(ranged: boolean): Record<string, Clip> {
  // A key is a time in seconds and then degrees about x, y and z, of which y and z may be left out
  // as 0. They are offsets from the rest pose, so 0 means the pose as built.
  const turn = (...keys: NonNullable<Keys['turn']>): Keys => ({ turn: keys });
  // The first and last keys of each part agree, so the clip can repeat without a jump. Any change
  // has to keep that, and the shared end at 2.6.
  const idle: Clip = {
    body: {
      move: [
        [0, 0, 0, 0],
        [1.3, 0, -1.6, 0],
        [2.6, 0, 0, 0],
      ],
    },
    chest: turn([0, 0], [1.3, 1.4], [2.6, 0]),
    head: turn([0, 0], [0.9, -1, 5], [1.9, 0, -4], [2.6, 0]),
    armLeft: turn([0, 0], [1.3, -2], [2.6, 0]),
    armRight: turn([0, 0], [1.3, -2], [2.6, 0]),
  };
  // One stride there and back in 0.8 seconds, through the rest pose at 0.2 and 0.6. Swapping the
  // two angles gives the opposite leg.
  const swing = (a: number, b: number) => turn([0, a], [0.2, 0], [0.4, b], [0.6, 0], [0.8, a]);
  // Made to repeat like idle. The body is lowest at 0, 0.4 and 0.8, when the legs are furthest
  // apart, and highest as they pass. Its two equal turn keys hold a forward lean of 10 degrees
  // throughout.
  const run: Clip = {
    body: {
      move: [
        [0, 0, -6, 0],
        [0.2, 0, 1, 0],
        [0.4, 0, -6, 0],
        [0.6, 0, 1, 0],
        [0.8, 0, -6, 0],
      ],
      turn: [
        [0, 10],
        [0.8, 10],
      ],
    },
    legLeft: swing(-42, 34),
    legRight: swing(34, -42),
    kneeLeft: turn([0, 6], [0.2, 10], [0.4, 34], [0.6, 76], [0.8, 6]),
    kneeRight: turn([0, 34], [0.2, 76], [0.4, 6], [0.6, 10], [0.8, 34]),
    armLeft: swing(24, -26),
    armRight: swing(-12, 12),
  };
  // The wind-up lasts until start, and all is back at rest 0.6 later. For shooters the elbow
  // offsets the arm: at start, chest -3, arm -24 and elbow 20 leave the gun raised by just 7
  // degrees, and 0.06 later -10, -38 and 26 make it 22, the kick of the shot. Others draw back
  // with the arm at -120 and the chest turned by -34, then lunge 16 forward while the chest swings
  // round to 36.
  const blow = (start: number): Clip =>
    ranged
      ? {
          chest: turn([0, 0], [start, -3], [start + 0.06, -10], [start + 0.4, 0], [start + 0.6, 0]),
          armRight: turn([0, 0], [start, -24], [start + 0.06, -38], [start + 0.4, -20], [start + 0.6, 0]),
          elbowRight: turn([0, 0], [start, 20], [start + 0.06, 26], [start + 0.4, 18], [start + 0.6, 0]),
        }
      : {
          body: {
            move: [
              [0, 0, 0, 0],
              [start, 0, -4, -8],
              [start + 0.16, 0, -8, 16],
              [start + 0.6, 0, 0, 0],
            ],
          },
          chest: turn([0, 0], [start, -8, -34], [start + 0.16, 14, 36], [start + 0.34, 16, 40], [start + 0.6, 0]),
          armRight: turn([0, 0], [start, -120], [start + 0.16, -40], [start + 0.34, -20], [start + 0.6, 0]),
          legLeft: turn([0, 0], [start + 0.16, -24], [start + 0.34, -24], [start + 0.6, 0]),
          legRight: turn([0, 0], [start + 0.16, 22], [start + 0.34, 22], [start + 0.6, 0]),
        };
  const hit: Clip = {
    chest: turn([0, 0], [0.08, -14], [0.4, 0]),
    head: turn([0, 0], [0.08, -16], [0.4, 0]),
    body: {
      move: [
        [0, 0, 0, 0],
        [0.08, 0, -3, -8],
        [0.4, 0, 0, 0],
      ],
    },
  };
  // Unlike the blows and the hit, this one doesn't return to rest: its last keys leave the unit
  // sunk and bent over.
  const die: Clip = {
    body: {
      move: [
        [0, 0, 0, 0],
        [0.5, 0, -34, 4],
        [1.2, 0, -50, 10],
      ],
      turn: [
        [0, 0],
        [1.2, 20],
      ],
    },
    chest: turn([0, 0], [0.2, -10], [1.2, 34]),
    head: turn([0, 0], [1.2, 30]),
    legLeft: turn([0, 0], [1.2, -84]),
    legRight: turn([0, 0], [1.2, -62]),
    kneeLeft: turn([0, 0], [1.2, 102]),
    kneeRight: turn([0, 0], [1.2, 108]),
    armLeft: turn([0, 0], [1.2, 20]),
    armRight: turn([0, 0], [1.2, 14]),
  };
  // Takes the body, head and left arm from idle. The two parts below must come after the spread to
  // replace its keys. The arm ends raised, so a repeat would jump.
  const win: Clip = {
    ...idle,
    armRight: turn([0, 0], [0.6, -150], [2.6, -146]),
    chest: turn([0, 0], [0.6, -6], [2.6, -5]),
  };
  // Starts 70 units up, 0.63 in the model, and touches down at 0.28. Legs and knees bend at that
  // same moment as the body drops to -26; their times belong together, or the feet would leave the
  // ground.
  const landing: Clip = {
    body: {
      move: [
        [0, 0, 70, 0],
        [0.28, 0, -26, 0],
        [0.42, 0, -22, 0],
        [0.9, 0, 0, 0],
      ],
      turn: [
        [0, 0],
        [0.28, 12],
        [0.9, 0],
      ],
    },
    legLeft: turn([0, 0], [0.28, -34], [0.42, -30], [0.9, 0]),
    legRight: turn([0, 0], [0.28, -34], [0.42, -30], [0.9, 0]),
    kneeLeft: turn([0, 0], [0.28, 52], [0.42, 46], [0.9, 0]),
    kneeRight: turn([0, 0], [0.28, 52], [0.42, 46], [0.9, 0]),
    chest: turn([0, 0], [0.28, 16], [0.9, 0]),
    armLeft: turn([0, 20], [0.28, -18], [0.9, 0]),
    armRight: turn([0, 20], [0.28, -18], [0.9, 0]),
  };
  // The same blow with a shorter or longer wind-up: they last 0.85 and 1.2 seconds.
  const [attack, skill] = [blow(0.25), blow(0.6)];
  // Several names share one clip, but gltf() writes the keys anew for each name. The prefabs of
  // units start with idle, so that name has to stay.
  return {
    genakuAnim: landing,
    idle,
    stand: idle,
    show: win,
    win,
    run,
    attack,
    skill,
    skill0: attack,
    skill1: skill,
    skill2: skill,
    skill3: skill,
    hit,
    die,
  };
}

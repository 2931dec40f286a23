/*
 * Draws the body parts of a mecha as SVG strings, in the tones, proportions and variants of a
 * Design. Coordinates have y down, so what rises from a joint has negative y, while the joints in
 * figure.ts have y up. Where a part has variants, its number in the design modulo the length of
 * the list picks one. Sizes have to agree with the joint offsets in figure.ts: widths may vary
 * freely with the build, but lengths may change only where the joints move along.
 */
import { place, plate } from '../draw/plate';
import { circle, ellipse, line, shape } from '../draw/svg';
import type { Design } from './design';

/**
 * The plates of a mecha that looks to the right. Each part is drawn about its own joint, so that it can be turned:
 * arms and legs hang down, chest and head stand up from the origin.
 */
type Part = (d: Design) => string;

const lamp = (points: readonly number[], d: Design) => shape(points, d.light);

/** A row of dark slots. */
function vents(x: number, y: number, length: number, count: number, d: Design): string {
  // Slots are 4 apart and rise by 1 towards the right; neither follows the build, only the start
  // that the caller passes.
  let out = '';
  for (let i = 0; i < count; i++) out += line([x, y + i * 4, x + length, y + i * 4 - 1], d.frame.dark, 1.8);
  return out;
}

/**
 * The small highlight sits up and to the left of the centre, as if lit from there.
 */
const bolt = (x: number, y: number, d: Design) =>
  circle(x, y, 1.5, d.frame.dark) + circle(x - 0.4, y - 0.4, 0.7, d.metal.light);

const CHESTS: readonly Part[] = [
  (d) => {
    const s = d.build.chest;
    return (
      plate(place([-27, -34, -22, -56, 2, -62, 10, -46, 8, -22, -12, -16], 0, 0, s, 1), d.armour, 3) +
      plate(place([2, -62, 24, -55, 33, -38, 20, -20, 8, -22, 8, -44], 0, 0, s, 1), d.trim, 3) +
      plate(place([11, -45, 23, -42, 21, -33, 12, -33], 0, 0, s, 1), d.frame, 1.2) +
      lamp(place([13.5, -42.5, 20.5, -40.5, 19.2, -35.5, 14, -35.5], 0, 0, s, 1), d) +
      plate(place([-20, -33, -6, -37, -4, -27, -16, -23], 0, 0, s, 1), d.frame, 1.4)
    );
  },
  (d) => {
    // Circles do not go through place, so their x is multiplied by hand to stay on the plates: 13
    // becomes 15.6 on a bulwark at 1.2. Their y stays, as the plates keep their height too.
    const s = d.build.chest;
    return (
      plate(place([-26, -30, -24, -56, -2, -63, 22, -57, 30, -42, 18, -17, -10, -15], 0, 0, s, 1), d.armour, 3.4) +
      plate(place([-14, -55, 4, -60, 14, -52, 10, -42, -8, -42], 0, 0, s, 1), d.trim, 2) +
      circle(13 * s, -33, 7.5, d.frame.dark) +
      circle(13 * s, -33, 5.4, d.light) +
      circle(11.6 * s, -34.6, 2.2, '#fff', 'opacity=".85"')
    );
  },
  (d) => {
    const s = d.build.chest;
    return (
      plate(place([-24, -28, -26, -50, -14, -60, 12, -62, 20, -44, 6, -16, -12, -15], 0, 0, s, 1), d.armour, 3) +
      plate(place([8, -61, 26, -52, 36, -36, 16, -26, 12, -42], 0, 0, s, 1), d.armour, 2.6) +
      plate(place([4, -34, 16, -28, 12, -14, -4, -14], 0, 0, s, 1), d.trim, 1.8) +
      line(place([-16, -50, 2, -54, 8, -42], 0, 0, s, 1), d.light, 2)
    );
  },
];

/**
 * Inner frame and collar come first and the chosen armour last, so that the armour covers them.
 * Height is the same for every plan, because figure puts the head at 64 and the shoulders at 48
 * whatever the build.
 */
export const chest: Part = (d) =>
  plate(place([-12, 4, -14, -20, 14, -22, 13, 4], 0, 0, d.build.chest, 1), d.frame, 2) +
  line([-9, -4, 10, -5], d.metal.side, 1.4) +
  line([-9, -10, 11, -11], d.metal.side, 1.4) +
  plate(place([-12, -58, -6, -68, 10, -68, 14, -57], 0, 0, d.build.chest, 1), d.frame, 1.6) +
  CHESTS[d.variant.chest % CHESTS.length](d);

/**
 * Drawn after the thighs and before the chest, it hides the tops of the legs, which start 8 below
 * this joint, while its own upper edge goes under the chest.
 */
export const waist: Part = (d) => {
  const s = d.build.chest;
  return (
    plate(place([-15, -4, 15, -5, 18, 10, 8, 22, -8, 21, -17, 10], 0, 0, s, 1), d.frame, 2) +
    plate(place([2, -3, 17, -4, 25, 17, 14, 27, 5, 18], 0, 0, s, 1), d.trim, 2.2) +
    plate(place([-19, -3, -1, -4, 0, 20, -13, 28, -26, 17], 0, 0, s, 1), d.armour, 2.6)
  );
};

/** Helmets: the outline first, then the face. */
const HEADS: readonly Part[] = [
  (d) =>
    plate([-3, -27, -13, -52, 5, -30], d.trim, 1.6) +
    plate([8, -27, 31, -47, 14, -20], d.trim, 1.6) +
    plate([-13, -7, -15, -20, -7, -30, 7, -30, 15, -21, 13, -12, 2, -10, -4, -2], d.armour, 2.6) +
    plate([2, -12, 15, -13, 13, -3, 6, 1, -3, -2], d.metal, 1.8) +
    lamp([2, -19, 16, -20, 14.5, -14.5, 3, -13.5], d),
  (d) =>
    plate([-14, -4, -16, -19, -8, -29, 6, -30, 16, -22, 18, -10, 9, 0, -6, 1], d.armour, 3) +
    plate([0, -22, 18, -20, 18, -11, 2, -10], d.frame, 1.4) +
    circle(12, -15.5, 3.8, d.light) +
    circle(11, -16.6, 1.5, '#fff') +
    plate([-12, -26, -6, -40, 0, -40, -1, -28], d.trim, 1.2),
  (d) =>
    plate([-22, -18, -10, -30, 4, -34, 16, -26, 12, -20, -6, -20, -12, -8], d.trim, 2.2) +
    plate([-11, -4, -12, -19, 12, -21, 15, -8, 7, 1, -5, 1], d.frame, 2) +
    lamp([0, -17.5, 15, -18, 15, -14.5, 1, -13], d) +
    plate([3, -10, 15, -10, 10, 2, 3, 2], d.armour, 1.8),
  (d) =>
    plate([-5, -24, -20, -42, -16, -24, -10, -14], d.armour, 1.8) +
    plate([-12, -6, -13, -22, -4, -31, 8, -29, 20, -12, 10, -2, -4, 0], d.armour, 2.6) +
    plate([-4, -31, 8, -29, 14, -21, 0, -23], d.trim, 1.6) +
    lamp([4, -20, 15, -18, 19, -12, 6, -14], d),
  (d) =>
    plate([-15, -3, -15, -26, -9, -31, 11, -31, 16, -26, 16, -5, 11, 0, -10, 1], d.armour, 3) +
    shape([0, -24, 17, -25, 17, -7, 9, -5, 0, -9], d.frame.dark) +
    lamp([2, -22, 15.5, -23, 15.5, -18, 2, -17], d) +
    lamp([8, -15, 11, -15.5, 11, -7, 8, -7], d) +
    plate([-20, -22, -12, -24, -12, -8, -20, -10], d.trim, 1.6),
  (d) =>
    plate([-2, -28, 2, -60, 9, -30], d.trim, 1.6) +
    plate([-14, -8, -14, -22, -4, -31, 9, -30, 16, -20, 12, -13, 0, -12, -4, -1], d.armour, 2.6) +
    plate([1, -13, 14, -13, 14, -4, 7, 2, -2, -1], d.trim, 1.6) +
    lamp([3, -20, 16, -19, 12, -14, 4, -14], d) +
    plate([-16, -18, -8, -20, -10, -6, -17, -4], d.metal, 1.4),
];

/**
 * The neck reaches 9 below the joint, into the collar of the chest, so that no gap opens when the
 * head turns a little. A variant of 17 takes 17 % 6 = 5, the helmet with the tall crest.
 */
export const head: Part = (d) =>
  plate([-6, -3, 6, -3, 7, 9, -7, 9], d.frame, 1) + HEADS[d.variant.head % HEADS.length](d);

/**
 * These follow the shoulder width of the build instead of its chest, so a ranger's come out at
 * 0.84 and a bulwark's at 1.3.
 */
const SHOULDERS: readonly Part[] = [
  (d) =>
    plate(place([-20, 10, -22, -12, -10, -24, 12, -22, 20, -6, 16, 12, 0, 18], 0, 0, d.build.shoulder), d.armour, 3.2) +
    plate(place([-16, 10, 14, 8, 10, 15, 0, 18], 0, 0, d.build.shoulder), d.trim, 1.8) +
    line(place([-14, -8, 4, -12], 0, 0, d.build.shoulder), d.light, 1.8),
  (d) =>
    plate(place([-24, -4, -30, -30, -4, -26, 16, -18, 20, 6, 8, 14, -10, 12], 0, 0, d.build.shoulder), d.armour, 3.2) +
    plate(place([-22, -8, -27, -26, -6, -22, -4, -4], 0, 0, d.build.shoulder), d.trim, 2) +
    circle(8, -4, 3.4, d.light),
  (d) =>
    plate(place([-18, 2, -18, -20, 16, -22, 22, -4, 18, 4], 0, 0, d.build.shoulder), d.trim, 2.4) +
    plate(place([-22, 6, -19, -6, 20, -8, 21, 6, 14, 26, -14, 26], 0, 0, d.build.shoulder), d.armour, 3) +
    line(place([-13, 16, 12, 15], 0, 0, d.build.shoulder), d.light, 1.8),
];

export const shoulder: Part = (d) => SHOULDERS[d.variant.shoulder % SHOULDERS.length](d);

/**
 * Only the width follows the build. The elbow is 26 below for every plan, and the frame runs on to
 * 28 to overlap the forearm.
 */
export const upperArm: Part = (d) =>
  plate(place([-6, -2, 6, -2, 6, 28, -6, 28], 0, 0, d.build.limb, 1), d.frame, 1.6) +
  plate(place([-7, 8, 7, 7, 8, 20, -7, 21], 0, 0, d.build.limb, 1), d.metal, 1.6);

/**
 * The first plate is the hand, from 24 to 39 below the elbow. It has to stay around 30 and 32,
 * where figure hangs shield and weapon, so the length is not scaled.
 */
export const forearm: Part = (d) =>
  plate(place([-5, 24, 6, 24, 8, 33, 3, 39, -5, 37], 0, 0, d.build.limb, 1), d.frame, 1.6) +
  plate(place([-9, -5, 7, -6, 12, 8, 9, 27, -7, 28, -13, 12], 0, 0, d.build.limb, 1), d.armour, 2.4) +
  plate(place([-4, 2, 5, 1, 6, 20, -3, 21], 0, 0, d.build.limb, 1), d.trim, 1.5);

export const thigh: Part = (d) => {
  // Height takes the same factor as the thigh length in figure. A striker at 1.1 has its knee at
  // 46.2 and this frame ends at 50.6, which keeps the knee covered. Vents and bolt below multiply
  // their y by hand to move along.
  const fit = (p: readonly number[]) => place(p, 0, 0, d.build.limb, d.build.leg);
  return (
    plate(fit([-7, 0, 8, 0, 7, 46, -6, 46]), d.frame, 1.8) +
    plate(fit([-12, -4, 9, -5, 13, 18, 9, 35, -7, 36, -14, 18]), d.armour, 2.8) +
    vents(-5, 10 * d.build.leg, 8, 3, d) +
    bolt(4, 26 * d.build.leg, d)
  );
};

/**
 * The third plate is the kneecap, drawn over the armour and reaching above the joint. The armour
 * ends at 50 where the ankle is at 46, both times the leg factor, so it overlaps the foot.
 */
export const shin: Part = (d) => {
  const fit = (p: readonly number[]) => place(p, 0, 0, d.build.limb, d.build.leg);
  return (
    plate(fit([-12, 8, -4, 4, -4, 34, -12, 42, -19, 24]), d.trim, 2) +
    plate(fit([-8, 2, 9, 0, 15, 16, 12, 44, 2, 50, -8, 44, -9, 20]), d.armour, 2.8) +
    plate(fit([-6, -10, 9, -12, 15, 2, 6, 13, -6, 7]), d.trim, 2.2) +
    line(fit([4, 20, 8, 20, 7, 36]), d.light, 1.4, 'opacity=".9"') +
    bolt(1, 40 * d.build.leg, d) +
    bolt(4, 1, d)
  );
};

/**
 * The sole is 12 below the ankle, and the near foot rests with its ankle at 12, so it touches the
 * ground exactly. Scaling the height would make heavy plans sink in and light ones float.
 */
export const foot: Part = (d) => {
  const s = d.build.limb;
  return (
    plate(place([-7, -8, 7, -8, 9, 4, -8, 4], 0, 0, s, 1), d.frame, 1.4) +
    plate(place([-15, 12, -13, 0, 4, -5, 21, 4, 27, 12], 0, 0, s, 1), d.armour, 2.4) +
    plate(place([10, 2, 20, 5, 27, 12, 12, 12], 0, 0, s, 1), d.trim, 1.6)
  );
};

/**
 * Every point has a negative x, behind the mecha, and figure draws these before the body. They
 * keep one size for all plans.
 */
const BACKS: readonly Part[] = [
  (d) =>
    plate([-46, -14, -40, -44, -18, -50, -12, -16, -34, -4], d.armour, 3) +
    plate([-50, 8, -44, -16, -32, -14, -32, 6], d.frame, 2) +
    shape([-49, 8, -33, 6, -42, 22], d.light, 'opacity=".85"'),
  (d) =>
    plate([-14, -40, -64, -86, -46, -44, -20, -22], d.armour, 3) +
    plate([-14, -28, -76, -42, -48, -18, -18, -10], d.trim, 2.6) +
    plate([-16, -16, -60, 6, -36, 6, -14, -2], d.armour, 2.4),
  (d) =>
    plate([-40, -6, -42, -52, -16, -56, -12, -6], d.frame, 2.4) +
    plate([-48, -20, -50, -66, -32, -70, -30, -18], d.armour, 2.8) +
    line([-45, -58, -36, -60], d.light, 2) +
    plate([-46, -20, -32, -20, -30, -4, -48, -2], d.metal, 1.8),
];

/**
 * A fan of five feathers about a point behind the upper chest, in armour and trim by turns.
 */
const halo: Part = (d) => {
  let feathers = '';
  for (let i = 0; i < 5; i++) {
    // From -200 to -92 degrees in steps of 27: with y down, the first feather points back and
    // slightly down, the last almost straight up.
    const a = (-200 + i * 27) * (Math.PI / 180);
    const x = Math.cos(a);
    const y = Math.sin(a);
    // The middle feather is 92 long, its neighbours 83 and the outer ones 74.
    const long = 92 - Math.abs(i - 2) * 9;
    // Goes out along the feather and sideways across it, then moves to the root at -10, -44. The
    // tip of the last feather, 74 out, lands near -13, -118.
    const spread = (out: number, side: number) => [x * out - y * side - 10, y * out + x * side - 44];
    feathers += plate(
      [spread(20, -4), spread(long * 0.7, -9), spread(long, 0), spread(long * 0.66, 6), spread(20, 4)].flat(),
      i % 2 ? d.trim : d.armour,
      2.4,
    );
    feathers += line([...spread(34, 0), ...spread(long * 0.74, -1)], d.light, 1.6);
  }
  return feathers;
};

/**
 * The plan overrides the variant here, so an aegis has its halo whatever its number.
 */
export const back: Part = (d) => {
  if (d.plan === 'aegis') return halo(d);
  return BACKS[d.variant.back % BACKS.length](d);
};

/**
 * Centred on the root joint at ground level, with one size for all plans; stand leaves it out
 * unless asked for it.
 */
export const groundShadow = (): string => ellipse(0, 0, 62, 9, '#050a12', 'opacity=".45"');

/*
 * Draws the things of the bag as SVG markup and tells which drawing a name calls for. A caller
 * first replaces a name that doesn't tell through `KNOWN`, then takes the first entry of `THINGS`
 * whose pattern matches, and falls back on one of `COMMON`. The order of `THINGS` therefore
 * counts: "compass" is tried before "pass", "core" before "ore" and "key_silver" before "key".
 * Each drawing joins its pieces from back to front and leaves its blends in the shared `ink`, so
 * `ink.defs` has to be read after the drawing is made. Both lists read the drawings while the file
 * loads, so these must be defined above them.
 */
import { COAL, darken, IRON, lighten, mix } from '../draw/color';
import type { Ink } from '../draw/ink';
import { plate } from '../draw/plate';
import { between, type Random } from '../draw/random';
import { circle, ellipse, group, line, n, polygon, rect, ring, shape } from '../draw/svg';
import { banner, bell, book, compass, lamp, sword } from './finds';

/** A thing of the bag in a field of 100 by 100; `color` is what sets it apart from others of its kind. */
export type Thing = (ink: Ink, color: string, r: Random) => string;

/**
 * White with some opacity, so that it lightens whatever colour lies beneath. It has to come after
 * the piece it shines on.
 */
const shine = (points: readonly number[], opacity = 0.55) => shape(points, '#fff', `opacity="${opacity}"`);

/** A cut stone with flat facets; the light falls on the left ones. */
function gem(cx: number, top: number, w: number, h: number, color: string): string {
  // The girdle is the widest line of the stone, about a third of the way down: a stone with its
  // top at 30 and a height of 56 has it at 47.92.
  const girdle = top + h * 0.32;
  // Outer and inner corners along the girdle. For a middle of 42 and a width of 56 they are 14 and
  // 70, then 30.8 and 53.2. Neighbouring facets share them, which leaves no gaps.
  const [l, rt, il, ir] = [cx - w / 2, cx + w / 2, cx - w * 0.2, cx + w * 0.2];
  const bottom = top + h;
  // The whole outline comes first in the plain colour. The facets then cover all but the lower
  // middle one, which stays as it is and so shows the true colour of the stone.
  return (
    shape([cx - w * 0.3, top, cx + w * 0.3, top, rt, girdle, cx, bottom, l, girdle], color) +
    shape([cx - w * 0.3, top, il, girdle, l, girdle], lighten(color, 0.45)) +
    shape([cx - w * 0.3, top, cx + w * 0.3, top, ir, girdle, il, girdle], lighten(color, 0.7)) +
    shape([cx + w * 0.3, top, rt, girdle, ir, girdle], lighten(color, 0.2)) +
    shape([l, girdle, il, girdle, cx, bottom], lighten(color, 0.22)) +
    shape([ir, girdle, rt, girdle, cx, bottom], darken(color, 0.38)) +
    shine(
      [cx - w * 0.24, top + h * 0.05, cx - w * 0.02, top + h * 0.05, cx - w * 0.1, girdle * 0.96, cx - w * 0.2, girdle],
      0.6,
    )
  );
}

const coin: Thing = (ink, color) => {
  // One blend serves both coins, so it's made once outside `one`.
  const face = ink.blend([
    [0, lighten(color, 0.55)],
    [0.5, color],
    [1, darken(color, 0.3)],
  ]);
  // A dark disc set off by 2.5 and 4 gives the coin its thickness. Rim and hexagon are each drawn
  // dark first and then light, a little up and to the left, so that they look struck into the
  // face. Their sizes go by `r`: at 29 the rim lies at about 22.
  const one = (x: number, y: number, r: number) =>
    circle(x + 2.5, y + 4, r, darken(color, 0.55)) +
    circle(x, y, r, face) +
    ring(x, y, r * 0.76, darken(color, 0.35), 2) +
    ring(x - 0.7, y - 0.9, r * 0.76, lighten(color, 0.6), 1) +
    shape(polygon(x, y, r * 0.5, 6), darken(color, 0.28)) +
    shape(polygon(x - 0.8, y - 1, r * 0.42, 6), lighten(color, 0.4));
  // The small coin goes first because the big one overlaps it: the middles are about 28 apart,
  // while the radii add up to 51.
  return one(64, 36, 22) + one(42, 54, 29);
};

/**
 * The small stone spans x 51 to 85 and the big one 14 to 70, so the big one is drawn last to stand
 * in front. Gems and crystals use this drawing too and differ from diamonds by colour alone.
 */
const diamond: Thing = (_ink, color) => gem(68, 22, 34, 38, color) + gem(42, 30, 56, 56, color);

/**
 * The one drawing that takes a number from `r`, so two shards of the same colour can differ in
 * shape.
 */
const shard: Thing = (_ink, color, r) => {
  const lean = between(-6, 8, r);
  // `x` and `y` are the tip, not the middle, and `tilt` moves the right shoulder only. A light
  // left face and a dark right face meet in a ridge below the tip. The triangle at the foot is
  // left uncovered in the plain colour.
  const blade = (x: number, y: number, w: number, h: number, tilt: number) =>
    shape(
      [x, y, x + w * 0.5 + tilt, y + h * 0.26, x + w * 0.35, y + h, x - w * 0.4, y + h * 0.9, x - w * 0.5, y + h * 0.3],
      color,
    ) +
    shape([x, y, x - w * 0.06, y + h * 0.42, x - w * 0.4, y + h * 0.9, x - w * 0.5, y + h * 0.3], lighten(color, 0.5)) +
    shape(
      [x, y, x + w * 0.5 + tilt, y + h * 0.26, x + w * 0.35, y + h, x - w * 0.06, y + h * 0.42],
      darken(color, 0.28),
    );
  // The lean moves the tip of the middle blade by a third and its shoulder by the full amount
  // more. At 8 the tip is at 52.4 and the shoulder at 77.4, at -6 they are at 48.2 and 59.2. This
  // blade comes last, to stand before the two at its sides.
  return blade(28, 40, 20, 42, -2) + blade(74, 34, 22, 48, 3) + blade(50 + lean * 0.3, 12, 34, 74, lean);
};

const chip: Thing = (ink, color) => {
  let pins = '';
  for (let i = 0; i < 5; i++) {
    // Runs 27, 38.5, 50, 61.5, 73, even about the middle of the chip.
    const at = 27 + i * 11.5;
    // Each strip runs right through from 12 to 88 and the body covers 20 to 80, so one strip makes
    // two pins of 8. Five turns with two strips each give 20 pins.
    pins += rect(at - 2.5, 12, 5, 76, '#c9a75a') + rect(12, at - 2.5, 76, 5, '#c9a75a');
  }
  // The pins have to come first, or their strips would cross the face of the chip.
  return (
    pins +
    plate([20, 20, 74, 20, 80, 26, 80, 80, 20, 80], ink.tone(COAL), 3) +
    plate([33, 33, 67, 33, 67, 67, 33, 67], ink.tone(color), 3) +
    line([40, 58, 40, 46, 50, 46, 50, 40, 60, 40], lighten(color, 0.75), 2.4) +
    circle(40, 58, 2.6, lighten(color, 0.75)) +
    circle(60, 40, 2.6, lighten(color, 0.75)) +
    circle(26, 26, 2, lighten(color, 0.3))
  );
};

const ingot: Thing = (ink, color) => {
  // Some iron is mixed into any colour, so that even a bright one still looks like metal. All
  // three bars share the tone.
  const metal = ink.tone(mix(color, IRON, 0.4));
  // A bar is 48 wide and 30 high from its upper left corner. The dark shape beneath shows for 8
  // below the plate and makes the front edge.
  const bar = (x: number, y: number) =>
    shape([x, y + 24, x + 8, y + 8, x + 40, y + 8, x + 48, y + 24, x + 48, y + 30, x, y + 30], metal.dark) +
    plate([x + 9, y, x + 39, y, x + 48, y + 22, x, y + 22], metal, 2.6) +
    shine([x + 13, y + 4, x + 24, y + 4, x + 18, y + 17, x + 8, y + 17], 0.35);
  // The upper bar goes first: it ends at y 52 and the lower ones begin at 50, so they hide its
  // foot. Below, the bars span x 4 to 52 and 49 to 97.
  return bar(27, 22) + bar(4, 50) + bar(49, 50);
};

/**
 * The charge is part of the drawing and tells no amount: it fills the lower 32 of a window 46
 * high. The bolt comes after it, to lie on top.
 */
const cell: Thing = (ink, color) =>
  plate([38, 8, 62, 8, 62, 20, 38, 20], ink.tone(IRON), 2) +
  plate([28, 18, 72, 18, 76, 26, 76, 84, 70, 92, 30, 92, 24, 84, 24, 26], ink.tone(COAL), 3.4) +
  rect(34, 32, 32, 46, darken(color, 0.6), 'rx="3"') +
  rect(
    34,
    46,
    32,
    32,
    ink.blend(
      [
        [0, lighten(color, 0.5)],
        [1, color],
      ],
      [0, 1],
    ),
    'rx="3"',
  ) +
  shape([53, 36, 40, 58, 49, 58, 46, 74, 61, 52, 51, 52], '#fff', 'opacity=".92"') +
  line([30, 28, 30, 82], lighten(COAL, 0.4), 1.4);

/**
 * Three faces of one colour, lighter above and darker at the right, make the box look solid. The
 * sides start 1 below the edges of the lid, which leaves a thin seam. The bands follow the slant
 * of their faces, so a change to a face needs one to its band.
 */
const crate: Thing = (ink, color) =>
  plate([50, 12, 90, 28, 50, 46, 10, 28], ink.tone(lighten(color, 0.18)), 2.4) +
  plate([10, 29, 50, 47, 50, 92, 10, 72], ink.tone(color), 3) +
  plate([90, 29, 90, 72, 50, 92, 50, 47], ink.tone(darken(color, 0.4)), 3) +
  plate([26, 36, 34, 40, 34, 84, 26, 80], ink.tone(COAL), 1.4) +
  plate([74, 36, 74, 80, 66, 84, 66, 40], ink.tone(darken(COAL, 0.4)), 1.4) +
  plate([42, 50, 50, 54, 58, 50, 58, 66, 50, 71, 42, 66], ink.tone('#d8b25a'), 1.8) +
  circle(50, 61, 2.6, COAL);

/**
 * The band round the ball is drawn twice: the full ellipse before the ball and its lower half
 * again after it, so that it seems to pass behind and in front. Both need the same radii, width
 * and turn of -24 degrees, or the halves won't meet at the sides.
 */
const core: Thing = (ink, color) =>
  circle(50, 50, 44, ink.glow(color, 0.5)) +
  `<ellipse cx="50" cy="50" rx="40" ry="14" fill="none" stroke="${darken(IRON, 0.3)}" stroke-width="5" transform="rotate(-24 50 50)"/>` +
  circle(50, 50, 25, darken(color, 0.55)) +
  circle(50, 50, 25, ink.glow(lighten(color, 0.55))) +
  circle(50, 50, 11, lighten(color, 0.8)) +
  ring(50, 50, 25, lighten(color, 0.3), 1.6) +
  group(
    '<path d="M-40 0A40 14 0 0 0 40 0" fill="none" stroke="#9fb0c2" stroke-width="5"/>',
    'translate(50 50) rotate(-24)',
  ) +
  plate([40, 6, 60, 6, 57, 18, 43, 18], ink.tone(IRON), 1.8) +
  plate([43, 82, 57, 82, 60, 94, 40, 94], ink.tone(IRON), 1.8);

/**
 * Drawn about 0, 0 and then turned as a whole. The outline dips from 40 to 35 in the middle of
 * each end, which makes the notches.
 */
const ticket: Thing = (ink, color) =>
  group(
    plate([-40, -24, 40, -24, 40, -6, 35, 0, 40, 6, 40, 24, -40, 24, -40, 6, -35, 0, -40, -6], ink.tone(color), 2.4) +
      line([16, -20, 16, 20], darken(color, 0.4), 1.6, 'stroke-dasharray="3 3"') +
      shape(polygon(-10, 0, 14, 5, -90, 6), lighten(color, 0.75)) +
      line([23, -10, 32, -10], lighten(color, 0.6), 2.4) +
      line([23, 0, 30, 0], lighten(color, 0.6), 2.4) +
      line([23, 10, 32, 10], lighten(color, 0.6), 2.4),
    'translate(50 50) rotate(-20)',
  );

const disk: Thing = (ink, color) =>
  plate([20, 14, 70, 14, 82, 26, 82, 86, 20, 86], ink.tone(COAL), 3) +
  rect(
    30,
    14,
    34,
    22,
    ink.blend([
      [0, '#c6d2de'],
      [1, '#6d7f92'],
    ]),
  ) +
  rect(52, 17, 7, 16, COAL) +
  rect(28, 46, 46, 32, darken(color, 0.5), 'rx="2"') +
  line([33, 55, 60, 55], lighten(color, 0.5), 2.6) +
  line([33, 62, 69, 62], color, 2.6) +
  line([33, 69, 52, 69], color, 2.6);

const gear: Thing = (ink, color) => {
  // Sizes inside go by `size`, so wheels of any size keep their proportions. The number of teeth
  // is separate and only sets how wide each tooth is.
  const wheel = (x: number, y: number, size: number, teeth: number, fill: string) => {
    const t = ink.tone(fill);
    let points: number[] = [];
    for (let i = 0; i < teeth; i++) {
      const at = (i * 360) / teeth;
      const step = 360 / teeth;
      // A polygon with one corner is just the point at that angle and distance. Each tooth takes
      // two points on the outer edge and then two at 0.8 of it. With 10 teeth a step is 36
      // degrees: the first tooth is out from 0 to 10.8 and in from 16.2 to 30.6. The angles must
      // keep rising, or the outline would cross itself.
      points = points.concat(polygon(x, y, size, 1, at), polygon(x, y, size, 1, at + step * 0.3));
      points = points.concat(
        polygon(x, y, size * 0.8, 1, at + step * 0.45),
        polygon(x, y, size * 0.8, 1, at + step * 0.85),
      );
    }
    return (
      plate(points, t, 2) +
      ring(x, y, size * 0.5, t.dark, 2) +
      circle(x, y, size * 0.32, COAL) +
      ring(x, y, size * 0.32, t.light, 1.2)
    );
  };
  // Only the front wheel carries the colour. The iron one is drawn first, as the front one
  // overlaps it.
  return wheel(68, 32, 24, 8, IRON) + wheel(40, 58, 34, 10, color);
};

/**
 * The colour is in the ribbon alone, while the disc is gold for every medal. The ribbon comes
 * first so that the disc hides its ends. The last shape shades half a point of the star: its
 * corners are the tip at 62.5 - 15 = 47.5, the inner corner beside it and the middle, so it has to
 * change along with the star's radii.
 */
const medal: Thing = (ink, color) =>
  shape([30, 6, 46, 6, 56, 42, 42, 46], darken(color, 0.2)) +
  shape([70, 6, 54, 6, 44, 42, 58, 46], color) +
  shape([30, 6, 35, 6, 47, 45, 42, 46], lighten(color, 0.45)) +
  circle(50, 64, 27, '#8a6a2c') +
  circle(
    49,
    62.5,
    26,
    ink.blend([
      [0, '#fff0b8'],
      [0.5, '#e2b24c'],
      [1, '#9a6c25'],
    ]),
  ) +
  ring(49, 62.5, 20, '#8a6a2c', 1.6) +
  shape(polygon(49, 62.5, 15, 5, -90, 6.5), '#fff4cf') +
  shape([49, 47.5, 52.8, 57.3, 49, 62.5], '#c08f35', 'opacity=".6"');

/**
 * Makes a drawing for one metal, since the table can only set the colour. That colour fills just
 * the middle of the bow: a silver key is iron with blue, any other is gold with red.
 */
const keyOf =
  (metal: string): Thing =>
  (ink, color) =>
    group(
      plate(
        [-6, -4, 44, -4, 48, 0, 44, 4, 38, 4, 38, 14, 31, 14, 31, 4, 24, 4, 24, 11, 17, 11, 17, 4, -6, 4],
        ink.tone(metal),
        1.8,
      ) +
        plate(polygon(-20, 0, 20, 6, 0), ink.tone(metal), 2.6) +
        shape(polygon(-20, 0, 11, 6, 0), COAL) +
        shape(polygon(-20, 0, 8, 6, 0), color) +
        shine([-26, -2, -21, -7, -16, -7, -22, 0]),
      'translate(42 58) rotate(-42)',
    );

/**
 * The wall and the rounded foot both span x 24 to 76 and have the same blend from left to right,
 * so no seam shows between them. A change to one blend has to be made in the other as well.
 */
const canister: Thing = (ink, color) =>
  ellipse(50, 84, 26, 8, darken(color, 0.7)) +
  rect(
    24,
    26,
    52,
    58,
    ink.blend(
      [
        [0, darken(color, 0.1)],
        [0.22, lighten(color, 0.5)],
        [0.5, color],
        [1, darken(color, 0.55)],
      ],
      [1, 0],
    ),
  ) +
  ellipse(
    50,
    84,
    26,
    8,
    ink.blend(
      [
        [0, darken(color, 0.1)],
        [0.22, lighten(color, 0.5)],
        [0.5, color],
        [1, darken(color, 0.55)],
      ],
      [1, 0],
    ),
  ) +
  rect(
    24,
    42,
    52,
    26,
    ink.blend(
      [
        [0, '#1d2733'],
        [0.25, '#4d5e70'],
        [1, '#131b25'],
      ],
      [1, 0],
    ),
  ) +
  shape([50, 45, 60, 60, 50, 66, 40, 60], lighten(color, 0.45)) +
  ellipse(50, 26, 26, 8, lighten(color, 0.25)) +
  plate([40, 10, 60, 10, 62, 25, 38, 25], ink.tone(IRON), 2);

const plan: Thing = (ink, color) =>
  plate([16, 20, 76, 14, 84, 78, 24, 86], ink.tone(mix(color, '#24588c', 0.55)), 2.4) +
  line([26, 34, 74, 29], '#fff', 0.8, 'opacity=".35"') +
  line([29, 54, 77, 49], '#fff', 0.8, 'opacity=".35"') +
  line([42, 24, 49, 78], '#fff', 0.8, 'opacity=".35"') +
  line([40, 64, 38, 48, 48, 36, 62, 38, 66, 54, 56, 66, 40, 64], '#eaf6ff', 2) +
  ring(52, 51, 7, '#eaf6ff', 1.6) +
  plate([10, 16, 20, 15, 28, 87, 18, 90], ink.tone('#d9e2ea'), 2);

/**
 * The first six numbers are three corners. With the middle added they cover two of the six sides,
 * so a third of the hexagon is lit.
 */
const module: Thing = (ink, color) =>
  plate(polygon(50, 52, 42, 6), ink.tone(COAL), 4) +
  plate(polygon(50, 52, 30, 6), ink.tone(color), 4) +
  circle(50, 52, 22, ink.glow(lighten(color, 0.6), 0.9)) +
  shape(polygon(50, 52, 13, 6), lighten(color, 0.7)) +
  shape(polygon(50, 52, 13, 6).slice(0, 6).concat(50, 52), '#fff', 'opacity=".7"');

const emblem: Thing = (ink, color) =>
  plate([50, 8, 84, 20, 82, 56, 50, 92, 18, 56, 16, 20], ink.tone(IRON), 3.4) +
  plate([50, 18, 75, 27, 73, 53, 50, 80, 27, 53, 25, 27], ink.tone(color), 3) +
  shape([50, 26, 66, 50, 50, 44, 34, 50], '#fff', 'opacity=".92"') +
  shape([50, 46, 64, 60, 50, 70, 36, 60], '#fff', 'opacity=".55"');

const part: Thing = (ink, color) =>
  group(
    plate([-42, -8, 8, -10, 8, 10, -42, 8], ink.tone(IRON), 2.6) +
      plate([-46, -12, -36, -12, -36, 12, -46, 12], ink.tone(COAL), 2) +
      plate([0, -20, 34, -20, 44, -8, 44, 12, 26, 20, 0, 18], ink.tone(color), 3.4) +
      plate([12, 16, 26, 18, 22, 36, 10, 34], ink.tone(COAL), 2) +
      line([8, -6, 32, -6], lighten(color, 0.7), 3),
    'translate(50 52) rotate(-32)',
  );

const armour: Thing = (ink, color) =>
  plate(
    [24, 18, 40, 12, 50, 22, 60, 12, 76, 18, 92, 36, 78, 50, 74, 82, 50, 92, 26, 82, 22, 50, 8, 36],
    ink.tone(color),
    3.6,
  ) +
  plate([38, 36, 62, 36, 66, 54, 50, 66, 34, 54], ink.tone(COAL), 2.4) +
  shape(polygon(50, 49, 8, 6), lighten(color, 0.7)) +
  line([34, 72, 50, 78, 66, 72], darken(color, 0.45), 2);

const gift: Thing = (ink, color) =>
  plate([14, 42, 86, 42, 82, 92, 18, 92], ink.tone(color), 3) +
  plate([8, 28, 92, 28, 92, 46, 8, 46], ink.tone(lighten(color, 0.12)), 2.4) +
  plate([42, 28, 58, 28, 58, 92, 42, 92], ink.tone('#f0cf7a'), 2) +
  plate([48, 28, 24, 10, 16, 20, 26, 30], ink.tone('#f0cf7a'), 2) +
  plate([52, 28, 76, 10, 84, 20, 74, 30], ink.tone('#d9ad4c'), 2);

/**
 * The same outline is used twice: as a pale fill behind the liquid and as a line in front of it.
 * The two paths have to stay alike, or the rim would part from the glass.
 */
const vial: Thing = (ink, color) =>
  rect(
    40,
    8,
    20,
    14,
    ink.blend(
      [
        [0, '#dfe8ef'],
        [1, '#67798b'],
      ],
      [1, 0],
    ),
    'rx="2"',
  ) +
  `<path d="M43 22V42L24 76Q20 90 34 92H66Q80 90 76 76L57 42V22Z" fill="#b9d4e6" opacity=".35"/>` +
  `<path d="M35 60L26 77Q23 88 35 89H65Q77 88 74 77L65 60Q50 66 35 60Z" fill="${ink.blend(
    [
      [0, lighten(color, 0.5)],
      [1, color],
    ],
    [0, 1],
  )}"/>` +
  `<path d="M43 22V42L24 76Q20 90 34 92H66Q80 90 76 76L57 42V22Z" fill="none" stroke="#e6f2fa" stroke-width="2" opacity=".8"/>` +
  circle(44, 76, 4, '#fff', 'opacity=".6"') +
  circle(56, 82, 2.6, '#fff', 'opacity=".5"') +
  line([46, 28, 46, 43, 34, 64], '#fff', 2, 'opacity=".7"');

/**
 * The middle is at 53 because a star reaches less far down than up: its tip is at 11 and its feet
 * at about 87, which centres it in the field.
 */
const star: Thing = (ink, color) =>
  circle(50, 50, 46, ink.glow(color, 0.45)) +
  plate(polygon(50, 53, 42, 5, -90, 20), ink.tone(color), 4) +
  shape([50, 20, 58, 44, 50, 53, 42, 44], '#fff', 'opacity=".45"');

const card: Thing = (ink, color) =>
  group(
    plate([-24, -34, 24, -34, 24, 34, -24, 34], ink.tone(darken(color, 0.4)), 2.6),
    'translate(42 52) rotate(-14)',
  ) +
  group(
    plate([-26, -36, 26, -36, 26, 36, -26, 36], ink.tone(COAL), 2.6) +
      plate([-19, -29, 19, -29, 19, 29, -19, 29], ink.tone(color), 2) +
      shape([0, -18, 12, 0, 0, 18, -12, 0], lighten(color, 0.75)) +
      shape([0, -18, 0, 18, -12, 0], '#fff', 'opacity=".6"'),
    'translate(56 50) rotate(9)',
  );

/**
 * Drawn lying with its nose to the right and its tail at the left, then turned by -45 degrees so
 * that it flies to the upper right.
 */
const missile: Thing = (ink, color) =>
  group(
    plate([-30, -10, 16, -11, 16, 11, -30, 10], ink.tone('#d5dee6'), 3) +
      plate([16, -11, 30, -8, 44, 0, 30, 8, 16, 11], ink.tone(color), 2.6) +
      plate([-36, -24, -18, -10, -8, -10, -30, -24], ink.tone(color), 1.8) +
      plate([-30, 24, -8, 10, -18, 10, -36, 24], ink.tone(darken(color, 0.2)), 1.8) +
      shape([-31, -7, -50, 0, -31, 7], '#ffb45a') +
      shape([-31, -4, -42, 0, -31, 4], '#fff1c9') +
      rect(-4, -10.5, 6, 21, color),
    `translate(52 50) rotate(${n(-45)})`,
  );

/** A little robot that hovers beside its unit. */
const companion: Thing = (ink, color) =>
  circle(50, 52, 46, ink.glow(color, 0.3)) +
  line([50, 14, 50, 28], '#b8c9d6', 3) +
  circle(50, 13, 5, lighten(color, 0.6)) +
  plate([10, 44, 24, 38, 24, 62, 14, 58], ink.tone(darken(color, 0.3)), 2.4) +
  plate([90, 44, 76, 38, 76, 62, 86, 58], ink.tone(darken(color, 0.3)), 2.4) +
  plate([32, 26, 68, 26, 80, 40, 78, 64, 64, 76, 36, 76, 22, 64, 20, 40], ink.tone(color), 3.4) +
  plate([30, 40, 70, 40, 74, 51, 66, 61, 34, 61, 26, 51], ink.tone(COAL), 2.4) +
  circle(41, 50, 5.5, '#9ff4ff') +
  circle(59, 50, 5.5, '#9ff4ff') +
  plate([38, 78, 62, 78, 56, 90, 44, 90], ink.tone(darken(color, 0.2)), 2.4) +
  shape([45, 91, 55, 91, 50, 99], '#7fe8ff');

/** What is worn around a reactor. */
const halo: Thing = (ink, color) =>
  ring(50, 54, 31, darken(color, 0.5), 13) +
  ring(50, 54, 31, color, 9) +
  ring(50, 54, 35, '#fff', 1.4, 'opacity=".5"') +
  plate([50, 8, 61, 22, 50, 36, 39, 22], ink.tone('#9ff4ff'), 2.4);

/** A lure like a small fish, with its hook. */
const bait: Thing = (ink, color) =>
  group(
    line([-46, 0, -60, -26], '#dfe8ef', 2) +
      `<path d="M4 16V38Q4 50 -8 50T-20 38V34" fill="none" stroke="${IRON}" stroke-width="4.5" stroke-linecap="round"/>` +
      plate([-46, 0, -26, -18, 4, -20, 26, -6, 44, -20, 40, 0, 44, 20, 26, 6, 4, 20, -26, 18], ink.tone(color), 3.6) +
      line([-6, -14, -2, 0, -6, 14], lighten(color, 0.6), 3) +
      line([8, -12, 11, 0, 8, 12], lighten(color, 0.6), 3) +
      circle(-27, -4, 6, '#fff') +
      circle(-28, -4, 3, COAL),
    'translate(53 44) rotate(8)',
  );

/** Words of a picture's name, and the thing they mean. */
export const THINGS: readonly (readonly [words: RegExp, thing: Thing, color?: string])[] = [
  [/pibro/, companion],
  [/bait/, bait],
  [/banner/, banner],
  [/bell/, bell],
  [/book/, book],
  [/compass/, compass],
  [/lamp/, lamp],
  [/sword/, sword],
  [/(^|\/)ring/, halo],
  [/gold|money|currency/, coin, '#e9b648'],
  // What single modes pay with is told from gold by its colour.
  [/coin/, coin, '#d97f52'],
  [/diamond/, diamond, '#58c9f2'],
  // And crystals from diamonds.
  [/gem|crystal|jewel/, diamond, '#b47cf0'],
  [/chip|circuit|cpu/, chip],
  [/core|reactor|soul/, core],
  [/metal|ingot|alloy|iron|steel|ore/, ingot],
  [/energy|power|vit/, cell, '#4fd08a'],
  [/cell|battery/, cell],
  [/crate|box|chest|supply/, crate],
  [/ticket|pass|voucher|coupon/, ticket],
  [/shard|frag|piece|debris/, shard],
  [/exp|disk|data|manual|file/, disk],
  [/gear|cog|tool|repair/, gear],
  [/medal|honou?r|trophy|award/, medal],
  [/key_silver/, keyOf(IRON), '#4fb4ee'],
  [/key/, keyOf('#d6b05a'), '#ee5656'],
  [/fuel|tank|can|oil|gas/, canister],
  [/plan|blueprint|draw|map|scroll|letter/, plan],
  [/module|hex|unit|relic|artifact/, module],
  [/badge|emblem|camp|guild|flag/, emblem],
  [/armou?r|plate|shield|vest/, armour],
  [/weapon|gun|arm|barrel/, part],
  [/gift|present|red|bag/, gift, '#d84f58'],
  [/vial|potion|drug|medicine|dye/, vial],
  // What the highest stars take is told from what the others do.
  [/star2/, star, '#e07cf0'],
  [/star/, star, '#ffc94d'],
  [/card|skin/, card],
  [/missile|rocket|bomb|ammo/, missile],
];

/** What is meant by names that don't tell: numbers known to every player, boxes that draws open, and single places. */
export const KNOWN: Record<string, string> = {
  1: 'exp',
  2: 'gold',
  3: 'diamond',
  4: 'energy',
  10061: 'box2',
  10062: 'box3',
  10063: 'box4',
  10064: 'box5',
  treasure_hunt1: 'scroll',
  treasure_hunt2: 'banner',
  treasure_hunt3: 'medal',
  treasure_hunt4: 'book',
  treasure_hunt5: 'badge',
  treasure_hunt6: 'lamp',
  treasure_hunt7: 'banner',
  'workshop/facility1': 'fuel',
  'workshop/facility2': 'pibro',
  'workshop/facility3': 'reactor',
  'workshop/facility4': 'data',
  'workshop/facility5': 'ingot',
  'christmas/imgGoodsIcon': 'gift',
  'commander/1': 'weapon',
  'commander/2': 'module',
  'commander/3': 'armour',
  'commander/4': 'missile',
  'commander/5': 'badge',
  'commander/6': 'chip',
};

/** All that a name without a telling word may turn out to be. */
export const COMMON: readonly Thing[] = [
  chip,
  ingot,
  cell,
  crate,
  core,
  shard,
  disk,
  gear,
  canister,
  module,
  emblem,
  part,
  armour,
  vial,
  card,
  missile,
  plan,
  medal,
];

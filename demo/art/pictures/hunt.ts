/*
 * Draws the landscapes, fog, event medals and name plates of a hunt, all reached through
 * huntPicture, which sorts names by table, by prefix and at last by fallback. Landscapes draw on a
 * generator seeded with a fixed text or the map's number, so a map comes out the same each time;
 * adding, dropping or reordering a draw changes what follows it. Layers are painted from back to
 * front, as later SVG shapes cover earlier ones. Helpers such as river, hill and tree return
 * fragments that ground puts in order.
 */
import { darken, lighten, mix } from '../draw/color';
import { Ink } from '../draw/ink';
import { plate } from '../draw/plate';
import { between, type Random, random } from '../draw/random';
import { circle, ellipse, group, line, picture, polygon, rect, ring, shape } from '../draw/svg';
import { itemIcon } from '../icons/item';

/*
 * The hunt: its grounds seen from above, the fog on them, and what lies there.
 */

const [W, H] = [2048, 720];

interface Land {
  soil: string;
  tree: string;
  water: string;
}

const LANDS: readonly Land[] = [
  { soil: '#4d5a3c', tree: '#2f5b3d', water: '#2f7f93' },
  { soil: '#6b4a3c', tree: '#7a3f3a', water: '#a8452f' },
  { soil: '#4a5a70', tree: '#3d6f86', water: '#8fc6da' },
  { soil: '#4b4063', tree: '#5f4a8f', water: '#58d6c2' },
];

/** A river that crosses the land, wide enough for a bank. */
function river(r: Random, { water, soil }: Land): string {
  const bed: number[] = [];
  const x = between(500, W - 500, r);
  // Ten points from y -40 to 770, beyond both edges of the 720 high map, so the round ends of the
  // river stay out of sight. The sine bends the course and the random part breaks its evenness.
  for (let y = -40; y <= H + 60; y += 90) bed.push(x + Math.sin(y / 130) * 90 + between(-30, 30, r), y);
  const curve = `stroke-linejoin="round" stroke-linecap="round"`;
  // One course, three strokes of falling width: 74 leaves 10 of bank on either side of the 54 of
  // water, and the faint 20 is its gleam.
  return (
    line(bed, darken(soil, 0.45), 74, curve) +
    line(bed, darken(water, 0.35), 54, curve) +
    line(bed, lighten(water, 0.1), 20, `${curve} opacity=".45"`)
  );
}

function hill(x: number, y: number, size: number, { soil }: Land): string {
  // The peak lies 0.7 of the size above y, which is the hill's foot; the sorting in ground relies
  // on that.
  const top = y - size * 0.7;
  return (
    ellipse(x, y + 4, size * 1.15, size * 0.32, '#000', 'opacity=".28"') +
    shape([x - size, y, x - size * 0.3, top + size * 0.1, x, top, x + size * 0.4, y], lighten(soil, 0.22)) +
    shape([x, top, x + size * 0.45, top + size * 0.26, x + size, y, x + size * 0.4, y], darken(soil, 0.4))
  );
}

function tree(x: number, y: number, size: number, tone: string): string {
  return (
    ellipse(x + 2, y + 1, size * 0.6, size * 0.24, '#000', 'opacity=".3"') +
    shape([x - size * 0.5, y, x, y - size * 1.3, x, y], lighten(tone, 0.18)) +
    shape([x, y, x, y - size * 1.3, x + size * 0.5, y], darken(tone, 0.25))
  );
}

/** What stands further down lies over the rest. */
function ground(map: number): string {
  const r = random(`hunt ${map}`);
  // Maps count from 1 and share four lands: 5 looks up index 0 again, though its own seed gives it
  // another layout.
  const land = LANDS[(map - 1) % LANDS.length];
  const ink = new Ink();
  let body = rect(0, 0, W, H, darken(land.soil, 0.22));
  for (let i = 0; i < 90; i++) {
    const [x, y, size] = [r() * W, r() * H, 30 + r() * r() * 190];
    const tone = mix(darken(land.soil, 0.35), lighten(land.soil, 0.12), r());
    body += ellipse(x, y, size, size * 0.46, tone, 'opacity=".3"');
  }
  body += river(r, land);
  // Hills and trees wait here together, as a clump spreads up and down and may stand partly before
  // and partly behind a hill.
  const things: [y: number, body: string][] = [];
  for (let i = 0; i < 24; i++) {
    // Feet from 40 to 760: the highest hill of size 64 then reaches up to about -5, so peaks are
    // hardly cut at the top.
    const [x, y] = [r() * W, 40 + r() * H];
    things.push([y, hill(x, y, between(26, 64, r), land)]);
  }
  for (let i = 0; i < 34; i++) {
    const [x, y] = [r() * W, r() * H];
    for (let k = 0; k < 9; k++) {
      // The tree's own foot, not the middle of the clump, serves for both sorting and drawing, or
      // the overlap would be wrong.
      const at = y + between(-34, 34, r);
      things.push([at, tree(x + between(-70, 70, r), at, between(13, 24, r), mix(land.tree, land.soil, r() * 0.3))]);
    }
  }
  things.sort(([a], [b]) => a - b);
  body += things.map(([, thing]) => thing).join('');
  return picture(W, H, body + circle(W / 2, H / 2, 900, ink.glow('#ffe2b0', 0.16)), ink.defs);
}

function fog(): string {
  const r = random('hunt fog');
  const ink = new Ink();
  const [light, dark] = [ink.glow('#4b6078', 0.55), ink.glow('#0a1220', 0.8)];
  let body = rect(0, 0, W, H, '#18232f');
  for (let i = 0; i < 120; i++) {
    const size = between(70, 240, r);
    // Odd rounds are light and even ones dark, so the two kinds mingle instead of one hiding the
    // other.
    body += ellipse(r() * W, r() * H, size, size * between(0.35, 0.6, r), i % 2 ? light : dark);
  }
  return picture(W, H, body, ink.defs);
}

/**
 * Drawn upright around the origin, then turned by 45 degrees either way and moved to 50, 50. SVG
 * applies the right-hand transform first; swapped, the move itself would be turned.
 */
const swords = (tone: string): string =>
  [45, -45]
    .map((turn) =>
      group(
        shape([-4, -30, 0, -38, 4, -30, 4, 12, -4, 12], tone) +
          rect(-12, 12, 24, 5, darken(tone, 0.3)) +
          rect(-3, 17, 6, 14, darken(tone, 0.5)),
        `translate(50 50) rotate(${turn})`,
      ),
    )
    .join('');

/** What waits at each kind of event. */
const SIGNS: Record<string, readonly [tone: string, draw: (ink: Ink) => string]> = {
  event_1: ['#e0704a', () => swords('#fff0dc')],
  event_2: [
    '#c23f5c',
    (ink) =>
      shape([28, 36, 14, 12, 40, 26], '#ffd98a') +
      shape([72, 36, 86, 12, 60, 26], '#ffd98a') +
      plate([50, 22, 74, 34, 72, 58, 58, 82, 42, 82, 28, 58, 26, 34], ink.tone('#e8eef4'), 4) +
      shape([32, 46, 47, 52, 46, 60, 35, 57], '#3a0d18') +
      shape([68, 46, 53, 52, 54, 60, 65, 57], '#3a0d18'),
  ],
  event_3: [
    '#4fa8e8',
    (ink) =>
      plate([30, 44, 40, 34, 60, 34, 70, 44, 78, 72, 68, 82, 32, 82, 22, 72], ink.tone('#c99a4a'), 4) +
      shape([36, 34, 30, 20, 44, 26, 50, 18, 56, 26, 70, 20, 64, 34], '#e8c27a') +
      circle(50, 60, 11, '#ffe27a') +
      ring(50, 60, 7, '#a87422', 3),
  ],
  event_4: [
    '#b47cff',
    (ink) =>
      plate([20, 50, 80, 50, 76, 80, 24, 80], ink.tone('#8a5a34'), 4) +
      plate([20, 48, 26, 28, 74, 28, 80, 48], ink.tone('#a87240'), 4) +
      rect(44, 42, 12, 18, '#ffe27a', 'rx="2"') +
      line([20, 49, 80, 49], '#ffd98a', 4),
  ],
  event_5: [
    '#5fcf7a',
    (ink) =>
      group(rect(-4, -26, 8, 62, '#a87240'), 'translate(50 50) rotate(40)') +
      group(plate([-34, -16, 0, -32, 34, -16, 0, -22], ink.tone('#dfe9f1'), 3), 'translate(50 50) rotate(40)'),
  ],
  event_6: ['#ff5d5d', () => swords('#ffe27a')],
};

/** A medal that stands on the map. */
function sign(name: string): string {
  // Names without a sign get that of event_1, so an unknown name still yields a medal.
  const [tone, draw] = SIGNS[name] ?? SIGNS.event_1;
  const ink = new Ink();
  // The motif shrinks about the medal's middle, which stays put: 12 + 50 * 0.76 = 50.
  return picture(
    100,
    100,
    plate(polygon(50, 50, 49, 8, 22.5), ink.tone(darken(tone, 0.25)), 5) +
      circle(50, 50, 37, darken(tone, 0.68)) +
      ring(50, 50, 37, lighten(tone, 0.2), 2.5) +
      group(draw(ink), 'translate(12 12) scale(.76)'),
    ink.defs,
  );
}

/** Behind the name of a leader. */
function namePlate(isGray: boolean): string {
  const [w, h] = [280, 56];
  const ink = new Ink();
  const tone = isGray ? '#2c3a48' : '#e3b765';
  const outline = [16, 3, w - 16, 3, w - 2, h / 2, w - 16, h - 3, 16, h - 3, 2, h / 2];
  const cut = (x: number): string => shape(polygon(x, h / 2, 5, 4), darken(tone, 0.5));
  return picture(w, h, plate(outline, ink.tone(tone), 4) + cut(20) + cut(w - 20), ink.defs);
}

/** Mountains in the evening. */
function home(): string {
  const [w, h] = [1560, 720];
  const r = random('hunt home');
  const ink = new Ink();
  const sky = ink.blend(
    [
      [0, '#141b33'],
      [0.5, '#5a3a52'],
      [0.78, '#c8764f'],
      [1, '#2a1d24'],
    ],
    [0, 1],
  );
  let body = rect(0, 0, w, h, sky) + circle(w / 2, 470, 460, ink.glow('#ffcf8a', 0.6));
  body += circle(w / 2, 400, 84, '#ffe2b0', 'opacity=".85"');
  for (const [y, height, tone] of [
    [500, 190, '#7a4a52'],
    [570, 150, '#4f3441'],
    [660, 90, '#2b1f29'],
  ] as const) {
    // The outline starts at the lower left, follows the ridge and is closed at the lower right
    // beyond the edge. Later ridges are lower and darker and cover the feet of those before.
    const points = [0, h];
    // Peaks lie between y - height and y, for the first ridge from 310 to 500.
    for (let x = 0; x <= w + 80; x += between(40, 110, r)) points.push(x, y - r() * height);
    body += shape([...points, w + 90, h], tone);
  }
  return picture(w, h, body, ink.defs);
}

/** Where a leader stands. */
function cliff(): string {
  const [w, h] = [290, 200];
  const ink = new Ink();
  const rock = [10, 40, 46, 130, 104, 176, 186, 176, 246, 130, 280, 40];
  return picture(
    w,
    h,
    shape(rock, '#4a343c') +
      shape([170, 40, 164, 150, 186, 176, 246, 130, 280, 40], '#2e2028') +
      shape([70, 60, 92, 150, 112, 160, 104, 60], '#5f444a', 'opacity=".7"') +
      ellipse(145, 42, 138, 34, '#7d574c') +
      ellipse(145, 38, 134, 30, '#a8765a') +
      ellipse(145, 38, 108, 22, ink.glow('#ffe2b0', 0.7)),
    ink.defs,
  );
}

/** The ways from the hunt's bar, by what stands for them. */
const WAYS: Record<string, string> = {
  icon_call: 'ticket',
  icon_heros: 'emblem',
  icon_task: 'plan',
  icon_hook: 'energy',
  icon_treasure: 'chest',
  icon_embattle: 'sword',
};

const OTHERS: Record<string, () => string> = { fog, home, cliff };

export function huntPicture(name: string, number: number): string {
  const way = WAYS[name];
  if (way) return itemIcon(way, random(name));
  if (name.startsWith('ground')) return ground(number);
  if (name.startsWith('img_bg_boss')) return namePlate(name.endsWith('gray'));
  // Fog, home and cliff are exact names; whatever is left counts as an event.
  return OTHERS[name]?.() ?? sign(name);
}

/*
 * Draws the map of a guild war as SVG text, from the terrain and the coloured plates to the
 * buildings, signs and medals. Callers choose by number or name, and plates and bases take their
 * colour from one list, so a guild looks the same on both. Buildings are piled up from blocks and
 * lamps and handed to onGround, which sets them on their diamond. An Ink gathers the paints that
 * shapes ask for, so its defs must be read after the body is built, and from the same Ink.
 */
import { darken, lighten, mix, STEEL } from '../draw/color';
import { Ink } from '../draw/ink';
import { plate } from '../draw/plate';
import { random } from '../draw/random';
import { circle, ellipse, group, line, n, picture, polygon, ring, shape } from '../draw/svg';

/*
 * The season's war of the guilds: its ground, the points and their colours, and the signs on them.
 */

const GUILDS = ['#3fd0e0', '#ff5d5d', '#f0c552', '#b47cff', '#5fcf7a', '#ff8a3d', '#4a8dff', '#ff7ac0'];
/**
 * Guilds count from 1 and the eight colours repeat: 3 takes the third, 9 the first again. A 0
 * would give the index -1 and no colour.
 */
const colourOf = (number: number): string => GUILDS[(number - 1) % GUILDS.length];

const [W, H] = [128, 64];
/**
 * The four corners from the top clockwise, where w and h are half the width and half the height.
 * The first corner isn't repeated, so a closed outline drawn with line has to add it again.
 */
const diamond = (x: number, y: number, w: number, h: number): number[] => [x, y - h, x + w, y, x, y + h, x - w, y];

/** Half as large as what it covers. */
export function warGround(): string {
  const r = random('the ground of the guild war');
  const ink = new Ink();
  const [width, height] = [1500, 800];
  let body = `<rect width="${width}" height="${height}" fill="${ink.blend([
    [0, '#14304a'],
    [0.5, '#1d3d4f'],
    [1, '#2a2f4a'],
  ])}"/>`;
  // Multiplying two draws favours small patches: 0.5 and 0.5 give 10 + 27.5, not the 65 that a
  // single draw of 0.5 would.
  for (let i = 0; i < 90; i++) {
    const [x, y, size] = [r() * width, r() * height, 10 + r() * r() * 110];
    body += ellipse(x, y, size, size * 0.5, '#0c1c2c', 'opacity=".35"');
    body += ellipse(x - 2, y - 4, size * 0.9, size * 0.42, mix('#25506b', '#5a5a86', r()), 'opacity=".3"');
  }
  body += circle(width / 2, height / 2, 330, ink.glow('#7fd6ff', 0.35));
  return picture(width, height, body, ink.defs);
}

/** The plate in a guild's colour on which a point stands. */
export function warPlate(number: number, isBig: boolean): string {
  const [w, h] = isBig ? [2 * W, 2 * H] : [W, H];
  const tone = colourOf(number);
  const outer = diamond(w / 2, h / 2, w / 2 - 2, h / 2 - 1);
  const inner = diamond(w / 2, h / 2, w / 2 - 10, h / 2 - 5);
  return picture(
    w,
    h,
    shape(outer, tone, 'opacity=".34"') +
      line([...inner, ...inner.slice(0, 2)], lighten(tone, 0.25), 2.5, 'opacity=".9"'),
  );
}

/** A block that stands on the ground; its top is `up` above its foot. */
function block(x: number, y: number, w: number, up: number, tone: string): string {
  // Half the width keeps the top in the 2:1 slant of the plates. The y is the middle of the foot,
  // not its lowest corner: block(64, 76, 26, 20) reaches down to 89 and has the middle of its top
  // at 56.
  const h = w / 2;
  return (
    shape([x - w, y, x, y + h, x, y + h - up, x - w, y - up], darken(tone, 0.45)) +
    shape([x + w, y, x, y + h, x, y + h - up, x + w, y - up], darken(tone, 0.25)) +
    shape(diamond(x, y - up, w, h), lighten(tone, 0.12))
  );
}

const lamp = (x: number, y: number, size: number, tone: string, ink: Ink): string =>
  circle(x, y, size * 2.4, ink.glow(tone, 0.8)) + circle(x, y, size, lighten(tone, 0.5));

/**
 * Drawn in a field of 128 by 112 with the foot around y 78; shapes later in a chain cover earlier
 * ones. The functions run when a picture is asked for, since they need its Ink. The name buildBig
 * is handled by warBuilding and isn't listed here.
 */
const BUILDINGS: Record<string, (ink: Ink) => string> = {
  // Debris that nobody can cross.
  build1: () => {
    const r = random('debris');
    return Array.from({ length: 9 }, () => {
      const [x, y, size] = [26 + r() * 76, 62 + r() * 24, 6 + r() * 13];
      return shape(polygon(x, y, size, 6, r() * 60, size * 0.86), mix('#4a5566', '#79808c', r()));
    }).join('');
  },
  build2: (ink) => block(64, 76, 26, 20, STEEL) + block(64, 58, 12, 16, '#8aa2b8') + lamp(64, 36, 3, '#8de4ff', ink),
  build3: (ink) =>
    block(50, 78, 20, 14, '#8a7350') + block(78, 74, 16, 30, '#6d7f90') + lamp(78, 40, 3, '#ffc94d', ink),
  build4: (ink) =>
    block(64, 78, 24, 16, '#5f7690') +
    line([64, 62, 64, 34], '#a9bccb', 4) +
    ellipse(64, 32, 22, 11, '#8fb0c4') +
    ellipse(64, 30, 15, 7, '#23384c') +
    lamp(64, 28, 2.5, '#5fcf7a', ink),
  build5: (ink) =>
    block(64, 78, 26, 12, '#4d5f86') + block(64, 68, 11, 46, '#6c82b8') + lamp(64, 20, 6, '#b47cff', ink),
  build6: (ink) =>
    block(64, 78, 34, 18, '#7a5a4a') +
    block(46, 66, 9, 24, '#9a7560') +
    block(82, 66, 9, 24, '#9a7560') +
    block(64, 56, 13, 26, '#b08a70') +
    lamp(64, 26, 4, '#ff8a3d', ink),
};

/** The ground of a point, on which a building stands a little smaller than it was drawn. */
function onGround(body: string, ink: Ink, size: 1 | 2): string {
  // Doubles with size, as do the field and the diamond. The group's moves bring this point to the
  // origin, shrink the body and move it back, so the foot stays in place while a lamp at y 20
  // lands at 78 - 58 * 0.78, about 32.8.
  const [x, y] = [64 * size, 78 * size];
  const edge = diamond(x, y, 62 * size, 31 * size);
  return picture(
    W * size,
    112 * size,
    shape(edge, '#8fb8d0', 'opacity=".1"') +
      line([...edge, ...edge.slice(0, 2)], '#a9d4ea', 1.5, 'opacity=".3"') +
      group(body, `translate(${x} ${y}) scale(.78) translate(${-x} ${-y})`),
    ink.defs,
  );
}

export function warBuilding(name: string): string {
  const ink = new Ink();
  // The body is drawn before onGround runs, so its paints are in the Ink by then. A name that is
  // neither buildBig nor in BUILDINGS throws.
  return name === 'buildBig' ? onGround(hub(ink), ink, 2) : onGround(BUILDINGS[name](ink), ink, 1);
}

/**
 * Drawn at twice the scale, around 128, 156, and so it must go to onGround with size 2.
 */
const hub = (ink: Ink): string =>
  block(128, 156, 84, 26, '#56688a') +
  block(128, 130, 50, 34, '#6f86ac') +
  block(78, 134, 13, 44, '#8aa2c8') +
  block(178, 134, 13, 44, '#8aa2c8') +
  block(128, 98, 22, 44, '#93b0d8') +
  ellipse(128, 50, 48, 15, 'none', 'stroke="#ffd98a" stroke-width="5"') +
  lamp(128, 46, 8, '#ffd98a', ink);

/** Where a guild starts. */
export function warBase(number: number): string {
  const ink = new Ink();
  const tone = colourOf(number);
  const body =
    shape(diamond(64, 78, 74, 37), tone, 'opacity=".4"') +
    block(64, 82, 44, 16, mix(tone, '#33475c', 0.6)) +
    block(64, 66, 24, 26, mix(tone, '#5f7690', 0.35)) +
    line([64, 40, 64, 8], '#e8eef4', 3) +
    shape([65, 8, 96, 16, 65, 25], tone) +
    lamp(64, 40, 3, tone, ink);
  return onGround(body, ink, 1);
}

/** The same large, for the details of a point. */
export function warPreview(number: number): string {
  // The place in the list is the point's number, and the order isn't that of the names: 5 is
  // build6 and 6 is build5. Numbers past 7 find no entry and fall back to build2.
  const names = ['build2', '', '', 'build3', 'build4', 'build6', 'build5', 'buildBig'];
  return warBuilding(names[number] || 'build2');
}

/**
 * The arrows around swords are needed: swords is a const declared further down, and reading it
 * while this table is built would throw.
 */
const SIGNS: Record<string, readonly [tone: string, draw: (tone: string) => string]> = {
  myWar: ['#3fd0e0', (tone) => swords(tone)],
  otherWar: ['#ff5d5d', (tone) => swords(tone)],
  myPeople: ['#5fcf7a', (tone) => shape([24, 11, 36, 15, 35, 27, 24, 37, 13, 27, 12, 15], tone)],
};
const swords = (tone: string): string =>
  line([13, 13, 34, 34], tone, 4) +
  line([35, 13, 14, 34], tone, 4) +
  line([12, 28, 20, 36], tone, 3) +
  line([36, 28, 28, 36], tone, 3);

/** What happens on a point: a battle, or a defence. */
export function warSign(name: string): string {
  const [tone, draw] = SIGNS[name];
  return picture(
    48,
    48,
    circle(24, 24, 22, '#0b1522', 'opacity=".88"') + ring(24, 24, 21, tone, 2.5) + draw(lighten(tone, 0.2)),
  );
}

export const warArrow = (): string =>
  picture(
    44,
    52,
    shape([14, 2, 30, 2, 30, 24, 42, 24, 22, 50, 2, 24, 14, 24], '#ffd257', `stroke="#6b4a10" stroke-width="${n(2)}"`),
  );

/** A tier of guilds: the higher, the more wings. */
export function warTier(number: number): string {
  const tone = ['#8d9fae', '#5fcf7a', '#4aa3ff', '#b47cff', '#ffa53d'][number - 1] ?? '#8d9fae';
  const ink = new Ink();
  let body = circle(100, 100, 96, ink.glow(tone, 0.5));
  for (let i = 0; i < number; i++) {
    // Pairs climb by 17 and shrink by 9, so tier 3 has wings at 128, 111 and 94 that reach 88, 79
    // and 70 to the sides.
    const y = 128 - i * 17;
    const reach = 88 - i * 9;
    for (const side of [-1, 1]) {
      const points = [100, y, 100 + side * reach, y - 44, 100 + side * (reach - 16), y - 10, 100, y + 18];
      body += plate(points, ink.tone(mix(tone, '#33475c', 0.25 + 0.06 * i)), 2);
    }
  }
  // Painted after the wings, to cover their roots, which meet at x 100.
  body += plate(polygon(100, 98, 38, 6), ink.tone(darken(tone, 0.1)), 5);
  return picture(200, 200, body + shape(polygon(100, 98, 20, 5, -90, 9), lighten(tone, 0.6)), ink.defs);
}

/** A day of the season: sign-up, peace or war. */
export function warDay(number: number): string {
  const tone = ['#4aa3ff', '#5fcf7a', '#ff5d5d'][number - 1] ?? STEEL;
  const ink = new Ink();
  return picture(
    64,
    64,
    plate(polygon(32, 32, 29, 6, 0), ink.tone(darken(tone, 0.25)), 4) + ring(32, 32, 12, lighten(tone, 0.3), 3),
    ink.defs,
  );
}

/** Where teams fight. */
export function warBurst(): string {
  const ink = new Ink();
  const body =
    circle(60, 60, 58, ink.glow('#ff8a3d', 0.9)) +
    shape(polygon(60, 60, 50, 9, -80, 22), '#ff8a3d') +
    shape(polygon(60, 60, 32, 8, -90, 14), '#ffe27a');
  return picture(120, 120, body, ink.defs);
}

/** One hit point; screens give it its colour. */
export const hitPoint = (): string =>
  picture(
    48,
    48,
    `<path d="M24 43C9 32 4 24 4 16A10 10 0 0 1 24 12A10 10 0 0 1 44 16C44 24 39 32 24 43Z" fill="#ffffff" stroke="#0b1522" stroke-width="2"/>`,
  );

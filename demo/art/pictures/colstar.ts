/*
 * Turns a picture's name and number into SVG for the star-map war. One function at the end sorts
 * the names by how they begin and hands the number on, mostly as the camp whose colour is wanted.
 * Places and ways come from the shared map data and pass through one conversion, so glows and ways
 * line up on the ground.
 */
import { POINTS, wayBetween } from '../../colstar';
import { darken, lighten, mix } from '../draw/color';
import { Ink } from '../draw/ink';
import { plate } from '../draw/plate';
import { random } from '../draw/random';
import { circle, ellipse, group, n, picture, polygon, rect, ring, shape } from '../draw/svg';
import { MEDALS, rankBadge } from '../icons/emblems';
import { planetPicture } from './scenes';

/*
 * The star-map war: the map with its ways, the points on it and the colours of the camps.
 */

const CAMPS = ['#4aa3ff', '#ff5d5d', '#5fcf7a', '#f0c552'];
/**
 * Camps count from 1, and a fifth would get the first colour again. For 0 the index is -1 and
 * there is no colour.
 */
const colourOf = (force: number): string => CAMPS[(force - 1) % CAMPS.length];

/** Half as large as the map. */
const SIDE = 950;
/**
 * Map coordinates have their zero in the middle and y pointing up, while SVG counts from the upper
 * left with y pointing down. The point [200, 100] lands at [575, 425].
 */
const onMap = ([x, y]: readonly number[]): [number, number] => [SIDE / 2 + x / 2, SIDE / 2 - y / 2];

const way = (from: number, to: number): string => {
  // Eight numbers are read here as four points: the start, two that bend the curve, and the end.
  const path = wayBetween(from, to);
  const [a, b, c, d] = [0, 2, 4, 6].map((i) =>
    onMap(path.slice(i, i + 2))
      .map(n)
      .join(' '),
  );
  return `<path d="M${a}C${b} ${c} ${d}" fill="none" stroke="#8fb8d8" stroke-width="1.6" stroke-dasharray="5 4" opacity=".45"/>`;
};

/** Each corner glows in the colour of the camp that has its home there. */
function starGround(): string {
  const r = random('the star-map war');
  const ink = new Ink();
  let body = rect(0, 0, SIDE, SIDE, '#0a1526');
  // Relies on the order of POINTS: its first entries must be the homes of the camps, in the order
  // of CAMPS, as the index alone decides the colour.
  for (const [i, { place }] of POINTS.slice(0, CAMPS.length).entries()) {
    body += circle(...onMap(place), 330, ink.glow(colourOf(i + 1), 0.32));
  }
  body += circle(SIDE / 2, SIDE / 2, 260, ink.glow('#9a7fe8', 0.3));
  for (let i = 0; i < 420; i++) {
    body += circle(r() * SIDE, r() * SIDE, 0.4 + r() * r() * 1.5, '#dcecff', `opacity="${n(0.2 + r() * 0.7)}"`);
  }
  // A link listed at both of its ends is drawn once, from the lower id. Drawn twice, the
  // half-clear dashes would come out stronger. One listed only at the higher id doesn't appear.
  for (const { id, links } of POINTS) for (const to of links) if (id < to) body += way(id, to);
  return picture(SIDE, SIDE, body, ink.defs);
}

/** Where a camp is at home: a station with its docks. */
function starHome(): string {
  const ink = new Ink();
  // Drawn around zero and pointing up, then turned and moved to the middle of the station. Its
  // inner end, 40 from the middle, disappears under the first hexagon, which is drawn later.
  const dock = (turn: number): string =>
    group(plate([-9, -84, 9, -84, 13, -40, -13, -40], ink.tone('#6d86a4'), 3), `translate(100 100) rotate(${turn})`);
  return picture(
    200,
    200,
    circle(100, 100, 98, ink.glow('#8fd6ff', 0.45)) +
      [0, 60, 120, 180, 240, 300].map(dock).join('') +
      plate(polygon(100, 100, 56, 6), ink.tone('#7f98b8'), 5) +
      plate(polygon(100, 100, 38, 6, 0), ink.tone('#4f6788'), 4) +
      circle(100, 100, 30, ink.glow('#c8f2ff', 1)) +
      ring(100, 100, 70, '#a9d4ea', 2, 'opacity=".6"'),
    ink.defs,
  );
}

/** What lies under a point, in the colour of its holder. */
function starColour(force: number, isBig: boolean): string {
  const [w, h, tone, ink] = [isBig ? 240 : 150, isBig ? 120 : 75, colourOf(force), new Ink()];
  // The 3 taken off each half keeps the outline, 3 wide and so 1.5 beyond its path, inside the
  // picture.
  const oval = (part: number, fill: string, more: string): string =>
    ellipse(w / 2, h / 2, (w / 2 - 3) * part, (h / 2 - 3) * part, fill, more);
  return picture(
    w,
    h,
    oval(1, ink.glow(tone, 0.9), '') +
      oval(1, 'none', `stroke="${tone}" stroke-width="3"`) +
      oval(0.8, 'none', `stroke="${lighten(tone, 0.4)}" stroke-width="1.5" stroke-dasharray="12 7"`),
    ink.defs,
  );
}

const nameBand = (force: number, w: number, h: number): string =>
  picture(
    w,
    h,
    shape([10, 0, w - 10, 0, w, h / 2, w - 10, h, 10, h, 0, h / 2], darken(colourOf(force), 0.62), 'opacity=".92"') +
      rect(12, h - 2.5, w - 24, 2.5, colourOf(force)),
  );

function holderMark(force: number): string {
  const tone = colourOf(force);
  const ink = new Ink();
  return picture(40, 40, plate(polygon(20, 20, 18, 4), ink.tone(mix(tone, '#33475c', 0.15)), 3), ink.defs);
}

/**
 * The number of the camp sets the shape as well as the colour: camp 1 gets 3 + 1 = 4 corners, camp
 * 4 gets 7, so camps can be told apart by form.
 */
function emblem(force: number): string {
  const tone = colourOf(force);
  const ink = new Ink();
  return picture(
    80,
    80,
    plate(polygon(40, 40, 38, 6), ink.tone('#2a3644'), 4) +
      plate(polygon(40, 40, 29, 6), ink.tone(mix(tone, '#1c3a5c', 0.15)), 3) +
      shape(polygon(40, 40, 18, 3 + force, -90, 8), lighten(tone, 0.75)),
    ink.defs,
  );
}

/** A shop that has turned up on a point. */
function starShop(): string {
  const ink = new Ink();
  return picture(
    56,
    56,
    circle(28, 28, 26, '#0b1522', 'opacity=".9"') +
      ring(28, 28, 25, '#ffd257', 2.5) +
      plate([14, 24, 42, 24, 39, 44, 17, 44], ink.tone('#b98a3d'), 3) +
      shape([11, 14, 45, 14, 48, 25, 8, 25], '#ffe9a8') +
      shape([18, 14, 25, 14, 24, 25, 15, 25], '#ff7d66') +
      shape([32, 14, 39, 14, 42, 25, 33, 25], '#ff7d66'),
    ink.defs,
  );
}

const starArrow = (): string => picture(36, 28, shape([2, 3, 22, 3, 34, 14, 22, 25, 2, 25, 13, 14], '#ff8a5c'));

/** The picture of that name for the war. */
export function colstarPicture(name: string, number: number): string {
  // The order matters where one beginning contains another: "pointNameBig" has to come before
  // "pointName", and plain points must leave out names with "Name". Whatever matches nothing gets
  // the whole map, so a misspelt name shows up as the ground.
  if (name.startsWith('home')) return starHome();
  // The full name goes in, not only the number, so that points with different names can differ.
  if (name.startsWith('point') && !name.includes('Name')) return planetPicture(`war ${name}`);
  if (name.startsWith('color')) return starColour(number, name.startsWith('colorBig'));
  if (name.startsWith('pointNameBig')) return nameBand(number, 260, 52);
  if (name.startsWith('pointName')) return nameBand(number, 160, 32);
  if (name.startsWith('Camp')) return emblem(number);
  if (name.startsWith('logoMin')) return holderMark(number);
  if (name.startsWith('rank')) return rankBadge(number, MEDALS[number - 1]);
  if (name === 'shop') return starShop();
  if (name === 'arrow') return starArrow();
  return starGround();
}

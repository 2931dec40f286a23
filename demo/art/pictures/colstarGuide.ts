/*
 * Draws the guide's pages, each a starry sky with a small scene on top. The scenes are built from
 * the same few helpers for points, ways, arrows and signs, and put their shapes in order from back
 * to front. One ink serves both sky and scene, and its definitions are read after both have been
 * drawn.
 */
import { Ink } from '../draw/ink';
import { plate } from '../draw/plate';
import { random } from '../draw/random';
import { circle, group, n, picture, polygon, rect, ring, shape } from '../draw/svg';
import { SIGNS } from '../icons/emblems';

/*
 * The pages of the guide to the star-map war.
 */

const [W, H] = [840, 380];
const [BLUE, RED, GREEN, GOLD, FREE] = ['#4aa3ff', '#ff5d5d', '#5fcf7a', '#f0c552', '#6d86a4'];

type Page = (ink: Ink) => string;

const point = (ink: Ink, x: number, y: number, tone: string, size = 30): string =>
  circle(x, y, size * 2, ink.glow(tone, 0.5)) +
  plate(polygon(x, y, size, 6), ink.tone('#33475c'), 4) +
  plate(polygon(x, y, size * 0.66, 6), ink.tone(tone), 3);

const way = (x: number, y: number, x2: number, y2: number, tone = '#8fb8d8'): string =>
  `<path d="M${x} ${y}L${x2} ${y2}" stroke="${tone}" stroke-width="4" stroke-dasharray="12 9" opacity=".7"/>`;

const arrow = (x: number, y: number, tone: string, turn = 0): string =>
  group(shape([-26, -14, 4, -14, 4, -28, 34, 0, 4, 28, 4, 14, -26, 14], tone), `translate(${x} ${y}) rotate(${turn})`);

/**
 * The x and y name the middle of the sign, taken to be drawn in a square of 100. At size 0.8 and
 * the place 420, 80 it is moved to 380, 40 before it is scaled.
 */
const sign = (name: string, x: number, y: number, tone: string, size = 1): string =>
  group(SIGNS[name](tone), `translate(${x - 50 * size} ${y - 50 * size}) scale(${size})`);

/** Four homes around the points for which they fight. */
const camps: Page = (ink) => {
  const homes = [
    [150, 80, BLUE],
    [690, 80, RED],
    [150, 300, GREEN],
    [690, 300, GOLD],
  ] as const;
  // In the same order as the homes, since each home's way leads to the entry with its own index.
  const middle = [
    [340, 130],
    [500, 130],
    [340, 250],
    [500, 250],
  ] as const;
  // Ways come before the points at their ends, which hide where the dashes stop.
  return (
    homes.map(([x, y], i) => way(x, y, middle[i][0], middle[i][1])).join('') +
    middle.map(([x, y]) => way(x, y, 420, 190) + point(ink, x, y, FREE, 22)).join('') +
    point(ink, 420, 190, FREE, 34) +
    homes.map(([x, y, tone]) => point(ink, x, y, tone, 44)).join('')
  );
};

const moves: Page = (ink) =>
  way(170, 190, 670, 190) +
  [170, 420, 670].map((x) => point(ink, x, 190, BLUE, 44)).join('') +
  arrow(295, 190, '#ffffff') +
  arrow(545, 190, '#ffffff') +
  sign('speed', 420, 80, '#a9e8ff', 0.8);

const attacks: Page = (ink) =>
  way(200, 190, 640, 190, RED) +
  point(ink, 200, 190, BLUE, 54) +
  point(ink, 640, 190, RED, 54) +
  circle(420, 190, 110, ink.glow('#ffb36b', 0.8)) +
  sign('attack', 420, 190, '#fff3dc', 1.3);

/** What is held brings points by the hour. */
const rewards: Page = (ink) =>
  [BLUE, RED, GREEN, GOLD]
    .map((tone, i) => {
      // All bars stand on y 320 and lose 44 with each step: 210, 166, 122, 78. The ring's x, 267,
      // is the middle of the first bar, 230 + 74 / 2, and has to move with it.
      const height = 210 - 44 * i;
      const x = 230 + 110 * i;
      return plate([x, 320 - height, x + 74, 320 - height, x + 74, 320, x, 320], ink.tone(tone), 5);
    })
    .join('') +
  ring(267, 66, 30, '#ffd257', 5) +
  sign('command', 267, 66, '#ffd257', 0.5);

const PAGES = [camps, moves, attacks, rewards];

export function colstarPage(page: number): string {
  const ink = new Ink();
  const r = random(`guide ${page}`);
  let sky = rect(0, 0, W, H, '#0b1728') + circle(W / 2, H / 2, 320, ink.glow('#3d6fb0', 0.45));
  for (let i = 0; i < 160; i++)
    sky += circle(r() * W, r() * H, 0.5 + r() * 1.4, '#dcecff', `opacity="${n(0.2 + r() * 0.6)}"`);
  // Pages count from 1 and follow the order of PAGES; page 5 starts again with the camps.
  return picture(W, H, sky + PAGES[(page - 1) % PAGES.length](ink), ink.defs);
}

import { random } from '../draw/random';
import { ring } from '../draw/svg';
import { background } from './scenes';

/** How pictures are cut: lines, columns and the size of a piece. */
export const JIGSAWS = {
  1: { lines: 3, lists: 4, wide: 150, high: 150 },
  2: { lines: 4, lists: 5, wide: 130, high: 130 },
  3: { lines: 5, lists: 6, wide: 112, high: 108 },
} as const;

const HEIGHT = 720;
const WIDTH = 1560;
const SCENES: Record<number, string> = { 1: 'city', 2: 'land', 3: 'space' };

/** The part of a scene that lies in the box, as large as it is said to be. */
const cut = (scene: string, width: number, height: number, box: readonly number[]): string =>
  scene.replace(
    /<svg[^>]*>/,
    `<svg xmlns="http://www.w3.org/2000/svg" width="${width}" height="${height}" viewBox="${box.map((side) => side.toFixed(1)).join(' ')}">`,
  );

/** From here on the square of the board shows the best of its scene. */
const BINGO_LEFT = 400;

/** The fields of the bingo board show one picture together: "1_4_2" is in the last of the four rows. */
export function bingoField(name: string): string {
  const [, row = 1, column = 1] = name.split('_').map(Number);
  const side = HEIGHT / 4;
  const [x, y] = [BINGO_LEFT + (column - 1) * side, (row - 1) * side];
  return cut(background('land', random('bingo2')), 96, 96, [x, y, side, side]);
}

/** Orbits around a point off the middle run through every piece differently: two of plain night sky look the same. */
const ORBITS = Array.from({ length: 12 }, (_, i) =>
  ring(700, 400, 65 * (i + 1), '#dcebf7', 2 + (i % 3) * 2, 'opacity=".32"'),
).join('');

/** A whole picture, or one of its pieces. */
export function jigsaw(path: string): string {
  const [, group = 1, line, list] = (/group(\d)(?:\/(\d+)_(\d+))?/.exec(path) ?? []).map(Number);
  const { lines, lists, wide, high } = JIGSAWS[group as 1] ?? JIGSAWS[1];
  const scale = HEIGHT / (lines * high);
  const left = (WIDTH - lists * wide * scale) / 2;
  const [width, height] = line ? [wide, high] : [wide * lists, high * lines];
  const [x, y] = line ? [(list - 1) * wide, (line - 1) * high] : [0, 0];
  const scene = background(SCENES[group] ?? 'space', random(`jigsaw ${group}`)).replace('</svg>', `${ORBITS}</svg>`);
  return cut(scene, width, height, [left + x * scale, y * scale, width * scale, height * scale]);
}

import { darken, lighten, mix, QUALITY } from '../draw/color';
import { Ink } from '../draw/ink';
import { random } from '../draw/random';
import { circle, ellipse, line, n, picture, polygon, rect, ring, shape } from '../draw/svg';

const SIZE = 512;
const LANDS = ['#2f6a86', '#7a5a4c', '#4c5f96', '#3d7c66'];

/**
 * A piece of a campaign's map: ground with heights and old roads. All pieces of a land fit each other, as their left
 * and right edges are the same.
 */
export function campaignMap(land: number, piece: number): string {
  const r = random(`land ${land} ${piece}`);
  const ink = new Ink();
  const tone = LANDS[land % LANDS.length];
  const own = r() * 6;
  /** Ends where it begins, whatever the piece. */
  const height = (x: number, phase: number): number => {
    const at = x / SIZE;
    const inner = Math.sin(Math.PI * at) ** 2;
    return Math.sin(at * Math.PI * 2 + phase) * 16 + inner * Math.sin(at * 14 + own + phase) * 26;
  };
  let body = rect(
    0,
    0,
    SIZE,
    SIZE,
    ink.blend(
      [
        [0, darken(tone, 0.72)],
        [0.5, darken(tone, 0.45)],
        [1, darken(tone, 0.78)],
      ],
      [0, 1],
    ),
  );
  for (let level = 0; level < 9; level++) {
    const y = 40 + level * 54;
    const points: number[] = [];
    for (let x = 0; x <= SIZE; x += 16) points.push(x, y + height(x, level * 0.7));
    body += shape(
      [...points, SIZE, SIZE, 0, SIZE],
      mix(darken(tone, 0.6), tone, 0.1 + (level % 3) * 0.12),
      'opacity=".5"',
    );
    body += line(points, lighten(tone, 0.25), 1.2, `opacity="${n(0.16 + (level % 3) * 0.08)}"`);
  }
  for (let i = 0; i < 5; i++) {
    const [x, y, size] = [70 + r() * 370, 60 + r() * 390, 18 + r() * 34];
    body += ellipse(x, y, size, size * 0.6, darken(tone, 0.7), 'opacity=".45"');
    body += ellipse(x - 2, y - 3, size * 0.86, size * 0.5, mix(darken(tone, 0.5), tone, 0.3), 'opacity=".5"');
  }
  for (let x = 0; x <= SIZE; x += 64) body += line([x, 0, x, SIZE], '#cfe6f5', 0.6, 'opacity=".07"');
  for (let y = 0; y <= SIZE; y += 64) body += line([0, y, SIZE, y], '#cfe6f5', 0.6, 'opacity=".07"');
  return picture(SIZE, SIZE, body, ink.defs);
}

/** What a place on the map stands on; those of side roads are golden. */
export function campaignDot(isBranch: boolean): string {
  const tone = isBranch ? QUALITY[5] : '#6fe9f5';
  const hexagon = polygon(60, 60, 50, 6, 0);
  return picture(
    120,
    120,
    circle(60, 60, 56, darken(tone, 0.8), 'opacity=".5"') +
      shape(hexagon, '#12202e') +
      line([...hexagon, hexagon[0], hexagon[1]], tone, 5) +
      ring(60, 60, 34, tone, 1.5, 'opacity=".5"'),
  );
}

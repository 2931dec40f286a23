/*
 * Draws the map of an adventure and what stands on it as separate SVG pictures. The callers pass
 * names, and regular expressions read state and kind out of them, so one name may set tone, size,
 * sign and glow at once. Slots and their small squares take their tone from the same table and
 * therefore agree. Only the ground uses random numbers, made from the number of the map.
 */
import { ACCENT, darken, lighten, mix } from '../draw/color';
import { Ink } from '../draw/ink';
import { plate } from '../draw/plate';
import { random } from '../draw/random';
import { circle, ellipse, line, n, picture, polygon, rect, ring, shape } from '../draw/svg';

/*
 * The map of the guild's adventure: its ground, the slots in their states, and the same small.
 */

const GROUND = 1600;
const CELL = 90;
const LANDS = ['#35648a', '#8a4f3c'];

/**
 * The first match wins, so the order counts: "unusable" contains "usable" and must be tested
 * before it. A boss slot that is also usable keeps the boss's red.
 */
const STATES: readonly (readonly [words: RegExp, tone: string])[] = [
  [/unusable/, '#4a5d70'],
  [/end/, '#5fcf7a'],
  [/start/, '#f0c552'],
  [/boss/, '#ff5d5d'],
  [/usable/, ACCENT],
];
const toneOf = (name: string): string => STATES.find(([words]) => words.test(name))?.[1] ?? ACCENT;

/** Old ground with craters, under a fine grid. */
export function adventureGround(map: number): string {
  const r = random(`adventure ${map}`);
  // Maps count from 1 and take turns with the tones, so map 3 looks like map 1 in colour. A 0
  // would give the index -1 and no tone.
  const tone = LANDS[(map - 1) % LANDS.length];
  const ink = new Ink();
  const light = ink.glow(lighten(tone, 0.2), 0.5);
  let body = rect(0, 0, GROUND, GROUND, darken(tone, 0.5)) + circle(GROUND / 2, GROUND / 2, 820, light);
  for (let i = 0; i < 70; i++) {
    // Multiplying two random numbers favours small craters; sizes start at 20 and stay below 140.
    const [x, y, size] = [r() * GROUND, r() * GROUND, 20 + r() * r() * 120];
    body += ellipse(x, y, size, size * 0.7, darken(tone, 0.65), 'opacity=".4"');
    // Smaller and moved up and to the left, this leaves more of the dark ellipse showing at the
    // lower right, which reads as depth.
    body += ellipse(x - 3, y - 5, size * 0.88, size * 0.58, mix(darken(tone, 0.45), tone, r() * 0.5), 'opacity=".5"');
  }
  // The lines run from 35 to 35 + 17 * 90 = 1565, which leaves the same margin of 35 on the far
  // side and puts the middle of the ground, 800, in the middle of a cell.
  for (let at = 35; at < GROUND; at += CELL) {
    body +=
      line([at, 0, at, GROUND], '#cfe6f5', 1, 'opacity=".08"') +
      line([0, at, GROUND, at], '#cfe6f5', 1, 'opacity=".08"');
  }
  return picture(GROUND, GROUND, body, ink.defs);
}

/** A slot; what can be fought on glows. */
export function adventureCell(name: string): string {
  const size = /big|boss/.test(name) ? 2 * CELL : CELL;
  const tone = toneOf(name);
  const ink = new Ink();
  const m = size / 2;
  // The underscore keeps "unusable" out, which a plain "usable" would let in.
  const isOpen = /_usable|start/.test(name);
  // Eight corners of a square with its tips cut off, as x and y in turn. The cut depends on the
  // size alone, so outlines with different insets keep the same slant.
  const corners = (inset: number): number[] => {
    const [a, b, cut] = [inset, size - inset, size * 0.16];
    return [a + cut, a, b - cut, a, b, a + cut, b, b - cut, b - cut, b, a + cut, b, a, b - cut, a, a + cut];
  };
  // Tests run from the most telling sign to the least: a usable boss slot shows the boss's sign
  // and not the crosshair, though it still glows.
  const sign = /end/.test(name)
    ? line([m * 0.66, m, m * 0.92, m * 1.24, m * 1.38, m * 0.74], lighten(tone, 0.3), size * 0.06)
    : /start/.test(name)
      ? shape(
          [
            m,
            m * 0.56,
            m * 1.4,
            m * 1.1,
            m * 1.1,
            m * 1.1,
            m * 1.1,
            m * 1.42,
            m * 0.9,
            m * 1.42,
            m * 0.9,
            m * 1.1,
            m * 0.6,
            m * 1.1,
          ],
          tone,
        )
      : /boss/.test(name)
        ? shape(polygon(m, m, m * 0.44, 8, -90, m * 0.2), tone) + ring(m, m, m * 0.56, tone, 3)
        : isOpen
          ? ring(m, m, m * 0.34, tone, size * 0.035) +
            line([m, m * 0.5, m, m * 1.5], tone, 2) +
            line([m * 0.5, m, m * 1.5, m], tone, 2)
          : circle(m, m, m * 0.14, tone, 'opacity=".6"');
  // The inner outline is an open line, so its first corner is added again at the end to close it.
  return picture(
    size,
    size,
    (isOpen ? circle(m, m, m, ink.glow(tone, 0.55)) : '') +
      plate(corners(size * 0.06), ink.tone(darken(tone, isOpen ? 0.35 : 0.55)), 3) +
      line([...corners(size * 0.11), ...corners(size * 0.11).slice(0, 2)], tone, 1.6, 'opacity=".7"') +
      sign,
    ink.defs,
  );
}

export function adventureSquare(name: string): string {
  const tone = toneOf(name);
  return picture(
    34,
    34,
    rect(1.5, 1.5, 31, 31, darken(tone, 0.35), `rx="3" stroke="${tone}" stroke-width="${n(1.4)}"`),
  );
}

/** A guard or the boss; those who have fallen are crossed out. */
export function adventureFoe(name: string): string {
  const isBoss = /boss/.test(name);
  const tone = isBoss ? '#ff5d5d' : '#ffa53d';
  const ink = new Ink();
  const head = [50, 14, 76, 28, 80, 56, 66, 84, 34, 84, 20, 56, 24, 28];
  // The horns come before the head, whose plate covers their roots.
  return picture(
    100,
    100,
    circle(50, 50, 47, '#0b1522') +
      ring(50, 50, 46, tone, 4) +
      (isBoss ? shape([26, 30, 14, 8, 36, 20], tone) + shape([74, 30, 86, 8, 64, 20], tone) : '') +
      plate(head, ink.tone(darken(tone, 0.3)), 4) +
      shape([30, 48, 46, 54, 46, 60, 32, 58], '#fff4cf') +
      shape([70, 48, 54, 54, 54, 60, 68, 58], '#fff4cf') +
      (/die/.test(name) ? line([22, 22, 78, 78], '#e8eef4', 8) + line([78, 22, 22, 78], '#e8eef4', 8) : ''),
    ink.defs,
  );
}

/** A pennant on a slot. */
export const adventureMark = (): string =>
  picture(80, 96, line([20, 8, 20, 92], '#e8eef4', 6) + shape([22, 10, 74, 24, 22, 46], '#ff5d5d'));

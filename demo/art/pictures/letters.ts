/*
 * Draws a letter as thick strokes on a rounded 72 by 72 tile whose look number sets the colours of
 * strokes, border and back.
 */
import { ACCENT } from '../draw/color';
import { line, picture, rect } from '../draw/svg';

/** Strokes on a field of 4 by 6. */
const STROKES: Record<string, readonly (readonly number[])[]> = {
  a: [
    [0, 6, 2, 0, 4, 6],
    [1, 4, 3, 4],
  ],
  b: [
    [0, 0, 0, 6, 3, 6, 4, 4.5, 3, 3, 0, 3],
    [0, 0, 3, 0, 3.6, 1.5, 3, 3],
  ],
  c: [[4, 1, 3, 0, 1, 0, 0, 1.5, 0, 4.5, 1, 6, 3, 6, 4, 5]],
  d: [[0, 0, 0, 6, 2.4, 6, 4, 4.4, 4, 1.6, 2.4, 0, 0, 0]],
  e: [
    [4, 0, 0, 0, 0, 6, 4, 6],
    [0, 3, 3, 3],
  ],
};

/** By the number in the name: matched, wanted, lit and dark. */
const LOOKS = [
  { ink: '#08222b', back: '#7be495' },
  { ink: ACCENT, back: '#10283c' },
  { ink: '#08222b', back: ACCENT },
  { ink: '#6f8fa8', back: '#13263a' },
] as const;

export function letterTile(letter: string, look: number): string {
  const { ink, back } = LOOKS[look] ?? LOOKS[0];
  // Even indexes are x and odd ones y, so the 4 by 6 field spans 24 to 48 across and 18 to 54
  // down, centred on 36. A letter without an entry in STROKES throws here.
  const strokes = STROKES[letter].map((points) =>
    line(
      points.map((at, i) => (i % 2 ? 18 + at * 6 : 24 + at * 6)),
      ink,
      6,
      'stroke-linejoin="round" stroke-linecap="round"',
    ),
  );
  return picture(72, 72, rect(2, 2, 68, 68, back, `rx="10" stroke="${ink}" stroke-width="2"`) + strokes.join(''));
}

/*
 * Draws a suited pilot and frames it as a head or a bust. Both frames create an Ink, let the pilot
 * fill it with gradients, and pass its defs on with the drawing. The random source decides the
 * suit, the shape and extras of the helmet and the backdrop of the head; an outfit replaces only
 * the suit colours.
 */
import { darken, lighten, mix } from '../draw/color';
import { Ink } from '../draw/ink';
import { plate } from '../draw/plate';
import { between, pick, type Random } from '../draw/random';
import { circle, ellipse, line, picture, rect, shape } from '../draw/svg';

/**
 * Main, trim and light colour, in the order pilot unpacks them. OUTFITS and suitOf go by position,
 * so reordering or inserting a suit recolours people.
 */
const SUITS = [
  ['#e3e9ee', '#2f5f94', '#5fdcf0'],
  ['#39485a', '#d98a3c', '#ffc46a'],
  ['#a63d48', '#e6e0d6', '#ffd9a0'],
  ['#4a6e8f', '#dfe7ee', '#8fe6ff'],
  ['#57508c', '#d6d3ea', '#d9a6ff'],
  ['#3f7a72', '#e8e4d4', '#a6ffe2'],
  ['#c9b48a', '#4b3f3a', '#ffb37a'],
] as const;
type Suit = (typeof SUITS)[number];

/** The captain's outfits have the colours of their names. */
export const OUTFITS: Record<number, Suit> = {
  1: SUITS[1],
  2: SUITS[0],
  3: SUITS[2],
  4: SUITS[4],
  5: SUITS[3],
  6: SUITS[6],
};

/** Those who stand side by side are numbered in a row: so nobody is taken for another. */
export const suitOf = (number: number): Suit => SUITS[number % SUITS.length];

/** A pilot in suit and closed helmet, about the chin at the origin. */
export function pilot(ink: Ink, r: Random, outfit?: Suit): string {
  // Drawn even when an outfit is given, so that the random sequence moves on alike and the helmet
  // keeps its shape and extras in whatever outfit.
  const worn = pick(SUITS, r);
  const [main, trim, light] = outfit ?? worn;
  const suit = ink.tone(main);
  const band = ink.tone(trim);
  const dark = ink.tone('#27333f');
  // Below 0.4 adds a piece at the side, above 0.6 one on top, and a value between them neither, so
  // the two never appear together.
  const ears = r();
  const visor = ink.blend([
    [0, mix(light, '#ffffff', 0.35)],
    [0.35, mix(light, '#10202e', 0.45)],
    [1, '#0a1522'],
  ]);
  const peak = between(-3, 6, r);
  return (
    // Shoulders and chest.
    plate([-96, 118, -92, 62, -62, 34, -24, 22, 30, 22, 66, 36, 92, 64, 96, 118], dark, 4) +
    plate([-100, 120, -98, 66, -74, 40, -46, 38, -40, 66, -58, 120], suit, 4) +
    plate([100, 120, 98, 68, 78, 42, 52, 40, 48, 66, 62, 120], suit, 4) +
    plate([-36, 40, 8, 46, 44, 40, 40, 82, 10, 104, -30, 82], band, 4) +
    circle(8, 66, 8, dark.dark) +
    circle(8, 66, 5.4, light) +
    line([-84, 78, -62, 66], light, 3) +
    line([86, 80, 70, 68], light, 3) +
    // The ring that the helmet sits on.
    plate([-38, 24, -30, 10, 34, 10, 44, 24, 34, 38, -28, 38], ink.tone('#8797a8'), 3) +
    // The helmet: shell, jaw, visor.
    plate(
      [-48, -22, -42, -58, -20, -80 - peak, 16, -82 - peak, 42, -62, 52, -30, 46, 4, 24, 20, -18, 20, -42, 4],
      suit,
      5,
    ) +
    plate([-12, 20, 4, 2, 44, 0, 44, 8, 24, 22], band, 2.6) +
    `<path d="M-8 -52Q22 -62 44 -46Q54 -24 47 -2Q22 8 -4 0Q-18 -28 -8 -52Z" fill="#0c1722"/>` +
    `<path d="M-4 -48Q22 -57 41 -43Q49 -24 43 -5Q22 3 0 -4Q-12 -28 -4 -48Z" fill="${visor}"/>` +
    shape([2, -46, 16, -50, 8, -8, -1, -8], '#fff', 'opacity=".28"') +
    shape([20, -50, 25, -49, 17, -4, 12, -5], '#fff', 'opacity=".16"') +
    plate([-54, -30, -34, -34, -28, -20, -32, -2, -50, -2], band, 3) +
    (ears < 0.4 ? plate([-48, -34, -60, -78, -52, -76, -38, -36], dark, 1.6) : '') +
    (ears > 0.6 ? plate([-16, -79, 10, -94, 16, -80, -4, -70], band, 2.4) : '') +
    circle(-41, -17, 4.2, light)
  );
}

/** A face for lists and messages. */
export function personHead(r: Random, outfit?: Suit): string {
  const ink = new Ink();
  // The pilot comes before the hue of the backdrop is drawn, so an equal random sequence gives the
  // same person here as in personBust.
  const body = pilot(ink, r, outfit);
  const hue = pick(['#2f6a86', '#5a4d8c', '#8a5a48', '#35706a', '#43597a'], r);
  const back =
    rect(
      -74,
      -108,
      148,
      148,
      ink.blend([
        [0, lighten(hue, 0.15)],
        [1, darken(hue, 0.75)],
      ]),
    ) + ellipse(0, -60, 90, 70, ink.glow(lighten(hue, 0.4), 0.5));
  return picture(100, 100, back + body, ink.defs, '-74 -108 148 148');
}

export function personBust(r: Random, outfit?: Suit): string {
  const ink = new Ink();
  const body = pilot(ink, r, outfit);
  // The box reaches down to y = 120, where the suit ends; that of personHead stops at 40. Nothing
  // is painted behind the pilot here.
  return picture(600, 600, body, ink.defs, '-116 -112 232 232');
}

/*
 * Turns the name of an event into a round picture for its button. A table leads from the name to a
 * sign, `eventSign` hands that sign to `ringed`, and there it is scaled down and framed in the
 * event's colour. The signs get a blend of white and a light tint as `c`, not a plain colour, so
 * they may use it as a fill or stroke but not mix it further. Their pieces paint over each other
 * in the order in which they are joined.
 */
import { circle, ellipse, group, line, polygon, rect, ring, shape } from '../draw/svg';
import { ringed, SIGNS, type Sign } from './emblems';

const drawn = (d: string, fill: string, more = ''): string => `<path d="${d}" fill="${fill}" ${more}/>`;
const arc = (d: string, stroke: string, width: number): string =>
  `<path d="${d}" fill="none" stroke="${stroke}" stroke-width="${width}" stroke-linecap="round"/>`;
/** What is cut out of a sign. */
const CUT = '#0b1622';

/**
 * The dark parts are no holes but paint laid on top, so they have to follow the disc.
 */
const coin: Sign = (c) =>
  circle(50, 50, 36, c) + ring(50, 50, 26, CUT, 4) + shape([50, 36, 64, 50, 50, 64, 36, 50], CUT);
/**
 * One stroke passes through the knot at 50, 32 three times, which makes both loops of the bow.
 */
const gift: Sign = (c) =>
  rect(18, 50, 64, 36, c) +
  rect(12, 32, 76, 14, c) +
  line([50, 32, 30, 14, 24, 24, 50, 32, 70, 14, 76, 24, 50, 32], c, 6) +
  rect(46, 46, 8, 40, CUT);
const flag: Sign = (c) => rect(22, 12, 8, 78, c) + shape([30, 16, 84, 20, 72, 37, 84, 56, 30, 58], c);
/**
 * Head, then visor, then eyes: the eyes have the colour of the head and show only against the dark
 * visor.
 */
const robot: Sign = (c) =>
  shape([28, 30, 72, 30, 84, 44, 80, 74, 66, 86, 34, 86, 20, 74, 16, 44], c) +
  rect(47.5, 12, 5, 18, c) +
  circle(50, 12, 6, c) +
  shape([28, 50, 72, 50, 68, 64, 32, 64], CUT) +
  circle(41, 57, 4, c) +
  circle(59, 57, 4, c);

/** Under which sign each group of events has its button; the city names them. */
const EVENTS: Record<string, Sign> = {
  recharge: coin,
  limited: (c) => ring(50, 50, 34, c, 9) + line([50, 28, 50, 52, 66, 62], c, 8),
  highlights: (c) => shape(polygon(50, 54, 42, 5, -90, 18), c),
  // The large arc runs from 30, 30 round the bottom to 70, 30 and leaves the top open, where the
  // bar stands.
  opening: (c) => arc('M30 30A32 32 0 1 0 70 30', c, 10) + rect(45, 10, 10, 38, c),
  // A quadratic curve gets only halfway to its control point, so the lids reach y 29 and 71, not 8
  // and 92.
  previewHero: (c) => drawn('M8 50Q50 8 92 50Q50 92 8 50Z', c) + circle(50, 50, 16, CUT) + circle(50, 50, 7, c),
  // Six days in three columns: number 4 falls in column 1 and row 1, at 46, 60.
  sevenDays: (c) =>
    rect(18, 22, 64, 62, c, 'rx="6"') +
    rect(26, 40, 48, 36, CUT) +
    [0, 1, 2, 3, 4, 5].map((i) => rect(31 + (i % 3) * 15, 45 + Math.floor(i / 3) * 15, 9, 9, c)).join('') +
    rect(32, 12, 7, 16, c) +
    rect(61, 12, 7, 16, c),
  newWelfare: gift,
  newHero: robot,
  points: (c) =>
    shape([28, 10, 44, 10, 54, 38, 40, 42], c) + shape([72, 10, 56, 10, 50, 38, 60, 42], c) + ring(50, 64, 20, c, 10),
  abounty: (c) => drawn('M14 47A36 36 0 0 1 86 47Z', c) + drawn('M14 54A36 36 0 0 0 86 54Z', c, 'opacity=".6"'),
  farSail: (c) =>
    shape([48, 10, 48, 62, 16, 62], c) +
    shape([55, 22, 82, 62, 55, 62], c) +
    shape([12, 68, 88, 68, 74, 86, 26, 86], c),
  exchange: (c) =>
    shape([14, 32, 60, 32, 60, 18, 88, 38, 60, 58, 60, 44, 14, 44], c) +
    shape([86, 62, 40, 62, 40, 48, 12, 68, 40, 88, 40, 74, 86, 74], c, 'opacity=".65"'),
  dailyGift: gift,
  newYears: (c) =>
    Array.from({ length: 8 }, (_, i) =>
      group(rect(-4, -42, 8, 22, c) + circle(0, -14, 3, c), `translate(50 50) rotate(${45 * i})`),
    ).join(''),
  springFestival: (c) =>
    rect(24, 10, 52, 80, c, 'rx="5"') + line([24, 30, 50, 46, 76, 30], CUT, 5) + circle(50, 48, 10, CUT),
  lantern: (c) =>
    rect(40, 14, 20, 9, c) +
    ellipse(50, 47, 37, 25, c) +
    arc('M38 26Q26 47 38 68M62 26Q74 47 62 68M50 24V70', CUT, 4) +
    rect(40, 71, 20, 7, c) +
    rect(47, 78, 6, 16, c),
  // `polygon` gives a flat list of x and y in turn, so odd places are skipped and each x takes the
  // y after it.
  springOuting: (c) =>
    polygon(50, 50, 24, 5).reduce(
      (petals, x, i, points) => (i % 2 ? petals : petals + circle(x, points[i + 1], 17, c)),
      '',
    ) + circle(50, 50, 11, CUT),
  labourDay: SIGNS.gear,
  dragonBoat: (c) =>
    shape([50, 14, 88, 78, 12, 78], c) + line([30, 48, 62, 78], CUT, 5) + line([70, 48, 38, 78], CUT, 5),
  summer: (c) =>
    circle(50, 50, 20, c) +
    Array.from({ length: 8 }, (_, i) => group(rect(-4, -44, 8, 16, c), `translate(50 50) rotate(${45 * i})`)).join(''),
  qixi: (c) => drawn('M50 86C-8 46 20 8 50 34C80 8 108 46 50 86Z', c),
  // Both arcs share their ends, and the flatter way back of the smaller one hollows out the
  // crescent.
  midAutumn: (c) => drawn('M60 12A39 39 0 1 0 88 62A33 33 0 0 1 60 12Z', c),
  nationalDay: flag,
  halloween: (c) =>
    ellipse(50, 56, 39, 30, c) +
    rect(46, 14, 9, 16, c) +
    shape([28, 52, 44, 52, 36, 40], CUT) +
    shape([56, 52, 72, 52, 64, 40], CUT) +
    shape([28, 62, 72, 62, 60, 74, 40, 74], CUT),
  blackFive: (c) => shape([12, 50, 52, 12, 88, 12, 88, 48, 48, 88], c) + circle(74, 26, 7, CUT),
  christmas: (c) =>
    shape([50, 8, 70, 36, 30, 36], c) +
    shape([50, 24, 78, 58, 22, 58], c) +
    shape([50, 44, 86, 80, 14, 80], c) +
    rect(44, 80, 12, 12, c),
  anniversary: (c) =>
    rect(16, 56, 68, 30, c, 'rx="4"') +
    rect(28, 38, 44, 15, c) +
    rect(47, 22, 6, 14, c) +
    circle(50, 14, 6, c) +
    line([16, 68, 33, 74, 50, 68, 67, 74, 84, 68], CUT, 4),
  accumulated: (c) => [74, 56, 38, 20].map((y, i) => rect(24 + 4 * (i % 2), y, 50, 13, c, 'rx="6"')).join(''),
  trial: robot,
  starMap: SIGNS.orbit,
  download: (c) => shape([40, 10, 60, 10, 60, 42, 80, 42, 50, 72, 20, 42, 40, 42], c) + rect(18, 80, 64, 9, c),
  gotoApp: (c) =>
    arc('M20 56V48A30 30 0 0 1 80 48V56', c, 8) + rect(12, 50, 16, 28, c, 'rx="5"') + rect(72, 50, 16, 28, c, 'rx="5"'),
};

/**
 * A name that the table lacks gets the gift, so a new event has a button before it has a sign of
 * its own.
 */
export const eventSign = (name: string, color: string): string => ringed(EVENTS[name] ?? gift, color);

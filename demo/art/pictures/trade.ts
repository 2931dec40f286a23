/*
 * Draws the pictures of the trade board as SVG strings, choosing the drawing by matching a name
 * against an ordered table of patterns. The number passed along selects a variant, such as the
 * face of a die or a city's skyline, and drawings without variants ignore it. Square positions
 * come from the game's own board geometry, so the painted ring follows the same layout. Drawings
 * that need shaded fills make their own Ink and hand its defs to the finished picture.
 */
import { pointOf, SQUARES } from '@/economy/trade/boardGround';
import { ACCENT, darken, lighten } from '../draw/color';
import { Ink } from '../draw/ink';
import { plate } from '../draw/plate';
import { random } from '../draw/random';
import { circle, ellipse, line, picture, polygon, rect, ring, shape } from '../draw/svg';

/*
 * The board of the trade game: its ring, what stands there, the dice and the clock.
 */

const COIN = '#ffc94d';
/**
 * Indexed by face minus one. The entries are cells of a 3 by 3 grid counted row by row from the
 * top left, so 4 is the middle; `die` turns cell 5 into x 60, y 40.
 */
const PIPS: readonly (readonly number[])[] = [
  [4],
  [0, 8],
  [0, 4, 8],
  [0, 2, 6, 8],
  [0, 2, 4, 6, 8],
  [0, 2, 3, 5, 6, 8],
];

/** The star port in the middle, with the lanes that lead around it. */
function port(ink: Ink, x: number, y: number): string {
  const lanes = [250, 190, 130].map((wide, i) =>
    ellipse(
      x,
      y,
      wide,
      wide * 0.42,
      'none',
      `stroke="${ACCENT}" stroke-width="1.5" stroke-dasharray="${4 + i * 6} 9" opacity=".4"`,
    ),
  );
  const ships = [
    [-210, -50],
    [176, -36],
    [-120, 60],
    [214, 46],
  ].map(([dx, dy]) =>
    shape([x + dx - 14, y + dy + 4, x + dx + 12, y + dy, x + dx - 14, y + dy - 4, x + dx - 8, y + dy], '#bfe9f2'),
  );
  const globe = ink.blend([
    [0, '#8fd0de'],
    [0.45, '#35648a'],
    [1, '#0d1a2a'],
  ]);
  // The order gives the depth: the whole station ring goes down first, the globe covers its
  // middle, and then the two arcs redraw the lower half in front. Moving the arcs before the globe
  // would make the ring vanish behind it.
  return (
    ellipse(x, y, 280, 120, ink.glow(ACCENT, 0.28)) +
    lanes.join('') +
    ellipse(x, y + 6, 92, 24, 'none', 'stroke="#35506a" stroke-width="9"') +
    circle(x, y - 8, 56, globe) +
    ring(x, y - 8, 56, lighten(ACCENT, 0.3), 1.5, 'opacity=".7"') +
    `<path d="M${x - 92} ${y + 6}A92 24 0 0 0 ${x + 92} ${y + 6}" fill="none" stroke="#5f7a94" stroke-width="9"/>` +
    `<path d="M${x - 92} ${y + 3}A92 24 0 0 0 ${x + 92} ${y + 3}" fill="none" stroke="#bfe9f2" stroke-width="2"/>` +
    ships.join('')
  );
}

/** The ring seen from above at an angle, with its squares where the game places them. */
function board(): string {
  const [w, h] = [1060, 560];
  const ink = new Ink();
  // The picture's middle lies 10 above the board's.
  const at = (square: number) => ({ x: w / 2 + pointOf(square).x, y: h / 2 - pointOf(square).y + 10 });
  // Returns the four corners as a flat list of x and y. A positive `grow` moves side corners away
  // from the middle by twice its value, corner 1 down and corner 13 up by its value; a negative
  // one does the reverse. With 32 that is 64 sideways and 32 vertically. Dividing by 99 and
  // rounding turns a small offset from the middle into 0, so such a corner gets no sideways push.
  const outline = (grow: number) =>
    [1, 7, 13, 19].flatMap((corner) => {
      const { x, y } = at(corner);
      return [
        x + Math.sign(Math.round((x - w / 2) / 99)) * grow * 2,
        y + (corner === 1 ? grow : corner === 13 ? -grow : 0),
      ];
    });
  // Repeats the first x and y at the end, because `line` needs the starting point again to draw
  // the fourth side.
  const closed = (grow: number) => [...outline(grow), ...outline(grow).slice(0, 2)];
  const ground = ink.blend([
    [0, darken('#35648a', 0.2)],
    [1, darken('#35648a', 0.6)],
  ]);
  const squares = Array.from({ length: SQUARES }, (_, i) => {
    const { x, y } = at(i + 1);
    return ellipse(x, y + 3, 36, 19, darken(ACCENT, 0.6)) + ellipse(x, y, 33, 16, darken(ACCENT, 0.38));
  });
  return picture(
    w,
    h,
    shape(outline(32), ground, 'opacity=".75"') +
      line(closed(32), ACCENT, 2, 'opacity=".6"') +
      shape(outline(-38), '#0b1522', 'opacity=".8"') +
      line(closed(-38), ACCENT, 1.5, 'opacity=".35"') +
      port(ink, w / 2, h / 2) +
      squares.join(''),
    ink.defs,
  );
}

function die(face: number): string {
  const ink = new Ink();
  const size = 80;
  // A face outside 1 to 6 has no entry and shows a single pip.
  const pips = (PIPS[face - 1] ?? PIPS[0]).map((at) =>
    circle(20 + (at % 3) * 20, 20 + Math.floor(at / 3) * 20, 6.5, '#0b1522'),
  );
  return picture(
    size,
    size,
    plate([14, 4, 66, 4, 76, 14, 76, 66, 66, 76, 14, 76, 4, 66, 4, 14], ink.tone('#d9e6f0'), 5) + pips.join(''),
    ink.defs,
  );
}

function city(number: number): string {
  // Seeded by the number alone, so a city keeps its skyline each time it is drawn.
  const r = random(`port ${number}`);
  const tone = ['#4aa3ff', '#5fcf7a', '#ffa53d'][(number - 1) % 3];
  const ink = new Ink();
  let body = ellipse(80, 112, 72, 22, darken(tone, 0.5)) + ellipse(80, 106, 66, 18, darken(tone, 0.25));
  for (let i = 0; i < 7; i++) {
    // The factor falls from 1 for the middle building to 0.4 at both ends. The middle one can thus
    // reach nearly 88, while the outer ones stay between 30 and about 53.
    const [x, height] = [24 + i * 16, 30 + r() * 58 * (1 - Math.abs(i - 3) / 5)];
    body += plate(
      [x, 106 - height, x + 14, 102 - height, x + 14, 108, x, 110],
      ink.tone(i % 2 ? tone : lighten(tone, 0.3)),
      2,
    );
    // Window rows start 6 below the left roof edge and stop before y 98, above the ground. A
    // height of 50 gives rows at 62, 72, 82 and 92.
    for (let y = 112 - height; y < 98; y += 10) body += rect(x + 4, y, 5, 4, '#fff4cf', 'opacity=".8"');
  }
  return picture(160, 136, circle(80, 70, 66, ink.glow(tone, 0.4)) + body, ink.defs);
}

function bonus(kind: number): string {
  const tone = [COIN, '#b47cff', ACCENT][kind - 1] ?? COIN;
  const ink = new Ink();
  // Indexed by kind minus one: coin, box, clock. All three are built on each call, including their
  // requests to `ink`, though one is shown.
  const signs = [
    circle(
      50,
      46,
      25,
      ink.blend([
        [0, lighten(COIN, 0.5)],
        [1, darken(COIN, 0.2)],
      ]),
    ) + ring(50, 46, 18, darken(COIN, 0.4), 3),
    plate([26, 40, 74, 40, 74, 66, 26, 66], ink.tone(tone), 3) +
      plate([22, 26, 78, 26, 74, 42, 26, 42], ink.tone(lighten(tone, 0.2)), 3) +
      rect(45, 36, 10, 14, COIN),
    circle(50, 46, 25, darken(tone, 0.5)) + ring(50, 46, 25, tone, 4) + line([50, 30, 50, 46, 62, 52], '#fff', 4),
  ];
  return picture(
    100,
    100,
    ellipse(50, 82, 34, 11, '#07111f', 'opacity=".5"') + circle(50, 46, 44, ink.glow(tone, 0.5)) + signs[kind - 1],
    ink.defs,
  );
}

function clock(isDay: boolean): string {
  const tone = isDay ? COIN : '#8fb0ff';
  const ink = new Ink();
  const sky = circle(
    50,
    50,
    46,
    ink.blend(
      isDay
        ? [
            [0, '#6fc4ff'],
            [1, '#2c6ea8'],
          ]
        : [
            [0, '#26306b'],
            [1, '#0b1030'],
          ],
    ),
  );
  // The moon becomes a crescent because a slightly smaller dark disc, shifted up and to the right,
  // is painted over it.
  const light = isDay
    ? shape(polygon(50, 50, 34, 12, 0, 22), tone) + circle(50, 50, 18, lighten(tone, 0.4))
    : circle(50, 50, 24, tone) + circle(60, 42, 21, '#1a2255');
  return picture(100, 100, sky + light, ink.defs);
}

const bubble = (tone: string): string => {
  const ink = new Ink();
  return picture(
    120,
    52,
    plate([8, 2, 112, 2, 118, 8, 118, 34, 112, 40, 66, 40, 60, 50, 54, 40, 8, 40, 2, 34, 2, 8], ink.tone(tone), 2),
    ink.defs,
  );
};

function start(): string {
  const ink = new Ink();
  return picture(
    120,
    96,
    ellipse(60, 78, 50, 15, darken('#5fcf7a', 0.3)) +
      line([34, 78, 34, 12], '#d9e6f0', 5) +
      plate([36, 12, 96, 22, 84, 34, 96, 46, 36, 50], ink.tone('#5fcf7a'), 3),
    ink.defs,
  );
}

/**
 * The first matching pattern wins, so order matters: `clockBack` and `clockWan` must stand before
 * `clock`, and `progressWan` before `progress`, or the shorter pattern would take them. The
 * catch-all has to stay last. For a one-digit name, the die's face comes from the number argument,
 * not from the name.
 */
const PICTURES: readonly (readonly [name: RegExp, draw: (number: number) => string])[] = [
  [/^\d$/, die],
  [/^city/, city],
  [/^bonus/, bonus],
  [/^board/, board],
  [/^start/, start],
  [
    /^clockBack/,
    () => picture(120, 120, circle(60, 60, 58, '#0b1522', 'opacity=".85"') + ring(60, 60, 50, '#35587a', 9)),
  ],
  [/^clockWan/, () => clock(false)],
  [/^clock/, () => clock(true)],
  [/^progressWan/, () => picture(120, 120, ring(60, 60, 50, '#8fb0ff', 9))],
  [/^progress/, () => picture(120, 120, ring(60, 60, 50, COIN, 9))],
  [/Red$/, () => bubble('#c8483f')],
  [/Green$/, () => bubble('#4f9a4a')],
  [
    /./,
    () => {
      const ink = new Ink();
      return picture(
        96,
        64,
        ellipse(48, 32, 46, 30, ink.glow('#ffffff', 0.9)) +
          ring(0, 0, 0, ACCENT) +
          ellipse(48, 32, 36, 19, 'none', `stroke="${ACCENT}" stroke-width="4"`),
        ink.defs,
      );
    },
  ],
];

/**
 * The assertion relies on the final `/./` entry, which needs at least one character in the name.
 */
export const tradePicture = (name: string, number: number): string =>
  PICTURES.find(([words]) => words.test(name))![1](number);

import { formationPosHelper } from '@/formation/formationPosHelper';
import { darken, lighten, mix, QUALITY, quality, RACE } from '../draw/color';
import { Ink } from '../draw/ink';
import { plate } from '../draw/plate';
import { between, pick, type Random } from '../draw/random';
import { circle, group, line, path, picture, polygon, rect, ring, shape } from '../draw/svg';

const WHITE = '#f2f7fb';

/** Plain signs about the middle of a field of 100 by 100, drawn in one colour. */
export type Sign = (color: string) => string;

const arrow = (y: number) => [50, y - 14, 72, y + 6, 72, y + 16, 50, y - 2, 28, y + 16, 28, y + 6];

export const SIGNS: Record<string, Sign> = {
  attack: (c) =>
    shape([66, 18, 80, 20, 82, 34, 48, 68, 32, 52], c) +
    shape([26, 50, 50, 74, 44, 78, 38, 72, 26, 84, 16, 74, 28, 62, 22, 56], c),
  defend: (c) =>
    shape([50, 16, 78, 26, 76, 54, 50, 84, 24, 54, 22, 26], c) +
    shape([50, 26, 50, 72, 32, 50, 31, 32], '#000', 'opacity=".3"'),
  speed: (c) =>
    shape([22, 24, 48, 50, 22, 76, 36, 76, 62, 50, 36, 24], c) +
    shape([48, 24, 74, 50, 48, 76, 62, 76, 88, 50, 62, 24], c),
  heal: (c) =>
    shape([40, 18, 60, 18, 60, 40, 82, 40, 82, 60, 60, 60, 60, 82, 40, 82, 40, 60, 18, 60, 18, 40, 40, 40], c),
  aim: (c) =>
    ring(50, 50, 26, c, 7) +
    circle(50, 50, 7, c) +
    rect(46, 10, 8, 18, c) +
    rect(46, 72, 8, 18, c) +
    rect(10, 46, 18, 8, c) +
    rect(72, 46, 18, 8, c),
  bolt: (c) => shape([58, 12, 26, 56, 46, 56, 38, 88, 74, 42, 53, 42], c),
  burst: (c) => shape(polygon(50, 50, 40, 8, -90, 17), c) + circle(50, 50, 9, '#000', 'opacity=".35"'),
  rise: (c) => shape(arrow(30), c) + shape(arrow(52), c, 'opacity=".75"') + shape(arrow(74), c, 'opacity=".45"'),
  beam: (c) =>
    shape([12, 44, 58, 46, 88, 50, 58, 54, 12, 56], c) +
    shape([30, 26, 74, 40, 86, 44, 26, 34], c, 'opacity=".7"') +
    shape([30, 74, 74, 60, 86, 56, 26, 66], c, 'opacity=".7"'),
  missiles: (c) =>
    [0, 1, 2]
      .map((i) =>
        group(
          shape([-5, 22, -5, -10, 0, -24, 5, -10, 5, 22], c) + shape([-12, 26, -5, 12, 5, 12, 12, 26], c),
          `translate(${26 + i * 24} ${i === 1 ? 44 : 54}) rotate(${(i - 1) * 10})`,
        ),
      )
      .join(''),
  orbit: (c) =>
    circle(50, 50, 14, c) +
    group(`<ellipse rx="38" ry="13" fill="none" stroke="${c}" stroke-width="5"/>`, 'translate(50 50) rotate(-28)') +
    circle(80, 28, 6, c),
  slash: (c) =>
    `<path d="M14 74Q54 62 84 16Q74 66 20 86Z" fill="${c}"/>` +
    `<path d="M20 46Q46 40 64 16Q58 48 24 56Z" fill="${c}" opacity=".65"/>`,
  wings: (c) =>
    shape([46, 78, 44, 44, 10, 20, 16, 44, 30, 54, 24, 58, 38, 66], c) +
    shape([54, 78, 56, 44, 90, 20, 84, 44, 70, 54, 76, 58, 62, 66], c) +
    shape([50, 22, 56, 36, 50, 48, 44, 36], c),
  gear: (c) => shape(polygon(50, 50, 38, 8, -90, 29), c) + circle(50, 50, 13, '#000', 'opacity=".45"'),
  command: (c) => shape(polygon(50, 50, 38, 5, -90, 16), c),
  lock: (c) =>
    `<path d="M34 46V34a16 16 0 0 1 32 0V46" fill="none" stroke="${c}" stroke-width="8"/>` +
    rect(24, 44, 52, 38, c, 'rx="5"') +
    rect(46, 56, 8, 14, '#000', 'opacity=".45"'),
  check: (c) => line([22, 52, 42, 72, 80, 28], c, 12),
  cross: (c) => line([28, 28, 72, 72], c, 11) + line([72, 28, 28, 72], c, 11),
};

const FIGHT = [
  'attack',
  'defend',
  'speed',
  'heal',
  'aim',
  'bolt',
  'burst',
  'rise',
  'beam',
  'missiles',
  'orbit',
  'slash',
  'wings',
  'gear',
];
/** All classes, then each: those who guard, strike, support, shoot and repair. */
const JOBS = ['command', 'defend', 'attack', 'rise', 'aim', 'heal'];
const CAMPS = ['gear', 'burst', 'orbit', 'wings', 'command', 'bolt', 'defend'];
const SKILL_COLORS = ['#2f9fd8', '#d8552f', '#2fae86', '#8a58d8', '#d89a2f', '#c23f5c', '#2f62c8'];

/** A skill: a bright sign on a lit disc of its element. Names may say which, as "robot_heal" does. */
export function skillIcon(r: Random, name = '', color = pick(SKILL_COLORS, r)): string {
  const chance = pick(FIGHT, r);
  const sign = SIGNS[FIGHT.find((word) => name.endsWith(`_${word}`)) ?? chance];
  const ink = new Ink();
  const cx = between(30, 60, r);
  const rays = polygon(50, 50, 78, 9, between(0, 40, r), 20);
  return picture(
    100,
    100,
    rect(
      0,
      0,
      100,
      100,
      ink.blend([
        [0, lighten(color, 0.1)],
        [0.55, darken(color, 0.45)],
        [1, darken(color, 0.8)],
      ]),
      'rx="12"',
    ) +
      `<path d="${path(rays)}" fill="${lighten(color, 0.4)}" opacity=".14"/>` +
      circle(cx, 36, 62, ink.glow(lighten(color, 0.4), 0.6)) +
      group(sign(darken(color, 0.85)), 'translate(14 16) scale(.78)', 'opacity=".55"') +
      group(
        sign(
          ink.blend(
            [
              [0, '#ffffff'],
              [1, lighten(color, 0.5)],
            ],
            [0, 1],
          ),
        ),
        'translate(11 11) scale(.78)',
      ) +
      rect(1.5, 1.5, 97, 97, 'none', `rx="11" stroke="${lighten(color, 0.45)}" stroke-width="3" opacity=".7"`),
    ink.defs,
  );
}

/** A sign in a hexagon of its camp's colour. */
export function campIcon(camp: number): string {
  const ink = new Ink();
  return picture(64, 64, campBadge(camp, ink), ink.defs, '0 0 100 100');
}

function campBadge(camp: number, ink: Ink): string {
  const color = RACE[camp % RACE.length];
  const sign = SIGNS[CAMPS[camp % CAMPS.length]];
  return (
    plate(polygon(50, 50, 48, 6), ink.tone('#2a3644'), 4) +
    plate(polygon(50, 50, 38, 6), ink.tone(mix(color, '#1c3a5c', 0.2)), 3) +
    group(sign(WHITE), 'translate(23 23) scale(.54)')
  );
}

/** Where the camps stand that have the better of each other, each of the next one. */
const WHEEL = [
  [1, 96, 22],
  [2, 156, 58],
  [3, 96, 94],
  [4, 36, 58],
] as const;

/** Arrows lead from each camp to the one that it has the better of. */
export function counterWheel(): string {
  const ink = new Ink();
  const body = WHEEL.map(([camp, x, y], i) => {
    const [, nextX, nextY] = WHEEL[(i + 1) % WHEEL.length];
    const angle = (Math.atan2(nextY - y, nextX - x) * 180) / Math.PI;
    return (
      group(campBadge(camp, ink), `translate(${x - 19} ${y - 19}) scale(.38)`) +
      group(
        shape([-11, -1.6, 3, -1.6, 3, -7, 12, 0, 3, 7, 3, 1.6, -11, 1.6], '#ffc94d'),
        `translate(${(x + nextX) / 2} ${(y + nextY) / 2}) rotate(${angle.toFixed(1)})`,
      )
    );
  });
  return picture(384, 232, body.join(''), ink.defs, '0 0 192 116');
}

/** What a unit is good at: a sign on a dark square. */
export function jobIcon(job: number): string {
  const ink = new Ink();
  const sign = SIGNS[JOBS[job % JOBS.length]];
  return picture(
    48,
    48,
    plate([12, 4, 96, 4, 96, 88, 88, 96, 4, 96, 4, 12], ink.tone('#2b3c50'), 4) +
      group(sign('#bfe9f2'), 'translate(19 19) scale(.62)'),
    ink.defs,
    '0 0 100 100',
  );
}

/** The colours of the first four places. */
export const MEDALS = ['#ffc94d', '#c9d6e2', '#c98a55', '#6f8296'];

/** Of the tiers of arenas, from bronze to the highest. */
export const TIERS = ['#c98a55', '#c9d6e2', '#ffc94d', '#6fd0c4', '#6fb0ff', '#c07aff'];

/** A rank: wings and chevrons that grow with it. */
export function rankBadge(rank: number, color = QUALITY[1 + (rank % (QUALITY.length - 1))]): string {
  const ink = new Ink();
  const t = ink.tone(color);
  let feathers = '';
  for (let i = 0; i < 1 + (rank % 3); i++) {
    const y = 34 + i * 15;
    feathers +=
      plate([30, y + 12, 2 + i * 7, y - 10, 6 + i * 7, y + 8, 30, y + 22], t, 2) +
      plate([70, y + 12, 98 - i * 7, y - 10, 94 - i * 7, y + 8, 70, y + 22], t, 2);
  }
  return picture(
    100,
    100,
    circle(50, 50, 50, ink.glow(color, 0.3)) +
      feathers +
      plate([50, 10, 78, 24, 76, 62, 50, 90, 24, 62, 22, 24], ink.tone('#33455a'), 3.4) +
      plate([50, 20, 69, 30, 68, 58, 50, 78, 32, 58, 31, 30], t, 3) +
      shape(polygon(50, 47, 14, 5, -90, 6), WHITE),
    ink.defs,
  );
}

/** A unit's rarity: a gem of its colour, with more corners and rays the rarer it is. */
export function gradeBadge(grade: number): string {
  const ink = new Ink();
  const color = quality(grade);
  const corners = grade + 2;
  return picture(
    80,
    50,
    shape(polygon(40, 25, 24, 2 * corners, -90, 15), color, 'opacity=".55"') +
      plate(polygon(40, 25, 19, corners), ink.tone('#1b2a3c'), 2) +
      plate(polygon(40, 25, 15, corners), ink.tone(lighten(color, 0.15)), 3),
    ink.defs,
  );
}

/** Letters drawn as strokes, since pictures can't carry fonts. */
const LETTERS: Record<string, readonly (readonly number[])[]> = {
  A: [
    [0, 30, 0, 4, 4, 0, 14, 0, 18, 4, 18, 30],
    [0, 18, 18, 18],
  ],
  B: [
    [0, 30, 0, 0, 14, 0, 17, 3, 17, 11, 14, 14, 0, 14],
    [14, 14, 18, 18, 18, 26, 14, 30, 0, 30],
  ],
  S: [[18, 4, 14, 0, 4, 0, 0, 4, 0, 11, 4, 15, 14, 15, 18, 19, 18, 26, 14, 30, 4, 30, 0, 26]],
};

/** How well a battle went: "SSS" is the best. */
export function scoreBadge(score: string): string {
  const color = quality(['B', 'A', 'S', 'SS', 'SSS'].indexOf(score) + 2);
  const left = 50 - (score.length * 27 - 9) / 2;
  const strokes = (paint: string, width: number, dx: number, dy: number) =>
    [...score]
      .map((letter, i) => {
        const d = LETTERS[letter].map((points) => path(points, false)).join('');
        return `<path d="${d}" transform="translate(${left + i * 27 + dx} ${9 + dy}) skewX(-10)" fill="none" stroke="${paint}" stroke-width="${width}" stroke-linejoin="miter"/>`;
      })
      .join('');
  return picture(
    100,
    48,
    strokes('#08111c', 11, 4, 1) + strokes(color, 6.5, 4, 0) + strokes(lighten(color, 0.6), 3, 3.4, -0.6),
  );
}

/** A single star of a star row. */
export function starIcon(color: string): string {
  const ink = new Ink();
  return picture(
    40,
    40,
    circle(50, 52, 50, ink.glow(color, 0.35)) + plate(polygon(50, 54, 46, 5, -90, 22), ink.tone(color), 5),
    ink.defs,
    '0 0 100 100',
  );
}

/** A plain sign for a state: what a buff or an attribute does. */
export function signIcon(name: string, color: string, r: Random): string {
  const known = Object.keys(SIGNS).find((sign) => name.includes(sign));
  return ringed(SIGNS[known ?? pick(FIGHT, r)], color);
}

/** A sign in a ring of its colour. */
export function ringed(sign: Sign, color: string): string {
  const ink = new Ink();
  const light = ink.blend(
    [
      [0, '#fff'],
      [1, lighten(color, 0.4)],
    ],
    [0, 1],
  );
  return picture(
    48,
    48,
    circle(50, 50, 48, darken(color, 0.7)) +
      ring(50, 50, 45, color, 5) +
      group(sign(light), 'translate(20 20) scale(.6)'),
    ink.defs,
    '0 0 100 100',
  );
}

/** Where a team stands: five lit places of three columns by three rows. */
export function formationIcon(id: number): string {
  const used = formationPosHelper.getFormationPosList(id);
  let body = '';
  for (let slot = 1; slot <= 9; slot++) {
    // The front is at the right, the nearest row below.
    const [x, y] = [80 - Math.floor((slot - 1) / 3) * 30, 80 - ((slot - 1) % 3) * 30];
    const isUsed = used.includes(slot);
    body += shape(polygon(x, y, 15, 4), isUsed ? '#3fd0e0' : '#2a3a4b', isUsed ? '' : 'opacity=".8"');
    if (isUsed) body += shape([x, y - 15, x - 15, y, x, y], '#c8f6fb');
  }
  return picture(100, 100, body);
}

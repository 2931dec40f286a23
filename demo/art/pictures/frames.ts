import { darken, lighten, mix, quality } from '../draw/color';
import { Ink } from '../draw/ink';
import { place, plate } from '../draw/plate';
import { ellipse, path, picture, rect, shape } from '../draw/svg';

/** The outline of a panel whose top left and bottom right corners are cut. */
const panel = (x: number, y: number, w: number, h: number, cut: number) => [
  x + cut,
  y,
  x + w,
  y,
  x + w,
  y + h - cut,
  x + w - cut,
  y + h,
  x,
  y + h,
  x,
  y + cut,
];

const edge = (points: readonly number[], paint: string, width: number, more = '') =>
  `<path d="${path(points)}" fill="none" stroke="${paint}" stroke-width="${width}" ${more}/>`;

/** A frame of an item's grade; the middle of a filled one is a dim backdrop for the thing that lies on it. */
export function qualityFrame(width: number, height: number, grade: number, filled: boolean): string {
  const color = quality(grade);
  const ink = new Ink();
  const cut = Math.min(width, height) * 0.09;
  const outer = panel(2, 2, width - 4, height - 4, cut);
  const back = filled
    ? shape(
        outer,
        ink.blend(
          [
            [0, mix('#141f2d', color, 0.2)],
            [0.5, mix('#141f2d', color, 0.3)],
            [1, mix('#141f2d', color, 0.62)],
          ],
          [0, 1],
        ),
      ) +
      shape(
        [
          2,
          height * 0.72,
          width - 2,
          height * 0.5,
          width - 2,
          height - 2 - cut,
          width - 2 - cut,
          height - 2,
          2,
          height - 2,
        ],
        color,
        'opacity=".14"',
      )
    : '';
  const bright = ink.blend([
    [0, lighten(color, 0.55)],
    [0.45, color],
    [1, darken(color, 0.25)],
  ]);
  return picture(
    width,
    height,
    back +
      edge(outer, '#060b12', 4) +
      edge(outer, bright, 2.6) +
      edge(panel(5.5, 5.5, width - 11, height - 11, cut * 0.8), lighten(color, 0.4), 0.7, 'opacity=".4"') +
      shape([2, 2 + cut, 2 + cut, 2, 2 + cut * 2.1, 2, 2, 2 + cut * 2.1], lighten(color, 0.5)) +
      shape(
        [
          width - 2,
          height - 2 - cut,
          width - 2 - cut,
          height - 2,
          width - 2 - cut * 2.1,
          height - 2,
          width - 2,
          height - 2 - cut * 2.1,
        ],
        color,
      ),
    ink.defs,
  );
}

/** The card on which the bag shows an item, lit at its foot, where the count stands. */
export function itemCard(width: number, height: number, grade: number): string {
  const color = quality(grade);
  const ink = new Ink();
  const outer = panel(1, 1, width - 2, height - 2, 10);
  const back = ink.blend(
    [
      [0, '#1b2a3b'],
      [0.7, '#132030'],
      [1, mix('#132030', color, 0.42)],
    ],
    [0, 1],
  );
  const foot = rect(10, height - 3.5, width - 30, 2, lighten(color, 0.2));
  return picture(width, height, shape(outer, back) + edge(outer, mix('#35506a', color, 0.3), 1.4) + foot, ink.defs);
}

/** A wide strip of a grade's light, behind the head of an item's details. */
export function qualityBanner(width: number, height: number, grade: number): string {
  const color = quality(grade);
  const ink = new Ink();
  return picture(
    width,
    height,
    rect(
      0,
      0,
      width,
      height,
      ink.blend(
        [
          [0, mix('#101a27', color, 0.55)],
          [0.6, mix('#101a27', color, 0.22)],
          [1, '#101a27'],
        ],
        [1, 0.2],
      ),
    ) +
      shape([width * 0.3, 0, width * 0.42, 0, width * 0.3, height, width * 0.18, height], color, 'opacity=".12"') +
      shape([width * 0.46, 0, width * 0.5, 0, width * 0.38, height, width * 0.34, height], color, 'opacity=".16"') +
      rect(0, height - 2, width, 2, color, 'opacity=".7"'),
    ink.defs,
  );
}

/** The light around something precious. */
export function shine(width: number, height: number, grade: number): string {
  const ink = new Ink();
  const light = ink.glow(quality(grade), 0.6);
  return picture(width, height, ellipse(width / 2, height / 2, width / 2, height / 2, light), ink.defs);
}

/** A plate for buttons, tabs and titles; labels are set over it by the screen. */
export function plateButton(width: number, height: number, color: string, lit: boolean): string {
  const ink = new Ink();
  const cut = Math.min(14, height * 0.24);
  const outer = panel(1.5, 1.5, width - 3, height - 3, cut);
  const fill = lit
    ? ink.blend(
        [
          [0, mix(color, '#1b2c3e', 0.25)],
          [1, mix(color, '#0f1a27', 0.62)],
        ],
        [0, 1],
      )
    : ink.blend(
        [
          [0, '#2b3b4d'],
          [1, '#1a2735'],
        ],
        [0, 1],
      );
  return picture(
    width,
    height,
    shape(outer, fill) +
      edge(outer, lit ? lighten(color, 0.25) : '#4c6075', 1.6) +
      rect(1.5 + cut, 2.5, width - 5 - cut, 1.2, '#fff', 'opacity=".3"') +
      (lit ? rect(width * 0.3, height - 4, width * 0.4, 2.5, lighten(color, 0.5)) : ''),
    ink.defs,
  );
}

/** A tab on the black of the abyss, in the light that comes from below. */
export function depthTab(width: number, height: number, color: string, lit: boolean): string {
  const ink = new Ink();
  const outer = panel(1.5, 1.5, width - 3, height - 3, 14);
  const fill = ink.blend(
    [
      [0, '#0d0a18'],
      [1, mix('#120c20', color, lit ? 0.26 : 0.06)],
    ],
    [0, 1],
  );
  return picture(
    width,
    height,
    shape(outer, fill) +
      edge(outer, lit ? color : mix('#120c20', color, 0.4), lit ? 2.4 : 1.6) +
      (lit ? rect(width * 0.3, height - 4, width * 0.4, 2.5, lighten(color, 0.5)) : ''),
    ink.defs,
  );
}

/** The ornament around a player's head picture, open in its middle. */
export function headFrame(rank: number): string {
  const color = quality(2 + (rank % 6));
  const ink = new Ink();
  const steel = ink.tone('#4a5d72');
  const bright = ink.tone(color);
  let corners = '';
  for (const [sx, sy] of [
    [-1, -1],
    [1, -1],
    [1, 1],
    [-1, 1],
  ] as const) {
    const arm = [-58, -58, -22, -58, -28, -50, -50, -50, -50, -28, -58, -22];
    corners += plate(place(arm, 60, 60, -sx, -sy), bright, 2);
  }
  const wing = [-16, -60, 16, -60, 10, -50, 0, -45, -10, -50];
  return picture(
    120,
    120,
    edge([12, 8, 108, 8, 112, 12, 112, 108, 108, 112, 12, 112, 8, 108, 8, 12], steel.side, 5) +
      edge([13, 9, 107, 9, 111, 13, 111, 107, 107, 111, 13, 111, 9, 107, 9, 13], lighten(color, 0.3), 1.4) +
      corners +
      plate(place(wing, 60, 60), steel, 1.8) +
      plate(place(wing, 60, 60, -1, -1), steel, 1.8) +
      shape([60, 2, 65, 7, 60, 13, 55, 7], lighten(color, 0.5)),
    ink.defs,
  );
}

/** Darkens what lies under it. */
export const shade = (width: number, height: number): string =>
  picture(width, height, shape(panel(0, 0, width, height, 8), '#050a12', 'opacity=".62"'));

/** A piece of the rail that runs through the chests of tasks: it begins at the first and ends at the last. */
export function chestRail(isFirst: boolean, isLast: boolean): string {
  const [top, bottom] = [isFirst ? 50 : 0, isLast ? 50 : 100];
  return picture(10, 100, rect(0, top, 10, bottom - top, '#16283a'));
}

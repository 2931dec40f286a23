/*
 * Composes banners, title strips, honour plates, map tiles and the logo, each as one finished
 * picture. Shapes are joined in paint order, back to front. Where gradients are needed they
 * collect in an Ink local to the call, whose defs are read as the last argument, after the calls
 * that fill it. Banners and map tiles also take colours and details from the random source, so the
 * order of its draws matters.
 */
import { darken, lighten, mix } from '../draw/color';
import { Ink } from '../draw/ink';
import { pick, type Random } from '../draw/random';
import { ellipse, line, path, picture, polygon, rect, shape } from '../draw/svg';
import { figure, stand } from '../mecha/figure';

const HUES = ['#2f7f96', '#3f68a8', '#6a58a8', '#a8743f', '#3f8a78', '#a04a58'];

/** A wide picture for an activity, a gift or a chapter: a unit before the light of its theme. */
export function banner(width: number, height: number, name: string, r: Random, who = `banner ${name}`): string {
  const ink = new Ink();
  const hue = pick(HUES, r);
  const unit = figure(who);
  // The unit is taller than the banner: at height 100 it is scaled to 150 and its origin lies at
  // 162, below the lower edge.
  const size = (height * 1.5) / unit.height;
  let rays = '';
  for (let i = 0; i < 7; i++) {
    // Seven rays start from 0.1 to 1.0 of the width in steps of 0.15 and lean left by 0.4 of the
    // height on their way down.
    const x = width * (0.1 + i * 0.15);
    rays += shape(
      [x, 0, x + width * 0.05, 0, x - height * 0.4 + width * 0.05, height, x - height * 0.4, height],
      lighten(hue, 0.4),
      `opacity="${0.03 + r() * 0.09}"`,
    );
  }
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
          [0, darken(hue, 0.78)],
          [0.55, darken(hue, 0.45)],
          [1, mix(hue, '#0e1926', 0.2)],
        ],
        [1, 0.3],
      ),
    ) +
      rays +
      ellipse(width * 0.76, height * 0.45, width * 0.34, height * 0.72, ink.glow(lighten(hue, 0.35), 0.6)) +
      `<path d="${path(polygon(width * 0.76, height * 0.5, height * 0.42, 6, 0))}" fill="none" stroke="${lighten(hue, 0.5)}" stroke-width="1.5" opacity=".5"/>` +
      `<g transform="translate(${width * 0.75} ${height * 1.62}) scale(${size.toFixed(2)})">${stand(unit)}</g>` +
      rect(0, height - 3, width, 3, lighten(hue, 0.35), 'opacity=".8"'),
    unit.defs + ink.defs,
  );
}

/** A title strip that fades out to both sides. */
export function ribbon(width: number, height: number, color: string): string {
  const ink = new Ink();
  const fade = (strength: number) =>
    ink.blend(
      [
        [0, color, 0],
        [0.3, color, strength],
        [0.7, color, strength],
        [1, color, 0],
      ],
      [1, 0],
    );
  return picture(
    width,
    height,
    rect(0, 0, width, height, fade(0.4)) +
      rect(0, 0, width, 1.5, fade(0.9)) +
      rect(0, height - 1.5, width, 1.5, fade(0.9)),
    ink.defs,
  );
}

/** An honour title: a plate with jewels, the same from both sides. */
export function titlePlate(color: string): string {
  const diamond = (x: number, size: number): string =>
    shape([x, 20 - size, x + size, 20, x, 20 + size, x - size, 20], lighten(color, 0.5));
  // The darker plate lies inside the coloured one, so that a rim of the colour stays. Jewels
  // mirror about 80: 34 pairs with 126 and 54 with 106.
  return picture(
    160,
    40,
    shape([20, 3, 140, 3, 157, 20, 140, 37, 20, 37, 3, 20], color) +
      shape([21, 6, 139, 6, 153, 20, 139, 34, 21, 34, 7, 20], darken(color, 0.6)) +
      diamond(80, 11) +
      [34, 54, 106, 126].map((x) => diamond(x, 5)).join(''),
  );
}

/** One diamond-shaped field of a map, seen from above and the side. */
export function mapTile(width: number, height: number, r: Random): string {
  const ink = new Ink();
  const hue = pick(['#3c566e', '#46627a', '#52606e', '#3f6470', '#5a5f78'], r);
  const [cx, cy] = [width / 2, height / 2];
  // Half the thickness of the slab. At height 100 it is 10: the top face runs from 0 to 80 around
  // y = 40, and the sides drop 20 more, to 100.
  const low = height * 0.1;
  let marks = '';
  for (let i = 0; i < 4; i++) {
    // At most 0.25 of the width and 0.175 of the height from the middle, a mark is placed within
    // the diamond: 0.25 / 0.5 + 0.175 / 0.4 is 0.94, below 1.
    const x = cx + (r() - 0.5) * width * 0.5;
    const y = cy - low + (r() - 0.5) * height * 0.35;
    marks +=
      r() < 0.5
        ? ellipse(x, y, width * 0.05, height * 0.03, darken(hue, 0.35))
        : line([x, y, x + width * 0.08, y + height * 0.08], lighten(hue, 0.25), 1.4);
  }
  return picture(
    width,
    height,
    shape([0, cy - low, cx, height - low * 2, cx, height, 0, cy + low], darken(hue, 0.35)) +
      shape([width, cy - low, cx, height - low * 2, cx, height, width, cy + low], darken(hue, 0.6)) +
      shape(
        [cx, 0, width, cy - low, cx, height - low * 2, 0, cy - low],
        ink.blend([
          [0, lighten(hue, 0.16)],
          [1, darken(hue, 0.18)],
        ]),
      ) +
      marks +
      line([0, cy - low, cx, 0, width, cy - low], lighten(hue, 0.45), 1.4, 'opacity=".6"'),
    ink.defs,
  );
}

/** The sign of the game or of a publisher: a star hold within its ring. */
export function logo(width: number, height: number): string {
  const ink = new Ink();
  const steel = ink.blend(
    [
      [0, '#ffffff'],
      [0.5, '#a9c4d6'],
      [1, '#4f6f88'],
    ],
    [0, 1],
  );
  // The wings reach 2 s to each side, so s has to fit half the width as well as the height: 200 by
  // 100 gives 46, and the wings run from 8 to 192.
  const [cx, cy, s] = [width / 2, height / 2, Math.min(width * 0.5, height) * 0.46];
  const wing = (side: number) =>
    shape(
      [
        cx + side * s * 0.62,
        cy - s * 0.28,
        cx + side * s * 2,
        cy - s * 0.28,
        cx + side * s * 1.72,
        cy - s * 0.02,
        cx + side * s * 0.7,
        cy - s * 0.02,
      ],
      steel,
    ) +
    shape(
      [
        cx + side * s * 0.7,
        cy + s * 0.08,
        cx + side * s * 1.6,
        cy + s * 0.08,
        cx + side * s * 1.36,
        cy + s * 0.3,
        cx + side * s * 0.64,
        cy + s * 0.3,
      ],
      '#3fd0e0',
    );
  // The order makes the ring: the hexagons cover the inner ends of the wings, and the dark one
  // leaves only a border of the steel one beneath.
  return picture(
    width,
    height,
    ellipse(cx, cy, s * 2, s, ink.glow('#3fd0e0', 0.4)) +
      wing(-1) +
      wing(1) +
      shape(polygon(cx, cy, s, 6), steel) +
      shape(polygon(cx, cy, s * 0.8, 6), '#0f1c2a') +
      shape(polygon(cx, cy, s * 0.66, 4, -90, s * 0.2), '#3fd0e0') +
      shape([cx, cy - s * 0.66, cx + s * 0.14, cy - s * 0.14, cx, cy], '#fff', 'opacity=".8"'),
    ink.defs,
  );
}

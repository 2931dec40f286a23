/*
 * Draws a carrier as SVG markup, with its shape and colors following from the number in its name.
 * The ship is built as separate fragments for hull, gun and flames, each around its own origin, so
 * a caller can move or turn them before joining them. The fragments share one Ink, and its defs
 * must go into the same picture as they do. The second export does that joining for a still image,
 * placing the flames first and the same gun twice.
 */
import { darken, lighten, mix } from '../draw/color';
import { Ink } from '../draw/ink';
import { place, plate, type Tone } from '../draw/plate';
import { between, type Random, random } from '../draw/random';
import { circle, ellipse, line, picture, rect } from '../draw/svg';

/**
 * Each row is main color, trim and light, in the order `ship` unpacks them. Adding a row changes
 * the modulus and so recolors existing ships: number 5 now wraps to the first row.
 */
const HULLS = [
  ['#7f95ab', '#2f5f94', '#5fdcf0'],
  ['#556a80', '#c98a3f', '#ffc46a'],
  ['#c9d3dc', '#a63d48', '#ff9a8a'],
  ['#4b5a78', '#8f9fd0', '#b7a6ff'],
  ['#5f7f7c', '#dfe6d8', '#9affdc'],
] as const;

const GRAY = '<filter id="gray"><feColorMatrix type="saturate" values="0"/></filter>';

export interface Ship {
  hull: string;
  /** The gun deck, which may turn on its own. */
  turret: string;
  flames: string;
  defs: string;
  /** Hull and trim. */
  colors: readonly [string, string];
  light: string;
}

/**
 * A carrier seen from its side, bow to the right, about 460 long and with its middle at the origin. The last number of
 * its name says which one it is, so that it looks alike in all its pictures.
 */
export function ship(name: string): Ship {
  // Takes the last run of digits, whatever follows it: `ship_12_gray` gives 12, and a name without
  // digits gives 0.
  const id = Number(/(\d+)\D*$/.exec(name)?.[1] ?? 0);
  const r: Random = random(`ship ${id}`);
  const ink = new Ink();
  const [main, second, light] = HULLS[id % HULLS.length];
  const hull = ink.tone(main);
  const lower = ink.tone(darken(main, 0.38));
  const trim = ink.tone(second);
  const dark = ink.tone('#26323f');
  // The order of these two draws matters, since both come from the same seeded sequence. Swapping
  // them reshapes existing ships.
  const nose = between(170, 235, r);
  const tower = between(-110, -30, r);
  // Plate points pass through `place` with 1.45, whereas windows, ribs and mast are given in final
  // coordinates and must be adjusted separately when a plate changes.
  const armour = (points: readonly number[], t: Tone, bevel: number) => plate(place(points, 0, 0, 1, 1.45), t, bevel);
  let windows = '';
  for (let i = 0; i < 9; i++) windows += rect(-120 + i * 26, -9, 13, 4, light, 'opacity=".85"');
  let ribs = '';
  for (let i = 0; i < 6; i++) ribs += line([-150 + i * 48, 20, -158 + i * 48, 58], lower.dark, 1.6);
  const body =
    armour([-216, 6, -190, 46, 60, 54, nose - 40, 22, nose, 6], lower, 4) +
    ribs +
    armour([-232, -34, -196, -46, -176, -30, -176, 34, -200, 44, -232, 30], dark, 4) +
    armour([-196, -30, tower - 30, -40, 40, -34, nose - 20, -8, nose + 14, 8, -196, 12], hull, 5) +
    armour([tower, -38, tower + 14, -76, tower + 62, -82, tower + 84, -60, tower + 96, -36], hull, 4) +
    armour([tower + 36, -76, tower + 62, -79, tower + 80, -60, tower + 40, -58], trim, 2.4) +
    line([tower + 22, -114, tower + 14, -162], '#8ea1b4', 3) +
    circle(tower + 14, -162, 3, light) +
    armour([nose - 96, -18, nose - 24, -4, nose + 4, 7, nose - 84, 7], trim, 3) +
    armour([-150, 10, -30, 14, -46, 34, -136, 30], trim, 3) +
    line([-188, -2, nose - 100, -2], lower.dark, 1.4) +
    armour([-40, 13, 66, 13, 54, 34, -28, 34], dark, 2.4) +
    rect(-22, 24, 76, 18, light, 'opacity=".32"') +
    windows;
  const gun =
    plate([8, -9, 74, -8, 74, -2, 8, -1], ink.tone('#8ea1b4'), 1.4) +
    plate([8, 0, 74, 1, 74, 7, 8, 8], ink.tone('#75889b'), 1.4) +
    plate([-26, -12, 8, -17, 22, -8, 22, 9, -20, 12], trim, 3);
  const fire = [-22, 4, 26]
    .map(
      (y) =>
        ellipse(-40, y, 46, 7, mix(light, '#ffffff', 0.2), 'opacity=".55"') +
        ellipse(-20, y, 26, 4.4, '#fff', 'opacity=".85"'),
    )
    .join('');
  return { hull: body, turret: gun, flames: fire, defs: ink.defs, colors: [main, second], light: lighten(light, 0.2) };
}

export function shipPicture(id: string): string {
  const s = ship(id);
  // Later markup covers earlier: the flames reach x -220 after the shift, so the engine block,
  // starting at -232, hides their inner ends.
  const body = `<g transform="translate(-226 0)">${s.flames}</g>${s.hull}<g transform="translate(-150 -62)">${s.turret}</g><g transform="translate(86 -56)">${s.turret}</g>`;
  const drawn = /_gray$/.test(id) ? `<g filter="url(#gray)">${body}</g>` : body;
  return picture(640, 360, drawn, s.defs + GRAY, '-292 -178 540 304');
}

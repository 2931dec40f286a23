/*
 * Draws the pieces of one unit as separate pictures, and the box, buttons, badge and bar fill that
 * go with them. heroAssemblePicture picks by name; part takes the limbs of the shared design,
 * strings them together from joint to joint and sets the result into a square. As the pieces come
 * from one design, their looks agree.
 */
import { ACCENT, darken, lighten, mix, STEEL } from '../draw/color';
import { Ink } from '../draw/ink';
import { plate } from '../draw/plate';
import { group, picture, polygon, rect, ring, shape } from '../draw/svg';
import { design } from '../mecha/design';
import { chest, foot, forearm, head, shin, shoulder, thigh, upperArm, waist } from '../mecha/parts';
import { plateButton } from './frames';

/*
 * The parts of a unit that a claw fishes out of scrap, and what collects them.
 */

const UNIT = '23401';
const GOLD = '#ffc94d';
const SIZE = 100;

/** Each part: what it is made of, from its joint downwards, and the joint's place in the picture. */
const PARTS = {
  part1: { limbs: [waist, chest], steps: [0, 0], at: [50, 66], scale: 0.86 },
  part2: { limbs: [head], steps: [0], at: [50, 72], scale: 1.35 },
  part3: { limbs: [upperArm, forearm, shoulder], steps: [0, 26, -26], at: [50, 32], scale: 1 },
  part4: { limbs: [upperArm, forearm, shoulder], steps: [0, 26, -26], at: [50, 32], scale: 1, isFar: true },
  part5: { limbs: [thigh, shin, foot], steps: [0, 42, 46], at: [46, 12], scale: 0.74 },
  part6: { limbs: [thigh, shin, foot], steps: [0, 42, 46], at: [46, 12], scale: 0.74, isFar: true },
} as const;

function part(name: keyof typeof PARTS): string {
  const { near, defs } = design(UNIT);
  const { limbs, steps, at, scale, ...side } = PARTS[name];
  let y = 0;
  const body = limbs
    .map((limb, i) => {
      // Steps add up from limb to limb. For part3 they give 0, 26 and 0: the shoulder goes back to
      // the joint and, being last, covers the top of the arm.
      y += steps[i];
      return group(limb(near), `translate(0 ${y})`);
    })
    .join('');
  // A far part is the near one mirrored: part6 gets x 100 - 46 = 54 and a horizontal scale of
  // -0.74. The mere presence of isFar counts, not its value.
  const place = `translate(${'isFar' in side ? SIZE - at[0] : at[0]} ${at[1]})`;
  return picture(SIZE, SIZE, group(body, `${place} scale(${'isFar' in side ? -scale : scale} ${scale})`), defs);
}

/** A crate in a frame of light; what is in it shows through. */
export function partBox(): string {
  const ink = new Ink();
  const metal = ink.tone(mix(STEEL, GOLD, 0.25));
  const corner = [0, 0, 34, 0, 24, 12, 12, 12, 12, 24, 0, 34];
  // The corner is drawn at the top left and turned around 55, 55, the middle of the 110 square.
  const turned = (turn: number) => group(plate(corner, metal, 2.4), `rotate(${turn} 55 55)`);
  return picture(
    110,
    110,
    rect(6, 6, 98, 98, darken(ACCENT, 0.72), 'rx="10" opacity=".85"') +
      rect(6, 6, 98, 98, ink.glow(ACCENT, 0.5), 'rx="10"') +
      rect(9, 9, 92, 92, 'none', `rx="8" stroke="${lighten(ACCENT, 0.2)}" stroke-width="2" opacity=".8"`) +
      [0, 90, 180, 270].map(turned).join(''),
    ink.defs,
  );
}

/** The badge beside the bar: a nut, golden with a tick when all is there. */
function badge(isComplete: boolean): string {
  const ink = new Ink();
  const color = isComplete ? GOLD : STEEL;
  const tick = [18, 32, 23, 27, 29, 33, 42, 19, 47, 24, 29, 43];
  return picture(
    64,
    64,
    plate(polygon(32, 32, 28, 6), ink.tone(color), 3.4) +
      (isComplete ? shape(tick, darken(GOLD, 0.75)) : ring(32, 32, 10, darken(STEEL, 0.6), 7)),
    ink.defs,
  );
}

function barFill(color: string): string {
  const ink = new Ink();
  const stops = [
    [0, lighten(color, 0.35)],
    [1, color],
  ] as const;
  return picture(64, 12, rect(0, 0, 64, 12, ink.blend(stops, [0, 1]), 'rx="4"'), ink.defs);
}

export function heroAssemblePicture(name: string): string {
  if (name in PARTS) return part(name as keyof typeof PARTS);
  if (name.startsWith('partBg')) return plateButton(64, 64, GOLD, name.endsWith('Sel'));
  if (name.startsWith('icon')) return badge(name === 'iconComplete');
  // Whatever is left gets a bar, even an unknown name: gold if it ends in 2, else the accent
  // colour.
  return barFill(name.endsWith('2') ? GOLD : ACCENT);
}

/*
 * Draws what a mecha holds or carries: the weapon of the near hand, the shield or blade of the far
 * one, and the turret on a siege unit's shoulder. The plan limits the choice and the variant
 * numbers decide within it. Held things are drawn about the grip with y down and keep one size for
 * all builds, since figure only moves and turns them.
 */
import { plate } from '../draw/plate';
import { circle, line, shape } from '../draw/svg';
import type { Design, Plan } from './design';

/** Weapons point right; the hand holds them at the origin. */
type Weapon = (d: Design) => string;

/**
 * Unlike the lamps on the body, these get a thin white line along their points.
 */
const lamp = (points: readonly number[], d: Design) =>
  shape(points, d.light) + line(points, '#ffffff', 0.6, 'opacity=".7"');

const rifle: Weapon = (d) =>
  plate([38, -9, 92, -8, 92, -3, 38, -2], d.metal, 1.2) +
  plate([88, -10, 100, -10, 102, -6, 100, -1, 88, -1], d.frame, 1.2) +
  plate([-34, -8, -12, -13, 34, -14, 46, -9, 46, 0, 18, 3, -14, 1, -32, 8], d.armour, 2) +
  plate([-2, -22, 26, -22, 30, -16, -4, -15], d.frame, 1.4) +
  plate([4, 1, 16, 1, 20, 16, 9, 17], d.frame, 1.4) +
  lamp([2, -8, 30, -9, 30, -6.5, 2, -5.5], d);

const sword: Weapon = (d) =>
  plate([14, -5, 104, -7, 124, 1, 104, 5, 14, 4], d.metal, 2.4) +
  lamp([18, 0.4, 106, -0.4, 118, 1, 106, 2.2, 18, 2.2], d) +
  plate([8, -12, 17, -10, 20, 0, 17, 10, 8, 12, 5, 0], d.trim, 1.8) +
  plate([-16, -3, 8, -3, 8, 3, -16, 3], d.frame, 1) +
  plate([-22, -4, -15, -5, -15, 5, -22, 4], d.trim, 1);

const cannon: Weapon = (d) =>
  plate([34, -18, 84, -16, 84, 6, 34, 8], d.metal, 3) +
  plate([78, -20, 92, -18, 92, 8, 78, 10], d.frame, 2) +
  plate([-34, -18, -16, -26, 32, -26, 44, -16, 44, 8, 22, 14, -24, 12, -36, 2], d.armour, 3) +
  plate([-10, -20, 24, -20, 30, -12, -14, -12], d.trim, 1.6) +
  circle(-16, -4, 6.5, d.light) +
  circle(-17.5, -5.5, 2.6, '#fff', 'opacity=".8"');

const hammer: Weapon = (d) =>
  plate([-46, -3, 70, -3, 70, 3, -46, 3], d.frame, 1) +
  plate([58, -26, 84, -30, 96, -22, 96, 20, 84, 28, 58, 24], d.armour, 3.4) +
  plate([50, -14, 62, -18, 62, 16, 50, 12], d.trim, 2) +
  lamp([70, -14, 86, -15, 86, -9, 70, -8], d) +
  lamp([70, 6, 86, 7, 86, 13, 70, 12], d);

const lance: Weapon = (d) =>
  plate([-62, -2.6, 60, -2.6, 60, 2.6, -62, 2.6], d.frame, 1) +
  plate([48, -9, 66, -12, 132, 0, 66, 12, 48, 9, 56, 0], d.metal, 2.6) +
  lamp([64, -2, 116, 0, 64, 2], d) +
  plate([36, -8, 50, -6, 50, 6, 36, 8, 30, 0], d.trim, 1.8);

/**
 * The glowing edge reuses the lower points of the metal, so change both together. A striker may
 * hold one in each hand.
 */
const blade: Weapon = (d) =>
  plate([4, -6, 60, -16, 92, -34, 76, -8, 46, 4, 6, 5], d.metal, 2) +
  shape([12, 2, 46, 0, 78, -14, 92, -34, 76, -8, 46, 4], d.light) +
  plate([-12, -4, 12, -7, 14, 5, -12, 4], d.trim, 1.4);

/**
 * A repeated entry raises the odds: a vanguard gets the sword for remainders 0 and 2 of 3, and the
 * rifle for 1.
 */
const ARMS: Record<Plan, readonly Weapon[]> = {
  vanguard: [sword, rifle, sword],
  ranger: [rifle],
  bulwark: [hammer, cannon],
  striker: [blade, sword],
  siege: [cannon],
  aegis: [lance],
};

export function weapon(d: Design): string {
  const arms = ARMS[d.plan];
  return arms[d.variant.weapon % arms.length](d);
}

/** What the far hand holds: a shield, a second blade or nothing. */
export function offhand(d: Design): string {
  if (d.plan === 'striker') return blade(d);
  // An odd number is also what gives a bulwark the cannon, so the shield goes with the cannon and
  // the hammer goes without. This holds only while its list has two weapons in that order.
  if (d.plan === 'vanguard' || (d.plan === 'bulwark' && d.variant.weapon % 2)) {
    return (
      plate([-14, -40, 10, -46, 24, -34, 26, 14, 8, 48, -8, 36, -18, 6], d.armour, 3.4) +
      plate([-5, -28, 9, -31, 14, -24, 15, 8, 6, 28, -3, 20, -8, 2], d.trim, 2.2) +
      lamp([2, -18, 6, -18, 8, 12, 4, 14], d)
    );
  }
  return '';
}

/** A gun or missile rack that stands on the shoulder. */
export function turret(d: Design): string {
  const barrel = (y: number) =>
    plate([18, y - 5, 66, y - 4, 66, y + 4, 18, y + 5], d.metal, 1.6) +
    plate([62, y - 6.5, 72, y - 6, 72, y + 6, 62, y + 6.5], d.frame, 1.4);
  // The same number picks the back part, so the two vary together. The casing comes after the
  // barrel to cover its rear end.
  if (d.variant.back % 2) return barrel(-4) + plate([-26, -16, 6, -19, 24, -12, 24, 6, -4, 10, -26, 6], d.armour, 2.6);
  let tubes = '';
  for (let i = 0; i < 6; i++) {
    // Two columns and three rows: tube 5 is at x 14 + 9 = 23 and y -18 + 18 = 0.
    const x = 14 + (i % 2) * 9;
    const y = -18 + Math.floor(i / 2) * 9;
    tubes += circle(x, y, 3.4, d.frame.dark) + circle(x, y, 1.7, d.light);
  }
  // The tubes go on top of the rack, or its plate would hide them.
  return plate([-20, -28, 22, -30, 30, -24, 30, 4, 22, 10, -20, 8], d.armour, 2.8) + tubes;
}

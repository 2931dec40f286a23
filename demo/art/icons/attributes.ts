/*
 * Draws the small icon of an attribute from its name: the ending picks the frame, the rest picks
 * the sign and its colour. Gradients are collected in an `Ink` while drawing, so its definitions
 * are read last, when the picture is put together.
 */
import { darken, lighten, QUALITY } from '../draw/color';
import { Ink } from '../draw/ink';
import { circle, group, picture, rect, ring, shape } from '../draw/svg';
import { SIGNS } from './emblems';

const [, , GREEN, BLUE, VIOLET, ORANGE, RED, GOLD] = QUALITY as [
  string,
  string,
  string,
  string,
  string,
  string,
  string,
  string,
];

/** What each attribute is about; what is said of it, its frame says. */
const LOOKS: Record<string, readonly [sign: string, color: string]> = {
  hp_max: ['heal', GREEN],
  atk: ['attack', RED],
  def: ['defend', BLUE],
  speed: ['speed', GOLD],
  sacred_atk: ['wings', RED],
  sacred_def: ['wings', BLUE],
  crit: ['burst', ORANGE],
  crit_damage: ['slash', ORANGE],
  hit_magic: ['aim', VIOLET],
  res: ['lock', VIOLET],
  cure: ['gear', GREEN],
  be_cure: ['orbit', GREEN],
  dam: ['missiles', RED],
  damage: ['bolt', RED],
  l_damage: ['cross', RED],
  pvp_damage: ['rise', RED],
  job_damage: ['command', RED],
  skill_damage: ['beam', RED],
};

/**
 * Outlines as x, y pairs on a grid of 100. The second lies inside the first, which leaves a
 * coloured rim around the dark ground.
 */
const SHIELD = [50, 2, 94, 14, 92, 58, 50, 98, 8, 58, 6, 14];
const INNER = [50, 9, 87, 19, 85, 55, 50, 89, 15, 55, 13, 19];

/** An attribute: round as it is, with a plus for a bonus to it, on a shield for what protects from it. */
export function attributeIcon(name: string): string | null {
  // "hp_max_per" gives the base "hp_max" and the kind "per". A name without such an ending doesn't
  // match and is its own base, with no kind.
  const [, base = name, kind] = /^(.+?)_(r|per)$/.exec(name) ?? [];
  const look = LOOKS[base];
  if (!look) return null;
  const [sign, color] = look;
  const ink = new Ink();
  const paint = ink.blend(
    [
      [0, '#fff'],
      [1, lighten(color, 0.4)],
    ],
    [0, 1],
  );
  const ground = darken(color, 0.7);
  const frame =
    kind === 'r'
      ? shape(SHIELD, color) + shape(INNER, ground)
      : circle(50, 50, 48, ground) + ring(50, 50, 45, color, 5);
  // Both bars are centred on 80, 80, the middle of the disc: 64 + 32 / 2 and 75 + 10 / 2.
  const plus = circle(80, 80, 20, ground) + rect(64, 75, 32, 10, GOLD) + rect(75, 64, 10, 32, GOLD);
  return picture(
    48,
    48,
    frame + group(SIGNS[sign](paint), 'translate(20 20) scale(.6)') + (kind === 'per' ? plus : ''),
    ink.defs,
    '0 0 100 100',
  );
}

import { darken, mix } from '../draw/color';
import { type Tone, tone } from '../draw/plate';
import { random } from '../draw/random';

/** Body plans: who stands where in a battle can be read from the outline. */
export const PLANS = ['vanguard', 'ranger', 'bulwark', 'striker', 'siege', 'aegis'] as const;
export type Plan = (typeof PLANS)[number];

/** How much wider and longer than the plain figure a plan's parts are. */
interface Build {
  chest: number;
  limb: number;
  leg: number;
  shoulder: number;
}

const BUILDS: Record<Plan, Build> = {
  vanguard: { chest: 1, limb: 1, leg: 1, shoulder: 1 },
  ranger: { chest: 0.88, limb: 0.86, leg: 1.06, shoulder: 0.84 },
  bulwark: { chest: 1.2, limb: 1.25, leg: 0.92, shoulder: 1.3 },
  striker: { chest: 0.86, limb: 0.84, leg: 1.1, shoulder: 0.95 },
  siege: { chest: 1.15, limb: 1.16, leg: 0.9, shoulder: 1.1 },
  aegis: { chest: 0.94, limb: 0.92, leg: 1.08, shoulder: 1.12 },
};

/** Armour, trim and light of each colour family. */
const FAMILIES = [
  ['#dfe6ec', '#2f5488', '#4fe3f2'],
  ['#4b6f96', '#dde5ec', '#6fe0ff'],
  ['#b23b40', '#3b4350', '#ffc15a'],
  ['#c8ab72', '#6b4a3a', '#ff9a4a'],
  ['#6654a8', '#cfd3e6', '#e48aff'],
  ['#3b4554', '#d2a04a', '#ffd76a'],
  ['#2f8a94', '#e6ecee', '#8affea'],
  ['#d47436', '#e9e4da', '#63c8ff'],
  ['#93b8d2', '#31445e', '#7fd2ff'],
  ['#4f8a62', '#e4dfc8', '#c8ff7a'],
  ['#e3d9c4', '#a8323c', '#ff7a6a'],
  ['#2c3a58', '#5fa8e0', '#63f0ff'],
] as const;

export interface Design {
  plan: Plan;
  build: Build;
  armour: Tone;
  trim: Tone;
  frame: Tone;
  metal: Tone;
  light: string;
  /** The plain colours that the materials are made of. */
  colors: { armour: string; trim: string; frame: string; metal: string };
  /** Which of the variants of each part this unit has; any whole number will do. */
  variant: { head: number; shoulder: number; chest: number; back: number; weapon: number };
}

const materials = (side: string, colors: Design['colors'], dim: (color: string) => string) => ({
  armour: tone(`${side}a`, dim(colors.armour)),
  trim: tone(`${side}t`, dim(colors.trim)),
  frame: tone(`${side}f`, dim(colors.frame)),
  metal: tone(`${side}m`, dim(colors.metal)),
});

/** Heads, and pictures and skeletons of reinforcement robots, have more than the id in their names. */
const BESIDE_ID = /^head|^robot_|^B_|_idle$/;

/** What the unit of that id looks like, everywhere it is shown; `far` is its side that stands in shadow. */
export function design(id: string): { near: Design; far: Design; defs: string } {
  const r = random(`unit ${id.replace(BESIDE_ID, '')}`);
  const number = () => Math.floor(r() * 60);
  const plan = PLANS[number() % PLANS.length];
  const [armour, trim, light] = FAMILIES[number() % FAMILIES.length];
  const variant = { head: number(), shoulder: number(), chest: number(), back: number(), weapon: number() };
  const build = BUILDS[plan];
  const colors = { armour, trim, frame: '#333e4d', metal: '#8595a6' };
  const near = { plan, build, variant, light, colors, ...materials('n', colors, (color) => color) };
  const shade = (color: string) => darken(color, 0.45);
  const far = { ...near, light: mix(light, '#07111f', 0.3), ...materials('f', colors, shade) };
  const defs = [near, far].map((d) => d.armour.defs + d.trim.defs + d.frame.defs + d.metal.defs).join('');
  return { near, far, defs };
}

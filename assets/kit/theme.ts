import { type Color, hex } from '@/engine';

/** The colours of the interface; screens name them instead of mixing their own. */
export const color = {
  text: hex('#e8f1f7'),
  soft: hex('#8ba5ba'),
  dark: hex('#08222b'),
  accent: hex('#6fe9f5'),
  gold: hex('#ffd27a'),
  good: hex('#7be495'),
  bad: hex('#ff7d66'),
  line: hex('#35587a'),
  deep: hex('#0a1420'),
  white: hex('#ffffff'),
} satisfies Record<string, Color>;

/** The frame colours of items by their quality, from common to mythic. */
export const qualityColors: readonly Color[] = [
  '#8d9fae',
  '#8d9fae',
  '#5fcf7a',
  '#4aa3ff',
  '#b47cff',
  '#ffa53d',
  '#ff5d5d',
  '#ffe27a',
].map(hex);

export const font = { title: 30, head: 24, body: 20, small: 17, tiny: 15 } as const;

const READABLE = 14;

/** The size of a text below a node that is shown at a scale: it never gets too small to read. */
export const readable = (size: number, scale = 1): number => Math.ceil(Math.max(size, READABLE / scale));

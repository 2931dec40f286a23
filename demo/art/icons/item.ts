import { quality } from '../draw/color';
import { Ink } from '../draw/ink';
import { pick, type Random } from '../draw/random';
import { ellipse, picture } from '../draw/svg';
import { COMMON, KNOWN, THINGS } from './objects';

const COLORS = ['#4a9cf0', '#4fc28a', '#a878f0', '#f0973e', '#ee5656', '#3fc6d6', '#e0c25a', '#d66fb4', '#7f95ad'];

/** The picture of a thing in the bag, with nothing behind it. */
export function itemIcon(name: string, r: Random, size = 100): string {
  const id = /^(?:item_)?(\d+)$/.exec(name)?.[1] ?? '';
  const word = (KNOWN[id || name] ?? name).toLowerCase();
  const [, thing, color] = THINGS.find(([words]) => words.test(word)) ?? [null, pick(COMMON, r)];
  // "metal1" to "metal4" are steps of one material, and look as precious as they are.
  const step = /[a-z]([1-6])$/.exec(word)?.[1];
  const ink = new Ink();
  const body = thing(ink, color ?? (step ? quality(Number(step) + 1) : pick(COLORS, r)), r);
  return picture(size, size, ellipse(50, 92, 34, 5, '#000', 'opacity=".3"') + body, ink.defs, '-4 -4 108 108');
}

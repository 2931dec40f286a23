import { type Color, hex } from '@/engine';

/** How the element pools look, in their order. */
export const ELEMENTS: readonly { tint: Color; icon: string; lan: string }[] = [
  ['jinghe', '#7fe8ff'],
  ['yalu', '#ff8a6a'],
  ['tanqin', '#8fe08a'],
  ['guangge', '#ffe27a'],
  ['heiqin', '#b48cff'],
].map(([name, tint]) => ({
  tint: hex(tint!),
  icon: `$bundleRes/public/itemIcon/core_${name}`,
  lan: `draws_${name}`,
}));

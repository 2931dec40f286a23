import { hex } from '@/engine';
import { RACE_TEXTS } from '@/units/hub/unitFilters';

/** How the pools of the races look, in their order; the last one draws from all of them. */
export const ELEMENTS = (
  [
    [1, '#e0704a'],
    [2, '#4fa8e8'],
    [3, '#5fc08a'],
    [4, '#f0c552'],
    [0, '#8fa3b8'],
  ] as const
).map(([race, tint]) => ({
  tint: hex(tint),
  icon: `$bundleRes/public/itemIcon/race${race}`,
  lan: RACE_TEXTS[race],
}));

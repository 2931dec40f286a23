import '@/core/ConfigManager';
import { Invoke } from '@/core/services';
import { type ItemAmount, joinEqual } from '@/player/bag/ItemAmount';
import '@/player/bag/BagManager';
import type { HeroRecord } from '../data/HeroRecord';
import { centreSetting } from '../growth/substitutes';
import '../data/heroGrowth';

/** Units of this level or more are never reborn for free. */
export const freeLimit = (): number => Number(centreSetting('reset_free_limit')[0] ?? 0);
export const freeChances = (): number => Number(centreSetting('reset_free_chance')[0] ?? 0);
export function rebirthCost(): ItemAmount | null {
  const [cost] = centreSetting('reset_cost');
  return typeof cost === 'object' ? { num: 0, ...cost } : null;
}

export const isFree = ({ level }: HeroRecord, usedChances: number): boolean =>
  level < freeLimit() && usedChances < freeChances();

/** What the unit's levels and breakthroughs have cost. */
export function returnsOf({ level, steps }: HeroRecord): ItemAmount[] {
  const { Config } = Invoke;
  const levels = Config.getRowInfos('heroLv').filter(({ lv }) => lv < level);
  const breaks = Config.getRowInfos('heroPromotion').filter(({ break_lev }) => break_lev < steps);
  return joinEqual([...levels, ...breaks].flatMap(({ need }) => need || []));
}

import '@/core/ConfigManager';
import type { ItemAmount } from '@/bag/ItemAmount';
import { publicValue } from '@/core/publicValue';
import { Invoke } from '@/core/services';
import type { StarUpNeed } from '../data/heroGrowth';

declare module '@/core/publicValue' {
  interface PublicValues {
    /** From this star on units rise only once the player has the level. */
    uphero_limit: readonly [star: number, level: number];
  }
}

export interface StarUpLimit {
  /** Units of that star can't rise yet. */
  bUpHeroLimit: boolean;
  /** What the player is told then. */
  uphero_limit: readonly [star: number, level: number];
}

/** Of whoever has no stars at all. */
export const NO_NEED: StarUpNeed = { need1: [], need2: [], need3: [] };
const NO_LIMIT = [0, 0] as const;

/** The price of one level more; empty after the last. */
export function GetUpHeroLvNeed(level: number): readonly ItemAmount[] {
  const row = Invoke.Config.getRow('heroLv', { key: 'lv', value: level, isAllowRowNull: true });
  return row?.getValFromColName('need', true) || [];
}

/** What a unit takes to rise from the star. */
export function GetHeroStarNeed(id: number, star: number): StarUpNeed {
  const query = { key: 'bid', value: id, key2: 'star', value2: star, isAllowRowNull: true } as const;
  const row = Invoke.Config.getRow('hero_star', query);
  if (!row) return NO_NEED;
  const [need1, need2, need3] = (['need1', 'need2', 'need3'] as const).map((need) => row.getValFromColName(need) || []);
  return { need1, need2, need3 } as StarUpNeed;
}

export function checkUpStarUpHeroLimit(star: number): StarUpLimit {
  const limit = publicValue('uphero_limit', true) ?? NO_LIMIT;
  const [firstStar, level] = limit;
  return { bUpHeroLimit: star >= firstStar && Invoke.userData.getLevel() < level, uphero_limit: limit };
}

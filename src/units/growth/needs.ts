import '@/core/ConfigManager';
import type { ItemAmount } from '@/bag/ItemAmount';
import { publicValue } from '@/core/publicValue';
import { Invoke } from '@/core/services';
import type { HeroRecord } from '../data/HeroRecord';
import { levelOf, type StarUpNeed } from '../data/heroGrowth';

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
/** No unit rises further, whatever its table allows. */
const LAST_STAR = 15;

/** The price of one level more; empty after the last. */
export function GetUpHeroLvNeed(level: number): readonly ItemAmount[] {
  const row = Invoke.Config.getRow('heroLv', { key: 'lv', value: level, isAllowRowNull: true });
  return row?.getValFromColName('need', true) || [];
}

const starRow = (id: number, star: number) =>
  Invoke.Config.getRow('hero_star', { key: 'bid', value: id, key2: 'star', value2: star, isAllowRowNull: true });

/** What a unit takes to rise from the star. */
export function GetHeroStarNeed(id: number, star: number): StarUpNeed {
  const row = starRow(id, star);
  if (!row) return NO_NEED;
  const [need1, need2, need3] = (['need1', 'need2', 'need3'] as const).map((need) => row.getValFromColName(need) || []);
  return { need1, need2, need3 } as StarUpNeed;
}

export function checkUpStarUpHeroLimit(star: number): StarUpLimit {
  const limit = publicValue('uphero_limit', true) ?? NO_LIMIT;
  const [firstStar, level] = limit;
  return { bUpHeroLimit: star >= firstStar && Invoke.userData.getLevel() < level, uphero_limit: limit };
}

/** What keeps the unit from its next star, whatever the player pays for it: a text with its parameters, or nothing. */
export function whyNoStar(unit: HeroRecord): [key: string, params?: number[]] | undefined {
  const { id, star } = unit;
  const { bUpHeroLimit, uphero_limit } = checkUpStarUpHeroLimit(star);
  const level = starRow(id, star)?.getValFromColName('hero_lev');
  const topStar = Math.min(LAST_STAR, Invoke.Config.getRowAttr('hero', 'id', id, 'max_star') ?? 0);
  if (star >= topStar || level === undefined) return ['varkon_starMax'];
  if (bUpHeroLimit) return ['5_upStar_2', [...uphero_limit]];
  return levelOf(unit) < Number(level) ? ['6_varkonupstar_10002', [Number(level)]] : undefined;
}

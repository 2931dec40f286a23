import '@/core/ConfigManager';
import { getItems } from '@/bag/getItems';
import { type ItemAmount, joinEqual } from '@/bag/ItemAmount';
import { EventKeyEnum } from '@/core/EventKeyEnum';
import { Invoke } from '@/core/services';
import { ask } from '@/net/ask';
import '@/bag/BagManager';
import { TooltipText } from '@/ui/overlays/TooltipText';
import type { HeroRecord } from '../data/HeroRecord';
import { centreSetting } from '../growth/substitutes';
import '../data/heroGrowth';
import { unitChanged } from '../unitNews';

/** Units of this level or more are never reborn for free. */
export const freeLimit = (): number => Number(centreSetting('reset_free_limit')[0] ?? 0);
export const freeChances = (): number => Number(centreSetting('reset_free_chance')[0] ?? 0);
export function rebirthCost(): ItemAmount | null {
  const [cost] = centreSetting('reset_cost');
  return typeof cost === 'object' ? { num: 0, ...cost } : null;
}

export const isFree = ({ level }: HeroRecord, usedChances: number): boolean =>
  level < freeLimit() && usedChances < freeChances();

interface Centre {
  /** How often the player was served for free. */
  data?: { freeNum: number };
  rewards?: ItemAmount[];
}

export const askUsedChances = (done: (used: number) => void): void =>
  ask<Centre | undefined>('game.assemblyCenterHandler.getList', {}, (result) => done(result?.data?.freeNum ?? 0));

/** Takes the unit back to level 1, unless the player can't pay for it, and shows what that returns. */
export function giveRebirth(unit: HeroRecord, usedChances: number, done?: () => void): void {
  const cost = isFree(unit, usedChances) ? null : rebirthCost();
  if (cost && !Invoke.Bag.isHaveNeed([cost])) {
    TooltipText.i18nShow('4_wish23');
    return;
  }
  ask<Centre | undefined>('game.assemblyCenterHandler.reSetHero', { heroId: unit.idAlias }, (result) => {
    getItems.show({ getItemList: result?.rewards });
    Invoke.Event.emit(EventKeyEnum.ASSEMBLING_REDUCTION_TAG, 2, result?.data?.freeNum);
    unitChanged(unit.idAlias);
    done?.();
  });
}

/** What the unit's levels and breakthroughs have cost. */
export function returnsOf({ level, steps }: HeroRecord): ItemAmount[] {
  const { Config } = Invoke;
  const levels = Config.getRowInfos('heroLv').filter(({ lv }) => lv < level);
  const breaks = Config.getRowInfos('heroPromotion').filter(({ break_lev }) => break_lev < steps);
  return joinEqual([...levels, ...breaks].flatMap(({ need }) => need || []));
}

import '@/core/ConfigManager';
import { Invoke } from '@/core/services';
import '@/hero/bonuses/relics';
import '@/player/bag/BagManager';
import type { ItemAmount } from '@/player/bag/ItemAmount';
import { UnlockManager } from '@/player/UnlockManager';
import '../pilot/pilotData';

declare module '@/hero/bonuses/relics' {
  interface RelicRow {
    /** What it takes to get the relic. */
    unlock_cost: readonly ItemAmount[];
  }
}

const RELICS = 178;

const isOwned = (relic: number): boolean => Invoke.pilotData.getDatas(true).some(({ id }) => id === relic);

/** The rules of relics, which belong to units. */
export class remainsHelper {
  /** The relic of a unit, if it has one. */
  static relicOf(heroId: number): number | undefined {
    return Invoke.Config.getRow('pilot', { key: 'fetterid', value: heroId, isAllowRowNull: true })?.getValFromColName(
      'id',
    );
  }

  static isUnlockHeroRemains(heroId: number): boolean {
    const relic = remainsHelper.relicOf(heroId);
    return relic !== undefined && UnlockManager.getInstance().isUnlockByCfgId(RELICS) && isOwned(relic);
  }

  /** Whether the player can get the relic now. */
  static isEnableActive(relic: number): boolean {
    if (isOwned(relic) || !UnlockManager.getInstance().isUnlockByCfgId(RELICS)) return false;
    return Invoke.Bag.isHaveNeed(Invoke.Config.getRowAttr('pilot', 'id', relic, 'unlock_cost', true, true) || []);
  }
}

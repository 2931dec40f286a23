import { sortBy } from 'es-toolkit';
import { EventKeyEnum } from '@/core/EventKeyEnum';
import { Invoke } from '@/core/services';
import { OfferPanel } from '@/economy/recharge/OfferPanel';
import { component } from '@/engine';
import { type LevelPack, levelGiftHelper } from './levelGiftHelper';
import './levelGiftItemPrefab';

export interface ListedPack extends LevelPack {
  /** Its rewards are kept secret. */
  show: boolean;
}

/** So many packs beyond the player's level tell what they hold. */
const FORESIGHT = 2;

/** Those that can still be bought first; what lies far ahead keeps its secret. */
export function listPacks(): ListedPack[] {
  const packs = sortBy(levelGiftHelper.getConfig(), [(pack) => Number(levelGiftHelper.isBought(pack)), 'level']);
  const next = packs.findIndex((pack) => !levelGiftHelper.isReached(pack));
  return packs.map((pack, i) => ({ ...pack, show: next >= 0 && i >= next + FORESIGHT }));
}

/** The packs for the player's levels. */
@component('levelGiftPrefab')
export class levelGiftPrefab extends OfferPanel {
  start(): void {
    Invoke.Event.on(EventKeyEnum.LEVELGIFT, this.updateUI, this);
    super.start();
  }

  protected show(): void {
    this.$ui._scrollview.$ScrollViewE.setScrollviewDatas(listPacks());
  }
}

/*
 * Draws one cell of the unit gallery from a LinkedHero: an empty place, a unit with its next
 * reward, or a unit that has brought everything. The flags alone decide which parts are visible.
 */
import { explainOnTap } from '@/bag/explainOnTap';
import type { ItemAmount } from '@/bag/ItemAmount';
import { component } from '@/engine';
import '@/bag/itemIconPrefab';
import { showItemPicture } from '@/bag/itemPicture';
import { DizaView } from '@/ui/screens/DizaView';

export interface LinkedHero {
  /** It has brought a reward already. */
  received: boolean;
  /** 0 for an empty place. */
  heroId: number;
  /**
   * The highest rewarded star of a unit that has brought something, otherwise the first star that
   * brings anything.
   */
  star: number;
  reward: ItemAmount | null;
  isReceivedMax: boolean;
}

/**
 * Counts as received so that the cell shows no mark for a new unit.
 */
export const EMPTY: LinkedHero = { received: true, heroId: 0, star: 0, reward: null, isReceivedMax: false };

/** A unit and the link reward of its next star. */
@component('syncLinkItem')
export class syncLinkItem extends DizaView<LinkedHero> {
  protected show({ received, heroId, star, reward, isReceivedMax }: LinkedHero): void {
    const { _imgEmpty, _itemIconPrefab, _imgNew, _labAll, _reward, _imgReward, _labReward } = this.$ui;
    _imgEmpty.active = !heroId;
    _itemIconPrefab.active = heroId > 0;
    if (heroId) _itemIconPrefab.$itemIconPrefab.setData({ id: heroId, fixedStar: star });
    _imgNew.active = !received;
    _labAll.active = isReceivedMax;
    _reward.active = reward !== null && !isReceivedMax;
    // The reward part is already hidden here, so what an earlier unit left in its picture and
    // label can stay.
    if (!reward) return;
    showItemPicture(_imgReward.$Sprite, reward.id, true);
    explainOnTap(_imgReward, { id: reward.id, idAlias: '' });
    _labReward.$Label.string = `x${reward.num}`;
  }
}

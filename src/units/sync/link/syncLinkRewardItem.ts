/*
 * Draws one claimed reward: the unit at its highest rewarded star, then the item with its summed
 * count. A unit that brought several items has one such row for each.
 */
import { explainOnTap } from '@/bag/explainOnTap';
import { component } from '@/engine';
import '@/bag/itemIconPrefab';
import { showItemPicture } from '@/bag/itemPicture';
import { DizaView } from '@/ui/screens/DizaView';
import type { ClaimedReward } from '../netSyncDataHelper';

/** A unit and what its stars have brought. */
@component('syncLinkRewardItem')
export class syncLinkRewardItem extends DizaView<ClaimedReward> {
  protected show({ heroId, maxStar, id, num }: ClaimedReward): void {
    const { _itemIconPrefab, _imgReward, _labReward } = this.$ui;
    // `heroId` comes from the keys of the server's reply and is therefore text, while the icon
    // takes a number.
    _itemIconPrefab.$itemIconPrefab.setData({ id: Number(heroId), fixedStar: maxStar });
    showItemPicture(_imgReward.$Sprite, id, true);
    explainOnTap(_imgReward, { id, idAlias: '' });
    _labReward.$Label.string = `x${num}`;
  }
}

/*
 * Draws one row of the energy list: the unit's icon at the star that earned the energy, then the
 * picture and amount of the reward.
 */
import type { ItemAmount } from '@/bag/ItemAmount';
import { component } from '@/engine';
import '@/bag/itemIconPrefab';
import { showItemPicture } from '@/bag/itemPicture';
import { DizaView } from '@/ui/screens/DizaView';

interface Earned {
  heroId: number;
  star: number;
  /**
   * One reward as the table gives it, not a sum: a unit with `num` 3 fills three rows.
   */
  reward: ItemAmount;
}

/** A unit and the energy that it has earned. */
@component('cloudSyncEnergyItem')
export class cloudSyncEnergyItem extends DizaView<Earned> {
  protected show({ heroId, star, reward }: Earned): void {
    const { _itemIconPrefab, _imgReward, _labReward } = this.$ui;
    _itemIconPrefab.$itemIconPrefab.setData({ id: heroId, fixedStar: star });
    showItemPicture(_imgReward.$Sprite, reward.id, true);
    _labReward.$Label.string = `x${reward.num}`;
  }
}

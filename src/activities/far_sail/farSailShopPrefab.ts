import { SailShop } from '@/activities/general/packs/sailShop';
import { component } from '@/engine';
import { ActivityPopup } from '@/timed/ActivityPopup';
import type { ActivityType } from '@/timed/activityTypes';
import '@/bag/itemNum';
import { farSailHelper } from './farSailHelper';
import './farSailShopItemPrefab';

/** What the far sail sells for items. */
@component('farSailShopPrefab')
export class farSailShopPrefab extends ActivityPopup<ActivityType.farSail> {
  protected show(): void {
    const { activityId } = this;
    const goods = farSailHelper.getSailShopConfig(activityId);
    this.$ui._itemNum.$itemNum.setData({ id: goods[0]?.costItem[0]?.id ?? 0 });
    this.$ui._scrollview.$ScrollViewE.setScrollviewDatas(goods, { shopType: SailShop.goods, activityId });
  }
}

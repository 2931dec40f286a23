import { component } from '@/engine';
import './christmasWishItemPrefab';
import { qingmingHelper } from './qingmingHelper';
import { qingmingTaskPrefab } from './qingmingTaskPrefab';

/** The points of a festival lead to a unit that the player may choose. */
@component('christmasWishPrefab')
export class christmasWishPrefab extends qingmingTaskPrefab {
  protected show(): void {
    super.show();
    const { wish_hero } = qingmingHelper.getConfig(this.activityId) ?? {};
    this.$ui._heroes.$ScrollViewE.setScrollviewDatas(wish_hero, this.activityId);
  }
}

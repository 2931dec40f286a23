/*
 * Draws a good that is paid for with points and opens the purchase dialog for it. Points and
 * earlier purchases are read from the turntable's state whenever the row is drawn or tapped. The
 * buying itself is left to the dialog, which gets prices, limits and the data of the request in
 * one object.
 */
import { explained, type ItemAmount } from '@/bag/ItemAmount';
import { component } from '@/engine';
import '@/bag/itemIconPrefab';
import { ActivityHelper, ActivityTag, ActivityType } from '@/timed/ActivityHelper';
import { TooltipText } from '@/ui/overlays/TooltipText';
import { DizaView } from '@/ui/screens/DizaView';
import { openScreen } from '@/ui/screens/openScreen';
import type { activityBuyPrefab, Purchase } from './activityBuyPrefab';

/** A good of a turntable's point shop. */
export interface TurntableGood {
  goods_id: number;
  goods_item: ItemAmount[];
  /** Its price in points. */
  exchange_point: number;
  /** 0 or missing without a limit. */
  exchange_limit?: number;
}

/** Sells a good for the points of a turntable. The list adds the activity's id. */
@component('sfActivityTurntableIShopItemPrefab')
export class sfActivityTurntableIShopItemPrefab extends DizaView<TurntableGood, number> {
  private get state() {
    // The empty object stands in while there is no state, so that points count as 0 and nothing as
    // bought.
    return ActivityHelper.getActivityData(ActivityType.turnTable, this.other!) ?? {};
  }

  protected show({ goods_id, goods_item, exchange_point, exchange_limit }: TurntableGood): void {
    const { _btnReceive, _btnComplete, _labNoComplete, _scoreLabel, _leftNum, _scrollview } = this.$ui;
    // Without a limit this is infinite, so the buy button stays. With a limit of 5 and 2 bought, 3
    // are left; at 0 `_btnComplete` takes the button's place.
    const left = exchange_limit ? exchange_limit - (this.state.buyMap?.[goods_id] ?? 0) : Number.POSITIVE_INFINITY;
    _labNoComplete.active = false;
    _btnReceive.active = left > 0;
    _btnComplete.active = left <= 0;
    _scoreLabel.$i18nLabel.init('7_activity116', [exchange_point]);
    if (exchange_limit) _leftNum.$i18nLabel.init('7_activity117', [left]);
    else _leftNum.$i18nLabel.init('7_activity107');
    const icons = explained(goods_item);
    _scrollview.$ScrollViewE.initScrollview(icons, 'itemIconPrefab');
  }

  _onBtnReceiveTouchEnd(): void {
    // A missing limit is handed on as 0, which means no limit here, not that nothing is left.
    const { goods_id, goods_item, exchange_point, exchange_limit = 0 } = this.data!;
    const { point = 0, buyMap } = this.state;
    // The points must cover one piece before the dialog opens: at a price of 30, a player with 29
    // gets only the hint.
    if (point < exchange_point) {
      TooltipText.i18nShow('7_activity120');
      return;
    }
    const activityId = this.other!;
    const purchase: Purchase & { tag: ActivityTag } = {
      activityId,
      activityType: ActivityType.turnTable,
      item: goods_item,
      costItem: exchange_point,
      maxExchange: exchange_limit,
      haveNum: buyMap?.[goods_id] ?? 0,
      ownNum: point,
      tag: ActivityTag.springFestival,
      serData: { activityId, mode: 1, rewardId1: 0, rewardId2: 0, rewardId3: 0, num: 1, buy: goods_id },
    };
    openScreen<activityBuyPrefab>('mainScene/prefabs/ActivityPrefab/activityBuyPrefab', 'Canvas', purchase);
  }
}

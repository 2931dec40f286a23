import { groupBy } from 'es-toolkit';
import { SailShop } from '@/activities/general/packs/sailShop';
import { Invoke } from '@/core/services';
import { component } from '@/engine';
import { ActivityPopup } from '@/timed/ActivityPopup';
import type { ActivityType } from '@/timed/activityTypes';
import '@/bag/itemIconPrefab';
import '@/bag/itemNum';
import { showItemPicture } from '@/bag/itemPicture';
import { farSailHelper } from './farSailHelper';
import './farSailShopItemPrefab';
import type { SailTab, SailTabs } from './farSailTabPrefab';

/** The exchange of the far sail: its layers open with the marks that the player has earned. */
@component('farSailExchangeListPrefab')
export class farSailExchangeListPrefab extends ActivityPopup<ActivityType.farSail> {
  private layer = 0;

  onLoad(): void {
    this.$ui._tip.active = false;
  }

  protected show(): void {
    const { activityId } = this;
    const rows = farSailHelper.getSailExchangeConfig(activityId);
    // First the layer in which something is left.
    this.layer ||=
      rows.find((row) => row.maxExchange && farSailHelper.getLeft(activityId, SailShop.exchange, row))?.layer ?? 1;
    const layers = groupBy(rows, ({ layer }) => layer);
    const tabs = Object.values(layers).map(([row]): SailTab => {
      return { id: row.layer, title: 'farSail_layer', params: [row.layer] };
    });
    const choice: SailTabs = { chosen: this.layer, choose: (layer) => this.choose(layer) };
    this.$ui._tabs.$ScrollViewE.setScrollviewDatas(tabs, choice);
    const goods = layers[this.layer] ?? [];
    this.$ui._scrollview.$ScrollViewE.setScrollviewDatas(goods, { shopType: SailShop.exchange, activityId });
    this.showMarks();
    if (goods[0]) this.describe(goods[0]);
  }

  private showMarks(): void {
    const mark = farSailHelper.getConfig(this.activityId)?.exchange_cost[0];
    if (mark) showItemPicture(this.$ui._markIcon.$Sprite, mark.id, true);
    this.$ui._markNum.$Label.string = `x${this.state.exchangeItemNum ?? 0}`;
  }

  private describe({
    layer,
    desc,
    need_cost,
    costItem,
  }: ReturnType<typeof farSailHelper.getSailExchangeConfig>[number]): void {
    const { _desc, _itemIconPrefab, _itemNum } = this.$ui;
    const { draw_cost: [bait] = [], exchange_cost: [mark] = [] } = farSailHelper.getConfig(this.activityId) ?? {};
    _itemIconPrefab.active = layer === 1 && bait !== undefined;
    if (bait) _itemIconPrefab.$itemIconPrefab.setData({ id: bait.id, isClickShowInfo: true });
    const name = mark ? `<LAN>${Invoke.Bag.GetNameById(mark.id)}</LAN>` : '';
    _desc.$i18nLabel.init(desc, layer === 1 ? [] : [name, need_cost || 0]);
    _itemNum.$itemNum.setData({ id: costItem[0]?.id ?? 0, bHideBtnAdd: true });
  }

  private choose(layer: number): void {
    this.layer = layer;
    this.updateUI();
  }

  _onBtnHelpTouchEnd(): void {
    this.$ui._tip.active = true;
  }

  _onTipTouchEnd(): void {
    this.$ui._tip.active = false;
  }
}

/*
 * Shows one group of reform skills with its price and conditions, and raises it by a level. Any
 * row that comes in is first swapped for that of the group's present level, and the buttons then
 * work from this stored row. A tap on the raise button checks the conditions, then either buys
 * what is short and raises in the callback, or raises at once. Each raise ends with two events for
 * other screens and a redraw from the new level.
 */
import { showPrice } from '@/bag/amountStrip';
import type { ItemAmount } from '@/bag/ItemAmount';
import { itemInfoPrefab } from '@/bag/itemInfoPrefab';
import { EventKeyEnum } from '@/core/EventKeyEnum';
import { followCounts } from '@/core/followCounts';
import { plainText } from '@/core/markup';
import { Invoke } from '@/core/services';
import { component, hex, TOGGLED } from '@/engine';
import { whenOutdated } from '@/net/missed';
import { shopHelper } from '@/shops/shopHelper';
import { canBuy, findGoods, soldAs } from '@/shops/trade';
import { TooltipText } from '@/ui/overlays/TooltipText';
import { DizaView } from '@/ui/screens/DizaView';
import { openScreen } from '@/ui/screens/openScreen';
import type { ReformRow } from '@/units/bonuses/refit';
import { cardHelper } from '@/units/data/cardHelper';
import { showReformIcon } from '@/units/reform/showReformIcon';
import type { guildReformLabResetPrefab } from './guildReformLabResetPrefab';
import { type Condition, conditionsOf, highestLevel, isMet, levelOfGroup, rowOfLevel } from './reformRules';

declare module '@/core/EventManager' {
  interface EventArgs {
    [EventKeyEnum.VARKONREFORMLABUPDATE]: [what: 'updateReformSkill'];
  }
}

const RESET = '/mainScene/prefabs/guildPrefab/guildReformLabResetPrefab';
const SHOPS = { first: 13, second: 14 };
const [MET, UNMET] = [hex('#b9df1b'), hex('#ff3131')];
const TEXTS: Record<Condition['kind'], string> = { pre_group: 'reform_needsGroup', total_lev: 'reform_needsTotal' };

/** Raises a group of reform skills; if the player wants so, missing material is bought on the way. */
@component('guildReformLabSkillLvPrefab')
export class guildReformLabSkillLvPrefab extends DizaView<ReformRow> {
  start(): void {
    super.start();
    // Handing back the stored row is enough, because setData looks up the group's level anew.
    whenOutdated(this, () => this.setData(this.data!));
    this.$ui._btnToggle.on(TOGGLED, () => !this.buysMissing && TooltipText.i18nShow('6_reform_10057'), this);
  }

  private get buysMissing(): boolean {
    return this.$ui._btnToggle.$Toggle.isChecked;
  }

  /** Lists show some groups by another level's row; what counts here is the one that the group has. */
  override setData(row: ReformRow): void {
    // A row of level 10 for a group at level 14 gives way to the row of level 14. If there is none
    // for the level, the given row stays, so the screen has something to show.
    super.setData(rowOfLevel(row, levelOfGroup(row.group)) ?? row);
  }

  protected show(row: ReformRow): void {
    const level = levelOfGroup(row.group);
    const isHighest = level >= highestLevel(row);
    const { _icon, _name, _desc, _level, _next, _cost, _btnToggle, _raise, _max, _btnResetLev } = this.$ui;
    showReformIcon(_icon.$Sprite, row.icon);
    _name.$i18nLabel.init(row.name);
    _desc.$i18nLabel.string = () => plainText(Invoke.i18n._getLabel(row.desc));
    _level.$i18nLabel.init('6_reform_10016', [level]);
    _next.$i18nLabel.init('6_reform_10016', [level + 1]);
    _raise.active = !isHighest;
    _max.active = isHighest;
    _btnResetLev.active = level > 0;
    // At the highest level no price or condition is left to show, so those nodes keep their
    // content.
    if (isHighest) return;
    showPrice(_cost, row.cost || []);
    this.showConditions(conditionsOf(row));
    followCounts(_btnToggle, () => this.showMissing());
  }

  /** What it takes to buy the missing material. */
  private showMissing(): void {
    const { shopId, first, short } = this.missing;
    const goods = first && short > 0 ? findGoods(shopId, first.id) : undefined;
    // The price is for one piece and is multiplied by the shortfall: three pieces at five each
    // make 15. Without a shortfall or matching goods the strip gets an empty list.
    const price = goods && shopHelper.getPriceInfo(shopId, Number(goods.id));
    showPrice(this.$ui._missing, price ? [{ id: price.id, num: price.num * short }] : []);
  }

  /** Only the first item of the price can be bought. */
  private get missing(): { shopId: number; first: ItemAmount | undefined; short: number } {
    const { cost, shop_type } = this.data!;
    const first = (cost || [])[0];
    // Falls below zero when the bag holds more than needed, 10 - 12 = -2 for instance, so callers
    // test for more than zero.
    const short = first ? first.num - Invoke.Bag.getPropertyCount(first.id) : 0;
    // Any shop_type other than 1 leads to the second shop.
    return { shopId: shop_type === 1 ? SHOPS.first : SHOPS.second, first, short };
  }

  private showConditions(conditions: readonly Condition[]): void {
    // Two labels suffice, as conditionsOf gives at most one condition of each kind; a label
    // without one is hidden.
    for (const [i, label] of [this.$ui._condition1, this.$ui._condition2].entries()) {
      const condition = conditions[i];
      label.active = condition !== undefined;
      if (!condition) continue;
      const { kind, name, reached, needed } = condition;
      label.$i18nLabel.init(TEXTS[kind], [`<LAN>${name}</LAN>`, reached, needed]);
      label.$Label.color = isMet(condition) ? MET : UNMET;
    }
  }

  // ---- Raising

  _onBtnUpLvTouchEnd(): void {
    const row = this.data!;
    // Conditions come first, so that nothing is bought for a raise that can't happen yet. With the
    // toggle off, or nothing short, checkCountShow has the last word: if it reports a lack, no
    // raise is sent.
    if (!conditionsOf(row).every(isMet)) TooltipText.i18nShow('6_reform_10065');
    else if (this.buysMissing && this.missing.short > 0) this.buy(row);
    else if (!itemInfoPrefab.checkCountShow(row.cost || [])) this.raise(row);
  }

  private buy(row: ReformRow): void {
    // Read before the shop's list is requested, so the amount is the one that was short at the
    // tap.
    const { shopId, first, short: num } = this.missing;
    shopHelper.getshoplist(shopId, () => {
      // The list arrives later; if the screen was closed in the meantime, nothing is bought.
      if (!this.isValid) return;
      const goods = findGoods(shopId, first!.id);
      // The rest of the price, from the second item on, must be in the bag before anything is
      // paid. Otherwise the first item would be bought for a raise that still fails.
      if (!canBuy(shopId, goods, num) || itemInfoPrefab.checkCountShow(row.cost.slice(1))) return;
      // What was bought is used even if the player has closed this meanwhile.
      shopHelper.buyshop({ shopId, goodsId: soldAs(shopId, goods), num }, () => this.raise(row));
    });
  }

  private raise(row: ReformRow): void {
    cardHelper.upGroupLevel({ groupId: row.group }, () => {
      // Other screens hear of the raise even if this one is gone; only the redraw needs it to be
      // alive.
      tellReform();
      if (this.isValid) this.setData(row);
    });
  }

  // ---- Other buttons

  /** Whoever has seen the reset is done here. */
  _onBtnResetLevTouchEnd(): void {
    openScreen<guildReformLabResetPrefab>(RESET, 'Canvas', this.data!, () => this.isValid && this.node.destroy());
  }

  _onBtn_closeTouchEnd(): void {
    this.node.destroy();
  }

  _onImg_maskTouchEnd(): void {
    this.node.destroy();
  }
}

/** The lab and the units' reform screen then show the new levels. */
export function tellReform(): void {
  Invoke.Event.emit(EventKeyEnum.VARKONREFORMUPDATE, 'updateReformSkill');
  Invoke.Event.emit(EventKeyEnum.VARKONREFORMLABUPDATE, 'updateReformSkill');
}

import { showPrice } from '@/bag/amountStrip';
import { itemInfoPrefab } from '@/bag/itemInfoPrefab';
import { EventKeyEnum } from '@/core/EventKeyEnum';
import { isComponentValid } from '@/core/GameDecorator';
import { plainText } from '@/core/markup';
import { Invoke } from '@/core/services';
import { component, hex, TOGGLED } from '@/engine';
import { shopHelper } from '@/shops/shopHelper';
import { canBuy, findGoods } from '@/shops/trade';
import { TooltipText } from '@/ui/overlays/TooltipText';
import { DizaView } from '@/ui/screens/DizaView';
import { openScreen } from '@/ui/screens/openScreen';
import type { ReformRow } from '@/units/bonuses/refit';
import { cardHelper } from '@/units/data/cardHelper';
import { showReformIcon } from '@/units/reform/showReformIcon';
import { type Condition, conditionsOf, highestLevel, isMet, levelOfGroup, rowOfLevel } from './reformRules';

const RESET = '/mainScene/prefabs/guildPrefab/guildReformLabResetPrefab';
const SHOPS = { first: 13, second: 14 };
const [MET, UNMET] = [hex('#b9df1b'), hex('#ff3131')];
const TEXTS: Record<Condition['kind'], string> = { pre_group: 'reform_needsGroup', total_lev: 'reform_needsTotal' };

/** Raises a group of reform skills; if the player wants so, missing material is bought on the way. */
@component('guildReformLabSkillLvPrefab')
export class guildReformLabSkillLvPrefab extends DizaView<ReformRow> {
  start(): void {
    super.start();
    this.$ui._btnToggle.on(TOGGLED, () => !this.buysMissing && TooltipText.i18nShow('6_reform_10057'), this);
  }

  private get buysMissing(): boolean {
    return this.$ui._btnToggle.$Toggle.isChecked;
  }

  protected show(row: ReformRow): void {
    const level = levelOfGroup(row.group);
    const isHighest = level >= highestLevel(row);
    const { _icon, _name, _desc, _level, _next, _cost, _raise, _max, _btnResetLev } = this.$ui;
    showReformIcon(_icon.$Sprite, row.icon);
    _name.$i18nLabel.init(row.name);
    _desc.$i18nLabel.string = () => plainText(Invoke.i18n._getLabel(row.desc));
    _level.$i18nLabel.init('6_reform_10016', [level]);
    _next.$i18nLabel.init('6_reform_10016', [level + 1]);
    _raise.active = !isHighest;
    _max.active = isHighest;
    _btnResetLev.active = level > 0;
    if (isHighest) return;
    showPrice(_cost, row.cost || []);
    this.showConditions(conditionsOf(row));
  }

  private showConditions(conditions: readonly Condition[]): void {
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
    const cost = row.cost || [];
    const [first] = cost;
    const short = first ? first.num - Invoke.Bag.getPropertyCount(first.id) : 0;
    if (!conditionsOf(row).every(isMet)) TooltipText.i18nShow('6_reform_10065');
    else if (this.buysMissing && short > 0) this.buy(row, short);
    else if (!itemInfoPrefab.checkCountShow(cost)) this.raise(row);
  }

  /** Only the first item of the price can be bought. */
  private buy(row: ReformRow, num: number): void {
    const [first, ...others] = row.cost;
    const shopId = row.shop_type === 1 ? SHOPS.first : SHOPS.second;
    shopHelper.getshoplist(shopId, () => {
      if (!this.isValid) return;
      const goods = findGoods(shopId, first!.id);
      if (!canBuy(shopId, goods, num) || itemInfoPrefab.checkCountShow(others)) return;
      // What was bought is used even if the player has closed this meanwhile.
      shopHelper.buyshop({ shopId, goodsId: Number(goods.id), num }, () => this.raise(row));
    });
  }

  private raise(row: ReformRow): void {
    const next = levelOfGroup(row.group) + 1;
    cardHelper.upGroupLevel({ groupId: row.group }, () => {
      tellReform();
      this.raised(rowOfLevel(row, next));
    });
  }

  @isComponentValid()
  private raised(row: ReformRow | undefined): void {
    if (row) this.setData(row);
  }

  // ---- Other buttons

  /** Whoever has seen the reset is done here. */
  _onBtnResetLevTouchEnd(): void {
    openScreen(RESET, 'Canvas', this.data, () => this.isValid && this.node.destroy());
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

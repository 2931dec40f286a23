import { sum } from 'es-toolkit';
import { EventKeyEnum } from '@/core/EventKeyEnum';
import { Invoke } from '@/core/services';
import { component, hex, touchInput } from '@/engine';
import '@/player/attrLine';
import { getItems } from '@/bag/getItems';
import { showItemPicture } from '@/bag/itemPicture';
import { whenOutdated } from '@/net/missed';
import '@/player/Reminder';
import { ReminderProfessionType as Red } from '@/player/ReminderProfessionType';
import { CombatChange } from '@/ui/overlays/CombatChange';
import { TooltipText } from '@/ui/overlays/TooltipText';
import { Diza } from '@/ui/screens/Diza';
import { openScreen } from '@/ui/screens/openScreen';
import { hear, tellUnits, unitChanged } from '@/units/unitNews';
import { giftBonuses } from '../bonuses/atlas';
import type { AttrMap, HeroRecord } from '../data/HeroRecord';
import { combatOf, totalCombat } from '../growth/combat';
import './handbookCollectItem';
import type { card_level_up } from '../results/card_level_up';
import type { DataChoice } from './handbookCollectItem';
import { handbookHelper } from './handbookHelper';
import { type handbookTipsPrefab, remindedToday } from './handbookTipsPrefab';
import {
  bonusOf,
  dataItems,
  isUseful,
  levelRewards,
  showAtlasLevel,
  showDataProgress,
  strengthens,
  usefulAmount,
} from './unitData';

declare module '@/core/EventManager' {
  interface EventArgs {
    [EventKeyEnum.VARKONCOLLECT]: [id: number];
  }
}

const GLOBAL = ['hp_max', 'atk', 'hp_max_per', 'atk_per'];
const POPUPS = 'mainScene/prefabs/';

/** What a level of the atlas adds to all units. */
function globalBonus(level: number): AttrMap {
  const row = Invoke.Config.getRow('heroDataLevel', { key: 'id', value: level });
  const [flat, rates] = row?.getArr(['add_stats', 'add_hpper']) ?? [];
  return { ...flat?.[0], ...rates?.[0] };
}

/** The data of a unit: items make it stronger, and all that is given raises the level of the whole atlas. */
@component('handbookCollectPrefab')
export class handbookCollectPrefab extends Diza {
  private data: HeroRecord | null = null;
  /** They keep their order while the panel is open. */
  private items: readonly number[] = [];
  private index = 0;
  /** The levels that the player has seen: of the unit, and of the atlas. */
  private singleLevel = 0;
  private globalLevel = 0;

  start(): void {
    whenOutdated(this, this.updateUI);
    this.items = dataItems();
    this.$ui._scrollview.$ScrollViewE.initScrollview(this.items, 'handbookCollectItem');
    hear(EventKeyEnum.HANDBOOKPREFABITEMSSELECT, this, {
      updateHandBookCollectItemSel: (index: number) => {
        this.index = index;
        this.showGoodsList();
      },
    });
    hear(EventKeyEnum.HANDBOOKPREFAB, this, { updatHeroCollect: (idAlias: string) => this.setData(idAlias) });
    this.globalLevel = Invoke.handbookData.getHandBookInfo().data.level;
    this.updateUI();
  }

  /** A key that names no unit leaves the panel as it is. */
  setData(idAlias: string): void {
    const unit = Invoke.heroData.getDataByIdAlias(idAlias);
    if (!unit) return;
    this.data = unit;
    this.singleLevel = Invoke.handbookData.dataOf(unit.id).level;
    this.updateUI();
  }

  updateUI(): void {
    if (!this.data || !this.isStarted) return;
    this.showGlobal();
    this.showUnit(this.data);
    this.showBonuses(this.data.id);
    this.showGoodsList();
    for (const { $Reminder } of [this.$ui._btn_use, this.$ui._btn_use_all]) {
      $Reminder.refreshReminder(Red.MainHeroByHeroIdAliasHeroData, this.data.idAlias);
    }
  }

  private showGlobal(): void {
    showAtlasLevel(this.$ui);
    const bonus = globalBonus(Invoke.handbookData.getHandBookInfo().data.level);
    for (const [i, name] of GLOBAL.entries()) {
      this.$ui[`_node_attr${i}`].$attrLine.setData({ name, value: bonus[name] ?? 0, sign: '+' });
    }
  }

  private showUnit({ id }: HeroRecord): void {
    const { Card, Bag, Loader } = Invoke;
    const { _img_hero, _nickName, _txt_singleLv, _txt_pro_add, _img_progress_bar } = this.$ui;
    const data = Invoke.handbookData.dataOf(id);
    Loader.loadSpriteFrame(`$bundleRes/public/heroBustMin/${Card.GetHeroResourceById(id)}`, _img_hero.$Sprite);
    _nickName.$i18nLabel.init(Card.GetNameById(id));
    _nickName.$Label.color = hex(Bag.GetColorValueById(id, true));
    _txt_singleLv.$Label.string = `Lv.${data.level}`;
    showDataProgress(_img_progress_bar, _txt_pro_add, 'heroDataLevelSingle', data);
    this.showNextReward(id, data.level);
  }

  private showNextReward(id: number, level: number): void {
    const rewards = levelRewards(id);
    const top = rewards.at(-1)?.level ?? 0;
    const next = rewards.find((reward) => level < reward.level);
    const { _img_reward, _txt_max_lev, _txt_item_get, _img_cost_icon, _txt_cost_num, _scrollviewLev } = this.$ui;
    _img_reward.active = next !== undefined;
    _txt_max_lev.$i18nLabel.init(next ? '7_varkon_48' : '4_reinforce20');
    _scrollviewLev.$ScrollViewE.setDefaultItemDatas(
      Array.from({ length: top }, (_, i) => ({ isReached: i < level })),
      {
        cbUpdateUI: ({ $ui }, { isReached }) => {
          $ui._img_exp.active = isReached;
          $ui._img_exp_nor.active = !isReached;
        },
      },
    );
    const [item] = next?.rewards ?? [];
    if (!next || !item) return;
    _txt_item_get.$i18nLabel.init('6_fetter_10012', [next.level]);
    showItemPicture(_img_cost_icon.$Sprite, item.id, true);
    _txt_cost_num.$Label.string = `x${item.num}`;
  }

  private showBonuses(id: number): void {
    const lines = Object.entries({ atk: 0, hp_max: 0, ...giftBonuses(id) }).map(([name, value]) => ({
      name,
      value,
      sign: '+',
    }));
    this.$ui._scrollviewAdd.$ScrollViewE.initScrollview(lines, 'attrLine');
  }

  // ---- The items

  private get selected(): number | undefined {
    return this.items[this.index];
  }

  private showGoodsList(): void {
    const owned = (id: number | undefined): boolean => id !== undefined && Invoke.Bag.getPropertyCount(id) > 0;
    if (!owned(this.selected)) {
      const first = this.items.findIndex(owned);
      this.index = first < 0 ? Math.max(0, this.items.length - 1) : first;
    }
    const choice: DataChoice = { unitId: this.data?.id ?? 0, selected: this.selected ?? 0 };
    const { _scrollview, _btn_use, _btn_use_all, _done } = this.$ui;
    _scrollview.$ScrollViewE.setScrollviewDatas(this.items, choice);
    _done.active = Boolean(choice.selected) && !isUseful(choice.unitId, choice.selected);
    _btn_use.active = _btn_use_all.active = !_done.active;
    this.showGain(choice.unitId, choice.selected);
  }

  /** What one more of the selected item adds to the unit. */
  private showGain(unitId: number, item: number): void {
    const { PropertyMgr } = Invoke;
    const [gain] = Object.entries(strengthens(unitId, item) ? bonusOf(item) : {});
    const { _txt_gain } = this.$ui;
    _txt_gain.active = gain !== undefined;
    if (!gain) return;
    const [name, value] = gain;
    const text = `<LAN>${PropertyMgr.getPropertyText(name)}</LAN>`;
    _txt_gain.$i18nLabel.init('handbook_gain', [text, PropertyMgr.getDatasByAttrRate(name, value)]);
  }

  // ---- Giving them

  _onBtn_useTouchEnd(): void {
    this.askThenSpend(() => 1);
  }

  _onBtn_use_allTouchEnd(): void {
    this.askThenSpend((item) => usefulAmount(this.data!.id, item));
  }

  /** Asks first when more of the item no longer makes the unit stronger. */
  private askThenSpend(amountOf: (item: number) => number): void {
    const item = this.selected;
    if (!this.data || !item) {
      TooltipText.i18nShow('1_handbook_100029');
      return;
    }
    const { id } = this.data;
    const spend = (): void => this.spend(item, amountOf(item));
    const addsNothing = sum(Object.values(bonusOf(item)).map(Math.abs)) === 0;
    if (strengthens(id, item) || addsNothing || remindedToday(id).isDone) spend();
    else openScreen<handbookTipsPrefab>(`${POPUPS}handbookPrefab/handbookTipsPrefab`, 'Canvas', spend, id);
  }

  private spend(id: number, num: number): void {
    if (!this.isValid) return;
    if (Invoke.Bag.getPropertyCount(id) === 0) {
      TooltipText.i18nShow('1_handbook_100034');
      return;
    }
    const unit = this.data!;
    const [total, own] = [totalCombat(), combatOf(unit.idAlias)];
    handbookHelper.usePro(unit.id, [{ id, num }], () => {
      if (!this.isValid) return;
      this.updateUI();
      // The next tap would give another item: the player sees that first.
      const { _btn_use, _btn_use_all } = this.$ui;
      if (this.selected !== id) for (const button of [_btn_use, _btn_use_all]) touchInput.holdBack(button);
      this.showRewards(unit.id);
      this.chkGolbalLevelUp(unit.idAlias);
      tellUnits('refreshReminderBtnHandbookData');
      tellUnits('updateHeroData');
      Invoke.Event.emit(EventKeyEnum.VARKONCOLLECT, unit.id);
      if (totalCombat() > total) CombatChange.show({ combatOld: total, combatNew: totalCombat() });
      else if (combatOf(unit.idAlias) > own) CombatChange.show({ combatOld: own, combatNew: combatOf(unit.idAlias) });
    });
  }

  /** The server has given what the new levels bring. */
  private showRewards(unitId: number): void {
    const { level } = Invoke.handbookData.dataOf(unitId);
    const gained = levelRewards(unitId).filter((reward) => reward.level > this.singleLevel && reward.level <= level);
    this.singleLevel = level;
    getItems.show({ getItemList: gained.flatMap(({ rewards }) => rewards) });
  }

  private chkGolbalLevelUp(idAlias: string): void {
    const { level } = Invoke.handbookData.getHandBookInfo().data;
    if (level <= this.globalLevel) return;
    const rise = {
      property_old: globalBonus(this.globalLevel),
      property_new: globalBonus(level),
      add: level - this.globalLevel,
      level: this.globalLevel,
    };
    openScreen<card_level_up>(`${POPUPS}CardDetails/cardProperty/card_level_up`, 'Canvas', rise, GLOBAL);
    this.globalLevel = level;
    unitChanged(idAlias);
  }

  _onBtn_globalTouchEnd(): void {
    openScreen(`${POPUPS}handbookPrefab/handbookGlobalPrefab`, 'Canvas');
  }
}

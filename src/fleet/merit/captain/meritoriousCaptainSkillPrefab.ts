import '@/player/Reminder';
import { showPrice } from '@/bag/amountStrip';
import { itemInfoPrefab } from '@/bag/itemInfoPrefab';
import { isComponentValid } from '@/core/GameDecorator';
import { Invoke } from '@/core/services';
import { component } from '@/engine';
import { SHIP_ATTRS } from '@/fleet/carrier/captain/shipAttrs';
import { showAttrs } from '@/player/attrLine';
import { ReminderProfessionType as Red } from '@/player/ReminderProfessionType';
import { ReminderProxy } from '@/player/ReminderProxy';
import { TooltipText } from '@/ui/overlays/TooltipText';
import { openScreen } from '@/ui/screens/openScreen';
import { Popup } from '@/ui/screens/Popup';
import { meritoriousCaptainHelper } from '../meritoriousCaptainHelper';
import type { CaptainSkillRow } from '../meritTables';
import './meritoriousCaptainLevelItemPrefab';
import { type meritoriousCaptainTitlePrefab, TitleEdit } from './meritoriousCaptainTitlePrefab';

const TITLE = 'mainScene/prefabs/carrierPrefab/meritoriousPeopleUp/meritoriousCaptainTitlePrefab';

/** The captain's skill: what it gives to the ship, what the captain takes over of that, and the next level. */
@component('meritoriousCaptainSkillPrefab')
export class meritoriousCaptainSkillPrefab extends Popup {
  start(): void {
    this.$ui._btnUp.$Reminder.refreshReminder(Red.meritoriousPeopleSkillUp);
    this.$ui._scrollview.$ScrollViewE.initScrollview(levels(), 'meritoriousCaptainLevelItemPrefab');
    this.updateUI();
    this.$ui._scrollview.$ScrollViewE.scrollToIndex(this.level - 1, 0);
  }

  private get level(): number {
    return Invoke.userData.getUserInfo().skillLevel ?? 0;
  }

  @isComponentValid()
  updateUI(): void {
    const { level } = this;
    const { _level, _ship, _captain, _scrollview } = this.$ui;
    _level.$i18nLabel.init('7_meritorious17', [level]);
    showAttrs(_ship.children, SHIP_ATTRS, meritoriousCaptainHelper.getCaptainLvAdd());
    const { hpMax: hp_max, ...captain } = meritoriousCaptainHelper.getCaptainLvData();
    showAttrs(_captain.children, SHIP_ATTRS, { hp_max, ...captain });
    _scrollview.$ScrollViewE.setScrollviewDatas(levels(), { level });
    this.updateCost();
  }

  private updateCost(): void {
    const price = meritoriousCaptainHelper.getSkillPrice();
    this.$ui._cost.active = this.$ui._btnUp.active = price.length > 0;
    this.$ui._maxTip.active = price.length === 0;
    showPrice(this.$ui._cost, price);
    ReminderProxy.changeValue(Red.meritoriousPeopleSkillUp);
  }

  _onBtnUpTouchEnd(): void {
    if (itemInfoPrefab.checkCountShow(meritoriousCaptainHelper.getSkillPrice())) return;
    meritoriousCaptainHelper.upUserSkillLevel({}, () => {
      TooltipText.i18nShow('1_reversi_10035');
      this.updateUI();
    });
  }

  _onBtnTitleTouchEnd(): void {
    openScreen<meritoriousCaptainTitlePrefab>(TITLE, 'Canvas', TitleEdit.change);
  }
}

const levels = (): CaptainSkillRow[] => Invoke.Config.getRowInfos('captain_skill_lv');

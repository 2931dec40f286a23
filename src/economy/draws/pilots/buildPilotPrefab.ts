import { EventKeyEnum } from '@/core/EventKeyEnum';
import { holdsBack } from '@/core/GameDecorator';
import { Invoke } from '@/core/services';
import { component } from '@/engine';
import '@/bag/itemIconPrefab';
import { buildHelper, Pool } from '@/economy/draws/buildHelper';
import { DrawPage } from '@/economy/draws/DrawPage';
import { costOf, priceOf, standardLimit } from '@/economy/draws/drawPrice';
import { pilotHelper } from '@/fleet/pilot/pilotHelper';
import { ReminderProfessionType as Red } from '@/player/ReminderProfessionType';
import { ReminderProxy } from '@/player/ReminderProxy';
import { openScreen } from '@/ui/screens/openScreen';

declare module '@/core/EventManager' {
  interface EventArgs {
    [EventKeyEnum.BUILD_PILOT]: [type: number];
  }
}

const PICTURES = 'mainScene/img/buildPrefab/';
const RATES = 'mainScene/prefabs/buildPrefab/buildPilotReward';

/** By pool: its pictures, and the red dots of one draw and of ten. */
const LOOKS = [
  { name: 'nor', reds: [Red.BuildPilotNormal, Red.BuildPilotTenNormal] },
  { name: 'adv', reds: [Red.BuildPilotAdvance, Red.BuildPilotTenAdvance] },
] as const;

/** The two pools of pilots, one of them at a time. */
@component('buildPilotPrefab')
export class buildPilotPrefab extends DrawPage {
  protected get cost() {
    const pool = buildHelper.pilotPool;
    return costOf(pool, { isPolit: true, ...standardLimit(pool) });
  }

  onEnable(): void {
    super.onEnable();
    Invoke.Event.on(EventKeyEnum.BUILD_PILOTREFRESH, this.refresh, this);
  }

  refresh(): void {
    super.refresh();
    this.updatePilotRole();
  }

  protected writePrices(): void {
    super.writePrices();
    const { _oneMoney, _tenMoney } = this.$ui;
    for (const [num, label] of [
      [1, _oneMoney],
      [10, _tenMoney],
    ] as const) {
      const price = priceOf(this.cost, num);
      if (price) label.$i18nLabel.init('6_build_10011', [price.num]);
    }
  }

  showItemNum(): void {
    Invoke.Event.emit(EventKeyEnum.BUILD_SELECT, this.cost, this.node);
    this.showPrices();
  }

  updatePilotRole(): void {
    const { _btnWishOne, _btnWishTen, _rewards, _advanced } = this.$ui;
    const type = buildHelper.getPilotType();
    const [one, ten] = LOOKS[type].reds;
    _btnWishOne.$Reminder.refreshReminder(one);
    _btnWishTen.$Reminder.refreshReminder(ten);
    _rewards.$ScrollViewE.initScrollview(buildHelper.getNormalPilotData(), 'itemIconPrefab');
    _advanced.active = type === 1;
    if (type === 1) this.showFavoured();
    this.updateTopTitleView();
  }

  /** The advanced pool favours two pilots for some days, and takes only so many diamonds a day. */
  private showFavoured(): void {
    const { _txt_pilotDate, _txt_resetdraw, _txt_summonCount, _txt_cardNum } = this.$ui;
    const { count = 0, totalCount = 0 } = buildHelper.getBuildDataById(Pool.advancedPilot) ?? {};
    const needed = Invoke.Config.getRowAttr('summon', 'id', Pool.advancedPilot, 'summon_affdrop', true, true)?.[0];
    _txt_cardNum.$Label.string = `${totalCount}`;
    _txt_summonCount.active = Boolean(needed);
    if (needed) _txt_summonCount.$i18nLabel.init('4_wish42', [Math.max(0, needed - count)]);
    _txt_pilotDate.$i18nLabel.init('6_build_10014', buildHelper.getPilotByStepDataStr());
    const { id = 0 } = buildHelper.getPilotByStepData() ?? {};
    const pilots = Invoke.Config.getRowAttr('summonPilotUp', 'id', id, 'item', true) ?? [];
    for (const [i, pilot] of pilots.slice(0, 2).entries()) {
      const name = pilotHelper.getPilotDataById(pilot.id)?.name ?? '';
      this.$ui[`_txt_role${i + 1}Name`].$i18nLabel.init(name);
      Invoke.Loader.loadSpriteFrame(`$bundleRes/public/pilotBust/${pilot.id}`, this.$ui[`_img_role${i + 1}`].$Sprite);
    }
    const { cbIsLimitDiamond, cbLeaveLimitDiamondTimes } = standardLimit(Pool.advancedPilot);
    _txt_resetdraw.active = cbIsLimitDiamond!();
    _txt_resetdraw.$i18nLabel.init('5_buildWish5', [cbLeaveLimitDiamondTimes!()]);
  }

  updateTopTitleView(): void {
    const type = buildHelper.getPilotType();
    const { _img_Pilot_nor, _img_Pilot_sel, _labOther, _labCurrent } = this.$ui;
    const [current, other] = [LOOKS[type].name, LOOKS[1 - type].name];
    _img_Pilot_nor.$Reminder.refreshReminder(LOOKS[1 - type].reds);
    Invoke.Loader.loadSpriteFrame(`${PICTURES}img_Pilot_${other}`, _img_Pilot_nor.$Sprite);
    Invoke.Loader.loadSpriteFrame(`${PICTURES}img_Pilot_${current}Sel`, _img_Pilot_sel.$Sprite);
    _labOther.$i18nLabel.init(`draws_pilot_${other}`);
    _labCurrent.$i18nLabel.init(`draws_pilot_${current}`);
    this.markSeen();
  }

  /** The player has looked at the pool: its dot is only for tickets that come later. */
  private markSeen(): void {
    const type = buildHelper.getPilotType();
    if (type === 1) buildHelper.setBuildPilotAdvTenFirst(false);
    else buildHelper.setBuildPilotNormalFirst(false);
    for (const red of LOOKS[type].reds) ReminderProxy.changeValue(red);
  }

  @holdsBack()
  _onImg_Pilot_norTouchEnd(): void {
    const type = buildHelper.getPilotType() === 0 ? 1 : 0;
    buildHelper.setPilotType(type);
    Invoke.Event.emit(EventKeyEnum.BUILD_PILOT, type);
    this.refresh();
  }

  _onBtnWishOneTouchEnd(): void {
    this.draw(1);
  }

  _onBtnWishTenTouchEnd(): void {
    this.draw(10);
  }

  _onBtnRatesTouchEnd(): void {
    openScreen(RATES, 'Canvas');
  }
}

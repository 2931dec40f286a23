/*
 * Keeps the main screen's column of buttons in step with the running activities, the unlocked
 * features and the player's services. `start` subscribes to the events and wires the entries of
 * the shared table, then `onLogin` does the first full refresh, either at once or when the login
 * event comes. Later events lead back to `updateUI`, which sets visibility and dots, while the
 * download and bind buttons have checks of their own. Taps on trials and on the accumulated
 * recharge read the activity lists afresh instead of relying on the last refresh.
 */
import { limitTimeRechargeHelper } from '@/activities/general/limitTimeRecharge/limitTimeRechargeHelper';
import { rentHeroHelper } from '@/activities/general/rentHero/rentHeroHelper';
import { BattlingDataMgr } from '@/battle/BattlingDataMgr';
import { AppConst } from '@/core/AppConst';
import { BATTLE_SCENE } from '@/core/BattleGNS';
import { EventKeyEnum as Event } from '@/core/EventKeyEnum';
import { isComponentValid } from '@/core/GameDecorator';
import { Invoke } from '@/core/services';
import { ActivityHelper, type ActivityInfo, ActivityTag, ActivityType } from '@/timed/ActivityHelper';
import '@/economy/draws/drawTypes';
import type { rentHeroPrefab } from '@/activities/general/rentHero/rentHeroPrefab';
import { isBindOffered } from '@/economy/gifts/wxBind/wxBindRewardPrefab';
import { cloneNode, component, type Node, TouchType } from '@/engine';
import { tween } from '@/engine/tween';
import { pvpColstarCfgMgr } from '@/modes/pvp_cross/star_map/pvpColstarCfgMgr';
import { STAR_MAP } from '@/modes/pvp_cross/star_map/pvpColstarData';
import { getRedTypesByBattleScenes } from '@/modes/sceneReds';
import { getBridge } from '@/net/bridges/bridge';
import { openBrowser } from '@/net/bridges/openBrowser';
import { openRecharge } from '@/pay/rechargeScreens';
import { ReminderProfessionType as Red } from '@/player/ReminderProfessionType';
import { UnlockManager } from '@/player/UnlockManager';
import { TooltipText } from '@/ui/overlays/TooltipText';
import { Diza } from '@/ui/screens/Diza';
import { openScreen, openWanted } from '@/ui/screens/openScreen';
import { activityEntries, showActivityEntry, showActivityReds } from './activityEntries';

interface PackageReply {
  code?: number;
  result?: { openDownStatus?: number; url?: string };
}

/** Ids of `system_open`. */
const RECHARGE_FEATURE = 11;
const TRIAL_FEATURE = 1088;
const HEADS = 'mainScene/img/activity/previewHero/head';
const TRIAL = 'mainScene/prefabs/ActivityPrefab/rentHero/rentHeroPrefab';
const BIND = 'mainScene/prefabs/wxBindRewardPrefab';
/** The dots of the shop's offers, by the number that the table gives them. */
const OFFERS: Record<number, Red> = { 1: Red.rechargeDaily, 2: Red.rechargeWeekly, 3: Red.rechargeMonthly };

/** The column of the main screen that leads to whatever goes on for some time, and to the player's services. */
@component('baseActivity')
export class baseActivity extends Diza {
  static readonly settings = ['_type'];

  /** Set by the screen that it stands on; at 0 the activities stay as they are. */
  _type = 0;
  /**
   * Filled from a reply with code 200 and kept when a later one fails; while it is empty, a tap on
   * the button does nothing.
   */
  private packageUrl = '';

  start(): void {
    const on = (event: Event, react: () => void) => Invoke.Event.on(event, react, this);
    on(Event.basePrefab_playAnim, this.playIntro);
    on(Event.pvpColstarClearData, this.updateUI);
    on(Event.login_succ, this.onLogin);
    on(Event.WXBINDREWARD, this.chkGoToAppStaute);
    on(Event.unlock_cfgids, this.updateUI);
    // Among the units may be one whose trial has ended.
    on(Event.UPDATEALLHEROATTR, () => this._type !== 0 && this._updateRentHeroActivitBtn());
    for (const { node, open } of activityEntries) this.$ui[node].on(TouchType.End, open, this);
    this.fitScreenDigging(this.node);
    this.dress();
    // The login event may have passed before this component started, so a session that already
    // exists is handled here.
    if (Invoke.Net.isLogin()) this.onLogin();
  }

  /** In a season the limited activities look like it. */
  private dress(): void {
    // Picture and caption are replaced independently, so a look with only one of them leaves the
    // other as it was.
    const look = ActivityHelper.getLimitTimeActivityUIReplaceInfo();
    const { _btn_shanggongneng_xianshihuodong, _lab_xianshihuodong } = this.$ui;
    if (look?.main_button) {
      _btn_shanggongneng_xianshihuodong.$LatePicture.path = `mainScene/img/activitiesTab/${look.main_button}`;
    }
    if (look?.main_button_text) _lab_xianshihuodong.$i18nLabel.init(look.main_button_text);
  }

  private onLogin(): void {
    this.updateUI();
    this.checkBtnDownloadApp();
    this.chkGoToAppStaute();
  }

  private playIntro(): void {
    this.node.opacity = 0;
    // The column stays invisible for 0.2 s and fades in over 0.3 s, so it is fully there after
    // half a second.
    tween(this.node).delay(0.2).to(0.3, { opacity: 255 }, 'quadOut').start();
  }

  updateUI(): void {
    if (!this.isStarted) return;
    this.updateActiveBtn();
    const offers = Invoke.Config.get('rechargeShopConfig')?.getRow(0)?.getValFromColName('menu_2') || [];
    const reds = [Red.royalSupplyRed, Red.SkinShopFree, Red.SkinShopNew, Red.weeklyHero, Red.rechargeOpen];
    // A number without an entry in `OFFERS` adds no dot: [1, 9] gives only `rechargeDaily`. This
    // runs at `_type` 0 as well.
    this.$ui._btn_chongzhi.$Reminder.refreshReminder([...reds, ...offers.flatMap((offer) => OFFERS[offer] ?? [])]);
    this.$ui._btnPvpColstar.$Reminder.refreshReminder(getRedTypesByBattleScenes([BATTLE_SCENE.PVP_COLSTAR]));
  }

  // ---- Activities

  updateActiveBtn(): void {
    if (this._type === 0) return;
    for (const { node, list, feature, reds } of activityEntries)
      showActivityEntry(this.$ui[node], list(), feature, reds);
    // Has to follow the loop, since it looks only at entries that the loop has left active.
    this._updateNewHeroActivitBtn();
    this._updateRentHeroActivitBtn();
    this._updateAccumulatedRechargeActivitBtn();
  }

  private _updateNewHeroActivitBtn(): void {
    for (const { node, name, list } of activityEntries) {
      if (name === 'newHero' && this.$ui[node].active) this.updataActivitySp(this.$ui[node], list());
    }
  }

  /** Shows the unit that the group is about. */
  updataActivitySp(entry: Node, activities: readonly ActivityInfo[]): void {
    const draw = activities.find(({ type }) => type === ActivityType.limitBuild);
    const unit = draw?.dataList.sum && Invoke.Config.getRowAttr('summon', 'id', draw.dataList.sum, 'hero_show', true);
    // Without a draw, a summon id or a `hero_show` in its row, the entry keeps its former caption
    // and picture.
    if (!draw || !unit) return;
    entry.getChildByName('Label')!.$i18nLabel.init(draw.name);
    this.showHead(entry, unit);
  }

  private showHead(entry: Node, name: string | number): void {
    entry.getChildByName('sp')!.$LatePicture.path = HEADS + name;
  }

  /** It goes with the last reward. */
  private _updateAccumulatedRechargeActivitBtn(): void {
    const { _btn_accumulatedRecharge, _rechargeLab } = this.$ui;
    const activities = ActivityHelper.getActivitysInfoByType(ActivityType.limitTimeRecharge, ActivityTag.welfare);
    const [first] = activities;
    const isOpen = UnlockManager.getInstance().isUnlockByCfgId(RECHARGE_FEATURE);
    // A true `isEnd` keeps the button, whatever the name suggests; the feature must be unlocked
    // and an activity present as well. Only the first activity decides this and gives the caption,
    // while the dots take in the whole list.
    _btn_accumulatedRecharge.active = Boolean(first && isOpen && limitTimeRechargeHelper.isEnd(first.activityId));
    if (!_btn_accumulatedRecharge.active) return;
    showActivityReds(_btn_accumulatedRecharge, activities as unknown as ActivityInfo[]);
    _rechargeLab.$i18nLabel.init(first.name);
  }

  _onBtn_accumulatedRechargeTouchEnd(): void {
    const [first] = ActivityHelper.getActivitysInfoByType(ActivityType.limitTimeRecharge, ActivityTag.welfare);
    if (first) ActivityHelper.openUIByActivityId(first.activityId);
  }

  /** Units to try have a button each, copies of the first one. */
  private _updateRentHeroActivitBtn(): void {
    // Position 0 is the original button, and position k the copy named `k`. Copies are hidden
    // rather than destroyed, so a later refresh finds them by name and adds new ones only when the
    // list is longer than before.
    const { _btn_shanggongneng_shiyongjiti: entry } = this.$ui;
    const column = entry.parent!;
    const isOpen = UnlockManager.getInstance().isUnlockByCfgId(TRIAL_FEATURE);
    const activities = isOpen ? rentHeroHelper.getTrials() : [];
    entry.active = activities.length > 0;
    for (const [k, { activityId, dataList }] of activities.entries()) {
      const node = k === 0 ? entry : (column.getChildByName(`${k}`) ?? this.copyTrial(entry, k));
      node.active = true;
      node.$Reminder.refreshReminder(Red.RentHero, activityId);
      this.showHead(node, Invoke.Card.GetHeroResourceById(dataList.sum ?? 0));
    }
    // Hides leftovers: after three trials, a list of one starts at k = 1, hides "1" and "2" and
    // stops at the missing "3". Without the lower bound of 1, an empty list would look for a copy
    // "0", end the loop at once and leave the others visible.
    for (let k = Math.max(1, activities.length); column.getChildByName(`${k}`); k++) {
      column.getChildByName(`${k}`)!.active = false;
    }
  }

  private copyTrial(entry: Node, k: number): Node {
    const copy = cloneNode(entry);
    copy.name = `${k}`;
    entry.parent!.addChild(copy);
    // The listener keeps the position, not the activity, so a reused copy opens whichever trial
    // stands there at the time of the tap.
    copy.on(TouchType.End, () => this.openTrial(k), this);
    return copy;
  }

  _onBtn_shanggongneng_shiyongjitiTouchEnd(): void {
    this.openTrial(0);
  }

  private openTrial(k: number): void {
    // The list may have become shorter since the last refresh; then the position is empty and
    // nothing opens.
    const { activityId } = rentHeroHelper.getTrials()[k] ?? {};
    if (activityId) openScreen<rentHeroPrefab>(TRIAL, 'Canvas', activityId);
  }

  // ---- Services

  _onBtn_chongzhiTouchEnd(): void {
    openRecharge();
  }

  /** The publisher may offer the full application. */
  checkBtnDownloadApp(): void {
    const { _btnDownloadApp } = this.$ui;
    // Hidden first, so that a missing package name, a failed reply or one still on its way leaves
    // no button.
    _btnDownloadApp.active = false;
    const packageName = getBridge()?.getPackage?.();
    if (!packageName) return;
    const url = `${AppConst.HTTP_URL_HEAD}/api/get_client_package`;
    Invoke.Http.getRequest<PackageReply>(url, { packageName }, (_status, reply) => this.showDownload(reply));
  }

  @isComponentValid()
  private showDownload(reply: PackageReply | null | undefined): void {
    if (reply?.code !== 200) return;
    this.packageUrl = reply.result?.url ?? '';
    this.$ui._btnDownloadApp.active = reply.result?.openDownStatus === 1;
  }

  _onBtnDownloadAppTouchEnd(): void {
    if (this.packageUrl) openBrowser(this.packageUrl);
  }

  chkGoToAppStaute(): void {
    // Outside the WeChat game `isBindOffered` isn't asked at all.
    this.$ui._btn_gotoApp.active = AppConst.isWxGame() && isBindOffered();
  }

  _onBtn_gotoAppTouchEnd(): void {
    openWanted(BIND, 'Canvas');
  }

  // ---- The star-map war

  _onBtn_shanggongneng_zhiminxingTouchEnd(): void {
    this.openStarMap();
  }

  _onBtnPvpColstarTouchEnd(): void {
    this.openStarMap();
  }

  private openStarMap(): void {
    // The needed level itself is enough: with 30 needed, 29 gets the hint and 30 goes on. After
    // that, a true `checkBackBattling` keeps the map from opening here.
    const level = pvpColstarCfgMgr.getNeededLevel();
    if (Invoke.userData.getLevel() < level) TooltipText.i18nShow('colstar_unlock_rolelv', [level]);
    else if (!BattlingDataMgr.checkBackBattling(BATTLE_SCENE.PVP_COLSTAR)) openWanted(STAR_MAP, 'TopFullScreen');
  }
}

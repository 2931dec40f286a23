import { BattlingDataMgr } from '@/battle/BattlingDataMgr';
import { BATTLE_MODE, BATTLE_SCENE } from '@/core/BattleGNS';
import { EventKeyEnum } from '@/core/EventKeyEnum';
import { isComponentValid } from '@/core/GameDecorator';
import { Invoke } from '@/core/services';
import { component } from '@/engine';
import { CurEmbattleMgr } from '@/formation/CurEmbattleMgr';
import { connectorHelper } from '@/net/connectorHelper';
import { whenOutdated } from '@/net/missed';
import { getOpenServerDay } from '@/net/openServer';
import { ReminderProfessionType as Red } from '@/player/ReminderProfessionType';
import type { UserInfo } from '@/player/userInfo';
import { shopPrefab } from '@/shops/shopPrefab';
import { GrayTool } from '@/ui/effects/GrayTool';
import { FullScreen } from '@/ui/screens/FullScreen';
import { openScreen } from '@/ui/screens/openScreen';
import { firstInSight, ladderRows } from './ladder';
import { pvpQualifyingBuy } from './pvpQualifyingBuy';
import { pvpQualifyingHelper as helper, qualifyingConfig } from './pvpQualifyingHelper';
import './pvpQualifyingItem';
import { playerName } from '@/player/playerName';
import type { pvpQualifyingEnd } from './pvpQualifyingEnd';

const PREFABS = 'mainScene/prefabs/pvpQualifying/';
const SCENE = BATTLE_SCENE.PVP_QUALIFYING;
const GROUPS = [3, 2, 1];
export const groupName = (group: number): string => `5_pvpQualifying${group + 1}`;
export const groupPicture = (group: number): string => `mainScene/prefabs/pvpTop/img/dw${2 * group}`;
const TOP_GROUP = 3;
/** Seconds between two batches of opponents. */
const refreshMatchCD = 5;
const SHOP = 9;
const BURST_SECONDS = 1.5;

/** Qualifying: the ladder of the player's group, the opponents in it, and the way up into the next one. */
@component('pvpQualifying')
export class pvpQualifying extends FullScreen {
  /** Whose ladder is shown. */
  private selectGroup = 1;
  private lastClickMatchTime = 0;
  private lastRefreshMatch = 0;
  private canUpgrade = false;

  start(): void {
    if (BattlingDataMgr.checkBackBattling(SCENE)) {
      this.node.destroy();
      return;
    }
    const { $ui } = this;
    Invoke.Event.on(EventKeyEnum.change_userData, this.updateInfo, this);
    for (const event of [EventKeyEnum.endBattle_callback, EventKeyEnum.pvpQualifying_close]) {
      Invoke.Event.on(event, this.fetch, this);
    }
    whenOutdated(this, this.fetch);
    for (const node of [$ui._bgMyInfo, $ui._btnMatch0, $ui._UI_0106_01jjanhj, $ui._UI_0106_02jjanxh])
      node.active = false;
    $ui._btnReward.$Reminder.refreshReminder(Red.pvpQualifyingReward);
    this.updateChallengeTimes();
    this.updateMyInfo();
    this.updateOpen();
    // The clock alone opens and closes the challenges.
    this.schedule(this.updateOpen, 1);
    this.switchGroup(helper.getGroupLevel());
    this.showSettlement();
  }

  // ---- The player's record

  updateInfo(delta: Partial<UserInfo>): void {
    const { vip, pvpQualifyingData: change } = delta;
    const isCounted = change && ('freeUseCount' in change || 'ticketUseCount' in change || 'ticketBuyCount' in change);
    if (vip !== undefined || isCounted) this.updateChallengeTimes();
    if (change?.groupLevel !== undefined) this.switchGroup(helper.getGroupLevel());
    // Somebody else has taken the player's place, or the row there shows another combat.
    else if (change?.rank !== undefined || delta.combat !== undefined) this.fetch();
    if (change) this.updateMyInfo();
    this.updateOpen();
  }

  private updateOpen(): void {
    this.$ui._lockdesc_bg.active = !helper.isChallengeTime();
  }

  updateChallengeTimes(): void {
    const { _vip_level, _labBuyTimes, _labTimes } = this.$ui;
    _vip_level.$Label.string = String(Invoke.userData.getVip().vip);
    _labBuyTimes.$i18nLabel.init('5_pvpQualifying5', [helper.getLeaveBuyCount(), helper.getMaxEnableBuyCount()]);
    _labTimes.$i18nLabel.init('5_pvpQualifying6', [helper.getLeaveCount(), qualifyingConfig('free_count')[0] ?? 0]);
  }

  // ---- The way up

  updateMyInfo(): void {
    const { _bgMyInfo, _labMyRank, _richTextUpTips, _btnUpgrade } = this.$ui;
    const group = helper.getGroupLevel();
    _bgMyInfo.active = group < TOP_GROUP;
    if (group >= TOP_GROUP) return;
    const { rank = 0 } = helper.getPvpQualifyingData();
    _labMyRank.$i18nLabel.init(`5_pvpQualifying${group + 10}`, [rank]);
    const missing = missingForUpgrade(group, rank);
    _richTextUpTips.$i18nLabel.init(...(missing ?? ['5_pvpQualifying25', []]));
    GrayTool.enableButton(_btnUpgrade, missing === null, 1);
    if (missing === null && !this.canUpgrade) this.celebrate();
    this.canUpgrade = missing === null;
    if (!this.canUpgrade) this.$ui._UI_0106_01jjanhj.active = this.$ui._UI_0106_02jjanxh.active = false;
  }

  private celebrate(): void {
    const { _UI_0106_01jjanhj, _UI_0106_02jjanxh } = this.$ui;
    _UI_0106_01jjanhj.active = true;
    _UI_0106_01jjanhj.$Skeleton.setAnimation(0, 'skill0');
    this.scheduleOnce(() => {
      if (!this.canUpgrade) return;
      _UI_0106_02jjanxh.active = true;
      _UI_0106_02jjanxh.$Skeleton.setAnimation(0, 'skill0', true);
    }, BURST_SECONDS);
  }

  _onBtnUpgradeTouchEnd(): void {
    if (this.canUpgrade) helper.upgrade();
  }

  // ---- The ladder

  switchGroup(group: number): void {
    this.selectGroup = group;
    const [third, second] = this.otherGroups;
    const { _btnGroup1, _btnGroup2, _btnGroup3, _labGroup } = this.$ui;
    for (const [button, shown] of [
      [_btnGroup1, group],
      [_btnGroup2, second],
      [_btnGroup3, third],
    ] as const) {
      Invoke.Loader.loadSpriteFrame(groupPicture(shown), button.getChildByName('emblem')!.$Sprite);
    }
    _labGroup.$i18nLabel.init(groupName(group));
    this.fetch();
  }

  /** From the left: first the third button's, then the second one's. */
  private get otherGroups(): number[] {
    return GROUPS.filter((group) => group !== this.selectGroup);
  }

  @isComponentValid()
  private fetch(): void {
    const { selectGroup } = this;
    this.updateScrollView(selectGroup);
    const show = (): void => {
      if (this.isValid) this.updateScrollView(selectGroup);
    };
    connectorHelper.freely(() => {
      if (selectGroup === helper.getGroupLevel()) helper.getMyData(show);
      helper.getRankList(selectGroup, show);
    });
  }

  updateScrollView(group: number): void {
    if (group !== this.selectGroup) return;
    const isOwn = group === helper.getGroupLevel();
    const { userId = 0, flag = '', level = 0, ...user } = Invoke.userData.getUserInfo();
    const nickname = playerName(user.nickname);
    const { rank = 0, combat = 0 } = helper.getPvpQualifyingData();
    const self = { userId, nickname, flag, level, rank, combat, gameId: Number(Invoke.userData.getGameId()) };
    const rows = ladderRows(helper.rankListMap[group] ?? [], isOwn ? helper.getMatchUsers() : [], isOwn ? self : null);
    const { $ScrollViewE } = this.$ui._scrollview;
    $ScrollViewE.setScrollviewDatas(rows);
    $ScrollViewE.scrollToIndex(firstInSight(rows, userId));
  }

  _onBtnGroup2TouchEnd(): void {
    this.switchGroup(this.otherGroups[1]);
  }

  _onBtnGroup3TouchEnd(): void {
    this.switchGroup(this.otherGroups[0]);
  }

  /** The player's own group may be changed to any that was reached. */
  _onBtnGroup1TouchEnd(): void {
    openScreen(`${PREFABS}pvpQualifyingGroup`, 'Canvas');
  }

  // ---- Opponents

  _onBtnMatchTouchEnd(): void {
    const now = Date.now();
    if (now - this.lastClickMatchTime < refreshMatchCD * 1000) {
      this.lastRefreshMatch = now;
      this.$ui._btnMatch.active = false;
      this.$ui._btnMatch0.active = true;
      this.updateBtnMatchCD();
      this.schedule(this.updateBtnMatchCD, 0.2);
    }
    this.lastClickMatchTime = now;
    // They stand in the player's own group.
    const group = helper.getGroupLevel();
    helper.matching(() => this.isValid && this.updateScrollView(group));
    if (this.selectGroup !== group) this.switchGroup(group);
  }

  updateBtnMatchCD(): void {
    const left = Math.ceil(refreshMatchCD - (Date.now() - this.lastRefreshMatch) / 1000);
    const { _btnMatch, _btnMatch0, _btnMatch0Time } = this.$ui;
    _btnMatch0Time.$Label.string = `[${Math.min(refreshMatchCD, Math.max(0, left))}]`;
    if (left > 0) return;
    _btnMatch.active = true;
    _btnMatch0.active = false;
    this.unschedule(this.updateBtnMatchCD);
  }

  // ---- Where the buttons lead

  _onBtnBuyTouchEnd(): void {
    pvpQualifyingBuy.show();
  }

  _onBtnRewardTouchEnd(): void {
    openScreen(`${PREFABS}pvpQualifyingReward`, 'Canvas');
  }

  _onBtnRecordTouchEnd(): void {
    openScreen(`${PREFABS}pvpQualifyingRecord`, 'Canvas');
  }

  _onBtnShopTouchEnd(): void {
    shopPrefab.show(SHOP);
  }

  _onBtnDefenceTouchEnd(): void {
    CurEmbattleMgr.goEmbattle({ battleScene: SCENE, battleMode: BATTLE_MODE.DEFENSE, attackOnlySave: true });
  }

  private showSettlement(): void {
    const { settlement } = helper.getPvpQualifyingData();
    if (settlement) openScreen<pvpQualifyingEnd>(`${PREFABS}pvpQualifyingEnd`, 'Canvas', settlement);
  }
}

/** What keeps a player in the group, in words; null when nothing does. */
function missingForUpgrade(group: number, rank: number): [key: string, params: (string | number)[]] | null {
  const need = (name: string): number => qualifyingConfig(name)[group - 1] ?? 0;
  const [level, day, place] = ['next_lev_need', 'next_lev_openday', 'next_rank_need'].map(need) as [
    number,
    number,
    number,
  ];
  const openDay = getOpenServerDay(Number(Invoke.userData.getGameId()));
  if (Invoke.userData.getLevel() < level) return ['5_pvpQualifying23', [level]];
  if (openDay < day) return ['5_pvpQualifying31', [`${openDay}/${day}`]];
  return rank === 0 || rank > place ? ['5_pvpQualifying24', [place]] : null;
}

import { tipsPrefab } from '@/bag/tipsPrefab';
import { BattlingDataMgr } from '@/battle/BattlingDataMgr';
import { BATTLE_MODE } from '@/core/BattleGNS';
import { isComponentValid } from '@/core/GameDecorator';
import { Invoke } from '@/core/services';
import { TimeTool } from '@/core/TimeTool';
import { getActivityTime } from '@/core/Util';
import { rechargePrefab } from '@/economy/recharge/rechargePrefab';
import { RechargeTab } from '@/economy/recharge/rechargeTabs';
import { component } from '@/engine';
import { stopTweens, tween } from '@/engine/tween';
import { CurEmbattleMgr } from '@/formation/CurEmbattleMgr';
import { onUserChange } from '@/player/onUserChange';
import { whenDayTurns } from '@/player/whenDayTurns';
import { shopPrefab } from '@/shops/shopPrefab';
import { askUntilKnown } from '@/ui/askUntilKnown';
import { TooltipText } from '@/ui/overlays/TooltipText';
import { Diza } from '@/ui/screens/Diza';
import { nodes } from '@/ui/screens/nodes';
import { openScreen } from '@/ui/screens/openScreen';
import type { Arena } from './Arena';
import { type ArenaName, arenaOf } from './arenas';
import type { pvpTopPK } from './pvpTopPK';
import { showProgress } from './showProgress';

const SLOTS = 3;
const SHOP = 105;
const RESET_PAUSE = 5 * 60_000;
const ASIDE = 600;

/** Where a player finds opponents in an arena, and sees how far he has got. */
export abstract class ArenaMatch extends Diza {
  protected abstract readonly arenaName: ArenaName;

  protected get arena(): Arena {
    return arenaOf(this.arenaName);
  }

  private get prefab(): string {
    return `mainScene/prefabs/${this.arenaName}/${this.arenaName}`;
  }

  start(): void {
    const [match, dan, day] = this.arena.kind.reds;
    this.$ui._btnMatch.$Reminder.refreshReminder(match);
    this.$ui._btnReward.$Reminder.refreshReminder([dan, day]);
    onUserChange(this, [this.arena.kind.record], this.updateUI);
    whenDayTurns(this, this.updateUI);
    this.updateUI();
    this.enter();
    this.schedule(this.updateEndTime, 1);
    this.schedule(this.checkMatchStatus, 1);
  }

  @isComponentValid()
  updateUI(): void {
    if (!this.isStarted) return;
    this.showUnit();
    this.showDan();
    this.showSeason();
    this.showPromotion();
    this.updateEndTime();
    this.checkMatchStatus();
    this.updateRank();
  }

  // ---- How the player stands

  private showUnit(): void {
    const { mvpHeroId } = this.arena.getUserData();
    const spine = mvpHeroId && Invoke.Config.getRowAttr('hero', 'id', mvpHeroId, 'spineBones');
    if (!spine) return;
    for (const { $Skeleton } of [this.$ui._hero, this.$ui._hero0]) {
      const idle = (): unknown => $Skeleton.isValid && $Skeleton.setAnimation(0, 'idle', true);
      Invoke.Loader.loadSpineSkeleton(`$bundleBattle/spine/heroSpine/${spine}`, $Skeleton, idle);
    }
  }

  private showDan(): void {
    const { _imgLevel, _labLevelName, _labScore, _labToNextTips, _labSafeExp } = this.$ui;
    const { arena } = this;
    const { exp = 0, safeExp = 0, upLevelNeedRank = 0 } = arena.getUserData();
    const dan = arena.getDan(arena.getLevel());
    if (dan) Invoke.Loader.loadSpriteFrame(`${arena.kind.folder}img/${dan.icon}`, _imgLevel.$Sprite);
    _labLevelName.$i18nLabel.init(dan?.name ?? '');
    _labScore.$Label.string = String(exp);
    _labToNextTips.active = upLevelNeedRank > 0;
    _labToNextTips.$i18nLabel.init('5_pvptop_1', [upLevelNeedRank]);
    _labSafeExp.active = safeExp > 0;
    _labSafeExp.$i18nLabel.init('5_pvpTop10', [safeExp]);
    showProgress(this.$ui, arena);
  }

  private showSeason(): void {
    const { arena } = this;
    const { quarterTotalCount = 0, quarterWinCount = 0, continuityWinCount = 0 } = arena.getUserData();
    const { _labWinRate, _labWinCount, _matchTime, _matchAreaName, _matchTimes } = this.$ui;
    const rate = quarterTotalCount ? Math.floor((10_000 * quarterWinCount) / quarterTotalCount) / 100 : 0;
    _labWinRate.$Label.string = `${rate}%`;
    _labWinCount.$Label.string = String(continuityWinCount);
    const { startTime, endTime } = arena.getTimeInfo();
    const dates = [startTime, endTime].map((time) => Invoke.userData.getServerMomentBy(time).format('MM.DD'));
    const thisWeek = () => Invoke.i18n._getLabel('arena_thisWeek', [dates.join('-')]);
    _matchTime.$i18nLabel.init('5_pvpTop3', [String(arena.getId()), thisWeek]);
    const area = Invoke.Config.getRowAttr(`${arena.kind.table}_zone`, 'id', arena.getAreaId(), 'big_lev');
    _matchAreaName.$i18nLabel.init(area ?? '');
    const tickets = `${arena.getTickets()}/${arena.getConfig<number>('free_count')[0] ?? 0}`;
    _matchTimes.$i18nLabel.init('5_pvpTop5', [arena.getTodayCanBuyCount(), tickets]);
  }

  /** At some levels a few battles in a row decide about the next one. */
  private showPromotion(): void {
    const { bPromotionMatch = false, battleRecordArr = [] } = this.arena.getUserData().promotionMatch ?? {};
    const { _nodeUp, _nodeBar, _labUp } = this.$ui;
    _nodeUp.active = bPromotionMatch;
    _nodeBar.active = !bPromotionMatch;
    if (!bPromotionMatch) return;
    const [battles, wins] = this.arena.getDan(this.arena.getLevel())?.promoted_info || [0, 0];
    _labUp.$i18nLabel.init('5_pvpTop58', [battles, wins]);
    const [frames, won, lost] = ['_imgUp0_', '_imgUpWin_', '_imgUpLose_'].map((name) => nodes(this.$ui, name, SLOTS));
    for (let slot = 0; slot < SLOTS; slot++) {
      frames[slot].active = slot < battles;
      won[slot].active = slot < battles && battleRecordArr[slot] === true;
      lost[slot].active = slot < battles && battleRecordArr[slot] === false;
    }
  }

  private updateRank(): void {
    askUntilKnown(this, (answered) =>
      this.arena.getRank((rank) => {
        if (!answered()) return;
        const { $i18nLabel } = this.$ui._labRank;
        if (rank) $i18nLabel.init('5_pvpTop8', [rank]);
        else $i18nLabel.init('5_pvpTop20');
      }),
    );
  }

  // ---- The clock

  checkMatchStatus(): void {
    const { _nodeBuy, _btnMatch, _btnMatchStop, _labBtnMath } = this.$ui;
    const isRunning = this.arena.isRunning();
    _nodeBuy.active = _btnMatch.active = isRunning;
    _btnMatchStop.active = !isRunning;
    _labBtnMath.$i18nLabel.init(this.arena.isExistMatchUser() ? '5_pvpTop60' : '5_pvpTop7');
  }

  updateEndTime(): void {
    const { endTime } = this.arena.getTimeInfo();
    const lastHours = endTime - (this.arena.getConfig<number>('stop_day')[0] ?? 0) * 1000;
    const now = Invoke.userData.getServerTime();
    const isLate = now >= lastHours;
    const { str, params } = getActivityTime(Math.max(0, (isLate ? endTime : lastHours) - now));
    this.$ui._matchNext.$i18nLabel.init(isLate ? '5_pvpTop66' : '5_pvpTop4');
    this.$ui._matchNextTime.$i18nLabel.init(str, params);
  }

  /** The unit flies in with a shadow behind it, and then floats. */
  private enter(): void {
    const { _hero, _hero0 } = this.$ui;
    const { x, y } = _hero;
    _hero.opacity = _hero0.opacity = 0;
    tween(_hero)
      .set({ x: x - ASIDE, opacity: 255 })
      .to(0.5, { x }, 'fade')
      .start();
    tween(_hero0)
      .set({ x: x - ASIDE })
      .delay(0.2)
      .set({ opacity: 100 })
      .to(0.5, { x }, 'fade')
      .start();
    this.scheduleOnce(() => {
      stopTweens(_hero);
      const down = tween(_hero).to(2.4, { y: y - 3 }, 'sineOut');
      down.to(2.4, { y }, 'sineOut').forever().start();
    }, 1);
  }

  // ---- Matches

  _onBtnMatchTouchEnd(): void {
    const { arena } = this;
    const { scene } = arena.kind;
    if (BattlingDataMgr.checkBackBattling(scene)) return;
    // Whoever is matched just before the reset could not fight in time.
    if (TimeTool.getNextDayServerRefreshTime() - Invoke.userData.getServerTime() < RESET_PAUSE) {
      TooltipText.i18nShow('5_pvpTop62');
    } else if (arena.isExistMatchUser()) arena.goEmbattle();
    else if (arena.getTickets() === 0) {
      if (this.checkEnableBuy()) tipsPrefab.show({ strTip: '5_pvpTop55', cbClickR: () => this.buy() });
    } else openScreen<pvpTopPK>('mainScene/prefabs/pvpTop/pvpTopPK', 'Canvas', this.arenaName);
  }

  /** Whether tickets may be offered; why not is said. */
  checkEnableBuy(): boolean {
    const { vipLevelBuyCount, isAddVip } = this.arena.getVipBuyInfo();
    if (this.arena.getTodayCanBuyCount() <= 0) {
      TooltipText.i18nShow('5_pvpTop52');
      return false;
    }
    if (vipLevelBuyCount > 0 || !isAddVip) return true;
    const strTipParams = [Invoke.userData.getVip().vip];
    tipsPrefab.show({ strTip: '5_pvpTop54', strTipParams, cbClickR: () => rechargePrefab.show(RechargeTab.vip) });
    return false;
  }

  private buy(): void {
    openScreen(`${this.prefab}Buy`, 'Canvas');
  }

  _onBtnBuyMatchTouchEnd(): void {
    if (this.checkEnableBuy()) this.buy();
  }

  _onBtnMatchStopTouchEnd(): void {
    TooltipText.i18nShow('5_pvpTop50');
  }

  // ---- Where the buttons lead

  _onBtnEmbattleTouchEnd(): void {
    const { scene: battleScene, teams: queueTotal } = this.arena.kind;
    CurEmbattleMgr.goEmbattle({ battleScene, battleMode: BATTLE_MODE.ATTACK, attackOnlySave: true, queueTotal });
  }

  _onBtnMathDataTouchEnd(): void {
    openScreen(`${this.prefab}Record`, 'Canvas');
  }

  _onBtnRewardTouchEnd(): void {
    openScreen(`mainScene/prefabs/${this.arenaName}Reward/${this.arenaName}Reward`, 'Canvas');
  }

  _onBtnShopTouchEnd(): void {
    shopPrefab.show(SHOP);
  }
}

@component('pvpTopMatch')
export class pvpTopMatch extends ArenaMatch {
  protected readonly arenaName = 'pvpTop';
}

@component('pvpPeakMatch')
export class pvpPeakMatch extends ArenaMatch {
  protected readonly arenaName = 'pvpPeak';

  _onBtnSwitchTeamTouchEnd(): void {
    openScreen('mainScene/prefabs/pvpPeak/pvpPeakSwitchTeam', 'Canvas');
  }
}

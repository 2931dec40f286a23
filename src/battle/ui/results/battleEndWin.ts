import { pointAtMenu, showDailyShare } from '@/bag/dailyShareHelper';
import type { ItemAmount } from '@/bag/ItemAmount';
import { BattleSceneEndMgr } from '@/battle/BattleSceneEndMgr';
import { BattleSceneStartMgr } from '@/battle/BattleSceneStartMgr';
import { BattleStateMgr } from '@/battle/BattleStateMgr';
import { hasNextBattle } from '@/battle/battleModes';
import { ParseBattleData } from '@/battle/ParseBattleData';
import { AppConst } from '@/core/AppConst';
import { BATTLE_SCENE } from '@/core/BattleGNS';
import { copyJson } from '@/core/copyJson';
import { EventKeyEnum as Event } from '@/core/EventKeyEnum';
import { heroVoiceType, musicType } from '@/core/SoundsType';
import { Invoke } from '@/core/services';
import { unitReveal } from '@/economy/draws/reveal/unitReveal';
import { component, loadScene, type Node } from '@/engine';
import { UnlockManager } from '@/player/UnlockManager';
import { UIHelper } from '@/ui/UIHelper';
import { annihilationCard } from './annihilationCard';
import { bestUnit, pictureIdOf } from './bestUnit';
import { showLevelUpReward, showProgress } from './experience';
import { addModePanel } from './modePanels';
import { showPoints } from './points';
import { SettledScreen } from './SettledScreen';

declare module '@/engine/core/node' {
  interface Node {
    readonly $battleEndWin: battleEndWin;
  }
}

const S = BATTLE_SCENE;
const EXPERIENCE = 1;
const NEXT_DRILL = 1105;
const CARDS = 4;
/** Seconds until the next battle begins by itself. */
const NEXT = 5;

/** After a won battle: who was best, what it has brought, and where to go on. */
@component('battleEndWin')
export class battleEndWin extends SettledScreen {
  protected readonly sound = musicType.battle_victiory;
  private sharePointer: Node | undefined;

  start(): void {
    const { _clickIntercept, _imgLevelUpRewardBg, _spineWin } = this.$ui;
    _clickIntercept.active = true;
    _imgLevelUpRewardBg.active = false;
    this.playTitle(_spineWin);
    Invoke.Event.on(Event.WXBINDSHAREREWARDINNER, this.onShared, this);
    super.start();
  }

  protected updateUI(): void {
    const { battleEndInfo: end, settlementInfo } = this;
    if (!end) return;
    this.showTitle(end.mapId);
    this.showMvp();
    this.updateExpInfo(end.rewards.find(({ id }) => id === EXPERIENCE));
    this.updateRewards(end.rewards);
    this.updatePvpPointsRace();
    this.setShareBtnState();
    addModePanel(this.$ui._panels, end, settlementInfo);
    this.fadeIn(this.$ui._content, 0.4);
    this.showWayOn();
  }

  private get hasCards(): boolean {
    return this.place.battleScene === S.PVE_ANNI;
  }

  private showMvp(): void {
    const mvp = bestUnit(ParseBattleData.getFoughtUnits(this.battleEndInfo?.battleInfo?.result[0], 1));
    this.showBest(mvp && pictureIdOf(mvp), this.$ui._imgMVP);
    if (mvp) UIHelper.playHeroVoice(mvp.heroId, heroVoiceType.hero_victory);
  }

  private updateExpInfo(gain?: ItemAmount): void {
    const { beforeEndLevel, beforeEndExp } = this.battleEndInfo!;
    // Some battles are settled without a look at how things stood before.
    this.$ui._exp.active = beforeEndLevel > 0;
    if (!beforeEndLevel) return;
    const { upgradeList } = Invoke.userData.getUpgradeInfoByLastLevel(beforeEndLevel, beforeEndExp);
    const [reward] = (this.settlementInfo as { levelUpRewards?: ItemAmount[] }).levelUpRewards ?? [];
    showProgress(this.$ui, gain?.num ?? 0, upgradeList, () => reward && showLevelUpReward(this.$ui, reward));
  }

  private updateRewards(list: readonly ItemAmount[]): void {
    // What lies on cards is yet to be seen.
    const rewardList = this.hasCards ? [] : list.filter(({ id }) => id !== EXPERIENCE);
    this.showRewards(rewardList.map((item) => ({ ...item, isClickShowInfo: true, isPlayColorEffect: true })));
    const { _clickIntercept } = this.$ui;
    const wait = 0.1 * Math.min(rewardList.length, 7);
    if (unitReveal.setPopReward(list) === 0) {
      this.scheduleOnce(() => (_clickIntercept.active = false), wait);
      return;
    }
    UIHelper.playAudioById(musicType.battle_item_reward);
    this.scheduleOnce(() => {
      _clickIntercept.active = false;
      this.stopCountdown();
      unitReveal.showPopReward(() => this.node.isValid && this.showWayOn());
    }, wait);
  }

  private updatePvpPointsRace(): void {
    showPoints(this.$ui, this.battleEndInfo?.pvpPointsInfo);
  }

  private setShareBtnState(): void {
    showDailyShare(this.$ui, AppConst.isWxGame());
  }

  private onShared(): void {
    this.setShareBtnState();
    this.sharePointer?.destroy();
    this.sharePointer = undefined;
  }

  _onBtnShareTouchEnd(): void {
    this.sharePointer ??= pointAtMenu(this.node);
  }

  // ---- Where to go on

  private get isNextOffered(): boolean {
    const { battleScene } = this.place;
    if (this.battleEndInfo?.isLate || (battleScene === S.MAIN && !this.isGameHideEnd)) return false;
    if (battleScene === S.PVE_VIR && !UnlockManager.getInstance().isUnlockByCfgId(NEXT_DRILL)) return false;
    return hasNextBattle(this.mapId);
  }

  private showWayOn(): void {
    const { _btnBack, _labTimeOut, _nextBattle, _labTimeOutNext } = this.$ui;
    const isNext = this.isNextOffered;
    _nextBattle.active = _labTimeOutNext.active = isNext;
    _btnBack.active = !isNext && this.canGoBack;
    _labTimeOut.active = !isNext && !this.canGoBack;
    if (isNext) this.startCountdown(_labTimeOutNext, () => this._onNextBattleTouchEnd(), 'battle_next', NEXT);
    else if (_labTimeOut.active) this.startCountdown(_labTimeOut, () => this.btnOkTouchEnd1());
  }

  _onBtnOkTouchEnd(): void {
    this.btnOkTouchEnd1();
  }

  private btnOkTouchEnd1(): void {
    this.stopCountdown();
    this.afterCards(2, () => this.btnOkTouchEnd2());
  }

  /** Nobody leaves rewards behind: the cards that still lie there are turned first. */
  private afterCards(seconds: number, leave: () => void, withOthers = false): void {
    if (!this.hasCards || annihilationCard.getOpenCount() >= CARDS) {
      leave();
      return;
    }
    const { _clickIntercept } = this.$ui;
    _clickIntercept.active = true;
    Invoke.Event.emit(Event.annihilationWin_openCards);
    if (withOthers) Invoke.Event.emit(Event.annihilationWin_openOtherCards);
    this.scheduleOnce(() => {
      _clickIntercept.active = false;
      leave();
    }, seconds);
  }

  private btnOkTouchEnd2(): void {
    const { isMainLine, mapId } = this;
    const settlementInfo = copyJson(this.settlementInfo);
    const talk = (done?: () => void): void => BattleSceneEndMgr.tellStory(mapId, settlementInfo, done);
    if (!this.isInMainScene) {
      if (!isMainLine) BattleSceneEndMgr.setWaitMainSceneBackGameType({ mapId, settlementInfo });
      void loadScene('mainScene').then(() => talk());
      return;
    }
    Invoke.Event.emit(Event.battleMain_destroy);
    if (this.isBackBattleing) {
      this.returnToMode();
      talk();
    } else {
      if (isMainLine) this.tellMainLine();
      talk(() => this.close());
    }
  }

  override _onBtnBackTouchEnd(): void {
    this.afterCards(1, () => this.returnToMode(), true);
  }

  _onNextBattleTouchEnd(): void {
    const { battleScene } = this.place;
    this.stopCountdown();
    if (this.isGameHideEnd) {
      if (battleScene === S.MAIN) this.tellMainLine();
      BattleSceneStartMgr.expectBattle(battleScene);
    } else {
      Invoke.Event.emit(Event.clearBattlefield);
      BattleSceneStartMgr.setNotifyBattle(false, true);
      BattleStateMgr.setPlayingBattleScene(battleScene);
    }
    BattleSceneStartMgr.goNextBattle(this.mapId);
    this.close();
  }

  // ---- The end

  override onDestroy(): void {
    super.onDestroy();
    if (this.battleEndInfo) BattleSceneEndMgr.announceWin(this.mapId);
  }
}

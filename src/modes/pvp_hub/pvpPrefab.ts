import { BattlingDataMgr } from '@/battle/BattlingDataMgr';
import { BATTLE_SCENE } from '@/core/BattleGNS';
import { Invoke } from '@/core/services';
import { DAY } from '@/core/TimeTool';
import { getActivityTime } from '@/core/Util';
import { component, type Node, rgba } from '@/engine';
import { ask } from '@/net/ask';
import { ReminderProfessionType as Red } from '@/player/ReminderProfessionType';
import { UnlockManager } from '@/player/UnlockManager';
import { askUntilKnown } from '@/ui/askUntilKnown';
import { FullScreen } from '@/ui/screens/FullScreen';
import { openWanted } from '@/ui/screens/openScreen';
import type { Arena } from '../arena/Arena';
import { pvpPeakHelper } from '../arena/pvpPeakHelper';
import { pvpTopHelper } from '../arena/pvpTopHelper';
import type { MatchTimes } from '../duel/DuelTimes';
import { pvpDuelHelper } from '../duel/pvpDuelHelper';
import { pvpQualifyingHelper } from '../qualifying/pvpQualifyingHelper';
import { eliteState } from './eliteState';

const PREFABS = 'mainScene/prefabs/';
const UNLOCK = { elite: 50, duel: 17 };
const LOCKED = '3_pvpPrefab3';
const NORMAL = rgba(185, 223, 27);
const LAST_DAY = rgba(254, 143, 50);

/** The way into the fights of players against players, with what goes on in each mode now. */
@component('pvpPrefab')
export class pvpPrefab extends FullScreen {
  private isKnown = false;

  start(): void {
    const { $ui } = this;
    $ui._nodeChampion.$Reminder.refreshReminder([Red.pvpEliteMatch, Red.pvpEliteTask]);
    $ui._nodeDuel.$Reminder.refreshReminder([Red.pvpDuelInteract, Red.pvpDuelPalace]);
    // The city counts these as well.
    $ui._nodePointsRace.$Reminder.refreshReminder([Red.PvpIngFreeCount, Red.PvpIngReceiveGift]);
    $ui._nodeQualifying.$Reminder.refreshReminder([Red.pvpQualifyingChallenge, Red.pvpQualifyingReward]);
    $ui._nodeTop.$Reminder.refreshReminder(pvpTopHelper.kind.reds);
    $ui._nodeRank.$Reminder.refreshReminder(pvpPeakHelper.kind.reds);
    this.requestPvpsInfo();
    this.schedule(this.updatePvpsInfo, 1);
  }

  private requestPvpsInfo(): void {
    askUntilKnown(this, (answered) =>
      ask('game.currencyHandler.getPvpInfo', {}, () => {
        if (!answered()) return;
        this.isKnown = true;
        this.updatePvpsInfo();
      }),
    );
  }

  /** Phases change by themselves while the screen is open. */
  private updatePvpsInfo(): void {
    if (!this.isKnown) return;
    this.updateEliteInfo();
    this.updateArenaInfo('Top', pvpTopHelper);
    this.updateArenaInfo('Rank', pvpPeakHelper);
    this.updateDuelInfo();
    this.updateQualifyingInfo();
  }

  // ---- Entries

  private setFace(name: string, isOpen: boolean): void {
    this.$ui[`_img${name}_0`].active = !isOpen;
    this.$ui[`_img${name}_1`].active = isOpen;
  }

  private isOpen(name: string): boolean {
    return this.$ui[`_img${name}_1`].active;
  }

  /** Shows the face, and on a locked one what opens it. */
  private showUnlock(name: string, id: number): boolean {
    const unlocks = UnlockManager.getInstance();
    const isUnlocked = unlocks.isUnlockByCfgId(id);
    this.setFace(name, isUnlocked);
    if (isUnlocked) return true;
    const { string, params } = unlocks.getI18nUnlockTips(id) ?? { string: LOCKED, params: [] };
    this.$ui[`_lab${name}Lock`].$i18nLabel.init(string, params);
    return false;
  }

  private updateEliteInfo(): void {
    if (!this.showUnlock('Champion', UNLOCK.elite)) return;
    const { isOpen, openDay, startTime, isRunning, isCross } = eliteState.get();
    const { _labChampionLock, _labChampion, _bgLabChampion, _labChampion2 } = this.$ui;
    this.setFace('Champion', isOpen);
    if (!isOpen) {
      _labChampionLock.$i18nLabel.init('5_pvpElite22', [openDay]);
      return;
    }
    const left = (startTime ?? 0) - Invoke.userData.getServerTime();
    _bgLabChampion.active = left > 0;
    _labChampion.active = left <= 0;
    if (left > 0) showTime(_labChampion2, left);
    _labChampion.$i18nLabel.init(isRunning ? '5_pvpElite23' : isCross ? 'pve_activityDay_cross' : 'pve_activityDay');
  }

  private updateArenaInfo(name: string, arena: Arena): void {
    if (!this.showUnlock(name, arena.kind.unlock)) return;
    const now = Invoke.userData.getServerTime();
    const { startTime, endTime, nextStartTime } = arena.getTimeInfo();
    const isRunning = startTime <= now && now <= endTime;
    const left = (now < startTime ? startTime : isRunning ? endTime : nextStartTime) - now;
    this.showPhase(name, now < startTime ? '5_pvpTop46' : isRunning ? '5_pvpTop47' : '5_pvpTop48', left, isRunning);
  }

  private updateQualifyingInfo(): void {
    const { isOpen, until } = pvpQualifyingHelper.getChallengeTimes();
    this.showPhase('Qualifying', isOpen ? '5_pvpTop47' : '5_pvpTop46', until - Invoke.userData.getServerTime(), isOpen);
  }

  private showPhase(name: string, phase: string, left: number, isRunning: boolean): void {
    const time = this.$ui[`_lab${name}2`];
    this.$ui[`_lab${name}1`].$i18nLabel.init(phase);
    time.$Label.color = isRunning && left < DAY ? LAST_DAY : NORMAL;
    showTime(time, left);
  }

  private updateDuelInfo(): void {
    if (!this.showUnlock('Duel', UNLOCK.duel)) return;
    const [phase, until] = duelStateAt(pvpDuelHelper.getMatchTimeInfo(), Invoke.userData.getServerTime());
    this.$ui._labDuel1.$i18nLabel.init(phase);
    showTime(this.$ui._labDuel2, until - Invoke.userData.getServerTime());
  }

  // ---- Ways in

  _onNodePointsRaceTouchEnd(): void {
    enter('pvpPointsRace/pvpPointsRace', BATTLE_SCENE.PVP_ING);
  }

  _onNodeChampionTouchEnd(): void {
    if (this.isOpen('Champion')) enter('pvpElite/pvpElite');
  }

  _onNodeTopTouchEnd(): void {
    enter('pvpTop/pvpTop', BATTLE_SCENE.PVP_TOP, () => this.isOpen('Top'));
  }

  _onNodeRankTouchEnd(): void {
    enter('pvpPeak/pvpPeak', BATTLE_SCENE.PVP_PEAK, () => this.isOpen('Rank'));
  }

  _onNodeDuelTouchEnd(): void {
    if (!this.isOpen('Duel')) return;
    openWanted(`${PREFABS}pvpDuel/pvpDuel`, 'TopFullScreen', (screen) => {
      screen.getComponent<DuelScreen>('pvpDuel')!.setSelectTab('interact');
    });
  }

  _onNodeQualifyingTouchEnd(): void {
    enter('pvpQualifying/pvpQualifying', BATTLE_SCENE.PVP_QUALIFYING);
  }

  _onBtnServersTouchEnd(): void {
    openWanted(`${PREFABS}crossServer/crossServer`, 'TopFullScreen');
  }
}

type DuelScreen = import('@/engine').Component & { setSelectTab(tab: string): void };

/** An unfinished battle of the mode goes first. */
function enter(path: string, scene?: BATTLE_SCENE, isOpen = (): boolean => true): void {
  if (scene !== undefined && BattlingDataMgr.checkBackBattling(scene)) return;
  if (isOpen()) openWanted(PREFABS + path, 'TopFullScreen');
}

function showTime(label: Node, left: number): void {
  const { str, params } = getActivityTime(left);
  label.$i18nLabel.init(str, params);
}

/** What goes on in the week's duel, and until when. */
export function duelStateAt(times: MatchTimes, now: number): [key: string, until: number] {
  const { startTime, nextStartTime, match256Time0, match256Time1 } = times;
  const { match32Time0, match32Time1, match4Time0, match4Time1 } = times;
  if (now < startTime) return ['3_pvpPrefab4', startTime];
  if (now > match4Time1) return ['3_pvpPrefab4', nextStartTime];
  if (now < match256Time0) return ['5_pvpDuel8', match256Time0];
  if (now <= match256Time1) return ['5_pvpDuel7', match256Time1];
  if (now < match32Time0) return ['5_pvpDuel9', match32Time0];
  if (now <= match32Time1) return ['5_pvpDuel7', match32Time1];
  return now < match4Time0 ? ['5_pvpDuel20', match4Time0] : ['5_pvpDuel7', match4Time1];
}

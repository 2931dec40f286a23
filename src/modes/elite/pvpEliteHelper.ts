/*
 * Holds the client's state of the elite championship and is the one place here that talks to the
 * server about it. Requests replace the cached lobby or betting info whole, while pushes merge
 * their fields into those same objects and then emit pvpEliteInteract_update, so pages redraw from
 * the getters. Season data comes with the login data and decides which end-of-season notice is
 * due. The statements at the bottom hook the class up to login data, pushes, red dots and the
 * event that starts the notice checks.
 */
import { pick } from 'es-toolkit';
import { EventKeyEnum } from '@/core/EventKeyEnum';
import { Invoke } from '@/core/services';
import type { Component } from '@/engine';
import { memoFacts } from '@/guidance/memo/matters';
import { ask } from '@/net/ask';
import { connectorHelper } from '@/net/connectorHelper';
import { ofPlayer, onLoginData } from '@/net/loginData';
import { takeData } from '@/net/mergeData';
import { TASDKManager } from '@/player/analytics/TASDKManager';
import { onceADay } from '@/player/onceADay';
import { ReminderProfessionType as Red } from '@/player/ReminderProfessionType';
import { ReminderProxy } from '@/player/ReminderProxy';
import { recountWhenDue } from '@/player/recountWhenDue';
import { PopupManager, PopupType } from '@/ui/screens/PopupManager';
import { eliteConfig } from '@/ui/widgets/eliteConfig';
import { filled, NO_RESULT } from '../live/liveRecords';
import { eliteState } from '../pvp_hub/eliteState';
import { EliteTimes } from './EliteTimes';
import { isFirstToday, isMarked, mark, SEASON } from './eliteMarks';
import {
  ELITE_STATUS,
  type EliteChat,
  type EliteLike,
  type EliteRank123,
  type EliteRecord,
  type EliteResult,
  type EliteSchedule,
  type EliteStage,
  type GussInfo,
  type LobbyInfo,
  type PveEliteData,
} from './records';

declare module '@/net/loginData' {
  interface LoginData {
    pveEliteData: PveEliteData;
  }
}

const HANDLER = 'game.pveEliteHandler.';
const FOLDER = 'mainScene/prefabs/pvpElite/';
export const ELITE_SCREEN = `${FOLDER}pvpElite`;

/**
 * A status push writes these into both the betting and the lobby info; endTime is added for the
 * betting info alone.
 */
const STAGE = ['status', 'round', 'wave'] as const;
const RESULT = ['battleUuid', 'winTeamId', 'gameId', 'scene'] as const;
const BETS = ['coin', 'betCoin', 'supportANum', 'supportBNum', 'supportUserId', 'oddsA', 'oddsB'] as const;

/**
 * Its isDone puts out the pvpEliteMatch dot, and visitLiveRoom sets it.
 */
const liveRoom = onceADay('pvpEliteInteract');

/** The elite championship, a knockout of the best of the points race, as the server tells of it. */
@ofPlayer
export class pvpEliteHelper extends EliteTimes {
  private static pveEliteData: PveEliteData | null = null;
  private static lobbyInfo: LobbyInfo | null = null;
  /**
   * Null until requestGussInfo is first answered. Until then battle, result and bet pushes are
   * dropped and both coin getters give 0.
   */
  private static gussInfo: GussInfo | null = null;
  /** The own result was asked for; a lost line may have taken the answer along. */
  private static awaitsResult = false;

  static mergeBagData(data: PveEliteData): void {
    // Must be read before the next line replaces the data, as it needs the status from before this
    // update.
    const hasPlayed = pvpEliteHelper.awaitsResult || pvpEliteHelper.pveEliteData?.status === ELITE_STATUS.playing;
    pvpEliteHelper.pveEliteData = data;
    // Run at once when logged in. Otherwise it waits for login_succ, and just for those who were
    // playing or still awaited their result.
    const tellOfEnd = (): void => {
      if (hasPlayed || isWatching()) pvpEliteHelper.checkSelfEnd();
      else pvpEliteHelper.checkEndTip();
    };
    // Who has been in the game since before its end hears of it, too, even if the line was lost by then.
    if (Invoke.Net.isLogin()) tellOfEnd();
    else if (hasPlayed) Invoke.Event.once(EventKeyEnum.login_succ, tellOfEnd);
  }

  static getPveEliteData(): PveEliteData | null {
    return pvpEliteHelper.pveEliteData;
  }

  static getLobbyInfo(): LobbyInfo | null {
    return pvpEliteHelper.lobbyInfo;
  }

  static getGussInfo(): GussInfo | null {
    return pvpEliteHelper.gussInfo;
  }

  /**
   * Gives 0 while nothing is loaded, so 0 doesn't prove that the player has no coins.
   */
  static getGussCoin(): number {
    return pvpEliteHelper.gussInfo?.coin ?? 0;
  }

  /** Adds those that the player was given, and told of, while matches go on. */
  static addGussCoin(coins: number): void {
    // The cached object itself is changed. With none loaded the coins are skipped here, and the
    // next requestGussInfo replaces the sum with the server's.
    const { gussInfo } = pvpEliteHelper;
    if (gussInfo) gussInfo.coin = (gussInfo.coin ?? 0) + coins;
  }

  static getGussBetCoin(): number {
    return pvpEliteHelper.gussInfo?.betCoin ?? 0;
  }

  /** Whoever has this place in the points race, or a better one, takes part. */
  static getEnrollRank(): number {
    // The lobby's own flag wins over the computed one if it is there. It picks between
    // pveElite_enrollRank and pveElite_enrollRank_cross.
    const isCross = pvpEliteHelper.lobbyInfo?.pvpCrossStatus ?? pvpEliteHelper.isCross();
    return eliteConfig(`pveElite_enrollRank${isCross ? '_cross' : ''}`)[0] ?? 0;
  }

  /**
   * A missing status counts as -1 and gives the general name 700, whatever the round. For example,
   * status 1, round 1, wave 4 gives 701 with '4', and round 3, wave 1 gives 702 with '8'.
   */
  static getScheduleNameI18n({ status = -1, round, wave }: EliteStage): { string: string; params: string[] } {
    if (status !== -1) {
      if (round === 1) return { string: '5_pvpElite701', params: [`${wave}`] };
      if (round === 2) return { string: '5_pvpElite702', params: ['64'] };
      // Waves 2 and 3 of round 3 have to be tested before the plain round 3 case below, which
      // would otherwise take them.
      if (round === 3 && wave === 2) return { string: '5_pvpElite705', params: [] };
      if (round === 3 && wave === 3) return { string: '5_pvpElite703', params: [] };
      if (round === 3) return { string: '5_pvpElite702', params: ['8'] };
    }
    return { string: '5_pvpElite700', params: [] };
  }

  /** Names the stage of a match that was played. */
  static getPlayedStage({ round = 1, wave = 1 }: EliteStage): { string: string; params: string[] } {
    // Any status but -1 would do; it just keeps the name from falling back to 700. A record
    // without round and wave is named as round 1, wave 1.
    return pvpEliteHelper.getScheduleNameI18n({ status: 1, round, wave });
  }

  // ---- Requests

  /** Whoever watches is told of all that happens. */
  static enterChannel(): void {
    ask(`${HANDLER}enterChannel`, {});
  }

  static exitChannel(): void {
    ask(`${HANDLER}exitChannel`, {});
  }

  static requestLobbyInfo(done: () => void): void {
    ask<LobbyInfo>(`${HANDLER}getLobbyInfo`, {}, (info) => {
      // Stored before done runs, so that the caller can read it through getLobbyInfo.
      pvpEliteHelper.lobbyInfo = info;
      done();
    });
  }

  static requestRank123(done: (result: EliteRank123) => void): void {
    ask(`${HANDLER}getRank123`, {}, done);
  }

  static requestGussInfo(done: () => void): void {
    ask<GussInfo>(`${HANDLER}getGussInfo`, {}, (info) => {
      // A new object takes the old one's place, so whoever kept the old one gets no further
      // pushes. Fetch it through getGussInfo each time.
      pvpEliteHelper.gussInfo = info;
      done();
    });
  }

  static requestSchedule(done: (result: EliteSchedule) => void): void {
    ask(`${HANDLER}getSchedule`, {}, done);
  }

  static requestChat(text: string, done: () => void): void {
    ask(`${HANDLER}chat`, { text }, done);
  }

  static guss(bet: { gussUserId: number; bet: number }, done: () => void): void {
    // Tracking and done wait for the answer. Nothing is booked in the cache here: the new coin and
    // betCoin come in through on_pve_elite_guss_change.
    ask(`${HANDLER}guss`, bet, () => {
      TASDKManager.Ta_track_pvp_elite_guss(bet);
      done();
    });
  }

  static requestMatchList(done: (result: { matchDataArr?: EliteRecord[] }) => void): void {
    ask(`${HANDLER}getMatchList`, {}, done);
  }

  static requestLastMatchResult(done: (result: EliteResult) => void): void {
    ask(`${HANDLER}getLastMatchResult`, {}, done);
  }

  static requestRankClick(userId: number, done: (result?: EliteLike) => void): void {
    ask(`${HANDLER}rankClick`, { userId }, done);
  }

  // ---- Pushes

  static on_pve_elite_battle_change(data: GussInfo): void {
    // Just players and line-ups are taken from the push, laid over NO_RESULT so that both are
    // merged in one go. The rest of the push, such as coins, is left aside.
    const { userA, userB, userABattleData, userBBattleData } = data;
    changeGuss('on_pve_elite_battle_change', {
      ...NO_RESULT,
      userA: filled(userA),
      userB: filled(userB),
      userABattleData: filled(userABattleData),
      userBBattleData: filled(userBBattleData),
    });
  }

  static on_pve_elite_battle_result_change(data: GussInfo): void {
    // pick copies just the keys that the push really has, so a field left out doesn't overwrite
    // the cached one with undefined.
    changeGuss('on_pve_elite_battle_result_change', pick(data, [...RESULT]));
  }

  static on_pve_elite_status_change(data: GussInfo): void {
    // The two caches are separate objects and either may be missing. Unlike changeGuss, this tells
    // the listeners even if neither is loaded. The season data from login keeps its old status.
    const { gussInfo, lobbyInfo } = pvpEliteHelper;
    if (gussInfo) takeData(gussInfo, pick(data, [...STAGE, 'endTime']), false);
    if (lobbyInfo) takeData(lobbyInfo, pick(data, [...STAGE]), false);
    tell('on_pve_elite_status_change');
  }

  static on_pve_elite_guss_change(data: GussInfo): void {
    changeGuss('on_pve_elite_guss_change', pick(data, [...BETS]));
  }

  /**
   * Chat lines aren't cached; they reach the listeners as the event's second argument.
   */
  static on_pve_elite_chat_change(list: EliteChat[]): void {
    tell('on_pve_elite_chat_change', list);
  }

  // ---- Red dots

  /** The player has looked into the live room today. */
  static visitLiveRoom(): void {
    // Marked first, because the count registered for this dot reads liveRoom.isDone.
    liveRoom.done();
    ReminderProxy.changeValue(Red.pvpEliteMatch);
  }

  // ---- Notices that come by themselves

  static checkStartTip(): void {
    if (!pvpEliteHelper.isUnlock() || !pvpEliteHelper.isAcitvityTime() || isWatching()) return;
    // The time is checked again when the pop-up's turn comes, as the day's matches may be over by
    // then.
    if (isFirstToday('pvpEliteStart')) queue('pvpEliteStart', { inCity: true, isDue: pvpEliteHelper.isAcitvityTime });
  }

  static checkPreviewTip(): void {
    // Null while the mode is locked, which makes isAhead false for good in this call. The same
    // closure later serves as isDue, so a preview that waited past the start is not shown.
    const start = pvpEliteHelper.isUnlock() ? pvpEliteHelper.getAcitvityDayStartTime() : null;
    const isAhead = (): boolean => start !== null && Invoke.userData.getServerTime() < start;
    if (isAhead() && isFirstToday('pvpElitePreview')) queue('pvpElitePreview', { inCity: true, isDue: isAhead });
  }

  /** Who was best in a season that is over; who took part is told of the own result instead. */
  static checkEndTip(): void {
    const season = endedSeason();
    if (!season || !pvpEliteHelper.isUnlock() || isWatching() || !isFirstToday('pvpEliteRank123')) return;
    pvpEliteHelper.requestRank123((result) => {
      // The season is still unmarked here, which checkSelfEnd relies on: it would return at once
      // for a season already told of.
      if (result.rank) pvpEliteHelper.checkSelfEnd();
      else if (result.rankList?.length) {
        // Marked on an answer with a list and not on asking, so a lost or empty answer leaves the
        // season open for another try.
        mark(SEASON, season);
        // Nobody wants to read of several, one after the other.
        const isDue = () => `${pvpEliteHelper.getPveEliteData()?.seasonId}` === season;
        queue('pvpEliteRank123', { inCity: true, data: result, isDue });
      }
    });
  }

  static checkSelfEnd(): void {
    const season = endedSeason();
    if (!season || isMarked('pvpEliteEnd')) return;
    // Stays set if no answer comes. The next mergeBagData then counts the player as one who played
    // and asks again.
    pvpEliteHelper.awaitsResult = true;
    pvpEliteHelper.requestLastMatchResult((result) => {
      pvpEliteHelper.awaitsResult = false;
      // Things may have changed while the request was under way. If two requests were out for one
      // season, the first answer marks it and the second stops here, so the notice is queued once.
      if (!endedSeason()) return;
      mark('pvpEliteEnd');
      mark(SEASON, season);
      // Without a rank there is nothing to show, yet the season stays marked as told. On the
      // championship's screen the notice needn't wait for the city.
      if (result.rank) queue('pvpEliteEnd', { inCity: !isWatching(), data: result });
    });
  }
}

const isWatching = (): boolean => Invoke.Loader.isOpenPrefab(ELITE_SCREEN);

/** The season whose end the player hasn't been told of, if there is one. */
function endedSeason(): string | null {
  // Season ids are compared and handed on as strings, the form in which they are marked. Before
  // any login data has come, the result is null.
  const { status, seasonId } = pvpEliteHelper.getPveEliteData() ?? {};
  return status === ELITE_STATUS.free && !isMarked(SEASON, `${seasonId}`) ? `${seasonId}` : null;
}

interface Notice {
  inCity?: boolean;
  /** What the pop-up is given. */
  data?: EliteRank123 | EliteResult;
  /** Whether it still makes sense when its turn comes. */
  isDue?(): boolean;
}

/**
 * The name serves twice, as the prefab's file name and as the component that gets the data, so the
 * two must match. Without data setData isn't called.
 */
function queue(name: string, { data, ...when }: Notice = {}): void {
  PopupManager.getInstance().addScreen(PopupType.eliteTips, FOLDER + name, {
    ...when,
    opened: (node) => data && node.getComponent<NoticeView>(name)?.setData(data),
  });
}

type NoticeView = Component & { setData(data: EliteRank123 | EliteResult): void };

/**
 * Takes changes to betting info that is already loaded. Otherwise it neither stores nor tells,
 * since the listeners would have nothing to draw.
 */
function changeGuss(push: string, change: Partial<GussInfo>): void {
  const info = pvpEliteHelper.getGussInfo();
  if (!info) return;
  takeData(info, change, false);
  tell(push);
}

/**
 * The push's name goes first so that each listener can redraw just what it concerns.
 */
const tell = (push: string, chat?: EliteChat[]): void =>
  Invoke.Event.emit(EventKeyEnum.pvpEliteInteract_update, push, chat);

// Passed without its class, as are the push handlers below. That works because they write
// pvpEliteHelper instead of this; keep it so when changing them.
onLoginData('pveEliteData', pvpEliteHelper.mergeBagData);
// Each name is both the server's push and the static method that handles it, so renaming a method
// alone breaks the link.
for (const push of [
  'on_pve_elite_battle_change',
  'on_pve_elite_battle_result_change',
  'on_pve_elite_status_change',
  'on_pve_elite_guss_change',
  'on_pve_elite_chat_change',
] as const) {
  connectorHelper.on(push, pvpEliteHelper[push] as (data: never) => void);
}

memoFacts.eliteSize = pvpEliteHelper.getMatchProgressByCfg;
// A function, so that every reader gets the values of that moment and not those of loading time.
eliteState.get = () => ({
  isOpen: pvpEliteHelper.isOpen(),
  openDay: pvpEliteHelper.getOpenServerDayOpenElite(),
  startTime: pvpEliteHelper.getAcitvityDayStartTime() ?? undefined,
  isRunning: pvpEliteHelper.isAcitvityTime(),
  isCross: pvpEliteHelper.isCross(),
});

// Counts 1 while matches are on and the live room hasn't been visited today, else 0.
ReminderProxy.registerCommand(Red.pvpEliteMatch, () =>
  Number(pvpEliteHelper.isUnlock() && pvpEliteHelper.isAcitvityTime() && !liveRoom.isDone),
);
ReminderProxy.registerCommand(Red.pvpEliteTask, () =>
  // Before the server's first days are over no way leads there.
  Number(pvpEliteHelper.isUnlock() && pvpEliteHelper.isOpen() && eliteConfig('pveElite_task', true).some(isClaimable)),
);
// Offers the times of the schedule as moments to count this dot again, and an empty list when
// there is no schedule.
recountWhenDue(null, () => Object.values(pvpEliteHelper.getEliteTimeInfo() ?? {}), Red.pvpEliteMatch);
/**
 * The task count above uses this const, so it must not get that far before this line has run.
 */
const isClaimable = (id: number): boolean => Invoke.taskData.isEnableReceiveByTaskId(id);

Invoke.Event.on(EventKeyEnum.notify_updateTaskProgress, () => ReminderProxy.changeValue(Red.pvpEliteTask));
Invoke.Event.on(EventKeyEnum.basePrefab_playAnim, () => {
  pvpEliteHelper.checkStartTip();
  pvpEliteHelper.checkPreviewTip();
  pvpEliteHelper.checkEndTip();
});

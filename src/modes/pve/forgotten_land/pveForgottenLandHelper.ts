import type { ItemAmount } from '@/bag/ItemAmount';
import { battleModes, type Settlement } from '@/battle/battleModes';
import { BATTLE_SCENE } from '@/core/BattleGNS';
import { Constants } from '@/core/Constants';
import { EventKeyEnum as Event } from '@/core/EventKeyEnum';
import { Invoke } from '@/core/services';
import { ask, askOr } from '@/net/ask';
import { ofPlayer, onUserData } from '@/net/loginData';
import { takeData } from '@/net/mergeData';
import { ReminderProfessionType as Red } from '@/player/ReminderProfessionType';
import { ReminderProxy } from '@/player/ReminderProxy';
import { UnlockManager } from '@/player/UnlockManager';
import { unlockProgress } from '@/player/unlockProgress';
import { openWanted } from '@/ui/screens/openScreen';
import { bringStars } from '../hub/levelStars';
import { pveConStarHelper } from '../hub/pveConStarHelper';
import { modeStates } from '../hub/timedModes';
import { type CracksLevRow, levelOf, levelsOf, type PveRiftData } from './chapterTables';

/** A level of the chapter that is shown. */
export interface LevelEntry {
  row: CracksLevRow;
  lev: number;
  unit_id: number;
  star: number;
  isOpen: boolean;
  fighting_power: number;
}

/** What has become of a reward: it waits for the player, isn't reached yet, or was taken. */
export enum BandState {
  claimable = -1,
  unreached = 0,
  claimed = 1,
}

const FEATURE = 73;
const REDS = [Red.PVESPACETIMEREWARDS, Red.PVESPACETIMEPASSREWARDS, Red.PVESPACETIMESWEEP];
export const SCREEN = 'mainScene/prefabs/pveForgottenLand/pveForgottenLand';
/** All that a day brings there. */
export const SWEEPS_AGAIN = ['rift_sweeps1', 'rift_sweeps2', 'rift_sweeps3'] as const;
/** The chapter pays for every ten stars. */
const BAND = 10;
const BANDS = 3;

/** The forgotten land: chapters of levels, each of which is worth up to three stars. */
@ofPlayer
export class pveForgottenLandHelper {
  static pveRiftData: PveRiftData = {};
  /** The level that the player has chosen. */
  private static chosen: readonly [chapterId: number, lev: number] | null = null;
  private static flushTime = 0;
  /** Who waits for it to be told: cards ask whenever they are drawn, and a new day draws them many times over. */
  private static readonly hearers: (() => void)[] = [];
  /** The screen from which the player fights: the levels also stand on a map. */
  static home = SCREEN;

  static readonly isReachCondition = pveConStarHelper.isReachCondition;
  static readonly getRaceAndJobPriority = pveConStarHelper.getRaceAndJobPriority;

  // ---- What the server keeps

  static getSerData = (): PveRiftData => pveForgottenLandHelper.pveRiftData;

  static merge(delta: PveRiftData, isChange?: boolean): void {
    takeData(pveForgottenLandHelper.pveRiftData, delta, isChange);
    if (delta.chapterId || delta.lev) Invoke.Event.emit(Event.progress_fb_cracks);
    for (const red of REDS) ReminderProxy.changeValue(red);
    Invoke.Event.emit(Event.REFRESH_PVEST);
  }

  /** When the mode refreshes next, in milliseconds; 0 until `getList` was answered. */
  static getFlushTime = (): number => pveForgottenLandHelper.flushTime;

  static getList(params: object, callback: () => void): void {
    if (pveForgottenLandHelper.hearers.push(callback) > 1) return;
    Invoke.Net.request<{ flushTime: number }>('game.cracksHandler.getList', params, ({ code, result }) => {
      const hearers = pveForgottenLandHelper.hearers.splice(0);
      if (code !== 200 || !result) return;
      pveForgottenLandHelper.flushTime = result.flushTime;
      for (const hear of hearers) hear();
    });
  }

  // ---- Levels

  /** The furthest level that can be fought. */
  static getFrontier(): readonly [chapterId: number, lev: number] {
    const { chapterId = 1, lev = 1 } = pveForgottenLandHelper.pveRiftData;
    return [chapterId, lev];
  }

  static getChapterId(): readonly [chapterId: number, lev: number] {
    return pveForgottenLandHelper.chosen ?? pveForgottenLandHelper.getFrontier();
  }

  /** Without one, and once it is chosen, the furthest level is shown as it moves on. */
  static setChapterId(chapterId: number | null, lev = 1): void {
    const [chapter, last] = pveForgottenLandHelper.getFrontier();
    const isFurthest = chapterId === chapter && lev === last;
    pveForgottenLandHelper.chosen = chapterId === null || isFurthest ? null : [chapterId, lev];
  }

  static isOpen(chapterId: number, lev: number): boolean {
    const [chapter, last] = pveForgottenLandHelper.getFrontier();
    return chapterId < chapter || (chapterId === chapter && lev <= last);
  }

  static getLevels(chapterId: number): LevelEntry[] {
    const { dunStarMap = {} } = pveForgottenLandHelper.pveRiftData;
    return levelsOf(chapterId).map((row) => {
      const { lev, unit_id, fighting_power, dun_id } = row;
      const isOpen = pveForgottenLandHelper.isOpen(chapterId, lev);
      return { row, lev, unit_id, fighting_power, star: dunStarMap[dun_id] ?? 0, isOpen };
    });
  }

  // ---- Rewards

  static getStarByChapterId(chapterId: number): number {
    return pveForgottenLandHelper.pveRiftData.chapterStarMap?.[chapterId] ?? 0;
  }

  static getStarRewardByChapterId(chapterId: number, stars: number): BandState {
    const claimed = pveForgottenLandHelper.pveRiftData.chapterStarRewardRecordMap?.[chapterId] ?? {};
    if (claimed[stars]) return BandState.claimed;
    return pveForgottenLandHelper.getStarByChapterId(chapterId) >= stars ? BandState.claimable : BandState.unreached;
  }

  /** 1 if a star reward waits in the chapter, or in any. */
  static getRewardsDataRed(chapterId?: number): 0 | 1 {
    const { chapterStarMap = {}, chapterStarRewardRecordMap = {} } = pveForgottenLandHelper.pveRiftData;
    const isWaiting = (id: number | string): boolean => {
      const reached = Math.min(BANDS, Math.floor((chapterStarMap[Number(id)] ?? 0) / BAND));
      return reached > Object.keys(chapterStarRewardRecordMap[Number(id)] ?? {}).length;
    };
    return (chapterId === undefined ? Object.keys(chapterStarMap) : [chapterId]).some(isWaiting) ? 1 : 0;
  }

  /** 1 if the reward for the whole chapter was taken, 0 if it waits, -1 while the last level isn't won. */
  static getChapterRewardChapterId(chapterId: number): -1 | 0 | 1 {
    const { chapterRewardRecordMap = {}, dunStarMap = {} } = pveForgottenLandHelper.pveRiftData;
    if (chapterRewardRecordMap[chapterId]) return 1;
    const last = Invoke.Config.getRowAttr('fb_cracks_chapter', 'chapter_id', chapterId, 'max_lev');
    const level = levelOf(chapterId, last ?? 0);
    return level && (dunStarMap[level.dun_id] ?? 0) > 0 ? 0 : -1;
  }

  /** How many chapters have such a reward waiting. */
  static getPassRewardsDataRed(): number {
    const [chapterId] = pveForgottenLandHelper.getFrontier();
    const chapters = Array.from({ length: chapterId }, (_, i) => i + 1);
    return chapters.filter((id) => pveForgottenLandHelper.getChapterRewardChapterId(id) === 0).length;
  }

  static chapterReward(request: { chapterId: number }, callback: (rewards: ItemAmount[]) => void): void {
    ask<{ rewards?: ItemAmount[]; rewardData?: ItemAmount[] }>('game.cracksHandler.chapterReward', request, (result) =>
      callback(result.rewards ?? result.rewardData ?? []),
    );
  }

  /** Claims every star reward of the chapter that is reached; `starCount` 0 stands for all. */
  static chapterStarReward(
    request: { chapterId: number; starCount: number },
    callback: (rewards: ItemAmount[]) => void,
  ): void {
    ask<{ rewardData: ItemAmount[] } | undefined>('game.cracksHandler.chapterStarReward', request, (result) => {
      if (result) callback(result.rewardData);
    });
  }
}

battleModes[BATTLE_SCENE.PVE_PLANE] = {
  start({ pveSceneParam: { pveSubType, pveFloor } = {} }, failed) {
    Constants.PveSTChapterId = pveSubType ?? null;
    Constants.PveSTLevId = pveFloor ?? null;
    askOr('game.cracksHandler.battle', { chapterId: pveSubType, lev: pveFloor }, undefined, failed);
  },

  end({ uuid, mapId }, settled, failed) {
    askOr<Settlement>('game.cracksHandler.battleEnd', { uuid, mapId }, ({ result }) => settled(result!), failed);
  },

  back(_place, _settlement, done) {
    openWanted(pveForgottenLandHelper.home, 'TopFullScreen', done);
  },
};

bringStars(BATTLE_SCENE.PVE_PLANE, (chapterId, lev) => levelOf(chapterId, lev)?.cond_info);
modeStates[BATTLE_SCENE.PVE_PLANE] = (changed) => {
  const until = pveForgottenLandHelper.getFlushTime();
  if (until <= Invoke.userData.getServerTime()) pveForgottenLandHelper.getList({}, changed);
  return { level: pveForgottenLandHelper.getFrontier().join('-'), until: until || undefined, timeKeys: SWEEPS_AGAIN };
};

/** What calls the player, to the list of levels or to their map, does so once they are open. */
export const ifOpen = (count: () => number) => () =>
  UnlockManager.getInstance().isUnlockByCfgId(FEATURE) ? count() : 0;
ReminderProxy.registerCommand(
  Red.PVESPACETIMEREWARDS,
  ifOpen(() => pveForgottenLandHelper.getRewardsDataRed()),
);
ReminderProxy.registerCommand(Red.PVESPACETIMEPASSREWARDS, ifOpen(pveForgottenLandHelper.getPassRewardsDataRed));
unlockProgress(Event.progress_fb_cracks, () => ({ fb_cracks: [...pveForgottenLandHelper.getFrontier()] }));
onUserData('pveRiftData', pveForgottenLandHelper.merge);
onUserData('planeData', pveForgottenLandHelper.merge);

/*
 * Holds the rules of thunder space: which boss and floors are on, how many challenges are left,
 * what grade a sweep gets, and the requests to the server. Everything is derived on demand from
 * the player's record and the config tables, so nothing has to be kept in step. Importing the
 * module also hooks the mode into the battle flow, the list of mode states and the reminders. A
 * battle goes through start, end and back in that table, and its end is announced by an event.
 */
import type { ItemAmount } from '@/bag/ItemAmount';
import { battleModes, type PlayedBattle, type Settlement } from '@/battle/battleModes';
import { gradeOf } from '@/battle/ui/results/grades';
import { AppConst } from '@/core/AppConst';
import { BATTLE_SCENE } from '@/core/BattleGNS';
import { EventKeyEnum as Event } from '@/core/EventKeyEnum';
import { Invoke } from '@/core/services';
import type { CurEmbattleParam } from '@/formation/EmbattleParam';
import { ask, askOr } from '@/net/ask';
import { ReminderProfessionType as Red } from '@/player/ReminderProfessionType';
import { ReminderProxy } from '@/player/ReminderProxy';
import { UnlockManager } from '@/player/UnlockManager';
import { getLocalRankList, type RankListResult } from '@/rankings/rankList';
import { RankType } from '@/rankings/rankTypes';
import { openWanted } from '@/ui/screens/openScreen';
import { userRecord } from '../hub/modeRecord';
import { modeStates } from '../hub/timedModes';

/**
 * Makes the rows of these tables typed wherever Config is asked for them by name.
 */
declare module '@/core/tables' {
  interface Tables {
    thunderSpace: ThunderBossConfig & { cycle_id: number };
    thunderSpaceFloor: ThunderFloorEntry;
    thunderSpaceConfig: { id: string; value: readonly number[] };
  }
}

declare module '@/player/userInfo' {
  interface UserInfo {
    thunderSpaceData: ThunderSpaceData;
  }
}

/** The boss of a cycle. */
export interface ThunderBossConfig {
  /** A unit. */
  hero_id: number;
  name: string;
  recom_hero: readonly (number | '')[];
  recom_formation: readonly number[];
  qualitiesDes1: string;
  qualitiesDes2: string;
  icon: string;
  skill: readonly number[];
  week_buff_des: string;
}

/**
 * A floor of one cycle. Its place in the order is floor, while fb_id is what the server gets when
 * a battle starts or records are asked for.
 */
export interface ThunderFloorEntry {
  cycle_id: number;
  floor: number;
  npc_group: number;
  job_limit: readonly number[] | '';
  des: string;
  first_reward: readonly ItemAmount[];
  /** What a battle of that grade brings. */
  challenge_reward: readonly (ItemAmount & { score: number })[];
  floor_buff_des: readonly string[] | '';
  fb_id: number;
}

/**
 * All fields may be missing, so each reader brings its own default: no challenges used, floor 1 to
 * come.
 */
interface ThunderSpaceData {
  seasonId?: number;
  /** By cycle: the floor to clear next, and the fewest rounds. */
  floorDataMap?: Record<number, { curFloor?: number; minRound?: number }>;
  challengeCount?: number;
  totalBattleWinCount?: number;
}

/** The clear of a floor that stands out in some way. */
export interface ThunderRecordEntry {
  userId: number;
  type: number;
  verifyValue: number;
  battleUuid?: string;
}

const FEATURE = 213;
const CYCLES = 4;
/**
 * The rounds assumed where no battle of the cycle has been counted yet.
 */
const SLOW = 5;
const SCENE = BATTLE_SCENE.PVE_THUNDERSPACE;
const SCREEN = 'mainScene/prefabs/pveThunderSpace/pveThunderSpacePrefab';
const ROUTES = 'game.thunderSpaceHandler.';

/**
 * The callback refreshes what hangs on the record: the reminder and the displays of battle
 * numbers.
 */
const record = userRecord('thunderSpaceData', () => {
  ReminderProxy.changeValue(Red.pveThunderSpace);
  Invoke.Event.emit(Event.REFRESH_PVEBATTLENUM);
});

/**
 * The first number of a setting, or 0 if the row or its value is missing; for the daily total that
 * means no challenges at all.
 */
export const thunderSetting = (id: string): number =>
  Number(Invoke.Config.getRowAttr('thunderSpaceConfig', 'id', id, 'value')?.[0] ?? 0);

/** Thunder space: four bosses take turns by the season, each behind floors that are graded by their rounds. */
export class pveThunderSpaceHelper {
  /**
   * Seasons map to cycles 1 to 4: season 5 gives 1, season 6 gives 2. Season 8 leaves a remainder
   * of 0, which || turns into 4; a missing season ends up at 4 as well.
   */
  static getCurCycleId = (): number => (record.seasonId ?? 0) % CYCLES || CYCLES;

  static getBossConfig = (): ThunderBossConfig | null => bossOf(pveThunderSpaceHelper.getCurCycleId());
  /**
   * The remainder is taken before adding 1, so 2 leads to 3 and 4 wraps round to 1.
   */
  static getNextBossConfig = (): ThunderBossConfig | null =>
    bossOf((pveThunderSpaceHelper.getCurCycleId() % CYCLES) + 1);

  static getFbFloorType = (cycle: number): ThunderFloorEntry[] =>
    Invoke.Config.getRowInfos('thunderSpaceFloor').filter(({ cycle_id }) => cycle_id === cycle);

  /** The floor to clear next. */
  static getCurFloor = (): number => record.floorDataMap?.[pveThunderSpaceHelper.getCurCycleId()]?.curFloor ?? 1;

  // ---- Challenges and sweeps

  static getDayTotal = (): number => thunderSetting('challenge_day_num');
  /**
   * Never below 0, even if more was used than the current total allows; callers compare with
   * exactly 0.
   */
  static getChallengesLeft = (): number =>
    Math.max(0, pveThunderSpaceHelper.getDayTotal() - (record.challengeCount ?? 0));

  /**
   * A sweep needs a cleared floor as well as a challenge, so a new player gets no dot.
   */
  static getSweepDataRed = (): 0 | 1 =>
    pveThunderSpaceHelper.getCurFloor() > 1 && pveThunderSpaceHelper.getChallengesLeft() > 0 ? 1 : 0;

  /** Sweeps bring what the player's best battle would. */
  static getSweepScore(): number {
    // Takes the fewest rounds within the current cycle, whichever floor they came from.
    const { minRound = SLOW } = record.floorDataMap?.[pveThunderSpaceHelper.getCurCycleId()] ?? {};
    return gradeOf('thunderSpaceScore', minRound);
  }

  // ---- Requests

  static sweep(done: (rewards: ItemAmount[]) => void): void {
    // Without a result the callback is not called at all, so no empty reward window opens; a
    // result that lacks the list counts as no rewards.
    ask<{ rewardArr?: ItemAmount[] }>(`${ROUTES}sweep`, {}, (result) => result && done(result.rewardArr ?? []));
  }

  static getBattlePassRecord(fbId: number, done: (records: ThunderRecordEntry[]) => void): void {
    // Here a missing result does reach the callback, as an empty list, which lets the popup say
    // that there are no records.
    ask<{ recordMap?: Record<string, ThunderRecordEntry> }>(`${ROUTES}getBattlePassRecord`, { fbId }, (result) =>
      done(Object.values(result?.recordMap ?? {})),
    );
  }

  static requestRank123(done: (ranking: RankListResult) => void): void {
    getLocalRankList({ type: RankType.thunderSpace, count: 3 }, done);
  }
}

const thunder = pveThunderSpaceHelper;

/**
 * Declared after the class that uses it, which works because the class calls it only from inside
 * its functions, once the module has loaded.
 */
const bossOf = (cycle: number): ThunderBossConfig | null => Invoke.Config.getRowInfo('thunderSpace', 'cycle_id', cycle);

battleModes[SCENE] = {
  // The floor's fb_id travels as pveSubType through the line-up; without scene parameters it falls
  // back to 0.
  start({ pveSceneParam: { pveSubType: fbId = 0 } = {} }: CurEmbattleParam, failed) {
    askOr(`${ROUTES}challenge`, { fbId }, undefined, failed);
  },
  end({ uuid, mapId }: PlayedBattle, settled, failed) {
    // The event goes out before the battle is settled, so the screen can ask for the ranking
    // again. A failed request takes the other path and announces nothing.
    const done = ({ result }: { result?: Settlement }): void => {
      Invoke.Event.emit(Event.PVETHUNDERSPACE_END);
      settled(result ?? {});
    };
    askOr<Settlement>(`${ROUTES}endChallenge`, { uuid, mapId }, done, failed);
  },
  back(_place, _settlement, done) {
    openWanted(SCREEN, 'TopFullScreen', done);
  },
};

// A function, so that each call reads the tries as they are then.
modeStates[SCENE] = () => ({ tries: { free: thunder.getDayTotal(), used: record.challengeCount ?? 0 } });

// No dot in the international version or while the feature is locked; otherwise the sweep decides.
ReminderProxy.registerCommand(Red.pveThunderSpace, () =>
  !AppConst.isIntlVersion() && UnlockManager.getInstance().isUnlockByCfgId(FEATURE) ? thunder.getSweepDataRed() : 0,
);

/*
 * Holds what the client knows of the simulated arena and turns it into units, tasks, requests and
 * battles. Screens read the run through getState, which returns the activity data kept by
 * ActivityHelper, and getHero builds an arena unit from an activity row and the player's chosen
 * skills. Ranking requests go through ActivityHelper, the others through sendMsg, told apart by
 * mode or buy. Importing the module also has effects: it registers two red dot counters and, under
 * one battle scene, the hooks that supply the units and start, settle, give up or leave a battle.
 */
import { battleModes, type Settlement } from '@/battle/battleModes';
import { BATTLE_SCENE } from '@/core/BattleGNS';
import { Invoke } from '@/core/services';
import { CurEmbattleMgr } from '@/formation/CurEmbattleMgr';
import { heroInfo } from '@/formation/EmbattleHeroInfo';
import { ActivityHelper, ActivityType } from '@/timed/ActivityHelper';
import { countActivity } from '@/timed/activityDots';
import { type ActivityReply, type ActivityResult, type RankEntry, sendMsg } from '@/timed/activityRequests';
import { activityRows } from '@/timed/activityRows';
import '@/formation/enemyLineUp';
import type { ItemAmount } from '@/bag/ItemAmount';
import { lineUpModes } from '@/formation/lineUpModes';
import { ofPlayer } from '@/net/loginData';
import { ReminderProfessionType as Red } from '@/player/ReminderProfessionType';
import { ReminderProxy } from '@/player/ReminderProxy';
import type { RankRewardBand } from '@/rankings/rankList';

export interface ArenaConfig {
  /** How many units a run begins with, and how many of them may be of the rare races. */
  start_hero_num: number;
  start_hero_elite_num: number;
  max_battle_time: number;
  /** The price of each ticket of a day. */
  daily_ticket_buy_cost: readonly ItemAmount[];
}

export interface ArenaTask {
  eventid: number;
  quest_id: number;
  quest_type: number;
  /**
   * The progress at which the task counts as done; getTasks also caps the displayed progress here.
   */
  quest_num: number;
  quest_param: number;
  reward: readonly ItemAmount[];
  text: string;
  /** 1 for those of a day. */
  cycle_type: number;
}

declare module '@/core/tables' {
  interface Tables {
    event_simulate_arena_config: ArenaConfig & { id: number };
    event_simulate_arena_skill: { id: number; plot: number; hero_id: readonly number[] };
    event_simulate_arena_reward: { id: number; win: number; reward: readonly ItemAmount[] };
    event_simulate_arena_rank: RankRewardBand & { eventid: number };
    event_simulate_arena_quest: ArenaTask;
  }
}

/** What a run waits for. */
export enum ArenaStep {
  /**
   * The order matters: simulatePrefab compares these values with the positions of its five panels,
   * so enter (0) shows the first and end (4) the last. A new step needs a panel at the same
   * position.
   */
  enter,
  start,
  battle,
  pick,
  end,
}

interface ArenaState {
  step: ArenaStep;
  battleCount: number;
  /**
   * Counts against the length of daily_ticket_buy_cost, see getTicketsLeft.
   */
  buyCount: number;
  /**
   * Also tells the round: the next battle is totalWinCount + 1, and the last one is reached at
   * max_battle_time - 1.
   */
  totalWinCount: number;
  point: number;
  /** The units that are offered, in three groups. */
  heroTeamMap: Record<string, readonly number[]>;
  /** The units of the run, the latest last. */
  battleList: readonly number[];
  /**
   * Unit id, then slot (1 to 3), to the chosen skill. A missing entry falls back to a default in
   * getHero.
   */
  skillMap: Record<string, Record<string, number>>;
  /**
   * Progress by quest_id; a task without an entry stands at 0.
   */
  taskMap: Record<string, number>;
  /**
   * The quest_id of each task whose reward has been taken.
   */
  exchangeArr: readonly number[];
  /** The next opponent. */
  enemy: { npcId: number; formationId: number; heroIdList: readonly number[] };
  /** The most points of a run. */
  best: number;
}

declare module '@/timed/activityTypes' {
  interface ActivityKinds {
    [ActivityType.simulate]: { state: ArenaState };
  }
}

export interface ArenaHero {
  id: number;
  heroId: number;
  level: number;
  syncLevel: number;
  star: number;
  skin: number;
  combat: number;
  /** The chip skills of the three slots. */
  skill: number[];
}

/**
 * Keyed from 1 like heroTeamMap, while the panel counts its groups from 0.
 */
type Picked = Record<1 | 2 | 3, readonly number[]>;
type Ranking = { rankList?: RankEntry[]; rank?: number; integral?: number; integral2?: number };

const TYPE = ActivityType.simulate;
/** No run begins so long before the end of the activity. */
const LAST_HOURS = 7_200_000;
const SCENE = BATTLE_SCENE.SIMULATE_ARENA;
const SLOTS = [1, 2, 3];
/** What the server is asked for beside tickets and the reward of a run. */
const MODE = { battle: 1, settle: 2, select: 3, skill: 4, receive: 5 } as const;
export const BUY = { enter: 0, ticket: 1, reward: 2 } as const;

/** The simulated arena: runs of battles with units that it lends. */
@ofPlayer
export class simulateHelper {
  /**
   * Overwritten by each requestRank reply and empty until the first one. The top three request
   * leaves it alone.
   */
  private static ranking: Ranking = {};

  /**
   * Reads row 1 whatever the activity, and relies on that row being there.
   */
  static getConfigData(): ArenaConfig {
    return Invoke.Config.getRowInfo('event_simulate_arena_config', 'id', 1)!;
  }

  /**
   * Gives an empty object while there is no data for the activity. That is why the result is
   * partial and readers supply their own defaults.
   */
  static getState(activityId: number): Partial<ArenaState> {
    return ActivityHelper.getActivityData(TYPE, activityId) ?? {};
  }

  /** One of the units that the arena lends, with the chips that the player has chosen. */
  static getHero(activityId: number, id: number): ArenaHero {
    const row = activityRows(activityId, 'event_simulate_arena_hero').find(({ hero_id }) => hero_id === id);
    // An id without a row still gives a usable unit: level 1, star 0 and combat 0.
    const { level = 1, star = 0, power = 0 } = row ?? {};
    const chosen = simulateHelper.getState(activityId).skillMap?.[id];
    // For each slot the player's choice comes first, then the first skill offered there, then 0.
    // With only slot 2 chosen, slots 1 and 3 show their first offered skills. The result is
    // indexed from 0, so slot 1 is skill[0].
    const skill = SLOTS.map((slot) => chosen?.[slot] ?? simulateHelper.getSkills(activityId, slot)[0] ?? 0);
    return { id, heroId: id, level, syncLevel: 0, star, skin: 0, combat: power, skill };
  }

  static getSimulateHeroList(activityId: number): ArenaHero[] {
    return (simulateHelper.getState(activityId).battleList ?? []).map((id) => simulateHelper.getHero(activityId, id));
  }

  /** The chip skills that are offered for a slot. */
  static getSkills(activityId: number, slot: number): readonly number[] {
    return activityRows(activityId, 'event_simulate_arena_skill').find(({ plot }) => plot === slot)?.hero_id ?? [];
  }

  static isClosing = (activityId: number): boolean => ActivityHelper.isEnded(activityId, LAST_HOURS);

  static getTicketsLeft(activityId: number): number {
    const { buyCount = 0 } = simulateHelper.getState(activityId);
    // With three prices and one ticket bought, two are left; the floor keeps a higher buyCount
    // from giving a negative number.
    return Math.max(0, simulateHelper.getConfigData().daily_ticket_buy_cost.length - buyCount);
  }

  static getRewards(activityId: number) {
    return activityRows(activityId, 'event_simulate_arena_reward');
  }

  // ---- Requests

  static send(activityId: number, buy: number, done: (reply: ActivityReply) => void): void {
    // Carries buy, one of the BUY values, and no mode, unlike the requests below.
    sendMsg(TYPE, { activityId, buy }, done);
  }

  static simulatedDuelSetSkill(
    args: { activityId: number; heroId: number; id: number; skillId: number },
    done: () => void,
  ): void {
    sendMsg(TYPE, { ...args, mode: MODE.skill }, done);
  }

  /** Takes the units that were picked from each group. */
  static simulatedDuelSelect(args: { activityId: number; teamMap: Picked }, done: () => void): void {
    sendMsg(TYPE, { ...args, mode: MODE.select }, done);
  }

  static simulatedDuelReceive(
    args: { activityId: number; questId: number },
    done: (reply: { result: ActivityResult }) => void,
  ): void {
    sendMsg(TYPE, { ...args, mode: MODE.receive }, done);
  }

  static requestRank123(activityId: number, done: (reply: { result: Ranking }) => void): void {
    ActivityHelper.requestRank123(TYPE, activityId, 3, done);
  }

  static requestRank(activityId: number, done: () => void): void {
    ActivityHelper.requestRank123(TYPE, activityId, null, ({ result }) => {
      // Stored before done runs, because the caller's callback reads it back with
      // getBossChallengeRankData.
      simulateHelper.ranking = result;
      done();
    });
  }

  static getBossChallengeRankData(): Ranking {
    return simulateHelper.ranking;
  }

  // ---- Battles

  static goEmbattle(activityId: number): void {
    const { enemy } = simulateHelper.getState(activityId);
    // Without a known opponent there is nothing to line up against, so the call does nothing.
    if (!enemy) return;
    const sum = ActivityHelper.getActivitySum(activityId) ?? 0;
    // The hooks at the end of the module read the activity id out of simulateInfo, so it has to be
    // set here.
    CurEmbattleMgr.goEmbattle({
      battleScene: SCENE,
      simulateInfo: { activityId, sum, enemyEmbattleInfos: [enemy] },
    });
  }

  // ---- Tasks and red dots

  static getTasks(activityId: number) {
    const { taskMap = {}, exchangeArr = [] } = simulateHelper.getState(activityId);
    return activityRows(activityId, 'event_simulate_arena_quest', 'eventid').map((task) => {
      // Capped at the target: with quest_num 5, a progress of 7 gives 5 and is done, while 3 stays
      // 3 and is not.
      const num = Math.min(taskMap[task.quest_id] ?? 0, task.quest_num);
      const isDone = num >= task.quest_num;
      const isReceived = isDone && exchangeArr.includes(task.quest_id);
      // isAchieve means that the reward can be taken now. It turns false once the quest_id is in
      // exchangeArr, so a task is never both isAchieve and isReceived.
      return { ...task, num, isReceived, isAchieve: isDone && !isReceived };
    });
  }

  static hasTask(activityId: number): boolean {
    return simulateHelper.getTasks(activityId).some(({ isAchieve }) => isAchieve);
  }

  static refreshReds(): void {
    for (const red of [Red.Simulate, Red.SimulateTask]) ReminderProxy.changeValue(red);
  }
}

// hasTask is handed over as a bare function. This works because it refers to the class by name and
// not through "this".
countActivity(Red.SimulateTask, simulateHelper.hasTask);
countActivity(
  Red.Simulate,
  (activityId) => {
    // Any step but enter lights the dot, even near the end of the activity. At enter it takes a
    // positive battleCount and an activity that is not closing: a count of 2 lights it, but once
    // closing only a task to collect does.
    const { step = ArenaStep.enter, battleCount = 0 } = simulateHelper.getState(activityId);
    // A run that was left waits to be gone on with.
    const isWaiting = step !== ArenaStep.enter || (battleCount > 0 && !simulateHelper.isClosing(activityId));
    return isWaiting || simulateHelper.hasTask(activityId);
  },
  ActivityType.simulate,
);

// Lines up the units of the run, with their arena level and star, for this scene. simulateInfo
// must be present, as goEmbattle provides it.
lineUpModes.broughtUnits[SCENE] = ({ simulateInfo }) =>
  simulateHelper
    .getSimulateHeroList(simulateInfo!.activityId)
    .map(({ id, level, star, combat }) => heroInfo({ id, idAlias: String(id), level, star, combat }));

battleModes[SCENE] = {
  start({ simulateInfo }, failed) {
    sendMsg(TYPE, { activityId: simulateInfo!.activityId, mode: MODE.battle }, () => {}, failed, true);
  },

  end({ mapId, place }, settled, failed) {
    const { activityId } = place.simulateInfo!;
    const answered = ({ result }: { result: Settlement }): void => {
      // The battle gets its result first, then the dots are counted again, since a settled battle
      // can change the step and the tasks.
      settled(result);
      simulateHelper.refreshReds();
    };
    sendMsg<Settlement>(TYPE, { activityId, mode: MODE.settle, mapId }, answered, failed);
  },

  /** Ends the run like a defeat. */
  giveUp({ simulateInfo }, done, failed) {
    const { activityId } = simulateInfo!;
    const answered = (): void => {
      done([]);
      simulateHelper.refreshReds();
    };
    // Uses the same mode as a normal settlement, but with bGiveUp in place of a mapId. The caller
    // gets an empty list instead of the reply's result.
    sendMsg(TYPE, { activityId, mode: MODE.settle, bGiveUp: true }, answered, failed);
  },

  back({ simulateInfo }, _settlement, done) {
    // Leads back to the activity's own screen; the settlement is not needed for that.
    ActivityHelper.openUIByActivityId(simulateInfo!.activityId);
    done();
  },
};

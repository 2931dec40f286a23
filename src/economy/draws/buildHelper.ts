import { explained, type ItemAmount } from '@/bag/ItemAmount';
import { EventKeyEnum } from '@/core/EventKeyEnum';
import { EventManager } from '@/core/EventManager';
import { Invoke } from '@/core/services';
import { TimeTool } from '@/core/TimeTool';
import { ofPlayer } from '@/net/loginData';
import { afterLogin } from '@/net/loginSteps';
import { getOpenServerDay } from '@/net/openServer';
import type { RouteResponse } from '@/net/protocol/SocketClient';
import { asToastPrefab } from '@/player/asToastPrefab';
import { JumpManager } from '@/player/JumpManager';
import { onJumpCommand } from '@/player/jumpRules';
import { ReminderProfessionType as Red } from '@/player/ReminderProfessionType';
import { ReminderProxy } from '@/player/ReminderProxy';
import { ActivityHelper, ActivityType } from '@/timed/ActivityHelper';
import { drawBonuses } from './drawBonuses';
import type { DrawArgs, DrawnEntry, DrawPoolRecord } from './drawTypes';

declare module '@/core/tables' {
  interface Tables {
    /** Which pilots the advanced pool favours, one after the other. */
    summonPilotUp: { id: number; day: number; item: readonly ItemAmount[] };
    /** The chances of the pilot pools, in hundredths of a percent. */
    summonPilotReward: { id: number; item: readonly ItemAmount[]; per: number };
    summonPoint: { id: string; value: readonly number[] };
    /** The sign-in of draws, by day. */
    k_smoke: { id: number; reward: readonly ItemAmount[] };
  }
}

declare module '@/player/userInfo' {
  interface UserInfo {
    /** The last day of the draws' sign-in that was claimed. */
    kDrawDay: number;
    /** What draws have earned towards a point draw. */
    pointSummonPoint: number;
    drawData: Record<string, DrawPoolRecord>;
  }
}

declare module '@/timed/activityTypes' {
  interface ActivityKinds {
    [ActivityType.limitBuild]: { state: DrawActivityState };
  }
}

/** What the server keeps of a player in a pool that runs as an activity. */
export interface DrawActivityState {
  totalCount: number;
  /** The rewarded numbers of draws that were claimed. */
  exchangeMap: Record<string, unknown>;
  /** Draws since the last guarantee, and how many of them there were; likewise for the second kind. */
  count: number;
  countIndex: number;
  count2: number;
  countIndex2: number;
  /** Diamond draws of today. */
  diamondCount: number;
  freeTime: number;
  /** How often each pack was bought, and each exchange made. */
  buyLimitMap: Record<string, number>;
  exchangeLimitMap: Record<string, number>;
  /** What the player wishes for, by its place among the guarantees; -1 for nothing. */
  dropIndex: number;
}

/** The jumps to the recruitment. */
const [DRAWS, RELIC_DRAWS] = [10, 60];

/** The tabs of the recruitment, for those who open it on one of them. */
export enum buildEnmu {
  null = -1,
  advanceBuild,
  attributeBuild,
  firendBuild,
  limitBuild,
  pilotBuild,
  wishBuild,
  guangWishBuild,
}

export const Pool = { senior: 1, friend: 2, pilot: 9, advancedPilot: 10 } as const;
/** One for each element. */
export const ELEMENT_POOLS = [11, 12, 13, 14, 15] as const;

export interface DrawResult {
  data: DrawPoolRecord;
  rewards?: DrawnEntry[];
  /** What element pools give on top. */
  rewards2?: DrawnEntry[];
}

export interface BlessingInfo {
  blessingValue: number;
  blessingMax: number;
  /** How many blessings are left. */
  leftTime: number;
}

type Then<T> = (reply: RouteResponse<T> & { result: T }) => void;

const HANDLER = 'game.luckyDrawHandler.';
const ENERGY = 4;

/** After every draw, since tickets and free draws may be used up. */
const DRAW_REDS = [Red.BuildFirendEnable10, Red.BuildFirendFree, Red.BuildHighFree, Red.BuildHigh10, Red.BuildHigh100];
const PILOT_REDS: Record<number, readonly Red[]> = {
  [Pool.pilot]: [Red.BuildPilotNormal, Red.BuildPilotTenNormal, Red.PILOTBAG_ALLREMINDER],
  [Pool.advancedPilot]: [Red.BuildPilotAdvance, Red.BuildPilotTenAdvance, Red.PILOTBAG_ALLREMINDER],
};

const recount = (reds: readonly Red[], params?: unknown): void => {
  for (const red of reds) ReminderProxy.changeValue(red, params);
};

/** Only success calls back; every other code is told to the player, and then `fail` runs. */
function ask<T>(route: string, data: object, then: Then<T>, fail?: () => void): void {
  Invoke.Net.request<T>(route, data, (reply) => {
    if (reply.code === 200) then({ ...reply, result: reply.result ?? ({} as T) });
    else fail?.();
  });
}

/**
 * The standard draw pools: what the server keeps of the player in them, and every request that they know.
 *
 *     buildHelper.operation({ id: Pool.senior, num: 10 }, ({ result }) => this.showCards(result.rewards));
 */
@ofPlayer
export class buildHelper {
  private static buildDatas: Record<string, DrawPoolRecord> = {};
  private static fetchedAt = 0;
  private static buildPilotNormalFirst = true;
  private static buildPilotAdvanceFirst = true;
  private static pilotType: 0 | 1 = 0;
  private static jumpBuildType = buildEnmu.null;
  /** The stars that each unit had reached when its news were last shown. */
  private static heroStarMap: Record<string, number> | null = null;

  // ---- Requests

  static getMsg(callback?: Then<{ drawData: Record<string, DrawPoolRecord> }>): void {
    ask<{ drawData: Record<string, DrawPoolRecord> }>(`${HANDLER}getMsg`, {}, (reply) => {
      buildHelper.buildDatas = reply.result.drawData ?? {};
      buildHelper.fetchedAt = Invoke.userData.getServerTime();
      recount(DRAW_REDS, '');
      recount([Red.BuildHighBless]);
      Invoke.Event.emit(EventKeyEnum.BUILD_PILOTREFRESH);
      callback?.(reply);
    });
  }

  /** Draws from a pool, once or ten times. */
  static operation(args: DrawArgs, callback: Then<DrawResult>, fail?: () => void): void {
    ask<DrawResult>(
      `${HANDLER}operation`,
      args,
      (reply) => {
        buildHelper.setBuildDataById(args.id, reply.result.data);
        recount(DRAW_REDS, '');
        recount([Red.BuildHighBless, Red.BuildAttribute]);
        Invoke.Event.emit(EventKeyEnum.updateData);
        Invoke.Event.emit(EventKeyEnum.VARKONUPDATEUPSTAR, 'updateBuildHero');
        recount([Red.MainHeroStarUpByAllHeroIdAlias]);
        const pilots = PILOT_REDS[args.id];
        if (pilots) {
          recount(pilots);
          Invoke.Event.emit(EventKeyEnum.BUILD_PILOTREFRESH);
        }
        callback(reply);
      },
      fail,
    );
  }

  /** Sets the wishes. */
  static lucky(wishes: { id: number; heroList: readonly number[] }, callback: Then<DrawResult>): void {
    ask<DrawResult>(`${HANDLER}lucky`, wishes, (reply) => {
      buildHelper.setBuildDataById(wishes.id, reply.result.data);
      callback(reply);
    });
  }

  /** Turns a full blessing into a unit. */
  static blessing(wish: { id: number; heroId: number }, callback: Then<DrawResult>): void {
    ask<DrawResult>(`${HANDLER}blessing`, wish, (reply) => {
      buildHelper.setBuildDataById(wish.id, reply.result.data);
      recount([Red.BuildHighBless]);
      callback(reply);
    });
  }

  static pointDraw(draws: { num: number }, callback: Then<{ rewardArr?: ItemAmount[] }>): void {
    ask<{ rewardArr?: ItemAmount[] }>(`${HANDLER}pointDraw`, draws, (reply) => {
      callback(reply);
      recount([Red.BuildHighBless]);
    });
  }

  static buildSign(callback: Then<{ rewardArr?: ItemAmount[] }>): void {
    ask<{ rewardArr?: ItemAmount[] }>('game.userHandler.kDrawReceive', {}, (reply) => {
      recount([Red.buildBuild]);
      callback(reply);
    });
  }

  static replaceHero(data: object, callback: Then<object>): void {
    ask('game.assemblyCenterHandler.replaceHero', data, callback);
  }

  static preReplaceHero(data: object, callback: Then<object>): void {
    ask('game.assemblyCenterHandler.preReplaceHero', data, callback);
  }

  // ---- Pools

  static isKnown(): boolean {
    return buildHelper.fetchedAt > 0;
  }

  /** Whether the pools were fetched since the last daily reset. */
  static isOfToday(): boolean {
    return buildHelper.isKnown() && TimeTool.isSameDayByRefresh(buildHelper.fetchedAt);
  }

  /** Nothing before the first fetch. */
  static getBuildDataById(id: number): DrawPoolRecord | undefined {
    return buildHelper.buildDatas[id];
  }

  static setBuildDataById(id: number, record: DrawPoolRecord | undefined): void {
    if (record) buildHelper.buildDatas[id] = record;
  }

  static buildBlessingInfo(): BlessingInfo {
    const { blessingValue = 0, blessingCount = 0 } = buildHelper.getBuildDataById(Pool.senior) ?? {};
    const row = Invoke.Config.getRowInfo('summonPlus', 'id', Pool.senior, true);
    if (!row || !buildHelper.getBuildDataById(Pool.senior)) return { blessingValue: 0, blessingMax: 0, leftTime: 0 };
    const { summonplus_extratri: needs, summonplus_basictime, summonplus_extratime, summonplus_extralimit } = row;
    const hasMore = Invoke.syncData.getSyncMinLevel() >= summonplus_extralimit;
    const allowed = summonplus_basictime + (hasMore ? summonplus_extratime : 0);
    return {
      blessingValue,
      blessingMax: needs[blessingCount] ?? needs.at(-1) ?? 0,
      leftTime: Math.max(0, allowed - blessingCount),
    };
  }

  /** The free senior draws of a day. */
  static getBuildHighFreeTotal(): number {
    return Number(hasDailyDraw()) + drawBonuses.getClubAddBuildHighFree();
  }

  static getBuildHighFreeUse(): number {
    return Number(hasDailyDraw() && isDailyDrawUsed(Pool.senior)) + drawBonuses.getClubUseBuildHighFree();
  }

  /** Whether the friend pool still has its free draw of the day. */
  static isFriendFree(): boolean {
    if (!Invoke.Config.getRowAttr('summon', 'id', Pool.friend, 'freedelay', true, true)) return false;
    return !isDailyDrawUsed(Pool.friend);
  }

  /** Whether the player has the tickets for ten draws. */
  static getTenCostRed(id: number): number {
    const cost = Invoke.Config.getRowAttr('summon', 'id', id, 'ten_costitem', true, true)?.[0];
    return Number(Boolean(cost) && Invoke.Bag.getPropertyCount(cost!.id) >= cost!.num);
  }

  /** Whether a number of draws in the activity has a reward that waits. */
  static getLimitBuildGiftRed(activityId?: number): number {
    const sum = activityId && ActivityHelper.getActivitySum(activityId);
    if (!sum) return 0;
    const { type = ActivityType.limitBuild } = ActivityHelper.getActivityInfoById(activityId) ?? {};
    const { totalCount = 0, exchangeMap = {} } =
      ActivityHelper.getActivityData(type as ActivityType.limitBuild, activityId) ?? {};
    const steps = Invoke.Config.getRowInfos('summonReward', 'id', sum);
    return Number(steps.some(({ needed_times }) => totalCount >= needed_times && !exchangeMap[needed_times]));
  }

  /**
   * Where a pool gives something on top of diamond draws, the player is told and draws by confirming it. False if there
   * is nothing to tell.
   */
  static showExtraReward(
    id: number,
    costId: number,
    cost: number,
    owned: number,
    times: number,
    draw: () => void,
  ): boolean {
    const group = Invoke.Config.getRowAttr('summon', 'id', id, 'extra_reward_per_draw', true, true);
    const [extra] = group ? Invoke.Bag.getRewardsByDropGroupId(Number(group)) : [];
    if (!extra) return false;
    const icon = (item: number) => Invoke.Config.getRowAttr('item', 'id', item, 'img') ?? '';
    const [paid, gift] = [icon(costId), icon(ENERGY)];
    const params = [paid, cost, paid, owned, gift, extra.num * times, times];
    const look = { icon: [paid, gift], left: true, size: { width: 580, height: 320 } };
    asToastPrefab.show('7_build_8', params, look, draw);
    return true;
  }

  // ---- Pilots

  static get pilotPool(): number {
    return buildHelper.pilotType === 1 ? Pool.advancedPilot : Pool.pilot;
  }

  /** The first things that the current pilot pool holds; all of them for 0. */
  static getNormalPilotData(count = 4) {
    const group = Invoke.Config.getRowAttr('summon', 'id', buildHelper.pilotPool, 'summon_drop', true, true);
    const rewards = group ? Invoke.Bag.getRewardsByDropGroupId(group) : [];
    return explained(count ? rewards.slice(0, count) : rewards);
  }

  /** What the current pilot pool may give, with its chances. */
  static getPilotData() {
    return Invoke.Config.getRowInfos('summonPilotReward', 'id', buildHelper.pilotPool).flatMap(({ item, per }) =>
      explained(item.slice(0, 1)).map((entry) => ({ ...entry, per })),
    );
  }

  /** The favoured pilots take turns by the age of the server: the row of today, and its how manieth day it is. */
  static getPilotByStepData(): { id: number; day: number } | null {
    const rows = Invoke.Config.getRowInfos('summonPilotUp').toSorted((a, b) => a.id - b.id);
    const round = rows.reduce((sum, { day }) => sum + day, 0);
    if (!round) return null;
    let day = getOpenServerDay(Invoke.userData.getGameId()) % round || round;
    for (const row of rows) {
      if (day <= row.day) return { id: row.id, day };
      day -= row.day;
    }
    return null;
  }

  /** Month and day on which the favoured pilots came, and on which they leave. */
  static getPilotByStepDataStr(): string[] {
    const today = buildHelper.getPilotByStepData();
    if (!today) return [];
    const length = Invoke.Config.getRowAttr('summonPilotUp', 'id', today.id, 'day') ?? 0;
    const start = Invoke.userData.getServerRefreshMoment().subtract(today.day - 1, 'day');
    return [start, start.add(length, 'day')].flatMap((moment) => [`${moment.month() + 1}`, `${moment.date()}`]);
  }

  static setPilotType(type: 0 | 1): void {
    buildHelper.pilotType = type;
  }

  static getPilotType(): 0 | 1 {
    return buildHelper.pilotType;
  }

  /** Whether the player has not looked at the pool yet since the game was started. */
  static setBuildPilotNormalFirst(isFirst: boolean): void {
    buildHelper.buildPilotNormalFirst = isFirst;
  }

  static getBuildPilotNormalFirst(): boolean {
    return buildHelper.buildPilotNormalFirst;
  }

  static setBuildPilotAdvTenFirst(isFirst: boolean): void {
    buildHelper.buildPilotAdvanceFirst = isFirst;
  }

  static getBuildPilotAdvTenFirst(): boolean {
    return buildHelper.buildPilotAdvanceFirst;
  }

  // ---- The sign-in

  static getBuildSignDay(): number {
    return Invoke.userData.getUserInfo().kDrawDay ?? 0;
  }

  static getLoginDay(): number {
    return Invoke.userData.getUserInfo().loginDayCount ?? 0;
  }

  static isGetBuildSign(day: number): boolean {
    return day <= buildHelper.getBuildSignDay();
  }

  static isEnableGetBuildSign(day: number): boolean {
    return !buildHelper.isGetBuildSign(day) && day <= buildHelper.getLoginDay();
  }

  static isGetTodayBuildSign(): boolean {
    return buildHelper.isGetBuildSign(buildHelper.getLoginDay());
  }

  // ---- Opening the recruitment on a tab

  static setJumpBuildType(type: buildEnmu): void {
    buildHelper.jumpBuildType = type;
  }

  static getJumpBuildType(): buildEnmu {
    return buildHelper.jumpBuildType;
  }

  // ---- New units

  /** The units that the player has got, or raised, since their news were last shown. */
  static getDiffHeroStarMap(): Record<string, number> {
    const before = buildHelper.heroStarMap;
    if (!before) return {};
    const now = Object.entries(Invoke.userData.getUserInfo().heroStarMap ?? {});
    return Object.fromEntries(now.filter(([id, star]) => star > (before[id] ?? 0)));
  }

  static setDiffHeroStarMap(): void {
    buildHelper.heroStarMap = { ...Invoke.userData.getUserInfo().heroStarMap };
  }
}

const hasDailyDraw = (): boolean =>
  Boolean(Invoke.Config.getRowAttr('summon', 'summon_type', 1, 'freedelay', true, true));

/** Nothing is called free before the pools are known. */
function isDailyDrawUsed(pool: number): boolean {
  if (!buildHelper.isKnown()) return true;
  const { freeTime } = buildHelper.getBuildDataById(pool) ?? {};
  return Boolean(freeTime) && TimeTool.isSameDayByRefresh(freeTime!);
}

EventManager.Event.on(EventKeyEnum.login_succ, buildHelper.setDiffHeroStarMap);
afterLogin(6, () => buildHelper.getMsg());

/** Opens the recruitment on the tab of that kind. */
function openOn(type: buildEnmu, jump = DRAWS): void {
  buildHelper.setJumpBuildType(type);
  JumpManager.jump(jump);
}

onJumpCommand('draws', (type) => openOn(Number(type)));
onJumpCommand('relicDraws', () => openOn(buildEnmu.pilotBuild, RELIC_DRAWS));

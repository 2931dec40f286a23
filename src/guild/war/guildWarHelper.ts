import '@/core/ConfigManager';
import type { JsonTableRow } from '@/core/JsonTableRow';
import { Invoke } from '@/core/services';
import { DAY, TimeTool } from '@/core/TimeTool';
import type { RowOf } from '@/core/tables';
import type { Written } from '@/core/written';
import '@/tasks/taskData';
import type { ItemAmount } from '@/bag/ItemAmount';
import { askOr } from '@/net/ask';
import { ofPlayer } from '@/net/loginData';
import { getOpenServerDay } from '@/net/openServer';
import type { RouteResponse } from '@/net/protocol/SocketClient';
import type { RankRewardBand } from '@/rankings/rankList';
import type { UserBaseData } from '@/social/UserPages';
import type { TaskRecord } from '@/tasks/taskData';
import { type GuildWarSeasonInfo, type GuildWarTimelineEntry, NO_TIMES, timelineOf, warSetting } from './season';

declare module '@/core/tables' {
  interface Tables {
    /** The tiers, the lowest first. */
    gvgRank: {
      id: number;
      /** The points that it takes. */
      point: number;
      reward: readonly ItemAmount[];
      guild_num: number;
      guild_coordinate: unknown;
      gvg_rank_ico: string;
      gvg_map_size: unknown;
      gvg_map_id: number;
    };
    gvgStrategic: StrategicRow;
    gvgMap: { id_x: number; id_y: number; strategic_type: StrategicType; map_id: number };
    /** The first entry is the group. */
    gvgTask: { group: readonly [number]; task_id: number };
    gvgGuildReward: BandRow;
    gvgPersonalReward: BandRow;
  }
}

interface BandRow extends RankRewardBand {
  /** A tier. */
  rank_type: number;
}

/** What kinds of points there are; those up to 6 are ordinary ones. */
export enum StrategicType {
  /** Where a guild starts. */
  birth = 1,
  outpost,
  /** Covers two by two cells. */
  big = 7,
  /** Nobody can go there. */
  blocked = 8,
}

interface StrategicRow {
  id: number;
  lv: number;
  /** What it brings. */
  point: number;
  /** Who defends it while nobody else does; a row of table `npc`. */
  npc: number;
  /** Its picture. */
  modle: string;
  wipe_out: number;
  wipe_out_reward: readonly ItemAmount[];
  occupy_reward: readonly ItemAmount[];
  name: string;
}

export interface GuildWarStrategicRecord extends StrategicRow {
  id_x?: number;
  id_y?: number;
  strategic_type?: StrategicType;
}

export interface GuildWarTier extends RowOf<'gvgRank'> {
  /** The text key of its name. */
  text?: string;
}

export interface GuildWarTaskEntry {
  taskId: number;
  name: string;
  desc?: string;
  repeat_limit?: number;
  reward: readonly ItemAmount[];
  scType?: number;
  num: number;
  params?: readonly number[];
  /** How far the player is. */
  info?: TaskRecord;
  progress: number;
  totalProgress: number;
  isReceive: boolean;
  isReach: boolean;
  order: TaskOrder;
}

/** What can be claimed comes first. */
export enum TaskOrder {
  claimable = 1,
  running,
  claimed,
}

/** How the player stands with a team that takes some units to unlock. */
export interface TeamUnlock {
  star: number;
  num: number;
  /** How many of them the player has. */
  count: number;
}

/** The battle scene of the war, which requests name. */
export const WAR_SCENE = 18;
/** Asks for players with their teams for the war. */
export const WAR_USERS = { scene: WAR_SCENE };

const TIER_NAMES = 5;

/** Where a team is to go; big points are named by their first cell. */
export interface GarrisonOrder {
  /** The player's guild. */
  id: number;
  x: number;
  y: number;
  /** The team's owner, and which team it is. */
  userId: number;
  index: number;
}

type Hear<T> = (reply: RouteResponse<T>) => void;

const asks =
  <D extends object, T = unknown>(route: string) =>
  (data: D, done?: Hear<T>, failed?: Hear<T>): void =>
    askOr<T>(route, data, done, failed);

/** The rules of the season's war on the map, and its requests: `done` runs when the server has agreed. */
@ofPlayer
export class guildWarHelper {
  /** The season of which the timeline is. */
  static guildWarStageNum = -1;
  private static guildWarSeasonTime: GuildWarTimelineEntry[] = [];
  private static guildWarSeasonTimeObj = NO_TIMES;
  private static guildNames: Record<number, Written> = {};

  static readonly getGuildWarConfigureData = warSetting;

  // ---- The season

  /** The running season; null while there is none for the player. */
  static getGuildWarSeason(): GuildWarSeasonInfo | null {
    const { seasonStartTimestamp = 0, seasonEndTimestamp = 0, id } = Invoke.guildData.getGuildWarData() ?? {};
    const now = Invoke.userData.getServerTime();
    if (now < seasonStartTimestamp || now >= seasonEndTimestamp) return null;
    const [unlockDay = 0] = warSetting('gvg_unlock_serverDay');
    if (getOpenServerDay(Invoke.userData.getGameId()) < unlockDay) return null;
    const season: GuildWarSeasonInfo = {
      season_time: seasonStartTimestamp,
      season_time1: seasonStartTimestamp,
      season_time2: seasonEndTimestamp,
      stageNum: id,
      peace_task_group: warSetting('gvg_peace_task_group'),
      war_task_group: warSetting('gvg_war_task_group'),
      peace_reward: warSetting('gvg_peace_reward'),
      war_reward: warSetting('gvg_war_reward'),
    };
    if (id !== guildWarHelper.guildWarStageNum) guildWarHelper.getGuildWarSeasonTimes(season);
    guildWarHelper.guildWarStageNum = id ?? -1;
    return season;
  }

  static getGuildWarSeasonTimes(season: GuildWarSeasonInfo): void {
    const { stages, times } = timelineOf(season);
    guildWarHelper.guildWarSeasonTime = stages;
    guildWarHelper.guildWarSeasonTimeObj = times;
  }

  /** The stages of the last season that was asked for. */
  static getGuildWarSeasonTime(): readonly GuildWarTimelineEntry[] {
    return guildWarHelper.guildWarSeasonTime;
  }

  static getGuildWarSeasonTimeObj(): typeof NO_TIMES {
    return guildWarHelper.guildWarSeasonTimeObj;
  }

  /** The stage of the season that runs now. */
  static getGuildWarStage(): GuildWarTimelineEntry | undefined {
    if (!guildWarHelper.getGuildWarSeason()) return undefined;
    const now = Invoke.userData.getServerTime();
    return guildWarHelper.getGuildWarSeasonTime().findLast(({ time, time1 }) => time <= now && now < time1);
  }

  /** Whole days, and the clock of the rest. */
  static getStrHHmmss(ms: number): [days: number, clock: string] {
    return [Math.floor(ms / DAY), TimeTool.getStrHHmmss(ms % DAY)];
  }

  // ---- Tiers

  /** From the lowest on. */
  static getGuildWarRankData(): readonly GuildWarTier[] {
    return Invoke.Config.get('gvgRank')?.derive(tiersOf) ?? [];
  }

  /** The tier that a guild has reached with these points. */
  static getGuildWarRankByPoint(points: number): GuildWarTier | null {
    return guildWarHelper.getGuildWarRankData().findLast(({ point }) => point <= points) ?? null;
  }

  /** What the places of a tier bring to guilds, and to their members. */
  static getGuildWarRankRewardsByRank(tier: number): RankRewardBand[] {
    return Invoke.Config.getRowInfos('gvgGuildReward', 'rank_type', tier);
  }

  static getGuildWarRankPersonalRewardsByRank(tier: number): RankRewardBand[] {
    return Invoke.Config.getRowInfos('gvgPersonalReward', 'rank_type', tier);
  }

  // ---- Teams

  /** What each team takes, and how much of it the player has. */
  static getTeamUnlocks(): TeamUnlock[] {
    const pairs = warSetting('gvg_team_unlock');
    const stars = [...new Set(pairs.map(([star]) => star))];
    // Only the units of the last star to be named count, with those above it.
    const counted = stars.at(-1) ?? 0;
    const reached = Object.values(Invoke.userData.getUserInfo().heroStarMap ?? {});
    const units = reached.filter((star) => stars.includes(star) || star >= counted).length;
    return pairs.map(([star, num]) => ({ star, num, count: star === counted ? units : 0 }));
  }

  static getGuildWarLockTeamNum(): number {
    return guildWarHelper.getTeamUnlocks().filter(({ num, count }) => count >= num).length;
  }

  /** The wipe-outs of a stage; none before there is a team. */
  static getWipeOutLimit(): number {
    return warSetting('gvg_wipe_out')[guildWarHelper.getGuildWarLockTeamNum() - 1] ?? 0;
  }

  // ---- The map

  static getGvgStrategicData(type: StrategicType): GuildWarStrategicRecord | undefined {
    return Invoke.Config.get('gvgStrategic')?.derive(byId).get(type);
  }

  /** What stands on a cell; nothing if the map has no such cell. */
  static getGvgMapInfoData(x: number | string, y: number | string): GuildWarStrategicRecord | undefined {
    return Invoke.Config.get('gvgMap')
      ?.derive(cellsOf)
      .get(`${Number(x)}_${Number(y)}`);
  }

  static setGuildName(guilds: readonly { guildId: number; name: Written }[]): void {
    guildWarHelper.guildNames = Object.fromEntries(guilds.map(({ guildId, name }) => [guildId, name]));
  }

  static getGuildName(): Readonly<Record<number, Written>> {
    return guildWarHelper.guildNames;
  }

  // ---- Tasks

  /** The tasks of each group that has some. */
  static getTaskForType(groups: readonly number[]): RowOf<'gvgTask'>[][] {
    const byGroup = Invoke.Config.get('gvgTask')?.derive(tasksByGroup);
    return groups.flatMap((group) => {
      const tasks = byGroup?.get(group);
      return tasks ? [tasks] : [];
    });
  }

  /** The next task of each group, with how many of all are claimed, and how many there are. */
  static getTaskData(groups: readonly number[]): { arr: GuildWarTaskEntry[]; count: number; count1: number } {
    const all = guildWarHelper.getTaskForType(groups).map((rows) => rows.map(({ task_id }) => taskEntry(task_id)));
    const tasks = all.flat();
    return {
      arr: all.map(nextTask).sort((a, b) => a.order - b.order || a.taskId - b.taskId),
      count: tasks.filter(({ isReceive }) => isReceive).length,
      count1: tasks.length,
    };
  }

  // ---- Requests

  static readonly signUp = asks<{ id: number }>('game.gvgHandler.signUp');
  static readonly applyCommander = asks<Record<string, never>>('game.gvgHandler.applyCommander');
  static readonly agreeCommander = asks<{ userId: number }>('game.gvgHandler.agreeCommander');
  static readonly refuseCommander = asks<{ userId: number }>('game.gvgHandler.refuseCommander');
  static readonly atkGarrison = asks<GarrisonOrder>('game.gvgHandler.atkGarrison');
  static readonly defGarrison = asks<GarrisonOrder>('game.gvgHandler.defGarrison');
  /** Gives a team to the commanders, or calls it back. */
  static readonly entrust = asks<{ index: number }>('game.gvgHandler.entrust');
  static readonly cancelEntrust = asks<{ index: number }>('game.gvgHandler.cancelEntrust');
  static readonly getBattleDataList = asks<{ userIdArr: string[]; scene: number }, { battleDataArr?: WarTeams[] }>(
    'game.currencyHandler.getBattleDataList',
  );
  static readonly getGuildBaseDataList = asks<{ guildIdArr: number[] }, { guildBaseDataArr?: GuildBaseData[] }>(
    'game.currencyHandler.getGuildBaseDataList',
  );
}

export interface GuildBaseData {
  guildId: number;
  name: Written;
  flag?: string;
}

/** A unit of a team for the war. */
export interface WarUnit {
  heroId: number;
  star: number;
  level: number;
}

export interface WarTeam {
  heroDataArr?: (WarUnit | null)[];
  combat?: number;
}

/** A player with the teams for the war, which are the first list in it that has entries. */
export interface WarTeams extends UserBaseData {
  [field: string]: unknown;
}

export const teamsOf = (player: WarTeams | undefined): (WarTeam | null)[] =>
  (Object.entries(player ?? {}).find(
    ([name, value]) => name !== 'combatArr' && Array.isArray(value) && value.length > 0,
  )?.[1] as WarTeam[] | undefined) ?? [];

// ---- What the tables say

type Rows<T extends 'gvgRank' | 'gvgStrategic' | 'gvgMap' | 'gvgTask'> = readonly JsonTableRow<RowOf<T>>[];

const tiersOf = (rows: Rows<'gvgRank'>): GuildWarTier[] =>
  rows.map((row, i) => ({ ...row.getInfo(), text: i < TIER_NAMES ? `gvg_rank_${i + 1}` : undefined }));

const byId = (rows: Rows<'gvgStrategic'>): Map<number, GuildWarStrategicRecord> =>
  new Map(rows.map((row) => [row.getValFromColName('id'), row.getInfo()]));

const cellsOf = (rows: Rows<'gvgMap'>): Map<string, GuildWarStrategicRecord> =>
  new Map(
    rows.flatMap((row) => {
      const { id_x, id_y, strategic_type } = row.getInfo();
      const record = guildWarHelper.getGvgStrategicData(strategic_type);
      return record ? [[`${id_x}_${id_y}`, { ...record, id_x, id_y, strategic_type }]] : [];
    }),
  );

function tasksByGroup(rows: Rows<'gvgTask'>): Map<number, RowOf<'gvgTask'>[]> {
  const groups = new Map<number, RowOf<'gvgTask'>[]>();
  for (const row of rows) {
    const task = row.getInfo();
    const group = groups.get(task.group[0]);
    if (group) group.push(task);
    else groups.set(task.group[0], [task]);
  }
  return groups;
}

export function taskEntry(taskId: number): GuildWarTaskEntry {
  const { taskData, Config } = Invoke;
  const row = Config.getRowInfo('task', 'id', taskId);
  const info = taskData.getTaskByTaskId(taskId);
  const { progress = 0, totalProgress = row?.num ?? 1 } = info ?? {};
  const isReceive = taskData.isReceiveByTaskId(taskId);
  const isReach = taskData.isReachByTaskId(taskId);
  return {
    taskId,
    name: row?.quest_name ?? '',
    desc: row?.quest_desc,
    repeat_limit: row?.repeat_limit,
    reward: row?.reward ?? [],
    scType: row?.scType,
    num: row?.num ?? 0,
    params: row?.params,
    info,
    progress: Math.min(progress, totalProgress),
    totalProgress,
    isReceive,
    isReach,
    order: isReceive ? TaskOrder.claimed : isReach ? TaskOrder.claimable : TaskOrder.running,
  };
}

/** What can be claimed, else what comes next, else what was done last. */
function nextTask(tasks: readonly GuildWarTaskEntry[]): GuildWarTaskEntry {
  const sorted = [...tasks].sort((a, b) => a.taskId - b.taskId);
  const first = (wanted: TaskOrder) => sorted.find(({ order }) => order === wanted);
  return first(TaskOrder.claimable) ?? first(TaskOrder.running) ?? sorted.at(-1)!;
}

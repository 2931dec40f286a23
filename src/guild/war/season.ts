import '@/core/ConfigManager';
import type { ItemAmount } from '@/bag/ItemAmount';
import { Invoke } from '@/core/services';

type One = readonly [number];

/** The settings of the season's war, rows of table `gvgConfig`. Durations are in seconds. */
export interface GuildWarSettings {
  gvg_unlock_serverDay: One;
  gvg_unlock_guild_lv: One;
  gvg_unlock_guild_sum: One;
  gvg_enroll_time: One;
  gvg_enroll_census: One;
  /** How many rounds there are, and the modes (1 to 3) and lengths of the stages in each. */
  gvg_peace_round: One;
  gvg_peace_mode: readonly number[];
  gvg_peace_time: readonly number[];
  gvg_war_round: One;
  gvg_war_mode: readonly number[];
  gvg_war_time: readonly number[];
  gvg_peace_task_group: readonly number[];
  gvg_war_task_group: readonly number[];
  gvg_peace_reward: readonly ItemAmount[];
  gvg_war_reward: readonly ItemAmount[];
  /** For each team how many units of at least that star it takes. */
  gvg_team_unlock: readonly (readonly [star: number, count: number])[];
  /** What a team may do in one stage. */
  gvg_team_actionNum: One;
  /** Wipe-outs in one stage, by how many teams are unlocked. */
  gvg_wipe_out: readonly number[];
  /** How long commanders keep a team that was called back. */
  gvg_entrust_cd: One;
  gvg_commander_num: One;
  gvg_commander_reward: readonly ItemAmount[];
  gvg_tips_reward: readonly { id: number }[];
}

declare module '@/core/tables' {
  interface Tables {
    gvgConfig: { id: string; value: unknown };
  }
}

export const warSetting = <K extends keyof GuildWarSettings>(id: K): GuildWarSettings[K] =>
  (Invoke.Config.getRowAttr('gvgConfig', 'id', id, 'value') ?? []) as GuildWarSettings[K];

/** The stages of a season. Peace and war go through three modes each: orders, battles, and a rest. */
export enum WarStatus {
  signUp = 11,
  census,
  peaceOrders = 21,
  peaceBattles,
  peaceRest,
  warOrders = 31,
  warBattles,
  warRest,
}

export const takesOrders = (status?: WarStatus): boolean =>
  status === WarStatus.peaceOrders || status === WarStatus.warOrders;

export const hasBattles = (status?: WarStatus): boolean =>
  status === WarStatus.peaceBattles || status === WarStatus.warBattles;

/** The text key of each stage. */
export const STAGE_NAMES: Record<WarStatus, string> = {
  [WarStatus.signUp]: '7_guild59',
  [WarStatus.census]: '7_guild165',
  [WarStatus.peaceOrders]: '7_guild166',
  [WarStatus.peaceBattles]: '7_guild167',
  [WarStatus.peaceRest]: '7_guild168',
  [WarStatus.warOrders]: '7_guild169',
  [WarStatus.warBattles]: '7_guild170',
  [WarStatus.warRest]: '7_guild171',
};

/** The running season. */
export interface GuildWarSeasonInfo {
  id?: number;
  season_time: number;
  season_time1: number;
  /** Its end. */
  season_time2: number;
  stageNum?: number;
  peace_task_group: readonly number[];
  war_task_group: readonly number[];
  peace_reward: readonly ItemAmount[];
  war_reward: readonly ItemAmount[];
}

export enum WarPhase {
  signUp = 1,
  peace,
  war,
}

/** A stage of the season, from `time` to `time1`. */
export interface GuildWarTimelineEntry {
  time: number;
  time1: number;
  /** The text keys of the stage and of what follows it. */
  label: string;
  label1: string;
  type: WarPhase;
}

/** When the phases of a season begin and end, in milliseconds. */
export const NO_TIMES = {
  enroll_time1: 0,
  /** The end of the sign-up, with which the census begins. */
  enroll_time1_1: 0,
  enroll_time2: 0,
  peace_time1: 0,
  peace_time2: 0,
  war_time1: 0,
  war_time2: 0,
  /** The start of the last stage, which lasts until the season ends. */
  war_timeScheduleEnd: 0,
};
export type GuildWarSeasonTimes = typeof NO_TIMES;

/** Both phases go by the same rules. */
const PHASES = {
  peace: { type: WarPhase.peace, follow: ['7_guild139', '7_guild140', '7_guild141'], last: '7_guild142', first: 21 },
  war: { type: WarPhase.war, follow: ['7_guild142', '7_guild143', '7_guild144'], last: '7_guild184', first: 31 },
} as const;

/** The stages of a season in their order, one right after the other. */
export function timelineOf({ season_time1, season_time2 }: GuildWarSeasonInfo): {
  stages: GuildWarTimelineEntry[];
  times: GuildWarSeasonTimes;
} {
  const stages: GuildWarTimelineEntry[] = [];
  let now = season_time1;
  const add = (seconds: number, label: string, label1: string, type: WarPhase): void => {
    const time = now;
    now += seconds * 1000;
    stages.push({ time, time1: now, label, label1, type });
  };
  const addPhase = (name: keyof typeof PHASES): void => {
    const { type, follow, last, first } = PHASES[name];
    const modes = warSetting(`gvg_${name}_mode`);
    const lengths = warSetting(`gvg_${name}_time`);
    const [rounds = 0] = warSetting(`gvg_${name}_round`);
    for (let round = 1; round <= rounds; round++) {
      for (const [i, mode] of modes.entries()) {
        const isLast = round === rounds && i === modes.length - 1;
        const next = isLast ? last : follow[(modes[i + 1] ?? 1) - 1];
        add(lengths[i] ?? 0, STAGE_NAMES[(first + mode - 1) as WarStatus], next, type);
      }
    }
  };

  add(warSetting('gvg_enroll_time')[0], '7_guild194', '7_guild194', WarPhase.signUp);
  const enroll_time1_1 = now;
  add(warSetting('gvg_enroll_census')[0], '7_guild195', '7_guild195', WarPhase.signUp);
  const peace_time1 = now;
  addPhase('peace');
  const war_time1 = now;
  addPhase('war');
  const end = stages.at(-1)!;
  end.time1 = season_time2;
  return {
    stages,
    times: {
      enroll_time1: season_time1,
      enroll_time1_1,
      enroll_time2: peace_time1,
      peace_time1,
      peace_time2: war_time1,
      war_time1,
      war_time2: season_time2,
      war_timeScheduleEnd: end.time,
    },
  };
}

import { AppConst } from '@/core/AppConst';
import '@/core/ConfigManager';
import type { ItemAmount } from '@/bag/ItemAmount';
import { pageQuery } from '@/core/pageQuery';
import { Invoke } from '@/core/services';
import { DAY, HOUR, MINUTE, TimeTool } from '@/core/TimeTool';
import { UnlockManager } from '@/player/UnlockManager';
import type { DuelStage } from './records';

/** What a bonus adds, by the keys of the attributes. */
export type DuelBonus = Readonly<Record<string, number>>;

declare module '@/core/tables' {
  interface Tables {
    /** The settings of the duel. */
    arena_level_config: { name: string; value: readonly number[] & readonly ItemAmount[] & readonly DuelBonus[] };
  }
}

const FEATURE = 17;
/** How long bets are taken in a wave. */
const SUPPORT = 9 * MINUTE;
/** The players left before each wave, stage by stage. */
const STAGES = [
  [256, 128, 64],
  [32, 16, 8],
  [4, 2],
];

const now = (): number => Invoke.userData.getServerTime();

/** Times in milliseconds. */
export interface MatchTimes {
  /** The opening of this week's duel, and of the next one. */
  startTime: number;
  nextStartTime: number;
  /** The three stages, named by the players that they begin with. */
  match256Time0: number;
  match256Time1: number;
  match32Time0: number;
  match32Time1: number;
  match4Time0: number;
  match4Time1: number;
}

/** A text key with its parameters. */
export interface DuelWords {
  string: string;
  params: string[];
}

/** When the weekly duel between servers is fought, and what its steps are called. */
export class DuelTimes {
  static isUnlock(): boolean {
    return UnlockManager.getInstance().isUnlockByCfgId(FEATURE);
  }

  /** The timetable of the running refresh week. */
  static getMatchTimeInfo(): MatchTimes {
    const startTime = timeInWeek(duelConfig('start_time'));
    const fight = timeInWeek(duelConfig('fighting_time'));
    const [first = 0, second = 0, third = 0] = duelConfig('fighting_course').map((waves) => waves * waveLength());
    return {
      // Testers open the duel when they like.
      startTime: AppConst.isWebTest() && pageQuery('arenaLevelStart') !== null ? now() : startTime,
      nextStartTime: startTime + 7 * DAY,
      match256Time0: fight,
      match256Time1: fight + first,
      match32Time0: fight + first,
      match32Time1: fight + first + second,
      match4Time0: fight + first + second,
      match4Time1: fight + first + second + third,
    };
  }

  /** How many players the wave that is fought now began with; 0 between the duels. */
  static getMatchProgressByCfg(): number {
    if (!DuelTimes.isUnlock()) return 0;
    const time = now();
    const stages = stagesOf(DuelTimes.getMatchTimeInfo());
    // The border of two stages belongs to the earlier one, as that of two waves does.
    const stage = stages.findIndex(([start, end]) => start <= time && time <= end);
    if (stage < 0) return 0;
    const waves = STAGES[stage];
    const wave = Math.ceil((time - stages[stage][0]) / waveLength()) - 1;
    return waves[Math.min(Math.max(wave, 0), waves.length - 1)];
  }

  static getMatchProgressI18nByCfg(): DuelWords | null {
    const players = DuelTimes.getMatchProgressByCfg();
    return players ? nameOf(players) : null;
  }

  /** Bets are taken at the beginning of each wave. */
  static isInteractByMatchTimeInfo(times: MatchTimes): boolean {
    const time = now();
    const [start] = stagesOf(times).find(([begin, end]) => begin < time && time < end) ?? [];
    if (start === undefined) return false;
    const passed = (time - start) % waveLength();
    return 0 < passed && passed < SUPPORT;
  }

  /** Names a step of the knockout. */
  static getScheduleRoundNameI18n(status = -1, round?: number, wave?: number): DuelWords {
    if (status === -1) return { string: '5_pvpDuelSchedule1', params: [] };
    if (status === 3) return { string: '5_pvpDuelSchedule2', params: [] };
    const players = STAGES[(round ?? 0) - 1]?.[(wave ?? 0) - 1];
    return players ? nameOf(players) : { string: '5_pvpDuelSchedule1', params: [] };
  }

  /** Names the step in which a match was played. */
  static getPlayedStep({ round = 1, wave = 1 }: DuelStage): DuelWords {
    return DuelTimes.getScheduleRoundNameI18n(1, round, wave);
  }

  static isBetween(start: number, end: number): boolean {
    const time = now();
    return start <= time && time <= end;
  }
}

function nameOf(players: number): DuelWords {
  if (players === 4) return { string: '5_pvpDuelSchedule4', params: [] };
  if (players === 2) return { string: '5_pvpDuelSchedule5', params: [] };
  return { string: '5_pvpDuel42', params: [`${players}`, `${players / 2}`] };
}

const stagesOf = (times: MatchTimes): [start: number, end: number][] => [
  [times.match256Time0, times.match256Time1],
  [times.match32Time0, times.match32Time1],
  [times.match4Time0, times.match4Time1],
];

/** A setting of the duel; most are lists of one. */
export const duelConfig = <T extends number | ItemAmount | DuelBonus = number>(name: string): readonly T[] =>
  (Invoke.Config.getRowAttr('arena_level_config', 'name', name, 'value') ?? []) as unknown as readonly T[];

const waveLength = (): number => (duelConfig('course_time')[0] ?? 0) * 1000;

/** Day 1 is Monday. */
const timeInWeek = ([day = 1, hour = 0, minute = 0]: readonly number[]): number =>
  TimeTool.getLastWeekServerRefreshTime() + (day - 1) * DAY + hour * HOUR + minute * MINUTE;

import '@/core/ConfigManager';
import { Invoke } from '@/core/services';
import { DAY, TimeTool } from '@/core/TimeTool';
import { memoFacts } from '@/player/memo/matters';
import { UnlockManager } from '@/player/UnlockManager';

declare module '@/core/tables' {
  interface Tables {
    /** The settings of the duel. */
    arena_level_config: { name: string; value: readonly number[] };
  }
}

const FEATURE = 17;
const HOUR = 3_600_000;
const MINUTE = 60_000;
/** The players left before each wave, stage by stage. */
const STAGES = [
  [256, 128, 64],
  [32, 16, 8],
  [4, 2],
];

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

/** The weekly duel between servers, a knockout of 256 players. */
export class pvpDuelHelper {
  static isUnlock(): boolean {
    return UnlockManager.getInstance().isUnlockByCfgId(FEATURE);
  }

  /** The timetable of the running refresh week. */
  static getMatchTimeInfo(): MatchTimes {
    const startTime = timeInWeek(setting('start_time'));
    const fight = timeInWeek(setting('fighting_time'));
    const [first = 0, second = 0, third = 0] = setting('fighting_course').map((waves) => waves * waveLength());
    return {
      startTime,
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
    if (!pvpDuelHelper.isUnlock()) return 0;
    const now = Invoke.userData.getServerTime();
    const times = pvpDuelHelper.getMatchTimeInfo();
    const stages = [
      [times.match256Time0, times.match256Time1],
      [times.match32Time0, times.match32Time1],
      [times.match4Time0, times.match4Time1],
    ] as const;
    // The border of two stages belongs to the earlier one, as that of two waves does.
    const stage = stages.findIndex(([start, end]) => start <= now && now <= end);
    if (stage < 0) return 0;
    const waves = STAGES[stage]!;
    const wave = Math.ceil((now - stages[stage]![0]) / waveLength()) - 1;
    return waves[Math.min(Math.max(wave, 0), waves.length - 1)]!;
  }

  static getMatchProgressI18nByCfg(): { string: string; params: string[] } | null {
    const players = pvpDuelHelper.getMatchProgressByCfg();
    if (!players) return null;
    if (players === 4) return { string: '5_pvpDuelSchedule4', params: [] };
    if (players === 2) return { string: '5_pvpDuelSchedule5', params: [] };
    return { string: '5_pvpDuel42', params: [`${players}`, `${players / 2}`] };
  }
}

const setting = (name: string): readonly number[] =>
  Invoke.Config.getRowAttr('arena_level_config', 'name', name, 'value') ?? [];

const waveLength = (): number => (setting('course_time')[0] ?? 0) * 1000;

/** Day 1 is Monday. */
const timeInWeek = ([day = 1, hour = 0, minute = 0]: readonly number[]): number =>
  TimeTool.getLastWeekServerRefreshTime() + (day - 1) * DAY + hour * HOUR + minute * MINUTE;

memoFacts.duelRound = pvpDuelHelper.getMatchProgressI18nByCfg;

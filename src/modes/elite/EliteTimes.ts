import { Invoke } from '@/core/services';
import { DAY, HOUR, MINUTE } from '@/core/TimeTool';
import { getOpenServerDay } from '@/net/openServer';
import { UnlockManager } from '@/player/UnlockManager';
import { eliteConfig } from '@/ui/widgets/eliteConfig';

/** A weekday, 1 for Monday, and a time of that day. */
type TimeEntry = readonly number[];

/** A championship day and the next one, in milliseconds. */
export interface EliteTimeInfo {
  startTime: number;
  matchStartTime: number;
  matchEndTime: number;
  nextStartTime: number;
  nextMatchStartTime: number;
  nextMatchEndTime: number;
}

const FEATURE = 50;
/** With how many players the stages begin; there are more of them in the preliminaries. */
const STAGES = [128, 64, 8, 4, 2];

const now = (): number => Invoke.userData.getServerTime();
const openDay = (): number => getOpenServerDay(Invoke.userData.getGameId());

/** Monday, by the server's calendar. */
function startOfWeek(): number {
  const offset = Invoke.userData.getServerUtcOffset() * MINUTE;
  const day = Math.floor((now() + offset) / DAY);
  // The epoch began on a Thursday.
  return (day - ((day + 3) % 7)) * DAY - offset;
}

const weekday = (): number => Math.floor((now() - startOfWeek()) / DAY) + 1;
const dayOf = ([day = 1]: TimeEntry): number => startOfWeek() + (day - 1) * DAY;
const timeOf = (entry: TimeEntry): number => {
  const [, hour = 0, minute = 0, second = 0] = entry;
  return dayOf(entry) + hour * HOUR + minute * MINUTE + second * 1000;
};

/** The last day of the week before and the first of the next one stand around the week's own. */
function aroundWeek(entries: readonly TimeEntry[]): TimeEntry[] {
  const moved = ([day = 1, ...time]: TimeEntry, days: number): TimeEntry => [day + days, ...time];
  return [moved(entries.at(-1)!, -7), ...entries, moved(entries[0], 7)];
}

/** When the championship is played: on some days of the week, by the server's clock. */
export class EliteTimes {
  static isUnlock(): boolean {
    return UnlockManager.getInstance().isUnlockByCfgId(FEATURE);
  }

  static isOpen(): boolean {
    return EliteTimes.getAcitvityTimes().length > 0;
  }

  /** The first day of a server on which there is a championship. */
  static getOpenServerDayOpenElite(): number {
    return (eliteConfig('pveElite_serverDay', true)[0] ?? 0) + 1;
  }

  /** Older servers play against each other. */
  static isCross(): boolean {
    return openDay() > (eliteConfig('pveElite_serverDay_cross')[0] ?? Number.POSITIVE_INFINITY);
  }

  static getAcitvityTimes(): readonly TimeEntry[] {
    return entriesOf('');
  }

  static getAcitvityEndTimes(): readonly TimeEntry[] {
    return entriesOf('_end');
  }

  static isAcitvityDay(): boolean {
    return EliteTimes.getAcitvityDayStartTime() !== null;
  }

  /** Today's start, also when it has passed. */
  static getAcitvityDayStartTime(): number | null {
    const entry = EliteTimes.getAcitvityTimes().find(([day]) => day === weekday());
    return entry ? timeOf(entry) : null;
  }

  static isAcitvityTime(): boolean {
    return matchShare() !== null;
  }

  /** The championship day that lasts: from its beginning to that of the next one. */
  static getEliteTimeInfo(): EliteTimeInfo | null {
    if (!EliteTimes.isOpen()) return null;
    const starts = aroundWeek(EliteTimes.getAcitvityTimes());
    const ends = aroundWeek(EliteTimes.getAcitvityEndTimes());
    const k = starts.findIndex((start, i) => {
      const next = starts[i + 1];
      return next !== undefined && dayOf(start) < now() && now() < dayOf(next);
    });
    if (k < 0) return null;
    return {
      startTime: dayOf(starts[k]),
      matchStartTime: timeOf(starts[k]),
      matchEndTime: timeOf(ends[k]),
      nextStartTime: dayOf(starts[k + 1]),
      nextMatchStartTime: timeOf(starts[k + 1]),
      nextMatchEndTime: timeOf(ends[k + 1]),
    };
  }

  /** The next match time of this week; after its last one the first. */
  static getEliteMatchTimeInfo(): { startTime: number; endTime: number } | null {
    const starts = EliteTimes.getAcitvityTimes();
    if (starts.length === 0) return null;
    const k = Math.max(
      0,
      starts.findIndex(([day = 1]) => day >= weekday()),
    );
    return { startTime: timeOf(starts[k]), endTime: timeOf(EliteTimes.getAcitvityEndTimes()[k]) };
  }

  /** With how many players the stage began that is played now, if any is; all stages last equally long. */
  static getMatchProgressByCfg(): number {
    const share = EliteTimes.isUnlock() ? matchShare() : null;
    return share === null ? 0 : STAGES[Math.min(STAGES.length - 1, Math.floor(share * STAGES.length))];
  }
}

function entriesOf(end: '' | '_end'): readonly TimeEntry[] {
  const [firstDay] = eliteConfig('pveElite_serverDay', true);
  if (firstDay === undefined || openDay() <= firstDay) return [];
  return eliteConfig<TimeEntry>(`pveElite_dayTime${EliteTimes.isCross() ? '_cross' : ''}${end}`);
}

/** How much of today's match time has passed, if it is on. */
function matchShare(): number | null {
  const k = EliteTimes.getAcitvityTimes().findIndex(([day]) => day === weekday());
  if (k < 0) return null;
  const start = timeOf(EliteTimes.getAcitvityTimes()[k]);
  const end = timeOf(EliteTimes.getAcitvityEndTimes()[k]);
  return start <= now() && now() <= end ? (now() - start) / (end - start) : null;
}

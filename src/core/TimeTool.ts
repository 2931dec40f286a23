import { Invoke } from '@/core/services';

const SECOND = 1000;
// In milliseconds.
export const MINUTE = 60 * SECOND;
export const HOUR = 60 * MINUTE;
export const DAY = 24 * HOUR;

/**
 * The boundaries of the server's refresh days, weeks and months, elapsed times in words, and clock formats.
 * Times are milliseconds since the epoch where nothing else is said.
 */
export class TimeTool {
  /** The last daily reset. */
  static getLastDayServerRefreshTime(): number {
    return Invoke.userData.getServerRefreshMoment().startOf('day').valueOf();
  }

  /** The next daily reset. */
  static getNextDayServerRefreshTime(): number {
    return TimeTool.getLastDayServerRefreshTime() + DAY;
  }

  /** Monday's reset. */
  static getLastWeekServerRefreshTime(): number {
    return Invoke.userData.getServerRefreshMoment().startOf('week').valueOf();
  }

  static getNextWeekServerRefreshTime(): number {
    return TimeTool.getLastWeekServerRefreshTime() + 7 * DAY;
  }

  static getLastMonthServerRefreshTime(): number {
    return Invoke.userData.getServerRefreshMoment().startOf('month').valueOf();
  }

  static getNextMonthServerRefreshTime(): number {
    return Invoke.userData.getServerRefreshMoment().startOf('month').add(1, 'month').valueOf();
  }

  /** The start of the time's refresh day, some days later. */
  static getRefreshTimeByTimeAddDay(ms: number, days: number): number {
    return Invoke.userData.getServerRefreshMomentBy(ms).startOf('day').valueOf() + days * DAY;
  }

  /** The days from the start of the first time's refresh day to the second time, with their fraction. */
  static getDayDifferenceByRefresh(a: number, b: number): number {
    return (b - TimeTool.getRefreshTimeByTimeAddDay(a, 0)) / DAY;
  }

  /** The number of the current refresh day, counted from that of an earlier time, which is day 1. */
  static getDayNumber(since: number): number {
    return Math.floor(TimeTool.getDayDifferenceByRefresh(since, Invoke.userData.getServerTime())) + 1;
  }

  /** Whether the time lies in the current refresh day. */
  static isSameDayByRefresh(ms: number): boolean {
    return isWithinDay(TimeTool.getLastDayServerRefreshTime(), ms);
  }

  /** Whether the time lies in the server's current calendar day. */
  static isSameDay(ms: number): boolean {
    return isWithinDay(Invoke.userData.getServerMoment().startOf('day').valueOf(), ms);
  }

  static second2Day(seconds: number): number {
    return Math.floor((seconds * SECOND) / DAY);
  }

  /** Nothing is left once the time is over. */
  static parseRemainingTime(ms: number): { day: number; hour: number; minute: number; second: number } {
    const left = Math.max(0, ms);
    return {
      day: Math.floor(left / DAY),
      hour: part(left, HOUR, 24),
      minute: part(left, MINUTE, 60),
      second: part(left, SECOND, 60),
    };
  }

  /** How long ago a time in seconds was: a text key and its number. */
  static passTime(seconds: number): [key: string, count: number] {
    const passed = Math.floor(Invoke.userData.getServerTime() / SECOND) - seconds;
    if (passed < 3600) return ['1_tactics_10035', Math.max(0, Math.floor(passed / 60))];
    if (passed <= 86400) return ['1_tactics_10036', Math.floor(passed / 3600)];
    return ['1_tactics_10037', Math.floor(passed / 86400)];
  }

  /** A duration in words: a text key and its number, if it has one. */
  static passTime2(seconds: number): [key: string, count: number | ''] {
    if (seconds < 60) return ['*1_tactics_10038', ''];
    if (seconds < 3600) return ['*1_tactics_10035', Math.floor(seconds / 60)];
    if (seconds < 86400) return ['*1_tactics_10036', Math.floor(seconds / 3600)];
    return ['*1_tactics_10037', Math.floor(seconds / 86400)];
  }

  /** "HH:mm:ss"; the hours go on beyond a day. Like the other clocks it stands still at 0. */
  static getStrHHmmss(ms: number): string {
    const left = Math.max(0, ms);
    return `${two(Math.floor(left / HOUR))}:${two(part(left, MINUTE, 60))}:${two(part(left, SECOND, 60))}`;
  }

  /** "mm:ss"; the minutes go on beyond an hour. */
  static getStrmmss(ms: number): string {
    const left = Math.max(0, ms);
    return `${two(Math.floor(left / MINUTE))}:${two(part(left, SECOND, 60))}`;
  }

  /** "mm:ss.SS", with hundredths of a second. */
  static getStrmmssSS(ms: number): string {
    return `${TimeTool.getStrmmss(ms)}.${two(part(Math.max(0, ms), 10, 100))}`;
  }

  /** Two blanks and the "HH:mm:ss" that are left after whole days. */
  static getStrHHmmss1(seconds: number): string {
    return `  ${TimeTool.getStrHHmmss((seconds * SECOND) % DAY)}`;
  }
}

const isWithinDay = (start: number, ms: number): boolean => ms >= start && ms < start + DAY;

const part = (ms: number, unit: number, count: number): number => Math.floor(ms / unit) % count;

const two = (n: number): string => (n < 10 ? `0${n}` : `${n}`);

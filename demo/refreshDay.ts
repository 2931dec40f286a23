import { DAY, HOUR } from './durations';

/*
 * Days begin with the daily reset, at five in the morning where the server stands.
 */

/** From UTC to the clock whose days begin with the daily reset. */
export const REFRESH_CLOCK = 3 * HOUR;
const SERVER_CLOCK = 8 * HOUR;

/** The number of the refresh day in which a time lies. */
export const refreshDay = (ms = Date.now()): number => Math.floor((ms + REFRESH_CLOCK) / DAY);

/** When a refresh day begins. */
export const dayStart = (day = refreshDay()): number => day * DAY - REFRESH_CLOCK;

/** The number of the week in which a refresh day lies; weeks begin on Monday. */
export const refreshWeek = (day = refreshDay()): number => Math.floor((day + 3) / 7);

/** The month in which a refresh day lies. */
export const refreshMonth = (day = refreshDay()): number => new Date(day * DAY).getUTCMonth();

/** From 1 on. */
export const dateInMonth = (day = refreshDay()): number => new Date(day * DAY).getUTCDate();

/** When the server's calendar day began. */
export const midnight = (now = Date.now()): number => Math.floor((now + SERVER_CLOCK) / DAY) * DAY - SERVER_CLOCK;

/** The weekday of a refresh day, from 1 for Monday to 7. */
export const weekday = (day = refreshDay()): number => ((day + 3) % 7) + 1;

/** The same by the server's calendar, whose days begin at midnight. */
export const calendarWeekday = (): number => new Date(Date.now() + SERVER_CLOCK).getUTCDay() || 7;

import type { Dayjs } from 'dayjs';

declare module '@/core/services' {
  interface Services {
    userData: UserData;
  }
}

/** The player's data store: so far its clock. */
export interface UserData {
  /** The server's time now, in milliseconds. */
  getServerTime(): number;
  /** Now, in the server's fixed offset from UTC. */
  getServerMoment(): Dayjs;
  /** Now, on the clock whose calendar days begin at the daily refresh. */
  getServerRefreshMoment(): Dayjs;
  getServerRefreshMomentBy(ms: number): Dayjs;
  /** The start of an activity from its configured time, in milliseconds. */
  getActivityTime(time: readonly number[]): number;
}

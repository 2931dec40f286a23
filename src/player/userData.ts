import type { Dayjs } from 'dayjs';
import type { ConnectorInfo } from '@/net/protocol/SocketClient';
import type { UserInfo } from './userInfo';

declare module '@/core/services' {
  interface Services {
    userData: UserData;
  }
}

/** The player's data store: who has logged in where, the player record, and the server's clock. */
export interface UserData {
  /** The account id; empty before any login. */
  getUid(): string;
  setUid(uid: string): void;
  /** The game server that the player chose. */
  getGameId(): number;
  setGameId(gameId: number): void;
  setToken(token: string): void;
  setCurConnectorInfo(info: ConnectorInfo): void;
  /** The live player record; empty before the first login data. */
  getUserInfo(): Partial<UserInfo>;
  /** Sets the clock by what the login reply says; the offset from UTC is in minutes. */
  setServerTime(time: number, utcOffset: number): void;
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

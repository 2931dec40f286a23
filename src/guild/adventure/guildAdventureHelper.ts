import type { Dayjs } from 'dayjs';
import { Invoke } from '@/core/services';
import '@/core/ConfigManager';
import type { AdventureGuildState } from './guildAdventureData';

declare module '@/core/tables' {
  interface Tables {
    guild_adv_config: { id: string; value: number[] };
  }
}

declare module '@/player/userInfo' {
  interface UserInfo {
    guildAdventureData: AdventurePlayerState;
  }
}

export interface AdventurePlayerState {
  /** The fights of today. */
  battleCount?: number;
  openBoxCount?: number;
  guardRewardBoxCount?: number;
}

const MINUTE = 60_000;
const HOUR = 60 * MINUTE;
const DAY = 24 * HOUR;
const WEEK = 7 * DAY;

export const adventureSetting = (id: string): number[] =>
  Invoke.Config.getRowAttr('guild_adv_config', 'id', id, 'value') ?? [];

/** The rules of the guild's weekly adventure: when it runs, and what the player can do in it. */
export class guildAdventureHelper {
  static getUserGuildAdventureData(): AdventurePlayerState | null {
    return Invoke.userData.getUserInfo().guildAdventureData ?? null;
  }

  /** The last opening. */
  static getStartTime(): Dayjs {
    const time = thisWeek(adventureSetting('allow_open_time'));
    return Invoke.userData.getServerMomentBy(time > Invoke.userData.getServerTime() ? time - WEEK : time);
  }

  /** The next settlement. */
  static getEndTime(): Dayjs {
    const time = thisWeek(adventureSetting('calculate_time'));
    return Invoke.userData.getServerMomentBy(time < Invoke.userData.getServerTime() ? time + WEEK : time);
  }

  /** Between a settlement and the next opening nothing can be done. */
  static isCalculateTime(): boolean {
    return guildAdventureHelper.getEndTime().valueOf() - guildAdventureHelper.getStartTime().valueOf() >= WEEK;
  }

  /** The stage was settled, or is one of an earlier week. */
  static isEnd(): boolean {
    const { beginTime = 0 } = stateOfGuild();
    return guildAdventureHelper.isCalculateTime() || beginTime < guildAdventureHelper.getStartTime().valueOf();
  }

  /** The stage that the guild is in, or 0. */
  static getCurrentAdventureId(): number {
    return guildAdventureHelper.isEnd() ? 0 : (stateOfGuild().advMapId ?? 0);
  }
}

export const stateOfGuild = (): AdventureGuildState => Invoke.guildData.getData()?.adventureData ?? {};

/** That weekday, hour and minute in the server's week, which begins on Sunday. */
function thisWeek([weekday = 0, hour = 0, minute = 0]: number[]): number {
  const offset = Invoke.userData.getServerUtcOffset() * MINUTE;
  const today = Math.floor((Invoke.userData.getServerTime() + offset) / DAY);
  // The epoch began on a Thursday.
  const sunday = today - ((today + 4) % 7);
  return (sunday + weekday) * DAY + hour * HOUR + minute * MINUTE - offset;
}

import { DAY, HOUR, MINUTE } from '@/core/TimeTool';
import { askOr } from '@/net/ask';
import '@/core/ConfigManager';
import type { ItemAmount } from '@/bag/ItemAmount';
import type { ServerMoment } from '@/core/ServerMoment';
import { Invoke } from '@/core/services';
import type { RouteResponse } from '@/net/protocol/SocketClient';
import { beaten, EnemyType } from './adventureMap';
import { type AdventurePlayerState, type Difficulty, stateOfGuild } from './adventureState';

declare module '@/core/tables' {
  interface Tables {
    guild_adv_config: { id: string; value: number[] };
  }
}

const WEEK = 7 * DAY;
const GUARDS = 3;

export const adventureSetting = (id: string): number[] =>
  Invoke.Config.getRowAttr('guild_adv_config', 'id', id, 'value') ?? [];

/** The fight that a member wants on a slot. */
export type AdventureFight = { xy: string; enemyId: number; difficulty: Difficulty };

export interface AdventureSettlement {
  rewards?: ItemAmount[];
  bWin?: boolean;
}

type Reply<T = unknown> = RouteResponse<T>;

function ask<T>(name: string, data: object, done: (reply: Reply<T>) => void, failed?: (reply: Reply<T>) => void): void {
  askOr<T>(`game.adventureHandler.${name}`, data, done, failed);
}

/**
 * The rules of the guild's weekly adventure: when it runs, and what the player can do in it. What requests change is
 * pushed before the reply.
 */
export class guildAdventureHelper {
  static getUserGuildAdventureData(): AdventurePlayerState | null {
    return Invoke.userData.getUserInfo().guildAdventureData ?? null;
  }

  // ---- The week

  /** The last opening. */
  static getStartTime(): ServerMoment {
    const time = thisWeek(adventureSetting('allow_open_time'));
    return Invoke.userData.getServerMomentBy(time > Invoke.userData.getServerTime() ? time - WEEK : time);
  }

  /** The one after that. */
  static getNextStart(): number {
    return guildAdventureHelper.getStartTime().valueOf() + WEEK;
  }

  /** The next settlement. */
  static getEndTime(): ServerMoment {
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

  /** Less than a day is left for a stage. */
  static isEndSoon(): boolean {
    return guildAdventureHelper.getEndTime().valueOf() - Invoke.userData.getServerTime() < DAY;
  }

  /** The stage that the guild is in, or 0. */
  static getCurrentAdventureId(): number {
    return guildAdventureHelper.isEnd() ? 0 : (stateOfGuild().advMapId ?? 0);
  }

  // ---- Limits

  /** Today's, whether there is an adventure or not. */
  static getFightsLeft(): number {
    const player = guildAdventureHelper.getUserGuildAdventureData();
    return player ? Math.max(0, (adventureSetting('daily_challenge')[0] ?? 0) - (player.battleCount ?? 0)) : 0;
  }

  static isHaveChallengeTime(): boolean {
    return guildAdventureHelper.getFightsLeft() > 0;
  }

  /** Whether the player can do no more there. */
  static isTimesLimit(key: string): boolean {
    return key in (guildAdventureHelper.getUserGuildAdventureData()?.specialMap ?? {});
  }

  /** The boss can't be fought before its guards are beaten. */
  static isBossLimit(): boolean {
    return beaten(EnemyType.guard) < GUARDS;
  }

  /** Whether a leader has marked the slot. */
  static getIsSign(key: string): boolean {
    return key in (stateOfGuild().signMap ?? {});
  }

  // ---- Requests

  static openStage(id: number, done?: (result: unknown) => void): void {
    ask('open', { id }, ({ result }) => done?.(result));
  }

  static openTreasureBox(done?: (reply: Reply<{ rewards?: ItemAmount[] }>) => void): void {
    ask<{ rewards?: ItemAmount[] }>('openTreasureBox', {}, (reply) => done?.(reply));
  }

  static battle(fight: AdventureFight, done?: (reply: Reply) => void, failed?: (reply: Reply) => void): void {
    ask('battle', fight, (reply) => done?.(reply), failed);
  }

  static battleEnd(done?: (reply: Reply<AdventureSettlement>) => void, failed?: (reply: Reply) => void): void {
    ask<AdventureSettlement>('battleEnd', {}, (reply) => done?.(reply), failed);
  }

  /** Marks a slot for the others, or takes the mark away. */
  static sign(row: number, column: number, del: boolean, done?: (result: unknown) => void): void {
    ask('sign', { xy: [row, column], del }, ({ result }) => done?.(result));
  }
}

/** That weekday, hour and minute in the server's week, which begins on Sunday. */
function thisWeek([weekday = 0, hour = 0, minute = 0]: number[]): number {
  const offset = Invoke.userData.getServerUtcOffset() * MINUTE;
  const today = Math.floor((Invoke.userData.getServerTime() + offset) / DAY);
  // The epoch began on a Thursday.
  const sunday = today - ((today + 4) % 7);
  return (sunday + weekday) * DAY + hour * HOUR + minute * MINUTE - offset;
}

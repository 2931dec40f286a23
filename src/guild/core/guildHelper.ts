import type { ItemAmount } from '@/bag/ItemAmount';
import { Invoke } from '@/core/services';
import { getActivityTime } from '@/core/Util';
import type { Written } from '@/core/written';
import { askOr } from '@/net/ask';
import { connectorHelper } from '@/net/connectorHelper';
import type { RouteResponse } from '@/net/protocol/SocketClient';
import { TASDKManager } from '@/player/analytics/TASDKManager';
import { TooltipText } from '@/ui/overlays/TooltipText';
import type { GuildApplyEntry, GuildMemberEntry, GuildSummary, Position } from './GuildRecord';

declare module '@/player/userInfo' {
  interface UserInfo {
    /** Until when the player can't join a guild after leaving one, in milliseconds. */
    exitGuildTime: number;
  }
}

export interface GuildLogEntry {
  /** The row of table `guildLog` that tells of it. */
  type: number;
  createTime: number;
  data: { [name: string]: Written | number };
}

/** What can be changed of a guild, several things at a time. */
export type GuildCommand =
  | { cmd: 1; param: { toUserId: number; position: Position } }
  /** The notice for members, and that for outsiders. */
  | { cmd: 2 | 3; param: { text: string } }
  | { cmd: 4; param: { limitLevel: number } }
  | { cmd: 5; param: { flag: string } }
  /** The join type. */
  | { cmd: 7; param: { outo: number } };

type None = Record<string, never>;
type Callback<T> = (reply: RouteResponse<T>) => void;
type To = { toUserId: number };

/** Replies with an error never reach the callback; the player has been told of them by then. */
function ask<T>(name: string, data: object, callback?: Callback<T>, refused?: () => void): void {
  askOr<T>(`game.guildHandler.${name}`, data, callback, refused);
}

const asks =
  <D extends object, T = unknown>(name: string) =>
  (data: D, callback?: Callback<T>): void =>
    ask(name, data, callback);

/**
 * The requests of the guild. What they change of the guild and of the player is pushed before the reply, so callbacks
 * read the stores again:
 *
 *     guildHelper.give({}, () => this.showDonations());
 */
export class guildHelper {
  // ---- Membership

  /** The server pushes the guild's record; the callback comes with any reply. */
  static getMyGuildMsg(data: None, callback: () => void): void {
    Invoke.Net.request('game.guildHandler.getMyGuildMsg', data, callback);
  }

  /** Who has just left a guild has to wait. */
  static applyGuild(data: { guildId: number }, callback?: Callback<unknown>): void {
    const wait = (Invoke.userData.getUserInfo().exitGuildTime ?? 0) - Invoke.userData.getServerTime();
    if (wait > 0) {
      const { str, params } = getActivityTime(wait, ['7_guild215', '7_guild216', '7_guild217']);
      TooltipText.i18nShow(str, params);
      return;
    }
    ask('applyGuild', data, (reply) => {
      callback?.(reply);
      TASDKManager.Ta_track_add_guild({ guild_id: Invoke.userData.getUserInfo().guildId ?? 0 });
    });
  }

  /** `refused` runs when the server says no. */
  static exitGuildList(data: None, callback?: Callback<unknown>, refused?: () => void): void {
    ask('exitGuildList', data, callback, refused);
  }

  /** The members of any guild; `isQuiet` shows no wait indicator. */
  static getGuildUserList(
    data: { guildId: number },
    isQuiet: boolean,
    callback: Callback<{ userMap?: Record<string, GuildMemberEntry> }>,
  ): void {
    const deliver: typeof callback = (reply) => reply.code === 200 && callback(reply);
    connectorHelper.request('game.guildHandler.getGuildUserList', data, deliver, isQuiet);
  }

  static readonly guildList = asks<None, { guild?: GuildSummary[] }>('guildList');
  static readonly searchGuildByName = asks<{ searchName: string }, { guild?: GuildSummary[] }>('searchGuildByName');
  static readonly createGuild = asks<
    Record<'name' | 'flag' | 'guildNotice', string> & Record<'automaticJoin' | 'limitLevel', number>
  >('createGuild');
  static readonly getGuildApplyList = asks<{ guildId: number }, { applyMap?: Record<string, GuildApplyEntry> }>(
    'getGuildApplyList',
  );
  static readonly agreeGuild = asks<To>('agreeGuild');
  static readonly refuseGuild = asks<To>('refuseGuild');
  static readonly kickGuildUser = asks<To>('kickGuildUser');
  /** Makes another member the master. */
  static readonly changeGuildList = asks<{ changeUserId: number }>('changeGuildList');
  /** Speaks up against the master. */
  static readonly kickPresiden = asks<None>('kickPresiden');
  static readonly setGuild = asks<{ params: GuildCommand[] }>('setGuild');
  static readonly getGuildLog = asks<None, { guildLog?: GuildLogEntry[] }>('getGuildLog');

  // ---- Construction and interior

  static readonly give = asks<None>('give');
  static readonly receiveGuildActive = asks<{ idArr: number[] }, { rewards?: ItemAmount[] }>('receiveGuildActive');
  static readonly enterInterior = asks<None>('enterInterior');
  static readonly interiorTaskAccept = asks<{ taskDynamicId: string }>('interiorTaskAccept');
  /** Without an id: of all finished tasks. */
  static readonly interiorTaskReceive = asks<{ taskDynamicId: string | null }, { rewardArr?: ItemAmount[] }>(
    'interiorTaskReceive',
  );
  static readonly interiorTaskFlush = asks<None>('interiorTaskFlush');
  static readonly interiorLevelUp = asks<None>('interiorLevelUp');

  // ---- Boss and gifts

  static readonly fireSupport = asks<{ count: 1 }>('fireSupport');
  static readonly sweep = asks<None, { rewardData?: ItemAmount[] }>('sweep');
  static readonly giveLuckyGift = asks<{ giftId: number; content: string }>('giveLuckyGift');
  static readonly receiveLuckyGift = asks<{ uuid: string }>('receiveLuckyGift');
  static readonly receiveHeartGift = asks<{ uuid: string }>('receiveHeartGift');
}

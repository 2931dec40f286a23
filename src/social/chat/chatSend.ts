import { AppConst } from '@/core/AppConst';
import { publicValue } from '@/core/publicValue';
import { Invoke } from '@/core/services';
import { TooltipText } from '@/ui/overlays/TooltipText';
import { openWanted } from '@/ui/screens/openScreen';
import { ChatChannel, chatData } from './chatData';
import { chatHelper } from './chatHelper';
import { chatText } from './chatText';

type Setting =
  | 'text_length'
  | 'max_show_num'
  | 'all_server_chat_unlock_lv'
  | 'cross_server_chat_unlock_lv'
  | `message_speed_${'private' | 'all' | 'cross' | 'guild'}`;

declare module '@/core/tables' {
  interface Tables {
    chatConfig: { id: string; value: number[] };
  }
}

declare module '@/core/publicValue' {
  interface PublicValues {
    /** What a player must have paid to be heard, in cents. */
    chat_limit: readonly number[];
  }
}

export const chatSetting = (id: Setting): number =>
  Invoke.Config.getRowAttr('chatConfig', 'id', id, 'value', true)?.[0] ?? 0;

type Refusal = [key: string, params?: number[]];

interface Channel {
  /** The setting with the seconds between two messages. */
  speed?: Setting;
  refuse?(): Refusal | false;
  send(text: string, done: () => void, failed?: () => void): void;
}

const belowLevel = (setting: Setting, key: string) => (): Refusal | false => {
  const level = chatSetting(setting);
  return Invoke.userData.getLevel() < level && [key, [level]];
};

function refusePartner(): Refusal | false {
  const partner = chatData.getChatPrivateSingleData();
  if (!partner) return ['1_chat_100010'];
  return chatData.getBlackUserIdList().includes(partner.userId) && ['1_friend_100030'];
}

/** Where players can speak. */
const CHANNELS: Record<number, Channel> = {
  [ChatChannel.private]: {
    speed: 'message_speed_private',
    refuse: refusePartner,
    send: (text, done, failed) =>
      chatHelper.sendMsgByPrivate(chatData.getChatPrivateSingleData()!.userId, text, done, failed),
  },
  [ChatChannel.ownServer]: {
    speed: 'message_speed_all',
    refuse: belowLevel('all_server_chat_unlock_lv', '1_chat_100008'),
    send: chatHelper.sendMsgByPublic,
  },
  [ChatChannel.crossServer]: {
    speed: 'message_speed_cross',
    refuse: belowLevel('cross_server_chat_unlock_lv', '1_chat_100009'),
    send: chatHelper.sendMsgByCross,
  },
  [ChatChannel.guild]: {
    speed: 'message_speed_guild',
    refuse: () => !Invoke.userData.getUserInfo().guildId && ['1_chat_100007'],
    send: chatHelper.sendMsgByGuild,
  },
  [ChatChannel.camp]: { send: chatHelper.sendMsgByColstarCampId },
  [ChatChannel.battlefield]: { send: chatHelper.sendMsgByColstarMapUUID },
};

/** The channels of the star-map war, which says itself whether the player takes part in one now. */
export const warChannels = { areOpen: (): boolean => false };

const isOfWar = (channel: number): boolean => channel === ChatChannel.camp || channel === ChatChannel.battlefield;

export const canSpeak = (channel: number): boolean =>
  channel in CHANNELS && (!isOfWar(channel) || warChannels.areOpen());

function refusePoor(): Refusal | false {
  const limit = publicValue('chat_limit', true)?.[0] ?? 0;
  return (Invoke.userData.getUserInfo().payTotalAmount ?? 0) < limit && ['chat_limit', [limit / 100]];
}

function refuseHaste(channel: number, speed?: Setting): Refusal | false {
  const last = chatData.getChatRefreshTime(channel);
  if (!speed || last === undefined) return false;
  const pause = chatSetting(speed);
  return Math.floor((Invoke.userData.getServerTime() - last) / 1000) < pause && ['6_chat_10001', [pause]];
}

/**
 * Says it on the chosen channel. False if it can't be said now: the player is told why and keeps the text. `failed` gives
 * it back when the server doesn't take it.
 */
export function sendChat(typed: string, failed: () => void): boolean {
  const type = chatData.getChatType();
  const channel = CHANNELS[type];
  if (!channel) return false;
  const early = refusePoor() || refuseHaste(type, channel.speed);
  if (!early && AppConst.ENABLE_GM && typed === '$') {
    openWanted('testScene/prefabs/GM', 'Canvas');
    return false;
  }
  const refusal = early || channel.refuse?.();
  if (refusal) {
    TooltipText.i18nShow(...refusal);
    return false;
  }
  const text = chatText(typed, Invoke.userData.getVip().vip);
  say(type, text, () => reportChat(text), failed);
  return true;
}

function say(type: number, text: string, done: () => void, failed?: () => void): void {
  const last = chatData.getChatRefreshTime(type);
  chatData.setChatRefreshTime(type, Invoke.userData.getServerTime());
  CHANNELS[type].send(text, done, () => {
    // What wasn't said calls for no pause.
    chatData.setChatRefreshTime(type, last);
    failed?.();
  });
}

/** Sends a `shareLink` on the chosen channel, or tells the player why not. `done` learns which channel it was. */
export function sendLink(link: string, done: (channel: number) => void): void {
  const chosen = chatData.getChatType();
  const type = canSpeak(chosen) ? chosen : ChatChannel.ownServer;
  const { speed, refuse } = CHANNELS[type];
  const refusal = refusePoor() || refuseHaste(type, speed) || refuse?.();
  if (refusal) {
    TooltipText.i18nShow(...refusal);
    return;
  }
  say(type, link, () => done(type));
}

/** For the publisher's moderators, where the build has any. */
function reportChat(chat: string): void {
  if (!AppConst.VORLA_CHAT_DETECTION) return;
  const { nickname, userId, uid } = Invoke.userData.getUserInfo();
  const port = AppConst.PLATFORM_NAME === 'ios-vorla2' ? 2 : 1;
  const server = Invoke.userData.getGameId();
  const report = { name: nickname, numid: userId, uid, chat, server, port };
  Invoke.Http.getRequest(AppConst.VORLA_CHAT_DETECTION, report, () => {});
}

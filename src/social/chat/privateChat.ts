import { isNumber, isPlainObject, sumBy } from 'es-toolkit';
import { EventKeyEnum } from '@/core/EventKeyEnum';
import { isCovered } from '@/core/loader/occlusion';
import { md5 } from '@/core/md5';
import { StorageEx } from '@/core/StorageEx';
import { Invoke } from '@/core/services';
import type { Written } from '@/core/written';
import type { Component, Node } from '@/engine';
import { ReminderProfessionType as Red } from '@/player/ReminderProfessionType';
import { ReminderProxy } from '@/player/ReminderProxy';
import { TooltipText } from '@/ui/overlays/TooltipText';
import { chatData, refreshReds } from './chatData';
import type { ChatShareType } from './chatHelper';
import { chatSetting } from './chatSend';
import type { SharedVideo } from './sharePvpBattleVideo';

/** Somebody with whom the player chats in private. */
export interface PrivateChatPartner {
  userId: number;
  headIcon: string | number;
  name: Written;
  headFrame: string | number;
  gender?: string;
}

export const CHAT = 'mainScene/prefabs/chatPrefab/chatPrefab';

const storageKey = (): string => `user_${Invoke.userData.getUserInfo().userId}_prvateChat`;
const isPartner = (entry: unknown): entry is PrivateChatPartner => isPlainObject(entry) && isNumber(entry.userId);
const stored = (): PrivateChatPartner[] => StorageEx.getList(storageKey(), isPartner);

/** Those with whom the player chats, in the order of adding. */
export function privatePartners(): PrivateChatPartner[] {
  const unwanted = chatData.getBlackUserIdList();
  return stored().filter(({ userId }) => !unwanted.includes(userId));
}

/** Who is there already keeps his place, and is called as he is now. */
export function addPartners(partners: readonly PrivateChatPartner[]): void {
  const all = new Map([...stored(), ...partners].map((partner) => [partner.userId, partner]));
  StorageEx.set(storageKey(), [...all.values()]);
}

export function removePartner(userId: number): void {
  StorageEx.set(
    storageKey(),
    stored().filter((partner) => partner.userId !== userId),
  );
  refreshReds();
}

/** Nobody can open the talk with somebody who isn't listed. */
ReminderProxy.registerCommand(Red.CHATSINGLECHATREDPOINT, () =>
  sumBy(privatePartners(), ({ userId }) => chatData.countUnseen(userId)),
);

function refusalOf({ userId }: PrivateChatPartner): string | undefined {
  if (chatData.getBlackUserIdList().includes(userId)) return '1_friend_100030';
  const partners = privatePartners();
  if (partners.some((partner) => partner.userId === userId)) return undefined;
  const most = chatSetting('max_show_num');
  return most && partners.length > most ? '1_chat_100011' : undefined;
}

/** Turns the chat to somebody, unless the player is told why not. */
export function openPrivateChat(partner: PrivateChatPartner): boolean {
  const refusal = refusalOf(partner);
  if (refusal) TooltipText.i18nShow(refusal);
  else turnChatTo(partner);
  return !refusal;
}

/** The open chat, unless another page lies over it. */
export function chatInFront(): Node | null {
  const chat = Invoke.Loader.findPrefabNode(CHAT);
  return chat && !isCovered(chat) ? chat : null;
}

/** Turns the chat to somebody, who from then on is among the player's partners, whomever else there is. */
export function turnChatTo(partner: PrivateChatPartner): void {
  addPartners([partner]);
  const { Event, Loader } = Invoke;
  if (chatInFront()) Event.emit(EventKeyEnum.CHATTYPEDATA_UPDATE, 'privateChatJump', partner);
  else {
    Loader.loadPrefab(CHAT, 'Canvas', (chat) => {
      const screen = chat.getComponent<Component & { setPrivateChatJumpData(to: PrivateChatPartner): void }>(
        'chatPrefab',
      );
      screen?.setPrivateChatJumpData(partner);
    });
  }
}

const SHARE = 'share://';
const DIGEST = 32;

const digestOf = (sender: number | undefined, content: string): string => md5(`${sender}${content}`);

/** A link as the chat carries it; the digest ties it to its sender. */
export function shareLink(type: ChatShareType, info: object): string {
  const content = JSON.stringify({ type, info });
  return `${SHARE}${digestOf(Invoke.userData.getUserInfo().userId, content)}${content}`;
}

/** What links tell; a feature adds the fields of its own. */
export interface ShareInfo extends Partial<SharedVideo> {
  name?: Written;
}

export interface Share {
  type: ChatShareType;
  info: ShareInfo;
}

/** What a message shares; nothing if it is no link, or not its sender's own. */
export function readShare(text: string, sender?: number): Share | null {
  if (!text.startsWith(SHARE)) return null;
  const content = text.slice(SHARE.length + DIGEST);
  if (text.slice(SHARE.length, -content.length) !== digestOf(sender, content)) return null;
  try {
    const share: Share | null = JSON.parse(content);
    // Whoever writes links by hand could put anything where a name belongs.
    const isPlain = (value: unknown) => Object(value) !== value;
    return share?.info && Object.values(share.info).every(isPlain) ? share : null;
  } catch {
    return null;
  }
}

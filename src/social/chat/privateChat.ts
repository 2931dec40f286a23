import { EventKeyEnum } from '@/core/EventKeyEnum';
import { md5 } from '@/core/md5';
import { StorageEx } from '@/core/StorageEx';
import { Invoke } from '@/core/services';
import { type Component, hasPrefab } from '@/engine';
import { tellMissing } from '@/ui/openScreen';
import type { ChatShareType } from './chatHelper';

/** Somebody with whom the player chats in private. */
export interface PrivateChatPartner {
  userId: number;
  headIcon: string | number;
  name: string;
  headFrame: string | number;
  gender?: string;
}

const CHAT = 'mainScene/prefabs/chatPrefab/chatPrefab';

const storageKey = (): string => `user_${Invoke.userData.getUserInfo().userId}_prvateChat`;

/** Turns the chat to somebody, who from then on is among the player's partners. */
export function openPrivateChat(partner: PrivateChatPartner): void {
  const partners = StorageEx.getObject<PrivateChatPartner[]>(storageKey()) ?? [];
  if (!partners.some(({ userId }) => userId === partner.userId)) StorageEx.set(storageKey(), [...partners, partner]);
  const { Event, Loader } = Invoke;
  if (Loader.findPrefabNode(CHAT)) Event.emit(EventKeyEnum.CHATTYPEDATA_UPDATE, 'privateChatJump', partner);
  else if (!hasPrefab(CHAT)) tellMissing();
  else {
    Loader.loadPrefab(CHAT, 'Canvas', (chat) => {
      const screen = chat.getComponent<Component & { setPrivateChatJumpData(to: PrivateChatPartner): void }>(
        'chatPrefab',
      );
      screen?.setPrivateChatJumpData(partner);
    });
  }
}

/** A link as the chat carries it; the digest ties it to its sender. */
export function shareLink(type: ChatShareType, info: object): string {
  const content = JSON.stringify({ type, info });
  return `share://${md5(`${Invoke.userData.getUserInfo().userId}${content}`)}${content}`;
}

import { openWanted } from '@/ui/screens/openScreen';
import { ChatChannel, chatData } from './chatData';
import type { ChatShareType } from './chatHelper';
import type { chatPrefab } from './chatPrefab';
import { sendLink } from './chatSend';
import { CHAT, shareLink } from './privateChat';

/** Tells the guild of something that its members can open, and shows the chat in which it stands. */
export function shareToGuild(type: ChatShareType, info: object): void {
  chatData.setChatType(ChatChannel.guild);
  sendLink(shareLink(type, info), () => {});
  openWanted(CHAT, 'Canvas', (node) => {
    node.getComponent<chatPrefab>('chatPrefab')!.setDefaultClientType(ChatChannel.guild);
  });
}

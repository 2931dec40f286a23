import { Invoke } from '@/core/services';
import { ChatMessageType, chatData } from '@/social/chat/chatData';
import { ChatShareType } from '@/social/chat/chatHelper';
import { shareLink } from '@/social/chat/privateChat';
import { giving, sample } from '../../../../tools/preview/sample';

const WORDS = 'Cheap diamonds here! Add me as a friend: first come, first served. ';

/** Links count only from their sender, and here that is the player. */
const sender = () => ({ userId: Invoke.userData.getUserInfo().userId!, nickname: 'Rigel' });

/** With lines of several channels, of which one is long and one shares a battle. */
export default sample((node) => giving(sender())(node), {
  prepare() {
    const lines = [
      [ChatMessageType.ownServer, '低价代充，先到先得！'],
      [ChatMessageType.crossServer, WORDS.repeat(3)],
      [ChatMessageType.camp, shareLink(ChatShareType.BATTLE_VIDEO, { nickL: 'Rigel', nickR: 'Vega' })],
      [ChatMessageType.battlefield, '不服来战'],
    ] as const;
    for (const [i, [type, content]] of lines.entries())
      chatData.addSortChatInfo({ id: 1e9 + i, type, content, senderInfo: sender(), createTime: 1 + i });
  },
});

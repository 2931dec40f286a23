import { EventKeyEnum } from '@/core/EventKeyEnum';
import { EventManager } from '@/core/EventManager';
import { ReminderProfessionType as Red } from '@/player/ReminderProfessionType';
import { ReminderProxy } from '@/player/ReminderProxy';
import type { ChatMessage } from '@/social/chat/chatData';
import { sample } from '../../../tools/preview/sample';

const TALK: readonly (readonly [type: number, nickname: string, content: string])[] = [
  [6, '', '欢迎回到星港，指挥官。'],
  [5, '北境猎手', '有人一起打深渊吗？差一个治疗'],
  [5, '极光<b>信使', '刚抽到夜枭，终于毕业了！'],
  [4, '赤色舰长', '星域争夺今晚八点，别迟到 :)'],
];

/** Something to do in a few places. */
const WAITING = { [Red.MailUnread]: 3, [Red.TaskDay]: 1, [Red.BagPieceEnableUse]: 1, [Red.BuildHighFree]: 2 };

export default sample(() => {
  for (const [type, count] of Object.entries(WAITING)) {
    ReminderProxy.registerCommand(Number(type), () => count);
    ReminderProxy.changeValue(Number(type));
  }
  setTimeout(() => {
    for (const [id, [type, nickname, content]] of TALK.entries()) {
      const message: ChatMessage = { type, id, content, senderInfo: { userId: id, nickname } };
      EventManager.Event.emit(EventKeyEnum.MAINPAGECHATNEWS, message);
    }
  }, 100);
});

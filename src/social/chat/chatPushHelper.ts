import { Constants, type WanderingNews } from '@/core/Constants';
import { EventKeyEnum } from '@/core/EventKeyEnum';
import { Invoke } from '@/core/services';
import { connectorHelper } from '@/net/connectorHelper';
import { type ChatMessage, ChatMessageType, chatData } from './chatData';
import { addPartners } from './privateChat';
import './sharePvpBattleVideo';

/** What was said before the player came. */
interface ChatRecord {
  msgs: ChatMessage[];
  blackUserIdList?: number[];
}

function onChatMsgInfo(message: ChatMessage): void {
  if (!chatData.addSortChatInfo(message)) return;
  listSender(message);
  Invoke.Event.emit(EventKeyEnum.MAINPAGECHATNEWS, message);
}

/** Only the talks with partners can be opened. */
function listSender({
  type,
  senderInfo: { userId, nickname = '', flag = '', headFrame = '' } = {},
}: ChatMessage): void {
  if (type !== ChatMessageType.private || !userId || userId === Invoke.userData.getUserInfo().userId) return;
  addPartners([{ userId, name: nickname, headIcon: flag, headFrame }]);
}

function onChatMsgListInfo({ msgs, blackUserIdList }: ChatRecord): void {
  if (blackUserIdList) chatData.setBlackUserIdList(blackUserIdList);
  for (const message of msgs) onChatMsgInfo(message);
}

function onSendNews(news: WanderingNews): void {
  Constants.NoticeNewsArr.push(news);
  Invoke.Event.emit(EventKeyEnum.NOTICE_NEWS);
}

connectorHelper.on('on_chat_msg', onChatMsgInfo);
connectorHelper.on('on_chat_msg_record', onChatMsgListInfo);
connectorHelper.on('on_wandering', onSendNews);

import { Constants, type WanderingNews } from '@/core/Constants';
import { EventKeyEnum } from '@/core/EventKeyEnum';
import { Invoke } from '@/core/services';
import { connectorHelper } from '@/net/connectorHelper';
import { type ChatMessage, ChatMessageType, chatData } from './chatData';
import { addPartners } from './privateChat';
import './sharePvpBattleVideo';

declare module '@/core/EventManager' {
  interface EventArgs {
    [EventKeyEnum.MAINPAGECHATNEWS]: [message: ChatMessage];
  }
}

/** So many lines are seen at once where the chat isn't open, at most. */
const IN_SIGHT = 10;

/** What was said before the player came. */
interface ChatRecord {
  msgs: ChatMessage[];
  blackUserIdList?: number[];
}

const onChatMsgInfo = (message: ChatMessage): void => take([message]);

function onChatMsgListInfo({ msgs = [], blackUserIdList }: ChatRecord): void {
  if (blackUserIdList) chatData.setBlackUserIdList(blackUserIdList);
  take(msgs);
}

function take(messages: readonly ChatMessage[]): void {
  const news = messages.filter((message) => chatData.addSortChatInfo(message));
  listSenders(news);
  for (const message of worthAnnouncing(news.filter(chatData.isHeard)))
    Invoke.Event.emit(EventKeyEnum.MAINPAGECHATNEWS, message);
}

/** Only the talks with partners can be opened. */
function listSenders(messages: readonly ChatMessage[]): void {
  const own = Invoke.userData.getUserInfo().userId;
  const partners = messages.flatMap(({ type, senderInfo }) => {
    const { userId, nickname = '', flag = '', headFrame = '' } = senderInfo ?? {};
    if (type !== ChatMessageType.private || !userId || userId === own) return [];
    return { userId, name: nickname, headIcon: flag, headFrame };
  });
  if (partners.length > 0) addPartners(partners);
}

/** Nobody sees more of a whole record than its end, and which line of each talk is the last. */
function worthAnnouncing(messages: readonly ChatMessage[]): readonly ChatMessage[] {
  const talkOf = ({ type, senderInfo }: ChatMessage) =>
    type === ChatMessageType.private ? `from ${senderInfo?.userId}` : type;
  const last = new Set(new Map(messages.map((message) => [talkOf(message), message])).values());
  return messages.filter((message, i) => last.has(message) || i >= messages.length - IN_SIGHT);
}

function onSendNews(news: WanderingNews): void {
  Constants.NoticeNewsArr.push(news);
  Invoke.Event.emit(EventKeyEnum.NOTICE_NEWS);
}

connectorHelper.on('on_chat_msg', onChatMsgInfo);
connectorHelper.on('on_chat_msg_record', onChatMsgListInfo);
connectorHelper.on('on_wandering', onSendNews);

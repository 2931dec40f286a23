import { createHash } from 'node:crypto';
import { partition, uniq } from 'es-toolkit';
import { type ChatMessage, ChatMessageType, type ChatSender } from '@/social/chat/chatData';
import type { FriendRecord } from '@/social/friends/friendData';
import { type Check, int, takes, text, textUpTo } from '../../args';
import { MINUTE } from '../../durations';
import { feature, refuse } from '../../feature';
import { OTHERS, PLAYERS, somebody } from '../../others';
import { meets, personBy } from '../../people';
import type { Player } from '../../player';

/*
 * The chat: what others have said, and an answer for everybody who speaks.
 */

const NOTHING_SAID = 25002;
const LONGEST_LINE = 60;
const LINK = /^share:\/\/[0-9a-f]{32}\{.*\}$/;

const typed = textUpTo(LONGEST_LINE);
const line: Check<string> = (value): value is string => typed(value) || (text(value) && LINK.test(value));

const [KESTREL, , VEGA] = OTHERS as [FriendRecord, FriendRecord, FriendRecord];
/** One of the newest server. */
const WREN = PLAYERS[OTHERS.length]!;
const HUNTER = { ...somebody(920_002, 2, '北境猎手', 48), combat: 410_000 };
/** He is at home wherever the player is, and no further than others there. */
meets((player, userId) => {
  if (userId !== HUNTER.userId) return undefined;
  const gameId = Number(player.gameId);
  const { level, combat } = PLAYERS.find((one) => one.gameId === gameId && one.level <= HUNTER.level) ?? HUNTER;
  return { ...HUNTER, level, combat, gameId };
});

/** A link as clients read it: tied to its sender. */
export function shared({ userId }: Pick<ChatSender, 'userId'>, type: number, info: object): string {
  const content = JSON.stringify({ type, info });
  return `share://${createHash('md5').update(`${userId}${content}`).digest('hex')}${content}`;
}

/** Whoever speaks; lists of people tell more of him. */
type Speaker = Pick<FriendRecord, 'userId'> & Pick<ChatSender, 'nickname' | 'level' | 'flag' | 'headFrame'>;
type Line = readonly [type: number, from: Speaker | undefined, content: string];

const TALK: readonly Line[] = [
  [ChatMessageType.ownServer, WREN, '新区的各位好，有人一起推主线吗？'],
  [ChatMessageType.ownServer, HUNTER, '打首领记得带一台支援机体，它会给最虚弱的队友套上护盾。'],
  [ChatMessageType.crossServer, VEGA, 'Anyone up for the cross-server ladder tonight?'],
  [ChatMessageType.ownServer, VEGA, '刚抽到夜枭，终于毕业了！'],
  [ChatMessageType.guild, KESTREL, '别忘了星域争夺，大家一起上 :)'],
  [ChatMessageType.system, undefined, 'chat_welcome'],
  [ChatMessageType.private, HUNTER, '欢迎来到星港，指挥官！'],
];

let lastId = 0;

/** What was said to a player and by him, as long as the server runs, and in which guild he was then. */
const talks = new WeakMap<Player, Talks>();

interface Talks {
  guildId: unknown;
  msgs: ChatMessage[];
  /** Of private talks that the player has ended. */
  ended: ChatMessage[];
}

/** What was said in a guild stays with its members. */
function talksOf(player: Player): Talks {
  const { guildId } = player.data.userData;
  const before = talks.get(player) ?? { guildId, msgs: [], ended: [] };
  const msgs = before.msgs.filter(({ type }) => type !== ChatMessageType.guild || before.guildId === guildId);
  const now = { ...before, guildId, msgs };
  talks.set(player, now);
  return now;
}

/** With whom a private talk is. */
function partnerIn({ userId }: Player, { type, senderInfo, toUserId }: ChatMessage): number | undefined {
  if (type !== ChatMessageType.private) return undefined;
  return senderInfo?.userId === userId ? toUserId : senderInfo?.userId;
}

const senderOf = ({ userId, nickname, level, flag, headFrame }: Speaker): ChatSender => {
  return { userId, nickname, level, flag: String(flag), headFrame: String(headFrame) };
};

function say(player: Player, type: number, content: string, toUserId?: number): void {
  if (!content) refuse(NOTHING_SAID);
  const senderInfo = senderOf(player.data.userData as unknown as Speaker);
  const message: ChatMessage = { id: ++lastId, type, content, senderInfo, createTime: Date.now() };
  const told = { ...message, ...(toUserId !== undefined && { toUserId }) };
  talksOf(player).msgs.push(told);
  player.push('on_chat_msg', told);
}

const calls: ((player: Player) => readonly Line[])[] = [];

/** What others have shared with the player before he came. */
export const sharedBefore = (call: (player: Player) => readonly Line[]): unknown => calls.push(call);

/** Whom a player doesn't want to hear. */
export const unheard: ((player: Player) => readonly number[])[] = [];

type Answer = (player: Player, userId: number, content: string) => void;

const answers: Answer[] = [];

/** Lets those to whom a player writes do something about it. */
export const whenWrittenTo = (answer: Answer): unknown => answers.push(answer);

const speak = (type: number) => takes({ content: line }, (player, { content }) => say(player, type, content));

export default feature({
  http: {
    /** Reports of what others have said: nobody reads them here. */
    '/api/chat_report': () => ({ code: 200 }),
  },

  entered(player) {
    const { guildId } = player.data.userData;
    const { msgs, ended } = talksOf(player);
    const isKnown = ([type, from, content]: Line): boolean =>
      [...msgs, ...ended].some(
        (one) => one.type === type && one.content === content && one.senderInfo?.userId === from?.userId,
      );
    const isHeard = ([type, from]: Line): boolean => {
      const speaker = from && personBy(player, from.userId);
      if (type === ChatMessageType.ownServer) return speaker?.gameId === Number(player.gameId);
      return type !== ChatMessageType.guild || speaker?.guild?.guildId === guildId;
    };
    const all = [...TALK, ...calls.flatMap((call) => call(player))];
    const said = all.filter((line) => isHeard(line) && !isKnown(line));
    const news = said.map(([type, from, content], i): ChatMessage => {
      const createTime = Date.now() - (said.length - i) * 7 * MINUTE;
      const sender = from && (personBy(player, from.userId) ?? from);
      return { id: ++lastId, type, content, createTime, ...(sender && { senderInfo: senderOf(sender) }) };
    });
    msgs.push(...news);
    const blackUserIdList = unheard.flatMap((list) => list(player));
    player.push('on_chat_msg_record', { msgs, blackUserIdList });
  },

  routes: {
    'game.chatHandler.sendPublicMsg': speak(ChatMessageType.ownServer),
    'game.chatHandler.sendCrossMsg': speak(ChatMessageType.crossServer),
    'game.chatHandler.sendGuildMsg': speak(ChatMessageType.guild),
    'game.chatHandler.sendColstarCampMsg': speak(ChatMessageType.camp),
    'game.chatHandler.sendColstarMapMsg': speak(ChatMessageType.battlefield),
    'game.chatHandler.sendPrivateMsg': takes({ userId: int, content: line }, (player, { userId, content }) => {
      say(player, ChatMessageType.private, content, userId);
      for (const answer of answers) answer(player, userId, content);
    }),
    'game.chatHandler.getPrivateList'(player) {
      const partners = uniq(talks.get(player)!.msgs.map((one) => partnerIn(player, one)));
      const users = partners.flatMap((userId) => personBy(player, userId ?? 0) ?? []);
      return {
        users: users.map(({ userId, nickname, flag, headFrame }) => ({
          userId,
          name: nickname,
          headIcon: String(flag),
          headFrame: String(headFrame),
        })),
      };
    },
    'game.chatHandler.removeChatUser': takes({ userId: int }, (player, { userId }) => {
      const all = talks.get(player)!;
      const [ended, msgs] = partition(all.msgs, (one) => partnerIn(player, one) === userId);
      talks.set(player, { ...all, msgs, ended: [...all.ended, ...ended] });
    }),
  },

  tables: {
    chatConfig: Object.entries({
      text_length: LONGEST_LINE,
      max_show_num: 30,
      message_speed_private: 1,
      message_speed_all: 5,
      message_speed_cross: 10,
      message_speed_guild: 1,
      all_server_chat_unlock_lv: 5,
      cross_server_chat_unlock_lv: 20,
    }).map(([id, value]) => ({ id, value: [value] })),
  },

  codes: { [NOTHING_SAID]: ['请输入聊天内容', 'Type something first'] },

  texts: {
    system_open_61: ['聊天', 'Chat'],
    chat_welcome: ['欢迎来到星港！', 'Welcome to Starhold!'],
    chat_limit: ['累计充值满￥{0}后才能发言', 'You can speak once you have topped up ￥{0}'],
    '6_chatBase_10007': ['本服', 'Server'],
    '6_chatBase_10006': ['跨服', 'Cross'],
    '1_chat_100003': ['公会', 'Guild'],
    '1_chat_100004': ['私聊', 'Private'],
    '7_notice3': ['系统', 'System'],
    '5_colstar_77': ['阵营', 'Camp'],
    '5_colstar_78': ['战场', 'Battlefield'],
    '1_chat_100005': ['请输入聊天内容', 'Say something'],
    '1_chat_100006': ['发送', 'Send'],
    '1_chat_100008': ['{0}级后才能在本服频道发言', 'You can speak here from level {0} on'],
    '1_chat_100009': ['{0}级后才能在跨服频道发言', 'You can speak here from level {0} on'],
    '1_chat_100010': ['请先选择私聊对象', 'Choose somebody to talk to'],
    '1_chat_100011': ['私聊列表已满', 'Your list of private talks is full'],
    '1_friend_100030': ['对方在你的黑名单中', 'You have blocked this player'],
    '6_chat_10001': ['发言太快，每次需间隔{0}秒', 'Wait {0}s between two messages'],
  },
});

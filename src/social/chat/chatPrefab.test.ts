import { useDemo } from '@demo/testing';
import { range } from 'es-toolkit';
import { beforeAll, beforeEach, expect, it, test, vi } from 'vitest';
import { BattleRecordMgr } from '@/battle/BattleRecordMgr';
import { AppConst } from '@/core/AppConst';
import { BATTLE_SCENE } from '@/core/BattleGNS';
import { Invoke } from '@/core/services';
import { TimeTool } from '@/core/TimeTool';
import { type Node, tap } from '@/engine';
import { PlayerEvent } from '@/net/PlayerEvent';
import { ReminderProfessionType as Red } from '@/player/ReminderProfessionType';
import { ReminderProxy } from '@/player/ReminderProxy';
import { login, push } from '@/testing/login';
import { open, run, stage } from '@/testing/stage';
import { TooltipText } from '@/ui/overlays/TooltipText';
import { Diza } from '@/ui/screens/Diza';
import type { DizaView } from '@/ui/screens/DizaView';
import { store } from '../friends/friendLists';
import { ChatChannel, type ChatMessage, ChatMessageType, chatData } from './chatData';
import { ChatShareType, chatHelper } from './chatHelper';
import { warChannels } from './chatSend';
import { chatText } from './chatText';
import { addPartners, openPrivateChat, privatePartners, readShare, removePartner, shareLink } from './privateChat';
import { sharePvpBattleVideo } from './sharePvpBattleVideo';
import { wordsOf } from './shares';

const CHAT = 'mainScene/prefabs/chatPrefab/chatPrefab';
const demo = await useDemo();
const player = demo.player('tester', 1);
let chat: Node;

beforeAll(() => login());
beforeEach(async () => {
  await stage(CHAT);
  chat = await open(CHAT);
  run(0.5);
});

const nodeOf = (name: string): Node => chat.getComponent(Diza)!.$ui[name];
const said = (): string[] =>
  nodeOf('_messages')
    .$ScrollViewE.getScrollviewDatas<ChatMessage>()
    .map(({ content }) => content);
function say(text: string): void {
  nodeOf('_edit').$EditBox.string = text;
  tap(nodeOf('_btnSend'));
}

test('what the player says comes back, but not too often; a refused text stays', async () => {
  const toast = vi.spyOn(TooltipText, 'i18nShow').mockReturnValue();
  vi.useFakeTimers({ toFake: ['Date'] });
  say('hey');
  await vi.waitFor(() => expect(said().at(-1)).toBe('hey'));
  expect(nodeOf('_edit').$EditBox.string).toBe('');
  say('again');
  expect(toast).toHaveBeenCalledWith('6_chat_10001', [5]);
  vi.useRealTimers();
  expect(nodeOf('_edit').$EditBox.string).toBe('again');
  tap(nodeOf('_toggle4'));
  expect(nodeOf('_speak').active).toBe(false);
});

test('new lines come into sight, unless the player reads older ones', async () => {
  tap(nodeOf('_toggle1'));
  run(0.5);
  const { $ScrollView } = nodeOf('_messages');
  let id = 9_500;
  const hear = async () => {
    const senderInfo = { userId: 79 };
    const line = { id: ++id, type: ChatMessageType.ownServer, content: 'news', createTime: Date.now(), senderInfo };
    await push(player, 'on_chat_msg', line);
    run(0.5);
    return $ScrollView.maxScrollOffset.y - $ScrollView.scrollOffset.y;
  };
  for (let i = 0; i < 5; i++) expect(await hear()).toBeCloseTo(0);
  $ScrollView.scrollToOffset({ x: 0, y: 120 });
  await hear();
  expect($ScrollView.scrollOffset.y).toBe(120);
});

test('who is blocked is heard in no channel until he is forgiven', async () => {
  tap(nodeOf('_toggle1'));
  const block = (...userIds: number[]) => {
    chatData.setBlackUserIdList(userIds);
    store({}, 'blockList');
    return said();
  };
  const before = block();
  const speaker = chatData.getAll().find(({ content }) => content === before[0])!.senderInfo!.userId!;
  expect(block(speaker)).not.toContain(before[0]);
  expect(block()).toEqual(before);
});

test('the system speaks in the language of the player, and players in their own words', () => {
  const content = 'chat_welcome';
  expect(`${wordsOf({ content })}`).toBe('欢迎来到星港！');
  expect(`${wordsOf({ content, senderInfo: { userId: 77 } })}`).toBe(content);
});

test('private messages wait with a red dot until their talk is opened', async () => {
  const senderInfo = { userId: 77, nickname: 'Ann' };
  await push(player, 'on_chat_msg', { id: 900, type: ChatMessageType.private, content: 'psst', senderInfo });
  expect(ReminderProxy.getReminderCount(Red.CHATSINGLECHATPEOREDPOINT, 77)).toBe(1);
  expect(privatePartners().map(({ userId }) => userId)).toContain(77);
  openPrivateChat({ userId: 77, name: 'Ann', headIcon: 1401, headFrame: 1 });
  run(0.2);
  expect([said(), chatData.getChatType()]).toEqual([['psst'], ChatChannel.private]);
  expect(ReminderProxy.getReminderCount(Red.CHATSINGLECHATPEOREDPOINT, 77)).toBe(0);

  chatData.setBlackUserIdList([78]);
  const toast = vi.spyOn(TooltipText, 'i18nShow').mockReturnValue();
  openPrivateChat({ userId: 78, name: 'Bob', headIcon: 1401, headFrame: 1 });
  expect([toast.mock.lastCall, chatData.getChatPrivateSingleData()?.userId]).toEqual([['1_friend_100030'], 77]);
});

test('who was blocked while the chat was closed is no longer talked to', () => {
  for (const userId of [82, 83]) openPrivateChat({ userId, name: 'Bob', headIcon: 1401, headFrame: 1 });
  tap(nodeOf('_toggle1'));
  chatData.setBlackUserIdList([83]);
  tap(nodeOf('_toggle5'));
  expect(chatData.getChatPrivateSingleData()).toEqual(privatePartners()[0]);
});

test('partners are listed by their present names, each in his place', () => {
  const call = (userId: number, name: string) => addPartners([{ userId, name, headIcon: 1401, headFrame: 1 }]);
  call(84, '');
  call(85, 'Bob');
  call(84, 'Ann');
  expect(privatePartners().slice(-2)).toMatchObject([{ name: 'Ann' }, { name: 'Bob' }]);
});

test('what comes while another page lies over the chat is news until the player is back', async () => {
  openPrivateChat({ userId: 77, name: 'Ann', headIcon: 1401, headFrame: 1 });
  run(0.2);
  const page = await open('mainScene/prefabs/bagPrefab/bagPrefab', 'TopFullScreen');
  const senderInfo = { userId: 77, nickname: 'Ann' };
  await push(player, 'on_chat_msg', { id: 901, type: ChatMessageType.private, content: 'still there?', senderInfo });
  expect(chatData.countUnseen(77)).toBe(1);
  page.destroy();
  expect([chatData.countUnseen(77), said().at(-1)]).toEqual([0, 'still there?']);
});

test('a chat beneath another page makes way for a new one, as both would speak on the same channel', async () => {
  await open('mainScene/prefabs/bagPrefab/bagPrefab', 'TopFullScreen');
  openPrivateChat({ userId: 77, name: 'Ann', headIcon: 1401, headFrame: 1 });
  await vi.waitFor(() => {
    run(0.1);
    expect(Invoke.Loader.getScreens().map(({ name }) => name)).toEqual(['bagPrefab', 'chatPrefab']);
  });
});

test('what was read is no news at the next login', async () => {
  const waiting = () => privatePartners().map(({ userId }) => chatData.countUnseen(userId));
  expect(waiting().some(Boolean)).toBe(true);
  for (const partner of privatePartners()) openPrivateChat(partner);
  await login('somebody');
  await login();
  await vi.waitFor(() => expect(chatData.getAll().some(({ type }) => type === ChatMessageType.private)).toBe(true));
  expect(waiting().some(Boolean)).toBe(false);
});

test('a talk that the player has ended is over at the next login, too', async () => {
  const partners = () => privatePartners().map(({ userId }) => userId);
  const fetched = () => new Promise<void>((done) => chatHelper.getPrivateList(done));
  const { userId } = chatData.getAll().find(({ type }) => type === ChatMessageType.private)!.senderInfo!;
  const place = partners().indexOf(userId!);
  tap(nodeOf('_toggle5'));
  await fetched();
  run(0.2);
  tap(nodeOf('_partners').$ScrollViewE.getNodeItemByIndex(place)!.findDescendant('_btnClose')!);
  await fetched();
  await login('somebody');
  await login();
  await fetched();
  expect(chatData.getPrivateChatList()).not.toEqual([]);
  expect([...partners(), ...chatData.getPrivateChatList().map((one) => one.userId)]).not.toContain(userId);
});

test('messages of talks that can’t be opened leave no dot', async () => {
  const waiting = () => ReminderProxy.getReminderCount(Red.CHATSINGLECHATREDPOINT);
  const before = waiting();
  const write = (userId: number, id: number) =>
    push(player, 'on_chat_msg', { id, type: ChatMessageType.private, content: 'hey', senderInfo: { userId } });
  await write(80, 910);
  await write(81, 911);
  expect(waiting()).toBe(before + 2);
  removePartner(80);
  chatData.setBlackUserIdList([81]);
  expect(waiting()).toBe(before);
  await write(80, 912);
  await write(81, 913);
  expect(waiting()).toBe(before + 2);
});

it.each([
  ['abcd 12345', 0, '~~~~~~~~~~'],
  ['加我 abc 1234', 0, '加我~abc~1234'],
  ['abcd 12345', 3, 'abcd 12345'],
  ['<b>x</b>你好', 3, '你好'],
])('"%s" is sent by VIP %i as "%s"', (typed, vip, sent) => expect(chatText(typed, vip)).toBe(sent));

test('of what was said before the player came only the end is announced', async () => {
  const announced = vi.fn();
  Invoke.Event.on('mainpagechatnews', announced);
  const msgs = Array.from({ length: 300 }, (_, i) => {
    const senderInfo = { userId: 7_001 + Math.floor(i / 100), nickname: 'Ann' };
    return { type: ChatMessageType.private, id: 9_000 + i, content: `${i}`, createTime: i + 1, senderInfo };
  });
  await push(player, 'on_chat_msg_record', { msgs });
  const lines = announced.mock.calls.map(([{ content }]) => Number(content));
  expect(lines).toEqual(expect.arrayContaining([99, 199, 299]));
  expect(lines.length).toBeLessThan(20);
  expect(privatePartners().map(({ userId }) => userId)).toEqual(expect.arrayContaining([7_001, 7_002, 7_003]));
});

test('a link counts only for the player who shared it', () => {
  const link = shareLink(ChatShareType.MERITORIOUS, { name: 'Ann' });
  const { userId } = Invoke.userData.getUserInfo();
  expect(readShare(link, userId)).toEqual({ type: ChatShareType.MERITORIOUS, info: { name: 'Ann' } });
  expect([readShare(link, 5), readShare('share://', 5), readShare('hello', userId)]).toEqual([null, null, null]);
  expect(readShare(shareLink(ChatShareType.MERITORIOUS, { name: { toString: 1 } }), userId)).toBeNull();
});

test.each([
  ['a rare letter counts once', () => '😀'.repeat(60), 200],
  ['links may be longer', () => shareLink(ChatShareType.MERITORIOUS, { name: 'Ann'.repeat(20) }), 200],
  ['texts may not', () => 'a'.repeat(61), 400],
  ['what only begins as a link neither', () => `share://${'0'.repeat(32)}{${'\n'.repeat(60)}}`, 400],
])('the server takes short lines only: %s', async (_, line, expected) => {
  vi.spyOn(console, 'error').mockReturnValue();
  const code = await new Promise((done) =>
    Invoke.Net.request('game.chatHandler.sendPublicMsg', { content: line() }, (reply) => done(reply.code)),
  );
  expect(code).toBe(expected);
});

test('a battle that somebody shares can be watched from the chat', async () => {
  const toast = vi.spyOn(TooltipText, 'i18nShow').mockReturnValue();
  const play = vi.spyOn(BattleRecordMgr, 'playBattleVideo').mockReturnValue();
  tap(nodeOf('_toggle3'));
  const nicks = { sharerNick: 'Ann', nickL: 'Ann', nickR: 'Bob' };
  sharePvpBattleVideo({ ...nicks, scene: BATTLE_SCENE.PVP_TOP, uuid: 'battle 7' });
  await vi.waitFor(() => expect(said().at(-1)).toContain('battle 7'));
  await vi.waitFor(() => expect(toast).toHaveBeenCalledWith('chat_shared', ['<LAN>1_chat_100003</LAN>']));
  run(0.5);
  const last = said().length - 1;
  tap(nodeOf('_messages').$ScrollViewE.getNodeItemByIndex(last)!.findDescendant('_text')!);
  expect(play.mock.lastCall?.[0]).toBe('battle 7');
});

test('what was said in a guild stays there', async () => {
  tap(nodeOf('_toggle3'));
  expect(said()).not.toEqual([]);
  await push(player, 'on_guild_change', { guildId: 0 });
  await push(player, 'on_guild_data', { guildId: 12, userMap: {} });
  tap(nodeOf('_toggle1'));
  tap(nodeOf('_toggle3'));
  expect(said()).toEqual([]);
});

test('a camp talks as long as its war lasts', async () => {
  const war = TimeTool.getLastMonthServerRefreshTime();
  const hear = (id: number, content: string, createTime: number) =>
    push(player, 'on_chat_msg', { id, type: ChatMessageType.camp, content, createTime, senderInfo: { userId: 79 } });
  await hear(902, 'To the gate', war - 1);
  await hear(903, 'Hold the gate', war);
  tap(nodeOf('_toggle6'));
  say('On my way');
  await vi.waitFor(() => expect(said()).toEqual(['Hold the gate', 'On my way']));

  const areOpen = vi.spyOn(warChannels, 'areOpen').mockReturnValue(false);
  const seen = () => ['_toggle6', '_toggle7', '_speak'].map((name) => nodeOf(name).active);
  Invoke.Event.emit(PlayerEvent.dayTurned);
  expect(seen()).toEqual([true, false, false]);
  tap(nodeOf('_toggle1'));
  expect(seen()).toEqual([false, false, true]);
  areOpen.mockRestore();
  Invoke.Event.emit(PlayerEvent.dayTurned);
  expect(seen()).toEqual([true, true, true]);
});

test('a report goes to the moderators, and thanks only follow when it got there', async () => {
  const toast = vi.spyOn(TooltipText, 'i18nShow').mockReturnValue();
  const post = vi.spyOn(Invoke.Http, 'postRequest').mockImplementation((_url, _body, reply) => reply(200, null));
  const said = { id: 901, type: ChatMessageType.ownServer, content: 'spam', senderInfo: { userId: 79 } };
  await push(player, 'on_chat_msg', said);
  const REPORT = 'mainScene/prefabs/chatPrefab/chatReportPrefab';
  const report = await open(REPORT, 'Canvas', (node) => {
    node.getComponent<DizaView<object>>('chatReportPrefab')!.setData({ userId: 79, nickname: 'Bob' });
  });
  run(0.1);
  const press = () => tap(report.findDescendant('_btnSure')!);
  press();
  expect([toast.mock.lastCall, post.mock.calls]).toEqual([['chat_reportFailed'], []]);

  AppConst.CHAT_REPORT_URL_BASE = 'https://moderation.example';
  tap(report.findDescendant('_scrollview')!.$ScrollViewE.getNodeItemByIndex(0)!);
  tap(report.findDescendant('_toggle2')!);
  press();
  const { userId: reporter } = Invoke.userData.getUserInfo();
  const lines = [{ chatId: 901, chatType: ChatMessageType.ownServer, chatStr: 'spam' }];
  const sent = expect.objectContaining({ reporter, userId: 79, reasons: [2], lines });
  expect(post).toHaveBeenCalledWith(AppConst.CHAT_REPORT_URL_BASE, sent, expect.any(Function));
  expect(toast.mock.lastCall).toEqual(['6_chat_10002']);
  AppConst.CHAT_REPORT_URL_BASE = '';
});

test('a full list takes nobody else, but those who are in it can be talked to', () => {
  vi.spyOn(TooltipText, 'i18nShow').mockReturnValue();
  const one = (userId: number) => ({ userId, name: '', headIcon: 1401, headFrame: 1 });
  const opens = () => [1_039, 1_040].map((userId) => openPrivateChat(one(userId)));
  addPartners(range(1_000, 1_040).map(one));
  const whenFull = opens();
  // Those who are blocked aren't listed.
  chatData.setBlackUserIdList(range(1_000, 1_030));
  expect([whenFull, opens()]).toEqual([
    [true, false],
    [true, true],
  ]);
});

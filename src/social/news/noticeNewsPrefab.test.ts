/*
 * Checks broadcasts on their way from the pushed message to the band, its text and the chat. A
 * demo player is sent on_wandering messages, run moves the time on, and the nodes are then looked
 * at. What they show depends on the time that has passed since the pushes, so the order of pushes
 * and runs within a test matters.
 */
import { useDemo } from '@demo/testing';
import { beforeAll, expect, it, test } from 'vitest';
import { EnumLanguage } from '@/core/EnumLanguage';
import { EventKeyEnum } from '@/core/EventKeyEnum';
import { i18nMgr } from '@/core/i18nMgr';
import { Invoke } from '@/core/services';
import type { Node } from '@/engine';
import { ChatChannel, type ChatMessage, ChatMessageType, chatData } from '@/social/chat/chatData';
import { chatLine } from '@/social/chat/chatLine';
import { wordsOf } from '@/social/chat/shares';
import { login, push } from '@/testing/login';
import { open, run, stage } from '@/testing/stage';
import { Diza } from '@/ui/screens/Diza';
import { passesOf } from './noticeNewsPrefab';

const NEWS = 'mainScene/prefabs/chatPrefab/noticeNewsPrefab';
const demo = await useDemo();
const player = demo.player('tester', 1);

beforeAll(() => login());

// At speed 100 a pass takes 1200 / 100 = 12 seconds: 30 seconds hold two whole passes, while 10
// hold none and still give one. What stands still with no time of its own gets 3 seconds.
it.each([
  [
    { move: 1, speed: 100, lastTime: 30 },
    { seconds: 12, count: 2 },
  ],
  [
    { move: 1, speed: 100, lastTime: 10 },
    { seconds: 12, count: 1 },
  ],
  [
    { move: 0, speed: 100, lastTime: 0 },
    { seconds: 3, count: 1 },
  ],
])('%j gives %j', (row, expected) => expect(passesOf(row)).toEqual(expected));

test('broadcasts show one after the other, are copied into the chat, and an unknown one holds up none', async () => {
  await stage(NEWS);
  const marquee: Node = await open(NEWS);
  const { _band, _text } = marquee.getComponent(Diza)!.$ui;
  // The name goes in twice: the outer one becomes the sender in the chat, the one in args fills
  // the text.
  const tell = (trigger: number, nickname: string) =>
    push(player, 'on_wandering', { trigger, nickname, args: { nickname, itemArr: [{ id: 2001, num: 1 }] } });
  await tell(404, 'Nobody');
  await tell(3, '<b>Ann');
  await tell(6, 'Bob');
  run(1);
  expect([_band.active, _text.$RichText.string]).toEqual([true, expect.stringContaining('&lt;b>Ann')]);
  run(4);
  expect(_text.$RichText.string).toContain('Bob');
  run(14);
  expect(_band.active).toBe(false);
  const said: ChatMessage[] = chatData.getDataByChatUserId(undefined as never);
  // The chat keeps the sender's name as it was sent, while the band above shows it escaped.
  expect(said.filter(({ cellType }) => cellType === 2).map(({ senderInfo }) => senderInfo?.nickname)).toEqual([
    '<b>Ann',
    'Bob',
  ]);
  expect(chatData.getChatType()).toBe(ChatChannel.ownServer);

  // The words are put together anew at each conversion to a string, so they follow the language
  // set just before.
  const words = wordsOf(said.at(-1)!);
  const [chinese, english] = [EnumLanguage.CN, EnumLanguage.EN].map((language) => {
    i18nMgr.setLanguage(language);
    return `${words}`;
  });
  i18nMgr.setLanguage(EnumLanguage.CN);
  expect(english).toContain('Bob');
  expect(english).not.toBe(chinese);
});

test('a page that is covered leaves the news to others, and has those that nobody has told when it is seen again', async () => {
  await stage(NEWS);
  const marquee: Node = await open(NEWS);
  const { _band } = marquee.getComponent(Diza)!.$ui;
  marquee.opacity = 0;
  await push(player, 'on_wandering', { trigger: 6, args: { nickname: 'Carl' } });
  run(1);
  expect(_band.active).toBe(false);
  marquee.opacity = 255;
  // A change of opacity alone starts nothing; this event makes the marquee look again at the
  // waiting news.
  Invoke.Event.emit(EventKeyEnum.switch_main, 'basePrefab_opacity_255');
  run(1);
  expect(_band.active).toBe(true);
});

test('news that no player tells are told by the port command', () => {
  const news: ChatMessage = { id: 0, type: ChatMessageType.system, cellType: 2, content: 'Ann has won' };
  const tellerOf = (nickname: string) => chatLine({ ...news, senderInfo: { nickname } })![1];
  expect([tellerOf(''), tellerOf('Bob')].map(String)).toEqual(['<LAN>nickname</LAN>', expect.stringContaining('Bob')]);
});

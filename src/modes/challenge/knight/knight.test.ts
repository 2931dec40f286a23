import { useDemo } from '@demo/testing';
import { afterEach, beforeAll, beforeEach, expect, test, vi } from 'vitest';
import { Invoke } from '@/core/services';
import { TimeTool } from '@/core/TimeTool';
import { type Node, tap } from '@/engine';
import { connectorHelper } from '@/net/connectorHelper';
import { DELETED } from '@/net/mergeData';
import * as openServer from '@/net/openServer';
import { ReminderProfessionType as Red } from '@/player/ReminderProfessionType';
import { ReminderProxy } from '@/player/ReminderProxy';
import { chatData } from '@/social/chat/chatData';
import { login } from '@/testing/login';
import { open, opened, run, stage } from '@/testing/stage';
import { TooltipText } from '@/ui/overlays/TooltipText';
import { knightExpHelper as expedition, steps } from './knightExpHelper';

const FOLDER = 'mainScene/prefabs/knightExpedition/';
const [TASKS, WAIT, HUB, DONATE] = ['knightExpTask', 'knightExpWait', 'knightExp', 'knightExpDonate'].map(
  (name) => FOLDER + name,
) as [string, string, string, string];

const PUSH = 'on_knight_expedition_change';

const demo = await useDemo();
beforeAll(() => login());
beforeEach(() => stage(TASKS, WAIT, HUB, DONATE, 'public/prefabs/getItems'));
afterEach(() => vi.restoreAllMocks());

const red = (type: Red, step?: number): number => ReminderProxy.getReminderCount(type, step);

test.each([
  [13, 0],
  [14, 1],
  [41, 1],
  [42, 2],
])('on day %i of the server it is season %i', (day, season) => {
  vi.spyOn(openServer, 'getOpenServerDay').mockReturnValue(day);
  expect(expedition.getSeasonId()).toBe(season);
});

test('the tasks and the donation lead to the expedition, which is waited for once a season', async () => {
  vi.spyOn(openServer, 'getOpenServerDay').mockReturnValue(20);
  expect([red(Red.knightExp), red(Red.knightExpById, 5), red(Red.knightExpById, 6)]).toEqual([1, 1, 1]);
  expedition.openKnightExp();
  const tasks = await opened(TASKS);
  const row = (place: number): Node => tasks.findDescendant('_scrollview')!.$ScrollViewE.getNodeItemByIndex(place)!;
  const claim = async (place: number): Promise<void> => {
    tap(row(place).findDescendant('_btnReceive')!);
    await vi.waitFor(() => expect(Invoke.taskData.isReceiveByTaskId(steps()[place].task)).toBe(true));
    run(0.5);
  };
  tap(row(5).findDescendant('_btnDonate')!);
  const dialog = await opened(DONATE);
  tap(dialog.findDescendant('_btnR')!);
  await vi.waitFor(() => expect(dialog.isValid).toBe(false));
  expect([Invoke.Bag.getPropertyCount(expedition.getDonateItemId()), expedition.getRedDonate()]).toEqual([1, 0]);
  (await opened('public/prefabs/getItems')).destroy();
  for (const place of [4, 5]) {
    await claim(place);
    (await opened('public/prefabs/getItems')).destroy();
  }
  // What waits inside, in the collection and its draws, too, counts once the card leads there.
  expect([red(Red.knightExp), red(Red.knightExpInside)]).toEqual([0, 0]);
  tap(tasks.findDescendant('_btnEnter')!);
  const wait = await opened(WAIT);
  expect(tasks.isValid).toBe(false);
  tap(wait.findDescendant('_nodeEnter')!);
  (await opened(HUB)).destroy();
  expect([wait.isValid, expedition.needEnterWait()]).toEqual([false, false]);
  expect(red(Red.knightExpInside)).toBe(4);
  expedition.openKnightExp();
  await opened(HUB);
});

test('new messages come next, and deleted ones no more, nor those of blocked players', async () => {
  expedition.resetChatPlayList();
  const [newest] = Object.values(expedition.getChatRecordMap()).sort((a, b) => b.chatTime - a.chatTime);
  const chat = { chatTime: Date.now() + 1, content: 'hello', userId: 1 };
  const tell = async (chatRecordMap: object): Promise<void> => {
    const told = new Promise((resolve) => connectorHelper.on(PUSH, resolve));
    demo.player('tester').push(PUSH, { chatRecordMap });
    await told;
  };
  await tell({ [chat.chatTime]: chat });
  expect(expedition.readChatInfo()).toEqual(chat);
  await tell({ [newest.chatTime]: DELETED });
  const next = expedition.readChatInfo()!;
  expect(next.chatTime).toBeLessThan(newest.chatTime);
  expedition.resetChatPlayList();
  chatData.setBlackUserIdList([chat.userId]);
  expect(expedition.readChatInfo()).toEqual(next);
  while (expedition.readChatInfo());
  await tell({ [chat.chatTime]: chat });
  expect(expedition.isEmptyChatPlayList()).toBe(true);
});

test('who waits for the expedition is let in as soon as it starts', async () => {
  const day = vi.spyOn(openServer, 'getOpenServerDay').mockReturnValue(13);
  const screen = await open(WAIT);
  const way = screen.findDescendant('_nodeEnter')!;
  expect(way.active).toBe(false);
  day.mockReturnValue(14);
  vi.spyOn(Invoke.userData, 'getServerTime').mockReturnValue(TimeTool.getNextDayServerRefreshTime());
  run(1.1);
  expect(way.active).toBe(true);
});

test('what is too long isn’t sent, and still takes its pause', async () => {
  const toast = vi.spyOn(TooltipText, 'i18nShow').mockImplementation(() => {});
  const send = vi.spyOn(expedition, 'chat');
  const now = vi.spyOn(Date, 'now');
  const screen = await open(WAIT);
  tap(screen.findDescendant('_btnChat')!);
  const say = (text: string, at: number): void => {
    now.mockReturnValue(at);
    screen.findDescendant('_editBoxChat')!.$EditBox.string = text;
    run(0.6);
    tap(screen.findDescendant('_btnSendChat')!);
  };
  const start = Date.now();
  say('x'.repeat(31), start);
  say('x', start + 4_500);
  say('x'.repeat(30), start + 10_000);
  expect(toast.mock.calls).toEqual([
    ['5_knightExp_16', [30]],
    ['5_pvpEliteTip17', [6]],
  ]);
  expect(send).toHaveBeenCalledOnce();
});

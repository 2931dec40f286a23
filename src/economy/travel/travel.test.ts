import { drawSkeleton } from '@demo/art/skeletons';
import { useDemo } from '@demo/testing';
import { beforeAll, beforeEach, expect, test, vi } from 'vitest';
import { EventKeyEnum } from '@/core/EventKeyEnum';
import { Invoke } from '@/core/services';
import { type Node, tap } from '@/engine';
import { provideFiles } from '@/engine/assets/files';
import { connectorHelper } from '@/net/connectorHelper';
import { overlays } from '@/net/overlays';
import { PlayerEvent } from '@/net/PlayerEvent';
import { NO_REPLY } from '@/net/protocol/SocketClient';
import { login, push } from '@/testing/login';
import { open, opened, run, stage } from '@/testing/stage';
import { Diza } from '@/ui/screens/Diza';
import { arrange } from './events/travelLucky3';
import { type TravelBlock, type TravelInfo, travelData } from './travelData';
import { Travel_event_type as Type, travelHelper } from './travelHelper';
import { Go, travelNet } from './travelNet';

const FOLDER = 'mainScene/prefabs/travelPrefab/';
const REWARDS = 'public/prefabs/getItems';
const POPUPS = [
  'travelPandora',
  'travelTraderNew',
  'travelTraderBuy',
  'travelLucky3',
  'travelBless',
  'travelDiceNumChoice',
];
const [DIE, DIAMOND] = [21, 3];

const demo = await useDemo({ log: () => {} });
const player = demo.player('tester', 1);
const ui = (screen: Node, name: string): Node => screen.getComponent(Diza)!.$ui[name];
const record = (): TravelInfo => Invoke.userData.getUserInfo().travelData!;

/** A way without a fork, with the events on its squares. */
const wayOf = (...events: Type[]): Record<string, TravelBlock> =>
  Object.fromEntries(
    [Type.None, ...events].map((eventType, i) => [i + 1, { blockId: i + 1, pos_x: i, pos_y: 0, eventType, lineId: 1 }]),
  );

/** Puts the token at the start of such a way, and opens the screen. */
async function travel(...events: Type[]): Promise<Node> {
  // An empty map replaces the old way.
  await push(player, 'on_user_change', { travelData: { blockMap: {} } });
  player.data.userData.travelData.blockMap = {};
  player.changeUser({ travelData: { blockMap: wayOf(...events), curBlockId: 1, flushTime: Date.now(), blessMap: {} } });
  return enter();
}

/** Opens the screen, and waits until it has shown what the last visit left open. */
async function enter(): Promise<Node> {
  await whileMoving(() => void open(`${FOLDER}travelPrefab`, 'TopFullScreen'));
  return opened(`${FOLDER}travelPrefab`);
}

/** Goes on until the move has been shown; rewards close by themselves. */
async function whileMoving(act: () => void): Promise<void> {
  let isOver = false;
  const ended = (): void => {
    isOver = true;
  };
  Invoke.Event.on(EventKeyEnum.TRAVEL_GO_END, ended, demo);
  act();
  await vi.waitUntil(() => {
    run(0.2);
    return isOver;
  });
  Invoke.Event.removeAll(demo);
}

beforeAll(async () => {
  await login();
  provideFiles({
    json: async (path) => ({ image: 'parts.png', ...drawSkeleton(path.replace('.json', '')).file }),
    picture: async () => ({ width: 9, height: 9, source: null }),
  });
});
beforeEach(async () => {
  vi.restoreAllMocks();
  await stage(REWARDS, ...['travelPrefab', ...POPUPS].map((name) => FOLDER + name));
});

const far = (event: Type): Type[] => Array.from({ length: 60 }, () => event);

test('dice take the token on, and what waits on its square is the player’s', async () => {
  const screen = await travel(...far(Type.God));
  const [dice, diamonds] = [player.count(DIE), player.count(DIAMOND)];
  await whileMoving(() => tap(ui(screen, '_btnGo')));
  expect(record().curBlockId).toBeGreaterThan(1);
  expect([player.count(DIE), player.count(DIAMOND)]).toEqual([dice - 1, diamonds + 15]);
});

test('an event that is refused ends the move, and is seen before the next one', async () => {
  const screen = await travel(...far(Type.God));
  demo.disturb('game.travelHandler.getEventReward', { code: 500, times: 1 });
  await whileMoving(() => tap(ui(screen, '_btnGo')));
  // The board asks first how things stand.
  await vi.waitFor(() => expect(travelHelper.isUnsure).toBe(false));
  const [dice, diamonds] = [player.count(DIE), player.count(DIAMOND)];
  await whileMoving(() => tap(ui(screen, '_btnGo')));
  expect([player.count(DIE), player.count(DIAMOND)]).toEqual([dice, diamonds + 15]);
});

type Ask = (route: string, data: object, hear: (reply: object) => void) => void;

/** The server does what is asked, but nobody hears of it. */
function loseAnswer(name: string): void {
  const request = connectorHelper.request.bind(connectorHelper) as Ask;
  const ask: Ask = (route, data, hear) => {
    const isLost = route.endsWith(`.${name}`);
    if (isLost) vi.mocked(connectorHelper.request).mockRestore();
    request(route, data, isLost ? () => hear({ code: NO_REPLY }) : hear);
  };
  vi.spyOn(connectorHelper, 'request').mockImplementation(ask as never);
}

test.each(['go', 'getEventReward'])('the board finds its way back when the answer of %s is lost', async (name) => {
  const screen = await travel(...far(Type.God));
  const [dice, diamonds] = [player.count(DIE), player.count(DIAMOND)];
  loseAnswer(name);
  await whileMoving(() => tap(ui(screen, '_btnGo')));
  await vi.waitFor(() => expect(travelHelper.isUnsure).toBe(false));
  await whileMoving(() => tap(ui(screen, '_btnGo')));
  expect([player.count(DIE), player.count(DIAMOND)]).toEqual([dice - 2, diamonds + 2 * 15]);
});

test('who leaves during a walk finds its event on coming back', async () => {
  const screen = await travel(...far(Type.God));
  tap(ui(screen, '_btnGo'));
  await vi.waitFor(() => expect(record().curBlockId).toBeGreaterThan(1));
  screen.destroy();
  const diamonds = player.count(DIAMOND);
  await enter();
  expect(player.count(DIAMOND)).toBe(diamonds + 15);
});

test('where the way splits, the player chooses by a tap', async () => {
  const screen = await travel(...far(Type.None));
  player.changeUser({
    travelData: {
      reserveStep: 2,
      blockMap: {
        1: { isFork: true },
        70: { blockId: 70, pos_x: 0, pos_y: 1, eventType: 0, lineId: 2 },
        71: { blockId: 71, pos_x: 0, pos_y: 2, eventType: 0, lineId: 2 },
      },
    },
  });
  screen.destroy();
  const again = await enter();
  const lower = [...ui(ui(again, '_travelMap'), '_contentItem').children].find(
    ({ $travelMapItem }) => $travelMapItem.data!.blockId === 70,
  )!;
  expect(ui(lower, '_arrowDown').active).toBe(true);
  await whileMoving(() => tap(ui(lower, '_btnForkChoice')));
  expect(record().curBlockId).toBe(71);
});

test('a way is only chosen once the token has reached the fork', async () => {
  const screen = await travel(...far(Type.None));
  const branch = { blockId: 70, pos_x: 2, pos_y: 1, eventType: 0, lineId: 2 };
  player.changeUser({ travelData: { blockMap: { 3: { isFork: true }, 70: branch } } });
  vi.spyOn(Math, 'random').mockReturnValue(0.9);
  const cells = () => ui(ui(screen, '_travelMap'), '_contentItem').children;
  const choices = () => cells().filter((cell) => cell.active && ui(cell, '_btnForkChoice').active).length;
  const seen: number[] = [];
  await whileMoving(() => {
    tap(ui(screen, '_btnGo'));
    Invoke.Event.on(EventKeyEnum.TRAVEL_SHOW_GO_WAY, () => seen.push(choices()), demo);
  });
  expect(record().curBlockId).toBe(3);
  expect([seen[0], choices()]).toEqual([0, 2]);
});

test('the charge takes the token on, and shows what it has found', async () => {
  const screen = await travel(...far(Type.Bless));
  vi.spyOn(Math, 'random').mockReturnValue(0);
  const diamonds = player.count(DIAMOND);
  tap(ui(screen, '_btnGo'));
  await vi.waitFor(() => {
    run(0.3);
    expect(Invoke.Loader.findPrefabNode(`${FOLDER}travelBless`)).toBeTruthy();
  });
  const blessing = await opened(`${FOLDER}travelBless`);
  await whileMoving(() => tap(ui(blessing, '_mask')));
  expect(record()).toMatchObject({ curBlockId: 2 + 8, blessMap: {} });
  expect(player.count(DIAMOND)).toBe(diamonds + 5 * 8);
});

test('a trader sells until the player leaves, and each offer once', async () => {
  const screen = await travel(...far(Type.Trader));
  vi.spyOn(Math, 'random').mockReturnValue(0);
  tap(ui(screen, '_btnGo'));
  await vi.waitFor(() => {
    run(0.3);
    expect(Invoke.Loader.findPrefabNode(`${FOLDER}travelTraderNew`)).toBeTruthy();
  });
  const trader = await opened(`${FOLDER}travelTraderNew`);
  const diamonds = player.count(DIAMOND);
  const list = ui(trader, '_scrollview').$ScrollViewE;
  const last = () => list.getNodeItemByIndex(3)!;
  tap(ui(last(), '_labPrice'));
  tap(ui(await opened(`${FOLDER}travelTraderBuy`), '_buy'));
  await vi.waitFor(() => {
    run(0.1);
    expect(ui(last(), '_imgNullBg').active).toBe(true);
  });
  expect(player.count(DIAMOND)).toBe(diamonds - 96);
  (await opened(REWARDS)).destroy();
  await whileMoving(() => tap(ui(trader, '_btnClose')));
});

test('the reels stop, and give what the server has drawn', async () => {
  const screen = await travel(...far(Type.Lucky3));
  vi.spyOn(Math, 'random').mockReturnValue(0.3);
  const diamonds = player.count(DIAMOND);
  tap(ui(screen, '_btnGo'));
  await vi.waitFor(() => {
    run(0.3);
    expect(Invoke.Loader.findPrefabNode(`${FOLDER}travelLucky3`)).toBeTruthy();
  });
  const slot = await opened(`${FOLDER}travelLucky3`);
  await whileMoving(() => tap(ui(slot, '_btnStart')));
  expect(player.count(DIAMOND)).toBe(diamonds + 10 + 15 + 20);
  expect(slot.isValid).toBe(false);
});

test('by itself the token walks on until no dice are left', async () => {
  player.changeUser({ travelData: { lv: 2 } });
  const screen = await travel(...far(Type.None));
  player.changeBag({ propMap: { [DIE]: { id: DIE, idAlias: String(DIE), num: 3 } } });
  await push(player, 'test', {});
  tap(ui(screen, '_btnAuto'));
  tap(ui(screen, '_btnGo'));
  // Also when a day begins between two moves.
  Invoke.Event.on(EventKeyEnum.TRAVEL_GO_END, () => Invoke.Event.emit(PlayerEvent.dayTurned), demo);
  await vi.waitFor(() => {
    run(1);
    expect([player.count(DIE), travelHelper.isAuto, ui(screen, '_btnGo').active]).toEqual([0, false, true]);
  });
  Invoke.Event.removeAll(demo);
  // The next visit begins as this one was left.
  screen.destroy();
  const auto = ui(await enter(), '_btnAuto');
  expect(auto.$Toggle.isChecked).toBe(true);
  tap(auto);
});

test('"Stop" counts also while a throw is on its way', async () => {
  const screen = await travel(...far(Type.None));
  player.gain([{ id: DIE, num: 5 }]);
  await push(player, 'test', {});
  tap(ui(screen, '_btnAuto'));
  await whileMoving(() => tap(ui(screen, '_btnGo')));
  const throwAgain = vi.spyOn(connectorHelper, 'request');
  demo.disturb('game.travelHandler.go', { delay: 300, times: 1 });
  await whileMoving(() => {
    while (throwAgain.mock.calls.length === 0) run(0.05);
    tap(ui(screen, '_btnStop'));
  });
  expect([travelHelper.isAuto, ui(screen, '_btnGo').active]).toEqual([false, true]);
  tap(ui(screen, '_btnAuto'));
});

test('a throw of its own that gets no answer stops the token, and the player reads why', async () => {
  const screen = await travel(...far(Type.None));
  player.gain([{ id: DIE, num: 5 }]);
  await push(player, 'test', {});
  tap(ui(screen, '_btnAuto'));
  await whileMoving(() => tap(ui(screen, '_btnGo')));
  const tell = vi.spyOn(overlays, 'toast');
  loseAnswer('go');
  await vi.waitFor(() => {
    run(0.5);
    expect([travelHelper.isAuto, tell.mock.calls.length]).toEqual([false, 1]);
  });
  tap(ui(screen, '_btnAuto'));
});

test('who has run out of dice gets the free ones that are due meanwhile', async () => {
  const screen = await travel(Type.None);
  player.spend([{ id: DIE, num: player.count(DIE) }]);
  await push(player, 'on_user_change', { travelData: { flushTime: 0 } });
  player.data.userData.travelData.flushTime = 0;
  tap(ui(screen, '_btnGo'));
  await vi.waitFor(() => expect(player.count(DIE)).toBeGreaterThan(0));
});

test('free dice that become due come by themselves, also while a move is on its way, and keep nobody waiting', async () => {
  await travel(...far(Type.God));
  const dice = player.count(DIE);
  player.changeUser({ travelData: { flushTime: 0 } });
  await push(player, 'test', {});
  const walk = vi.fn();
  const wait = vi.spyOn(overlays, 'showWait');
  Invoke.Event.on(EventKeyEnum.TRAVEL_GO, walk, demo);
  demo.disturb('game.travelHandler.go', { delay: 100, times: 1 });
  await whileMoving(() => {
    travelNet.go({ type: Go.chosen, num: 1, isChange: 0 });
    run(10);
  });
  expect([player.count(DIE) > dice, walk.mock.calls.length]).toEqual([true, 1]);
  expect(wait).not.toHaveBeenCalledWith(expect.stringContaining('travelHandler.enter'), expect.anything());
});

test('the winner of a reel never stands at an end of it', () => {
  const rows = [1, 2, 3, 4].map((id) => ({ id, group: 1, reward: '' as const, multiple: 2 }));
  for (let i = 0; i < 50; i++) expect([1, 2]).toContain(arrange(rows, 3).findIndex(({ id }) => id === 3));
});

test('an open pit counts as one more, with all of its lamps', async () => {
  const pit = async (point: number, treasureArr: number[]) => {
    await push(player, 'on_user_change', { travelData: { point, treasureArr } });
    const { lightNum, pitNum, leftNum } = travelData.getPitInfo();
    return [lightNum, pitNum, leftNum];
  };
  expect(await pit(15, [])).toEqual([2.5, 0, 3]);
  expect(await pit(66, [])).toEqual([5, 2, 6]);
  expect(await pit(6, [1, 2, 3])).toEqual([5, 1, 6]);
});

test('free dice are worth a hint twice a day', async () => {
  const noon = Invoke.userData.getServerMoment().startOf('day').add(12, 'hour').valueOf();
  const clock = vi.spyOn(Invoke.userData, 'getServerTime');
  const hint = async (now: number, flushTime: number) => {
    clock.mockReturnValue(now);
    await push(player, 'on_user_change', { travelData: { flushTime } });
    return travelData.haveNormalDickRed();
  };
  player.changeBag({ propMap: { [DIE]: { id: DIE, idAlias: '21', num: 0 } } });
  const HOUR = 3_600_000;
  expect(await hint(noon - HOUR, noon - 13 * HOUR)).toBe(1);
  expect(await hint(noon - HOUR, noon - 12 * HOUR)).toBe(0);
  expect(await hint(noon, noon - 2 * HOUR)).toBe(1);
  expect(await hint(noon + HOUR, noon)).toBe(0);
});

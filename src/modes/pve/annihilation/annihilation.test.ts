/*
 * Tests annihilation from its helper up to its screens, against the demo server. The login and the
 * player's record are shared by all tests and never reset, so the order counts: tries that one
 * test uses are missing in the next, and the test of the new day needs some to have been used.
 * Mocks last for one test only, while the faked date stays until a test sets another.
 */
import { useDemo } from '@demo/testing';
import { afterEach, beforeAll, beforeEach, expect, test, vi } from 'vitest';
import { getItems } from '@/bag/getItems';
import { itemInfoPrefab } from '@/bag/itemInfoPrefab';
import { BattlingDataMgr } from '@/battle/BattlingDataMgr';
import { battleModes, type Settlement } from '@/battle/battleModes';
import { parseMapId } from '@/battle/parseMapId';
import { BATTLE_SCENE } from '@/core/BattleGNS';
import { Invoke } from '@/core/services';
import { type Node, tap } from '@/engine';
import { CurEmbattleMgr } from '@/formation/CurEmbattleMgr';
import type { CurEmbattleParam } from '@/formation/EmbattleParam';
import { PlayerEvent } from '@/net/PlayerEvent';
import { login } from '@/testing/login';
import { open, opened, run, stage, tapOn } from '@/testing/stage';
import { TooltipText } from '@/ui/overlays/TooltipText';
import type { FirstClear } from '../hub/pveMArankReward';
import { pveMAHelper } from './pveMAHelper';
import { pveMAnewsPrefab } from './pveMAnewsPrefab';
import { pveMASweepPrefab } from './pveMASweepPrefab';

const FOLDER = 'mainScene/prefabs/pveMAwarPrefab/';
const [WAR, SWEEP, FIRST, NEWS] = [
  `${FOLDER}pveMAwarPrefab`,
  `${FOLDER}pveMASweepPrefab`,
  `${FOLDER}pveMArankReward`,
  `${FOLDER}pveMAnewsPrefab`,
];

const REWARDS = 'public/prefabs/getItems';

const demo = await useDemo();
beforeAll(async () => {
  // A Monday: the first and the third boss are there.
  vi.useFakeTimers({ toFake: ['Date'], now: Date.parse('2026-12-07T04:00:00Z') });
  await login();
});
// With a battle still going on, the main screen would destroy itself in start and the challenge
// button would return early, so each test begins without one.
beforeEach(() => {
  vi.spyOn(BattlingDataMgr, 'checkBackBattling').mockReturnValue(false);
  return stage(WAR, SWEEP, FIRST, NEWS);
});
afterEach(() => vi.restoreAllMocks());

const press = (screen: Node, name: string): void => {
  run(0.6);
  tap(screen.findDescendant(name)!);
};

// With [1, 1, 3] floor 3 was fought but not with the best grade, so floor 2 is the last one
// passed, its grade 1 reads "SSS", and floor 3 is next. Twelve grades fill the whole list: the
// last floor stays current, although sweeps still go through floor 2.
test.each([
  // grades, the next floor, the one that sweeps go through
  [[], 1, null],
  [[1, 1, 3], 3, [2, 'SSS']],
  // The first two floors ask for no grade.
  [[5, 5], 3, [2, 'B']],
  [[1, 2], 3, [2, 'SS']],
  [[3, 3, 2], 3, [2, 'S']],
  [[1, 1, 3, 2, 4], 3, [2, 'SSS']],
  [Array(12).fill(4), 12, [2, 'A']],
])('after the grades %j floor %i is next, and sweeps bring %j', (grades, floor, swept) => {
  // getList returns the record itself, so what is written here is what getPassed and
  // getCurrentLevel read. The old value has to go back, since later tests count on it.
  const data = pveMAHelper.getList() as { battleInfo: Record<number, number[]> };
  const before = data.battleInfo;
  data.battleInfo = { 1: grades };
  const passed = pveMAHelper.getPassed(1);
  expect([pveMAHelper.getCurrentLevel(1)?.floor, passed && [passed.floor, passed.grade]]).toEqual([floor, swept]);
  data.battleInfo = before;
});

test('only bosses that are there today can be chosen and fought', async () => {
  // The formation screen stays shut; the arguments of the call tell which boss and floor would be
  // fought.
  const goEmbattle = vi.spyOn(CurEmbattleMgr, 'goEmbattle').mockImplementation(() => {});
  const war = await open(WAR, 'TopFullScreen');
  const chosen = (place: number) => {
    press(war.findDescendant(`_small${place}`)!, '_bg');
    press(war, '_btnChallenge');
    return goEmbattle.mock.lastCall![0].pveSceneParam;
  };
  // The small cards count from 0. The tap on place 1 meets the second boss, who is away on Monday,
  // so the first stays chosen; place 2 is the third boss.
  expect([chosen(1), chosen(2)]).toEqual([
    { pveSubType: 1, pveFloor: 5 },
    { pveSubType: 3, pveFloor: 3 },
  ]);
  // On Tuesday the second and the third are there, on Wednesday the first.
  const chosenOn = (date: string) => {
    vi.setSystemTime(Date.parse(`${date}T04:00:00Z`));
    Invoke.Event.emit(PlayerEvent.dayTurned);
    press(war, '_btnChallenge');
    return goEmbattle.mock.lastCall![0].pveSceneParam?.pveSubType;
  };
  // A choice that is still there outlasts the change of day: the third boss stays on Tuesday. On
  // Wednesday he is gone and the first takes over, who is then kept on Monday. Ending on Monday
  // also gives the later tests their date back.
  expect(['2026-12-08', '2026-12-09', '2026-12-07'].map(chosenOn)).toEqual([3, 1, 1]);
});

test('a battle uses a try, and a good grade opens the next floor', async () => {
  const { start, end } = battleModes[BATTLE_SCENE.PVE_ANNI]!;
  const mapId = '12_3_3';
  const tries = pveMAHelper.getTriesLeft();
  start!({ pveSceneParam: { pveSubType: 3, pveFloor: 3 } } as CurEmbattleParam, () => {});
  // start reports only failure, so the battle that appears in BattlingDataMgr is the sign that the
  // server has agreed.
  await vi.waitFor(() => expect(BattlingDataMgr.getBattlingMapIdByScene(BATTLE_SCENE.PVE_ANNI)).toBe(mapId));
  expect(pveMAHelper.getTriesLeft()).toBe(tries - 1);
  const settlement = await new Promise<Settlement & { score?: number }>((settled) =>
    end!({ uuid: '', mapId, place: parseMapId(mapId)!, battleInfo: null }, settled, () => {}),
  );
  expect(settlement.bWin).toBe(true);
  // Floor 3 asks for the best grade, so a victory alone isn't enough: only score 1 leads on to
  // floor 4.
  expect(pveMAHelper.getCurrentLevel(3)?.floor).toBe(settlement.score === 1 ? 4 : 3);
});

test('sweeps go on with tickets until there are none, and then close', async () => {
  const show = vi.spyOn(getItems, 'show').mockImplementation(() => {});
  const toast = vi.spyOn(TooltipText, 'i18nShow').mockImplementation(() => {});
  const war = await open(WAR, 'TopFullScreen');
  press(war, '_btnSweep');
  const sweep = await opened(SWEEP);
  // It is asked after each sweep, and the button rests until the answer has come.
  vi.spyOn(pveMAHelper, 'getFirstData').mockReturnValue();
  // Free tries and tickets are used up alike. With 2 left, next runs through 1 and 0: after the
  // first sweep the rewards were shown once and the popup stays, after the second they were shown
  // twice and it closes.
  const left = pveMAHelper.getTriesLeft() + Invoke.Bag.getPropertyCount(pveMAHelper.getTicket()!.id);
  for (let next = left - 1; next >= 0; next--) {
    const before = pveMAHelper.getList().battleNum!;
    press(sweep, '_qure');
    await vi.waitFor(() => expect(show).toHaveBeenCalledTimes(left - next));
    expect(pveMAHelper.getList().battleNum).toBe(before + 1);
    await vi.waitFor(() => expect(sweep.isValid).toBe(next > 0));
  }
  const explain = vi.spyOn(itemInfoPrefab, 'show').mockImplementation(() => {});
  press(war, '_btnChallenge');
  // Without tries the challenge button gives the notice and explains the ticket.
  expect([toast.mock.lastCall, explain.mock.calls.length]).toEqual([['4_MA16'], 1]);
  // The last battle was left before its end.
  vi.spyOn(BattlingDataMgr, 'checkBackBattling').mockReturnValue(true);
  press(war, '_btnChallenge');
  // Still one call: the button returns for the unfinished battle before it comes to the check of
  // the tries.
  expect(explain).toHaveBeenCalledTimes(1);
});

test('who taps on at the rewards of the last free sweep uses no ticket for another one', async () => {
  await stage(SWEEP, REWARDS);
  const sent = vi.spyOn(pveMAHelper, 'sweep').mockReturnValue();
  // No free try but a ticket is the state right after the last free sweep, in which the sweep
  // button awaits its rest.
  vi.spyOn(pveMAHelper, 'getTriesLeft').mockReturnValue(0);
  vi.spyOn(pveMAHelper, 'canTry').mockReturnValue(true);
  const sweep = await open(SWEEP, 'Canvas', (node) => node.getComponent(pveMASweepPrefab)!.setData(1));
  getItems.show({ getItemList: [{ id: 2, num: 1 }] });
  await opened(REWARDS);
  // The first two taps send nothing, and only the third starts a sweep.
  expect(tapOn(sweep.findDescendant('_qure')!, sent)).toEqual([0, 0, 1]);
});

test('nobody is said to have cleared a level before that is known', async () => {
  const ask = vi.spyOn(pveMAHelper, 'getFirstData').mockImplementation(() => {});
  const isKnown = vi.spyOn(pveMAHelper, 'isFirstKnown').mockReturnValue(false);
  const war = await open(WAR, 'TopFullScreen');
  press(war, '_btnReward');
  const list = (await opened(FIRST)).findDescendant('_levels')!.$ScrollViewE;
  run(0.1);
  // A level without a clearer looks the same whether nobody was first or the answer is still to
  // come; only isFirstKnown tells these apart.
  const place = list.getScrollviewDatas<FirstClear>().findIndex(({ userInfo }) => !userInfo);
  list.scrollToIndex(place);
  run(0.1);
  const says = () => list.getNodeItemByIndex(place)!.findDescendant('_labWait')!.active;
  const before = says();
  isKnown.mockReturnValue(true);
  // The mocked request never answers, so its callback is called by hand to play the reply.
  ask.mock.lastCall![0]();
  run(0.1);
  expect([before, says()]).toEqual([false, true]);
});

test('what was claimed for a first clear goes to the end of its list, and to no other level', async () => {
  const show = vi.spyOn(getItems, 'show').mockImplementation(() => {});
  const war = await open(WAR, 'TopFullScreen');
  // The red dot depends on the first clears, so it also shows that the request made on opening was
  // answered.
  await vi.waitFor(() => expect(war.findDescendant('_redNode1')!.active).toBe(true));
  press(war, '_btnReward');
  const list = (await opened(FIRST)).findDescendant('_levels')!.$ScrollViewE;
  const received = () => pveMAHelper.getFirstDatas(1).flatMap(({ lv, bReceive }) => (bReceive ? lv : []));
  run(0.1);
  expect(received()).toEqual([1, 2]);
  press(list.getNodeItemByIndex(0)!, '_btnReceive');
  await vi.waitFor(() => expect(show).toHaveBeenCalled());
  run(0.1);
  // Level 3 was on top and is claimed now, so level 4 has moved up in its place.
  expect([received(), list.getScrollviewDatas()[0]]).toEqual([[1, 2, 3], expect.objectContaining({ lv: 4 })]);
  // Nor does a level call for the player that brings nothing.
  const levels = pveMAHelper.levelsOf(1);
  // getFirstDatas calls levelsOf through the class, so the spy reaches it and every level comes
  // without a reward.
  vi.spyOn(pveMAHelper, 'levelsOf').mockReturnValue(
    levels.map((level) => ({ ...level, first_reward: '', first_server_reward: '' })),
  );
  expect(pveMAHelper.getFirstDataRed()).toBe(0);
});

test('who was first on a floor is asked anew after a battle', async () => {
  const ask = vi.spyOn(pveMAHelper, 'getFirstData');
  await open(WAR, 'TopFullScreen');
  // Opening the screen asks once by itself; that call must not count.
  ask.mockClear();
  // The server's change reaches the record, whose listener emits REFRESH_PVEMA, and the open
  // screen asks again.
  demo.player('tester', 1).changeUser({ annihilationData: { battleInfo: { 1: [1] } } });
  await vi.waitFor(() => expect(ask).toHaveBeenCalled());
});

test('with a new day the tries come back, also to whoever is there', async () => {
  // Holds only because the tests before have used tries.
  expect(pveMAHelper.getList().battleNum).toBeGreaterThan(0);
  vi.setSystemTime(Date.parse('2026-12-08T04:00:00Z'));
  pveMAHelper.getFirstData(() => {});
  // The request has nothing to do with tries, so the record is watched here and not the callback.
  await vi.waitFor(() => expect(pveMAHelper.getList().battleNum).toBe(0));
});

test('a floor counts as never beaten only once that is known', async () => {
  const list = vi.spyOn(pveMAHelper, 'getMinPowerList').mockImplementation(() => {});
  const news = await open(NEWS, 'Canvas', (node) => node.getComponent(pveMAnewsPrefab)!.setData({ type: 1, floor: 1 }));
  const says = () => news.findDescendant('_labWait')!.active;
  const before = says();
  // The second argument is the callback, and an empty list means that nobody has beaten the floor.
  list.mock.lastCall![1]([]);
  const after = says();
  press(news, '_right');
  // Turning to floor 2 starts over with an unknown list, so the text goes away again.
  expect([before, after, says()]).toEqual([false, true, false]);
});

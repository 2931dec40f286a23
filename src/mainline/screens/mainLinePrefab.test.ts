/*
 * Plays the main line map against a demo server, from taps on dots to the rewards and the next
 * stage. All cases share one login and one player, so each puts the player where it needs them,
 * mostly through goTo. The stage is set up and the map opened anew before every case. Time in the
 * engine passes only as far as run moves it, and replies from the server are awaited.
 */
import { useDemo, winBattle } from '@demo/testing';
import { beforeAll, beforeEach, expect, test, vi } from 'vitest';
import { EventKeyEnum } from '@/core/EventKeyEnum';
import { Invoke } from '@/core/services';
import { DESIGN, type Node, tap, view } from '@/engine';
import { CurEmbattleMgr } from '@/formation/CurEmbattleMgr';
import { UnlockManager } from '@/player/UnlockManager';
import { login, showNotices } from '@/testing/login';
import { open, opened, run, stage } from '@/testing/stage';
import { Diza } from '@/ui/screens/Diza';
import { PopupManager, type PopupReport, PopupType } from '@/ui/screens/PopupManager';
import { mainLineHelper } from '../core/mainLineHelper';
import { assemble3d } from '../events/assemble/assemble3d';
import type { mainLinePrefab } from './mainLinePrefab';

const FOLDER = 'mainScene/prefabs/mainLinePrefab/';
const LIST = `${FOLDER}mainLineEventListPrefab`;
const DETAIL = `${FOLDER}mainLineEventDetail1Prefab`;
const ASSEMBLY = 'mainScene/prefabs/assemble3d/assemble3d';
const LOCK = `${FOLDER}littleGamePrefab/decipherPrefab`;
const REWARDS = 'public/prefabs/getItems';
const QUESTION = 'mainScene/prefabs/commonPrefab/tipsPrefab';
const EXPLAINED = 'public/prefabs/itemInfo/itemInfoOtherPrefab';

const demo = await useDemo();
const server = demo.player('tester', 1).data.userData;
/**
 * The line-up screen is replaced by a spy, so that a started battle shows up as a recorded call
 * and nothing opens.
 */
const lineUp = vi.spyOn(CurEmbattleMgr, 'goMainEmbattle').mockImplementation(() => {});
let map: Node;

beforeAll(() => login());
beforeEach(async () => {
  lineUp.mockClear();
  await stage(`${FOLDER}mainLinePrefab`, LIST, DETAIL, REWARDS, ASSEMBLY, LOCK, QUESTION, EXPLAINED);
  map = await open(`${FOLDER}mainLinePrefab`, 'TopFullScreen');
  run(1);
});

const nodeOf = (screen: Node, name: string): Node => screen.getComponent(Diza)!.$ui[name];
const dotOf = (id: number): Node => nodeOf(map, '_node_mapDot').getChildByName(`dot_${id}`)!;
const tapDot = (id: number): void => tap(nodeOf(dotOf(id), '_bg'));
const cellOf = (list: Node, index: number): Node => nodeOf(list, '_scrollView').$ScrollViewE.getNodeItemByIndex(index)!;
const threadId = () => Invoke.mainLineData.getThreadId();

/** Puts the player on a stage, here and on the server. */
async function goTo(lev: number, chapter = 8): Promise<void> {
  // Stage 6 of chapter 8 becomes 10_000 + 800 + 6 = 10806.
  const place = { threadId: 10_000 + 100 * chapter + lev, threadPro: [chapter, lev] as [number, number] };
  Object.assign(server.threadData, place);
  Invoke.mainLineData.setMainLineInfo(place);
  // The map is opened again so that it is drawn from the new place.
  map.destroy();
  map = await open(`${FOLDER}mainLinePrefab`, 'TopFullScreen');
  run(1);
}

test('stages of one place share a dot, and the walker stands at the present one', async () => {
  await goTo(6);
  const dots = nodeOf(map, '_node_mapDot').children.filter(({ isValid }) => isValid);
  // A dot is named by the first stage of its group, so 10806 has none of its own and lies under
  // dot_10805. The last one is a side road.
  expect(dots.map(({ name }) => name)).toEqual(
    [1, 2, 4, 5, 8, 9].map((lev) => `dot_${10_800 + lev}`).concat('dot_20803'),
  );
  // Each pair holds the tick and the lock: passed, present and ahead, as seen from stage 6.
  const state = (id: number) => ['_gou', '_img_mainLineUnlock'].map((name) => nodeOf(dotOf(id), name).active);
  expect([10804, 10805, 10808].map(state)).toEqual([
    [true, false],
    [false, false],
    [false, true],
  ]);
  expect(nodeOf(map, '_people').active).toBe(true);
  // Another chapter's map has no walker on it.
  (map.getComponent('mainLinePrefab') as mainLinePrefab).updateMainLineMap(7);
  expect(nodeOf(map, '_people').active).toBe(false);
});

test('the map is as high as the window, also once that changes', () => {
  const [tile] = nodeOf(map, '_node_mapPic').children;
  const [dot] = nodeOf(map, '_node_mapDot').children;
  // Kept as a number, because the dot itself is moved by the resize.
  const { x } = dot;
  view.resize(DESIGN.width, 2 * DESIGN.height);
  run(0.1);
  expect(dot.x).toBe(2 * x);
  // The first tile still has its old scale here, so the last picture must be a new one, twice as
  // high.
  expect(nodeOf(map, '_node_mapPic').children.at(-1)!.scale.y).toBe(2 * tile.scale.y);
  // The window is shared with the later cases and has to get its size back.
  view.resize(DESIGN.width, DESIGN.height);
});

test('supplies are taken from the list, which closes with its last stage', async () => {
  await goTo(4);
  tapDot(10804);
  const list = await opened(LIST);
  tap(nodeOf(cellOf(list, 0), '_btnChallenge'));
  const rewards = await opened(REWARDS);
  // 10804 is the last stage of its dot, so finishing it moves the player on and closes the list
  // too.
  expect([threadId(), list.isValid]).toEqual([10805, false]);
  expect(nodeOf(dotOf(10804), '_gou').active).toBe(true);
  rewards.destroy();
});

test('a toll is taken from those who agree and can pay', async () => {
  await goTo(7);
  const answer = async (button: string): Promise<void> => {
    tap(nodeOf(map, '_btnGo'));
    tap(nodeOf(await opened(QUESTION), button));
  };
  // Sets the amount of the item that the toll is paid with.
  const own = (gold: number) => Invoke.bagData.mergeBagData({ propMap: { 2: { id: 2, idAlias: '2', num: gold } } });
  // One short of the toll: agreeing leads to the explanation of the item and not to the next
  // stage.
  own(4_999);
  await answer('_btnR');
  (await opened(EXPLAINED)).destroy();
  own(5_000);
  await answer('_btnL');
  // Gives a wrongly begun payment time to show before the stage is checked.
  run(1);
  expect(threadId()).toBe(10807);
  // Refusing has cost nothing, so the 5 000 still cover the toll now.
  await answer('_btnR');
  (await opened(REWARDS)).destroy();
  expect(threadId()).toBe(10808);
});

test('one press starts one battle; the next one waits until the player is back', async () => {
  await goTo(6);
  tapDot(10805);
  const list = await opened(LIST);
  // The second cell of this dot is stage 10806, where the player stands.
  const challenge = nodeOf(cellOf(list, 1), '_btnChallenge');
  let now = performance.now();
  const clock = vi.spyOn(performance, 'now').mockImplementation(() => now);
  const press = (): void => {
    // Each press comes a minute after the last, far beyond the 500 ms of the button's throttle, so
    // only the event under way can hold back the second one.
    now += 60_000;
    tap(challenge);
  };
  press();
  press();
  expect(lineUp.mock.calls.map(([event]) => event)).toEqual([{ threadId: 10806, id: 1, branch: 0 }]);
  // Leaving the line-up frees the main line for another start.
  Invoke.Event.emit('closeUI://embattle');
  press();
  expect(lineUp).toHaveBeenCalledTimes(2);
  clock.mockRestore();
});

test('the main line goes on once a unit has been put together', async () => {
  const begin = vi.spyOn(assemble3d.prototype, 'setData');
  // High enough that a level limit doesn't get in the way.
  Invoke.userData.setUserInfo({ level: 99 });
  await goTo(9, 10);
  tap(nodeOf(map, '_btnGo'));
  const game = await opened(ASSEMBLY);
  // Reports success in place of the game, with the callback that the map handed to it.
  begin.mock.lastCall![0].cbSucc();
  // The stage moves on only after the server has replied.
  await vi.waitUntil(() => threadId() === 11010);
  expect(game.isValid).toBe(false);
  begin.mockRestore();
});

test('pop-ups wait for a game of the main line, whichever way it is left', async () => {
  Invoke.userData.setUserInfo({ level: 99 });
  await goTo(6, 10);
  tap(nodeOf(map, '_btnGo'));
  const game = await opened(LOCK);
  showNotices();
  const popups = PopupManager.getInstance();
  // Reports back at once, so that it holds up nothing behind it.
  const popup = vi.fn((report: PopupReport) => report(null));
  popups.addPopupList(PopupType.battleEnd, popup);
  popups.checkPopup();
  expect(popup).not.toHaveBeenCalled();
  // The game is closed without being solved, and that alone must let the pop-ups through.
  game.destroy();
  popups.checkPopup();
  expect(popup).toHaveBeenCalled();
});

test('with its last stage the campaign is over', async () => {
  await goTo(10, 17);
  tapDot(11709);
  const list = await opened(LIST);
  // The server has to know of a won battle, whose id goes along with the finished event.
  const mapId = winBattle(demo.player('tester', 1));
  await new Promise<void>((done) =>
    mainLineHelper.finishEvent({ id: 1, branch: 0, mapId }, (info) => {
      // finishEvent is called directly here, so the test itself tells the map and the list.
      Invoke.Event.emit(EventKeyEnum.switch_principalLine, 'finishMainEvent', info);
      done();
    }),
  );
  // The list is gone, the last dot has its tick and there is nothing left to go on to.
  expect([list.isValid, nodeOf(dotOf(11709), '_gou').active, nodeOf(map, '_btnGo').active]).toEqual([
    false,
    true,
    false,
  ]);
  expect(Invoke.MainLineManager.GetFinishChapterLev()).toEqual([17, 10]);
});

test('a place ahead shows what waits there, without a way to begin', async () => {
  await goTo(4);
  tapDot(10808);
  const detail = await opened(DETAIL);
  expect(nodeOf(detail, '_txt_chapterNum').$Label.string).toBe('8-8');
  expect(nodeOf(detail, '_btnChallenge').active).toBe(false);
});

test('a side road that opens below the list waits until the list has closed', async () => {
  // Without an entry the side road is closed when the map opens.
  Invoke.mainLineData.getMainLineInfo().branchMap = {};
  await goTo(3);
  tapDot(10802);
  const list = await opened(LIST);
  const branch = dotOf(20803);
  Invoke.mainLineData.setMainLineInfo({ branchMap: { 20803: 0 } });
  Invoke.Event.emit(EventKeyEnum.switch_principalLine, 'finishMainEvent');
  // Straight after the event the list is already gone, but the road is still hidden.
  expect([list.isValid, branch.active]).toEqual([false, false]);
  await vi.waitFor(() => {
    // Every try moves the engine on by a second, until the entrance is over and the background is
    // visible.
    run(1);
    expect(nodeOf(branch, '_bg').activeInHierarchy).toBe(true);
  });
  tapDot(20803);
  await opened(LIST);
});

test('the growth road has its panel on the open map as soon as it opens', async () => {
  // The feature counts as locked while the map opens, so the panel starts hidden.
  const lock = vi.spyOn(UnlockManager.getInstance(), 'isUnlockByCfgId').mockReturnValue(false);
  await goTo(4);
  const panel = nodeOf(map, '_node_mapInfo');
  const shown = [panel.active];
  lock.mockRestore();
  // The open map must react to this event, as it isn't opened again.
  Invoke.Event.emit('guide_unlock_81');
  expect([...shown, panel.active]).toEqual([false, true]);
});

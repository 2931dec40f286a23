import { useDemo } from '@demo/testing';
import { afterEach, beforeAll, beforeEach, expect, test, vi } from 'vitest';
import { BattleInfoMgr } from '@/battle/BattleInfoMgr';
import type { BattleStepRecord } from '@/battle/BattleStepRecord';
import { BattlingDataMgr } from '@/battle/BattlingDataMgr';
import { battleModes } from '@/battle/battleModes';
import { PlayBattleInfo } from '@/battle/PlayBattleInfo';
import { parseMapId } from '@/battle/parseMapId';
import { BATTLE_SCENE } from '@/core/BattleGNS';
import { EventKeyEnum } from '@/core/EventKeyEnum';
import { Invoke } from '@/core/services';
import { type Node, tap } from '@/engine';
import { CurEmbattleMgr } from '@/formation/CurEmbattleMgr';
import type { CurEmbattleParam } from '@/formation/EmbattleParam';
import { ReminderProfessionType as Red } from '@/player/ReminderProfessionType';
import { ReminderProxy } from '@/player/ReminderProxy';
import { login } from '@/testing/login';
import { reportOf } from '@/testing/report';
import { open, opened, run, stage } from '@/testing/stage';
import { TooltipText } from '@/ui/overlays/TooltipText';
import { pveSpaceTimeHelper as spaceTime } from '../space_time/pveSpaceTimeHelper';
import type { PveRiftData } from './chapterTables';
import { pveChaptersPrefab } from './pveChaptersPrefab';
import { pveForgottenLandHelper as land } from './pveForgottenLandHelper';
import { pveForgottenLandStarReward } from './pveForgottenLandStarReward';

const FOLDER = 'mainScene/prefabs/pveForgottenLand/';
const LAND = `${FOLDER}pveForgottenLand`;
const STARS = `${FOLDER}pveForgottenLandStarReward`;
const CHAPTERS = 'mainScene/prefabs/pveSpaceTimePrefab/pveChaptersPrefab';
const MAP = 'mainScene/prefabs/pveSpaceTimePrefab/pveSpaceTimePrefab';
const REWARDS = 'public/prefabs/getItems';

const demo = await useDemo();
beforeAll(() => login());
beforeEach(() => stage(LAND, STARS, CHAPTERS, REWARDS));
afterEach(() => vi.restoreAllMocks());

/** The sample player stands at level 6 of chapter 4. */
const FRONTIER = [4, 6];

function withRecord<T>(record: PveRiftData, read: () => T): T {
  const before = land.pveRiftData;
  land.pveRiftData = record;
  const result = read();
  land.pveRiftData = before;
  return result;
}

const claimed = (...bands: number[]) => Object.fromEntries(bands.map((band) => [band, 1]));

test.each([
  [9, [], 0],
  [10, [], 1],
  [25, [10], 1],
  [25, [10, 20], 0],
  [30, [10, 20], 1],
  [30, [10, 20, 30], 0],
])('%i stars with the rewards %j taken', (stars, taken, red) => {
  const record = { chapterStarMap: { 7: stars }, chapterStarRewardRecordMap: { 7: claimed(...taken) } };
  expect(withRecord(record, () => [land.getRewardsDataRed(7), land.getRewardsDataRed()])).toEqual([red, red]);
});

// The last level of chapter 2 is 2010.
test.each([
  [{ dunStarMap: { 2009: 3 } }, -1],
  [{ dunStarMap: { 2010: 1 } }, 0],
  [{ dunStarMap: { 2010: 1 }, chapterRewardRecordMap: { 2: 1 } }, 1],
])('a chapter pays once its last level is won', (record, state) => {
  expect(withRecord(record, () => land.getChapterRewardChapterId(2))).toBe(state);
});

const rowOf = (screen: Node, list: string, index: number): Node => {
  const { $ScrollViewE } = screen.findDescendant(list)!;
  $ScrollViewE.scrollToIndex(index);
  run(0.6);
  return $ScrollViewE.getNodeItemByIndex(index)!;
};

test('open levels lead to a line-up that looks for what their stars take, later ones are refused', async () => {
  const goEmbattle = vi.spyOn(CurEmbattleMgr, 'goEmbattle').mockImplementation(() => {});
  const toast = vi.spyOn(TooltipText, 'i18nShow').mockImplementation(() => {});
  const screen = await open(LAND);
  const challenge = (level: number): void => {
    tap(rowOf(screen, '_scrollview', level - 1).findDescendant('_btn_click')!);
    run(0.6);
    tap(screen.findDescendant('_btnChallenge')!);
    run(0.6);
  };
  challenge(6);
  expect(goEmbattle).toHaveBeenCalledWith(
    expect.objectContaining({ pveSceneParam: { pveSubType: 4, pveFloor: 6 }, job_priority: [4, 1] }),
  );
  challenge(7);
  expect([goEmbattle.mock.calls.length, toast.mock.calls]).toEqual([1, [['5_pveFA_9']]]);
});

test('chapters that are won can be entered again, others can’t', async () => {
  const screen = await open(LAND);
  const chapters = await vi.waitUntil(() => screen.findDescendant('_scrollviewLevel')?.parent);
  const chosen = vi.fn();
  Invoke.Event.on(EventKeyEnum.PVEST_CLICK_ITEM, chosen, screen);
  tap(rowOf(chapters, '_scrollviewLevel', 5));
  expect([chosen.mock.calls.length, land.getChapterId()]).toEqual([0, FRONTIER]);
  run(0.6);
  tap(rowOf(chapters, '_scrollviewLevel', 1));
  expect([chosen.mock.calls, land.getChapterId()]).toEqual([[[{ chapterId: 2 }]], [2, 1]]);
});

test('a chapter that is chosen on the map over the list is chosen there only', async () => {
  await stage(LAND, MAP, CHAPTERS);
  await open(LAND, 'TopFullScreen');
  land.setChapterId(3, 2);
  const map = await open(MAP, 'TopFullScreen');
  map.findDescendant('_chapters')!.children[0].getComponent(pveChaptersPrefab)!.click(2);
  expect([land.getChapterId(), spaceTime.getChapterId()]).toEqual([
    [3, 2],
    [2, 1],
  ]);
});

test('chapters call for the player as long as one of their rewards waits', async () => {
  const screen = await open(LAND);
  const chapters = await vi.waitUntil(() => screen.findDescendant('_scrollviewLevel')?.parent);
  const calls = () => [0, 2].map((i) => rowOf(chapters, '_scrollviewLevel', i).findDescendant('_redNode')!.active);
  // Both have no more for their stars now, and the third was won a while ago.
  expect(calls()).toEqual([false, true]);
  await new Promise((claimed) => land.chapterReward({ chapterId: 3 }, claimed));
  expect(calls()).toEqual([false, false]);
});

test('who waits for the next refresh asks for it once, and once more after a failure', async () => {
  demo.disturb('game.cracksHandler.getList', { code: 500, times: 1 });
  const request = vi.spyOn(Invoke.Net, 'request');
  const told = vi.fn();
  const ask = (): void => {
    for (const hear of [told, told]) land.getList({}, hear);
  };
  await vi.waitUntil(() => told.mock.calls.length > 0 || ask());
  expect(request).toHaveBeenCalledTimes(2);
});

test('one touch claims all star rewards of a chapter', async () => {
  const popup = await open(STARS, 'Canvas', (node) =>
    node.getComponent(pveForgottenLandStarReward)!.setData({ chapter_id: 2 }),
  );
  tap(rowOf(popup, '_bands', 0).findDescendant('_btnReceive')!);
  (await opened(REWARDS)).destroy();
  expect([10, 20, 30].map((stars) => land.getStarRewardByChapterId(2, stars))).toEqual([1, 1, 1]);
  expect(ReminderProxy.getReminderCount(Red.PVESPACETIMEREWARDS)).toBe(1);
});

test('a star goes from the battle with the condition that is broken', async () => {
  const recordArr = [{ modifyHp: { id: 1, surplusHp: 0 } }] as BattleStepRecord[];
  // To lose no unit is the second of the level's conditions.
  BattleInfoMgr.setCurPlayBattleInfo(new PlayBattleInfo(reportOf([{ recordArr }], { mapId: '13_4_6' })));
  const widget = await open('mainScene/prefabs/pveConStarPrefab/pveSTCurrentStar');
  const star = widget.findDescendant('_conditions')!.getChildByName('1')!.getChildByName('star')!;
  expect(star.active).toBe(true);
  BattleInfoMgr.getCurPlayBattleData()!.getNextStepRecord();
  Invoke.Event.emit(EventKeyEnum.update_pveSTCurrentStar);
  expect(star.active).toBe(false);
});

test('a won battle opens the next level', async () => {
  const { start, end } = battleModes[BATTLE_SCENE.PVE_PLANE]!;
  const [chapter, level] = land.getFrontier();
  const mapId = `13_${chapter}_${level}`;
  start!({ pveSceneParam: { pveSubType: chapter, pveFloor: level } } as CurEmbattleParam, () => {});
  await vi.waitFor(() => expect(BattlingDataMgr.getBattlingMapIdByScene(BATTLE_SCENE.PVE_PLANE)).toBe(mapId));
  const settled = vi.fn();
  end!({ uuid: '', mapId, place: parseMapId(mapId)!, battleInfo: null }, settled, () => {});
  await vi.waitFor(() => expect(settled).toHaveBeenCalledWith(expect.objectContaining({ bWin: true })));
  expect(land.getFrontier()).toEqual([chapter, level + 1]);
});

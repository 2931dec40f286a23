/*
 * Checks the memory corridor from its bare chapter rules up to whole battles on demo data. The
 * table of cases hands made-up player data to `memory.take` and reads the results back from the
 * helper. The later tests open the real screens or go through the registered battle mode, where
 * `fight` plays one level from its start to its settlement.
 */
import { useDemo } from '@demo/testing';
import { afterEach, beforeAll, beforeEach, expect, test, vi } from 'vitest';
import { BattleStorageMgr } from '@/battle/BattleStorageMgr';
import { BattlingDataMgr } from '@/battle/BattlingDataMgr';
import { battleModes, type Settlement } from '@/battle/battleModes';
import { parseMapId } from '@/battle/parseMapId';
import { BATTLE_MODE, BATTLE_SCENE } from '@/core/BattleGNS';
import { Invoke } from '@/core/services';
import { type Node, tap } from '@/engine';
import { CurEmbattleMgr } from '@/formation/CurEmbattleMgr';
import type { CurEmbattleParam } from '@/formation/EmbattleParam';
import { battleDataHelper } from '@/player/battleDataHelper';
import { login } from '@/testing/login';
import { open, opened, run, stage } from '@/testing/stage';
import { pveMemoryCorridorChapter } from './pveMemoryCorridorChapter';
import { MemoryLine, pveMemoryCorridorHelper as memory } from './pveMemoryCorridorHelper';

const CORRIDOR = 'mainScene/prefabs/pveMemoryCorridor/pveMemoryCorridor';
const CHAPTER = `${CORRIDOR}Chapter`;
const TALK = 'public/prefabs/plotTipsPrefab';

await useDemo();
beforeAll(() => login());
beforeEach(() => stage(CORRIDOR, CHAPTER, TALK));
afterEach(() => vi.restoreAllMocks());

const press = (screen: Node, name: string): void => {
  run(0.6);
  tap(screen.findDescendant(name)!);
};
/**
 * `passed(1104)` gives `{ 1104: { isPass: true, list: [] } }`: won, with no condition met.
 */
const passed = (...ids: number[]) => Object.fromEntries(ids.map((id) => [id, { isPass: true, list: [] }]));

// Big chapters have three normal chapters of four levels and a hidden one of three.
test.each([
  ['within a chapter', { memoryId: 1203, recodeMap: passed(1104) }, { done: 1, open: 0, hidden: 0 }],
  ['at the end of it', { memoryId: 1204, recodeMap: passed(1104, 1204) }, { done: 2, open: 0, hidden: 0 }],
  [
    'behind a finished hidden chapter the next open one follows',
    { memoryId: 3101, hideMemoryId: 1403, recodeMap: passed(1304, 2304, 1403) },
    { done: 0, open: 2, hidden: 2401 },
  ],
  [
    'an unfinished one stays',
    { memoryId: 3101, hideMemoryId: 1403, recodeMap: passed(1304, 2304) },
    { done: 0, open: 2, hidden: 1403 },
  ],
  [
    'a closed one can’t be fought',
    { memoryId: 2201, hideMemoryId: 2402, recodeMap: passed(1304) },
    { done: 1, open: 1, hidden: 1403 },
  ],
])('%s', (_what, data, { done, open: count, hidden }) => {
  // The helper works everything out from this data alone. In the third case 1304 and 2304 are won,
  // so two hidden chapters are open; 1403 is the last level of the first and is won too, so 2401
  // follows. In the last case only the first is open, so 2402 falls back to 1403.
  memory.take(data);
  expect([memory.getCompleteChapter(), memory.getHideChapterNum(), memory.getHideMemoryId()]).toEqual([
    done,
    count,
    hidden,
  ]);
  expect(memory.hasOpenHide()).toBe(count > 0);
});

test('a new talk comes before the line-up, once', async () => {
  const goEmbattle = vi.spyOn(CurEmbattleMgr, 'goEmbattle').mockImplementation(() => {});
  memory.take({ memoryId: 1101, recodeMap: {} });
  const chapter = await open(CHAPTER, 'TopFullScreen', (node) =>
    node.getComponent(pveMemoryCorridorChapter)!.setData({ big_chapter: 1, type: MemoryLine.common }),
  );
  press(chapter, '_btnChallenge');
  const talk = await opened(TALK);
  // The talk is on record as soon as it opens, while the line-up still waits for its end.
  expect([goEmbattle.mock.calls.length, memory.getCommonRecord()]).toEqual([0, 101]);
  // Destroying the talk skips its end callback, so the line-up below can only come from the second
  // press, which finds 101 on record.
  talk.destroy();
  press(chapter, '_btnChallenge');
  expect(goEmbattle).toHaveBeenCalledWith(
    expect.objectContaining({ pveSceneParam: { pveSubType: 1, pveFloor: 1101 } }),
  );
});

/** Fights the next level of a line, as the line-up and the battle do. */
async function fight(line: MemoryLine) {
  // Importing the corridor helper has put these two into `battleModes`.
  const { start, end } = battleModes[BATTLE_SCENE.MEMORYCORRIDOR]!;
  const pveFloor = memory.getChapterId(line);
  const mapId = `104_${line}_${pveFloor}`;
  start!({ pveSceneParam: { pveSubType: line, pveFloor } } as CurEmbattleParam, () => {});
  // `start` gets a callback for failure only, so a success shows by the battle's map id turning
  // up, such as 104_1_2103 for level 2103 of the normal line.
  await vi.waitFor(() => expect(BattlingDataMgr.getBattlingMapIdByScene(BATTLE_SCENE.MEMORYCORRIDOR)).toBe(mapId));
  const fighters = BattleStorageMgr.getSaveBattleInfo(mapId)!.result[0].heroDataArr1!;
  // The failure callback does nothing, so a refused settlement would leave this promise open until
  // the test times out.
  const { bWin } = await new Promise<Settlement>((settled) =>
    end!({ uuid: '', mapId, place: parseMapId(mapId)!, battleInfo: null }, settled, () => {}),
  );
  return { bWin, fighters };
}

test('a victory leads on, and the unit that the chapter lends can fight', async () => {
  const corridor = await open(CORRIDOR, 'TopFullScreen');
  await vi.waitFor(() => expect(corridor.findDescendant('_view')!.active).toBe(true));
  const param = { battleScene: BATTLE_SCENE.MEMORYCORRIDOR, pveSceneParam: { pveSubType: 1, pveFloor: 2103 } };
  CurEmbattleMgr.initEmbattleInfo(param, () => {});
  const [lent] = CurEmbattleMgr.getEmbattleHeroList(true);
  expect(lent).toMatchObject({ idAlias: expect.stringMatching(/^sh_/), level: 60 });
  const own = Invoke.heroData.getDatas().map(({ idAlias }) => idAlias);
  // The lent unit and four of the player's own make up the five fighters expected below.
  const list = [{ formationId: 1, heroIdAliasList: [lent.idAlias, ...own.slice(0, 4)] }];
  const key = { mode: BATTLE_MODE.ATTACK, scene: BATTLE_SCENE.MEMORYCORRIDOR };
  await new Promise<void>((done) => battleDataHelper.setBattleData({ ...key, list }, () => done()));

  const { bWin, fighters } = await fight(MemoryLine.common);
  expect([fighters.length, fighters.map((unit) => unit?.heroId)]).toEqual([5, expect.arrayContaining([lent.id])]);
  // Winning 2103 moves the normal line on to 2104, which the settlement has already brought into
  // the helper.
  expect([bWin, memory.getChapterId(1)]).toEqual([true, 2104]);
});

test('behind the last chapter of each part its hidden one waits, whatever was fought first', async () => {
  const through = async (line: MemoryLine, last: number): Promise<void> => {
    // The level is read afresh before each fight because a victory moves it. Starting from 0 means
    // at least one fight, and the loop ends once `last` itself has been fought.
    for (let level = 0; level !== last; ) {
      level = memory.getChapterId(line);
      expect((await fight(line)).bWin).toBe(true);
    }
  };
  // The hidden line comes first on purpose: 1403 is won while 2304 is not, so the way on to 2401
  // opens only with the normal fights that follow.
  await through(MemoryLine.hidden, 1403);
  await through(MemoryLine.common, 2304);
  expect(memory.getChapterId(MemoryLine.hidden)).toBe(2401);
  expect((await fight(MemoryLine.hidden)).bWin).toBe(true);
});

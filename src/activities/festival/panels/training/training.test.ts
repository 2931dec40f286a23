/*
 * Checks the training's locks and its path from the stages to the challenge. The locks are tested
 * on `lockOf` alone with made-up rows; the path plays real battles through the registered mode of
 * the training scene, against the demo. `fight` joins the mode's start and end, so that each
 * battle is settled before the next begins.
 */
import { useDemo } from '@demo/testing';
import { beforeAll, expect, test, vi } from 'vitest';
import type { BattleInfo } from '@/battle/BattleInfo';
import { BattleStorageMgr } from '@/battle/BattleStorageMgr';
import { battleModes, type Settlement } from '@/battle/battleModes';
import { parseMapId } from '@/battle/parseMapId';
import { BATTLE_SCENE } from '@/core/BattleGNS';
import type { CurEmbattleParam } from '@/formation/EmbattleParam';
import { login } from '@/testing/login';
import { ActivityHelper, ActivityType } from '@/timed/ActivityHelper';
import { lockOf } from '@/timed/stageChain';
import { summerFestivalHelper } from './summerFestivalHelper';

const ACTIVITY = ActivityType.training * 10;
const mode = battleModes[BATTLE_SCENE.SPECIAL_TRAINING]!;

await useDemo();
beforeAll(() => login());

async function fight(order: number): Promise<Settlement> {
  // A promise runs its function at once, so the spy is in place before `start` below; it catches
  // the battle info instead of saving it.
  const report = new Promise<BattleInfo>((done) =>
    vi.spyOn(BattleStorageMgr, 'saveBattleInfo').mockImplementation(done),
  );
  const battleData = [{ heroIdAliasList: ['20401', '20402', '21401', '22406', '20405'], formationId: 1 }];
  // Only `order` differs between the fights; the `id` is 1 for all of them.
  mode.start!(
    { activityStory: { activityId: ACTIVITY, id: 1, order }, battleData } as never as CurEmbattleParam,
    () => {},
  );
  const battleInfo = await report;
  const { mapId } = battleInfo;
  const played = { uuid: battleInfo.result[0].uuid!, mapId, place: parseMapId(mapId)!, battleInfo };
  // `end` hands the settlement to `done`, which resolves the promise.
  return new Promise((done) => mode.end!(played, done, () => {}));
}

// It is the third day.
test.each([
  ['the first one, whatever its day', 1, 9, [], undefined],
  ['the next one', 3, 3, [1, 2], undefined],
  ['one whose day is still to come', 3, 4, [1, 2], 'day'],
  ['one after the next', 4, 2, [1, 2], 'before'],
  ['one after the next, whose day is still to come', 4, 5, [1, 2], 'day'],
])('a stage waits for its day and for the one before it: %s', (_, order, opentime, won, expected) => {
  const { startTime = [] } = ActivityHelper.getActivityInfoById(ACTIVITY)!;
  const lock = lockOf({ order, opentime }, { won, first: 1, startTime });
  // Three outcomes are told apart: undefined is open, 0 waits for the stage before, and any other
  // lock waits for its day. `&&` keeps the first two and turns the third into 'day'.
  expect(lock && 'day').toBe(expected === 'before' ? 0 : expected);
});

test('wins with the units that are lent open the challenge, which has three tries a day', async () => {
  // Begins at 2, since the demo's account has already won the first stage; `isDone` must stay
  // false until 5 is won.
  for (const order of [2, 3, 4, 5]) {
    expect(summerFestivalHelper.isDone(ACTIVITY)).toBe(false);
    expect((await fight(order)).rewards).toHaveLength(1);
  }
  expect(summerFestivalHelper.isDone(ACTIVITY)).toBe(true);
  // Order 6 is the challenge, so one of three tries is gone and 2 remain.
  await fight(6);
  expect(summerFestivalHelper.getTries(ACTIVITY)).toBe(2);
});

import { useDemo } from '@demo/testing';
import { beforeAll, expect, test, vi } from 'vitest';
import { ActivityType } from '@/activities/framework/activityTypes';
import { BATTLE_SCENE } from '@/battle/BattleGNS';
import type { BattleInfo } from '@/battle/BattleInfo';
import { BattleStorageMgr } from '@/battle/BattleStorageMgr';
import { battleModes, type Settlement } from '@/battle/battleModes';
import { parseMapId } from '@/battle/parseMapId';
import type { CurEmbattleParam } from '@/formation/EmbattleParam';
import { login } from '@/testing/login';
import { summerFestivalHelper } from './summerFestivalHelper';

const ACTIVITY = ActivityType.training * 10;
const mode = battleModes[BATTLE_SCENE.SPECIAL_TRAINING]!;

await useDemo();
beforeAll(() => login());

/** What each stage waits for: "won", a day or the one before it. */
const stages = (): string[] =>
  summerFestivalHelper
    .getStages(ACTIVITY)
    .map(({ isWon, lock }) => (isWon ? 'won' : lock === undefined ? 'open' : lock > 0 ? 'day' : 'before'));

async function fight(order: number): Promise<Settlement> {
  const report = new Promise<BattleInfo>((done) =>
    vi.spyOn(BattleStorageMgr, 'saveBattleInfo').mockImplementation(done),
  );
  const battleData = [{ heroIdAliasList: ['20401', '20402', '21401', '22406', '20405'], formationId: 1 }];
  mode.start!(
    { activityStory: { activityId: ACTIVITY, id: 1, order }, battleData } as never as CurEmbattleParam,
    () => {},
  );
  const battleInfo = await report;
  const { mapId } = battleInfo;
  const played = { uuid: battleInfo.result[0]!.uuid!, mapId, place: parseMapId(mapId)!, battleInfo };
  return new Promise((done) => mode.end!(played, done, () => {}));
}

test('a win with the units that are lent opens the next stage, unless its day is still to come', async () => {
  // It is the third day.
  expect(stages()).toEqual(['won', 'open', 'before', 'before', 'day']);
  expect((await fight(2)).rewards).toHaveLength(1);
  expect(stages()).toEqual(['won', 'won', 'open', 'before', 'day']);
  await fight(3);
  await fight(4);
  expect(stages()).toEqual(['won', 'won', 'won', 'won', 'day']);
});

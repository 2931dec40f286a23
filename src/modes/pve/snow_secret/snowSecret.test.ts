import { useDemo } from '@demo/testing';
import { afterEach, beforeAll, beforeEach, expect, test, vi } from 'vitest';
import { getItems } from '@/bag/getItems';
import { rewardReview } from '@/bag/rewardReview';
import { BattlingDataMgr } from '@/battle/BattlingDataMgr';
import { battleModes, type Settlement } from '@/battle/battleModes';
import { parseMapId } from '@/battle/parseMapId';
import { BATTLE_SCENE } from '@/core/BattleGNS';
import { type Node, tap } from '@/engine';
import type { CurEmbattleParam } from '@/formation/EmbattleParam';
import { ReminderProfessionType as Red } from '@/player/ReminderProfessionType';
import { ReminderProxy } from '@/player/ReminderProxy';
import { login } from '@/testing/login';
import { open, run, stage } from '@/testing/stage';
import { pveSnowSecretHelper as secret } from './pveSnowSecretHelper';

const SCREEN = 'mainScene/prefabs/pveSnowSecret/pveSnowSecret';

await useDemo();
beforeAll(() => login());
beforeEach(() => stage(SCREEN));
afterEach(() => vi.restoreAllMocks());

const floors = (screen: Node): Node[] => screen.findDescendant('_itemLayer')!.children.filter(({ active }) => active);

test('each map shows its floors once, however often it is drawn', async () => {
  const screen = await open(SCREEN, 'TopFullScreen');
  const choose = (map: number): void => {
    tap(
      screen
        .findDescendant('_tabs')!
        .$ScrollViewE.getNodeItemByIndex(map - 1)!
        .findDescendant('_bg')!,
    );
  };
  run(0.3);
  choose(2);
  run(3);
  expect(floors(screen)).toHaveLength(16);
  const made = screen.findDescendant('_itemLayer')!.children.length;
  choose(3);
  run(3);
  expect([floors(screen).length, screen.findDescendant('_itemLayer')!.children.length]).toEqual([10, made]);
});

test('rewards on the way can be seen before and claimed behind their floor, once', async () => {
  const review = vi.spyOn(rewardReview, 'show').mockImplementation(() => {});
  const show = vi.spyOn(getItems, 'show').mockImplementation(() => {});
  const calls = () => [undefined, 1, 2].map((map) => ReminderProxy.getReminderCount(Red.snowSecret, map));
  expect(calls()).toEqual([1, 1, 0]);
  const screen = await open(SCREEN, 'TopFullScreen');
  run(2);
  const touch = (floor: number): void => {
    run(0.6);
    screen.findDescendant('_scrollview')!.$ScrollView.scrollToOffset({ x: 210 * (floor - 4), y: 0 });
    run(0.1);
    tap(floors(screen)[floor - 1].findDescendant('_btn')!);
  };
  // Of those with rewards the first was claimed, the second passed, and the third is still ahead.
  for (const floor of [4, 12]) touch(floor);
  expect([review.mock.calls.length, show.mock.calls.length]).toEqual([1, 0]);
  touch(8);
  await vi.waitFor(() => expect(show).toHaveBeenCalledTimes(1));
  expect([secret.getRewardStateByFloorId(108), calls()]).toEqual([2, [0, 0, 0]]);
});

test('a victory leads to the next floor', async () => {
  const { start, end } = battleModes[BATTLE_SCENE.SNOWSECRET]!;
  const mapId = '108_2_204';
  start!({ pveSceneParam: { pveSubType: 2, pveFloor: 204 } } as CurEmbattleParam, () => {});
  await vi.waitFor(() => expect(BattlingDataMgr.getBattlingMapIdByScene(BATTLE_SCENE.SNOWSECRET)).toBe(mapId));
  const { bWin } = await new Promise<Settlement>((settled) =>
    end!({ uuid: '', mapId, place: parseMapId(mapId)!, battleInfo: null }, settled, () => {}),
  );
  expect([bWin, secret.getCurrentFloorIdByType(2)]).toEqual([true, 205]);
});

import { useDemo } from '@demo/testing';
import { beforeAll, expect, test, vi } from 'vitest';
import { getItems } from '@/bag/getItems';
import { Invoke } from '@/core/services';
import { type Node, tap } from '@/engine';
import { ReminderProfessionType as Red } from '@/player/ReminderProfessionType';
import { ReminderProxy } from '@/player/ReminderProxy';
import { UnlockManager } from '@/player/UnlockManager';
import { login } from '@/testing/login';
import { open, run, stage } from '@/testing/stage';
import { CombatChange } from '@/ui/overlays/CombatChange';
import { Diza } from '@/ui/screens/Diza';
import { fetterHelper } from './fetterHelper';

const ui = (node: Node): Record<string, Node> => node.getComponent(Diza)!.$ui;
/** Two units, both owned. */
const GROUP = [20401, 20405];
const MISSING = 20402;

const demo = await useDemo();
beforeAll(() => login());

test('red dots wait for owned units that are not active, once the bonds are open', () => {
  const reds = () => [
    ReminderProxy.getReminderCount(Red.FETTEROREFAB),
    ...[GROUP, [MISSING]].map((ids) => ReminderProxy.getReminderCount(Red.FETTEROREFABBYHEROS, ids)),
  ];
  expect(reds()).toEqual([1, 1, 0]);
  const locked = vi.spyOn(UnlockManager.getInstance(), 'isUnlockByCfgId').mockReturnValue(false);
  expect(reds()).toEqual([0, 0, 0]);
  locked.mockRestore();
});

test('activating strengthens all units, and the last unit of a group brings its reward once', async () => {
  await stage();
  vi.spyOn(CombatChange, 'show').mockReturnValue();
  const rewards = vi.spyOn(getItems, 'show').mockReturnValue();
  const receive = vi.spyOn(fetterHelper, 'receive');
  demo.disturb('game.heroFetterHandler.receive', { cut: true, times: 1 });
  const screen = ui(await open('mainScene/prefabs/fetterPrefab/fetterPrefab'));
  run(0.5);
  const cells = screen._heroes.children.map(ui);
  for (const [i, cell] of cells.entries()) {
    expect(receive).not.toHaveBeenCalled();
    tap(cell._btnActive);
    await vi.waitUntil(() => fetterHelper.activeOf(GROUP).length === i + 1 && !cell._btnActive.active);
  }
  // The claim is lost with the line, and repeated.
  await vi.waitUntil(() => rewards.mock.calls.length > 0);
  expect(receive).toHaveBeenCalledTimes(2);
  const [group] = Invoke.Config.getRowInfos('heroFetters');
  expect(rewards.mock.calls).toEqual([[{ getItemList: group.reward }]]);

  const tips = ui(await open('mainScene/prefabs/fetterPrefab/fetterTipsPrefab'));
  run(0.1);
  const values = [1, 2, 3, 4].map((i) => ui(tips[`_attr${i}`])._carrier_proValue.$Label.string);
  expect(values).toEqual(['+1200', '+80', '+30', '+2']);
  // Some units belong to two groups.
  expect(screen._labProgress.$Label.string).toBe('已激活 2/12');
});

test('a unit completes all groups that it belongs to, even unheard, and a refused reward is collected later', async () => {
  const rewards = vi.spyOn(getItems, 'show').mockReturnValue();
  rewards.mockClear();
  const [, , third, , fifth] = Invoke.Config.getRowInfos('heroFetters');
  demo.player('tester', 1).gain([{ id: MISSING, num: 1 }]);
  const units = new Set([...fifth.hero_ids, ...third.hero_ids]);
  const last = third.hero_ids.find((id) => fifth.hero_ids.includes(id))!;
  units.delete(last);
  for (const id of units) await new Promise<void>((done) => fetterHelper.active(id, done));
  demo.disturb('game.heroFetterHandler.receive', { code: 500, times: 1 });
  demo.disturb('game.heroFetterHandler.active', { delay: 60_000, times: 1 });
  fetterHelper.active(last);
  await vi.waitUntil(() => fetterHelper.activeOf([last]).length > 0);
  demo.drop();
  await vi.waitUntil(() => rewards.mock.calls.length === 1);
  fetterHelper.receiveLeft();
  await vi.waitUntil(() => rewards.mock.calls.length === 2);
  fetterHelper.receiveLeft();
  expect(rewards).toHaveBeenCalledTimes(2);
});

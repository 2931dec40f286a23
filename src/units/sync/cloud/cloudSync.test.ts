import { EMPTIED } from '@demo/merge';
import { useDemo } from '@demo/testing';
import { beforeAll, expect, test, vi } from 'vitest';
import { Invoke } from '@/core/services';
import { type Node, tap } from '@/engine';
import { ReminderProfessionType as Red } from '@/player/ReminderProfessionType';
import { ReminderProxy } from '@/player/ReminderProxy';
import { login, push } from '@/testing/login';
import { open, stage } from '@/testing/stage';
import { Diza } from '@/ui/screens/Diza';

const FOLDER = 'mainScene/prefabs/cloudSyncPrefab/';
const [ENERGY, CORE] = [1521, 1522];

const demo = await useDemo({ log: () => {} });
const player = demo.player('tester', 1);
const cloud = Invoke.cloudSyncData;
const ui = (screen: Node, name: string): Node => screen.getComponent(Diza)!.$ui[name];
const own = (energy: number, cores = 0): Promise<void> => {
  const item = (id: number, num: number) => ({ [id]: { id, idAlias: String(id), num } });
  player.changeBag({ propMap: { ...item(ENERGY, energy), ...item(CORE, cores) } });
  return push(player, 'test', {});
};

beforeAll(() => login());

test('the link counts what is active by its level, the rest by the one before, and ends at the last', async () => {
  const at = async (linkLevel: number, linkActiveMap: object) => {
    player.changeUser({ cloudSyncData: { linkLevel, linkActiveMap } });
    await push(player, 'test', {});
    const { add_hp, add_atk } = cloud.getCurrSyncLinkInfoAttr();
    return [cloud.getLinkLevel(), add_hp, add_atk, ReminderProxy.getReminderCount(Red.CLOUDSYNCLINKREDPOINT)];
  };
  await own(5_000);
  expect(await at(1, EMPTIED)).toEqual([1, 0, 0, 1]);
  expect(await at(2, { add_hp: 1 })).toEqual([2, 800, 40, 1]);
  expect(await at(31, EMPTIED)).toEqual([30, 12_000, 1_200, 0]);
});

test('attributes are activated one after another, and the last one begins the next level', async () => {
  await stage(`${FOLDER}cloudSyncAttrPrefab`);
  player.changeUser({ cloudSyncData: { linkLevel: 3, linkActiveMap: { add_hp: 1 } } });
  await own(100);
  const screen = await open(`${FOLDER}cloudSyncAttrPrefab`);
  const locks = () => [1, 2, 3].map((i) => ui(ui(screen, `_link${i}`), '_imgLock').active);
  expect(locks()).toEqual([false, true, true]);
  tap(ui(screen, '_btnActive'));
  await vi.waitFor(() => expect(locks()).toEqual([false, false, true]));
  tap(ui(screen, '_btnActive'));
  await vi.waitFor(() => expect(cloud.getLinkLevel()).toBe(4));
  expect([locks(), player.count(ENERGY)]).toEqual([[true, true, true], 10]);
});

test('a step waits for the cloud level, and for all of its price', async () => {
  const dot = (track?: number) => ReminderProxy.getReminderCount(Red.CLOUDSYNC_STEP_UP, track);
  player.changeUser({ cloudSyncData: { syncLevel: 9, syncStepMap: { 1: 2, 2: 1 } } });
  await own(5_000, 50);
  expect([cloud.getNextStepSyncLev(1), dot(1), dot(2), dot()]).toEqual([3, 0, 1, 0]);
  await own(5_000, 1);
  expect(dot(2)).toBe(0);
});

test('a new star earns energy, which is collected once', async () => {
  await stage(`${FOLDER}cloudSyncEnergyPrefab`, 'public/prefabs/getItems');
  await own(0);
  const earned = cloud.getSyncNewEnergy().reduce((sum, { reward }) => sum + reward.num, 0);
  tap(ui(await open(`${FOLDER}cloudSyncEnergyPrefab`), '_btnOk'));
  await vi.waitFor(() => expect(cloud.getSyncNewEnergy()).toEqual([]));
  expect([earned, player.count(ENERGY)]).toEqual([125, 125]);
  expect(ReminderProxy.getReminderCount(Red.CLOUDSYNCGETREDPOINT)).toBe(0);
});

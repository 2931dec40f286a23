import { useDemo } from '@demo/testing';
import { beforeAll, expect, test, vi } from 'vitest';
import { Invoke } from '@/core/services';
import { type Node, tap } from '@/engine';
import { login, push } from '@/testing/login';
import { open, opened, run, stage } from '@/testing/stage';
import { Diza } from '@/ui/screens/Diza';
import type { HeroRecord } from '@/units/data/HeroRecord';
import { tierProgress } from './remakeRules';
import type { varkonReMakePrefab } from './varkonReMakePrefab';

const FOLDER = 'mainScene/prefabs/varkonReMakePrefab/varkonReMake';
const CHOICE = 'mainScene/prefabs/varkonPrefab/varkonAddHeroPrefab';

const demo = await useDemo();
const player = demo.player('tester', 1);
const nodeOf = (screen: Node, name: string): Node => screen.getComponent(Diza)!.$ui[name];
const unit = () => Invoke.heroData.getDataByIdAlias('h_1')!;

beforeAll(() => login());

test.each([
  [0, [0, 0, 0]],
  [7, [5, 2, 0]],
  [10, [5, 5, 0]],
])('level %i fills its tiers one after the other', (reformLev, expected) => {
  expect([1, 2, 3].map((tier) => tierProgress({ reformLev } as HeroRecord, tier))).toEqual(expected);
});

test('each fifth level takes a copy of the unit; a reset returns that, too', async () => {
  const copy = { ...player.data.bagData.heroMap.h_1, idAlias: 'h_901', star: 5, level: 1, lock: 0 as const };
  player.changeBag({ heroMap: { h_1: { star: 10, reformLev: 3 }, h_901: copy } });
  await push(player, 'test', {});
  await stage(`${FOLDER}Prefab`, `${FOLDER}ResetPrefab`, CHOICE);
  const screen = await open(`${FOLDER}Prefab`, 'Canvas', (node) =>
    node.getComponent<varkonReMakePrefab>('varkonReMakePrefab')!.setData('h_1'),
  );
  tap(nodeOf(screen, '_btn_up'));
  await vi.waitFor(() => expect(unit().reformLev).toBe(4));
  run(0.5);
  tap(nodeOf(screen, '_btn_up'));
  tap(nodeOf(screen, '_cost1'));
  const choice = await opened(CHOICE);
  tap(nodeOf(choice, '_scrollview').$ScrollViewE.getCellMap().get(0)!.children[0]);
  tap(nodeOf(choice, '_btnOk'));
  run(0.5);
  const { atk } = unit().attr!;
  tap(nodeOf(screen, '_btn_up'));
  await vi.waitFor(() => expect(unit().reformLev).toBe(5));
  expect(Invoke.heroData.getDataByIdAlias('h_901', true)).toBeNull();
  expect(unit().attr!.atk).toBeGreaterThan(atk);

  run(0.5);
  tap(nodeOf(screen, '_btn_reset'));
  const question = await opened(`${FOLDER}ResetPrefab`);
  await vi.waitFor(() => expect(nodeOf(question, '_scrollview1').$ScrollViewE.getCellMap().size).toBe(2));
  tap(nodeOf(question, '_btn_qure'));
  await vi.waitFor(() => expect([unit().reformLev, question.isValid]).toEqual([0, false]));
  expect(Invoke.heroData.getDatasByIdAndStar(unit().id, 5)).toHaveLength(1);
});

import { useDemo } from '@demo/testing';
import { beforeAll, beforeEach, expect, test, vi } from 'vitest';
import { tipsPrefab } from '@/bag/tipsPrefab';
import { EventKeyEnum } from '@/core/EventKeyEnum';
import { Invoke } from '@/core/services';
import { type Node, tap } from '@/engine';
import { login, push } from '@/testing/login';
import { open, opened, run, stage } from '@/testing/stage';
import { TooltipText } from '@/ui/overlays/TooltipText';
import { Diza } from '@/ui/screens/Diza';
import { isMet } from './needs';
import type { varkonAwakeEqpActInfoPrefab } from './varkonAwakeEqpActInfoPrefab';
import { varkonAwakeHelper } from './varkonAwakeHelper';

const HUB = 'mainScene/prefabs/varkonPrefab/';
const EQUIPMENT = `${HUB}varkonAwakeEqpActInfoPrefab`;
const PAGE = `${HUB}varkonAwakePrefab`;
const RESULTS = ['', 'Active', 'Strong', 'UpStar'].map((name) => `${HUB}varkonAwake${name}SuccPrefab`);

const demo = await useDemo();
const player = demo.player('tester', 1);
const nodeOf = (screen: Node, name: string): Node => screen.getComponent(Diza)!.$ui[name];
const toast = vi.spyOn(TooltipText, 'i18nShow').mockReturnValue();
/** The player agrees to all questions. */
const question = vi.spyOn(tipsPrefab, 'show').mockImplementation(({ cbClickR }) => cbClickR?.());
const become = async (state: object): Promise<void> => {
  player.changeBag({ heroMap: { h_1: state } });
  await push(player, 'test', {});
};
const give = (screen: Node): void =>
  (screen.getComponent(Diza) as Diza & { setData(key: string): void }).setData('h_1');
const show = (path: string): Promise<Node> => open(path, 'Canvas', give);
const coreOf = (screen: Node) => screen.getComponent<varkonAwakeEqpActInfoPrefab>('varkonAwakeEqpActInfoPrefab')!;
const unit = () => Invoke.heroData.getDataByIdAlias('h_1')!;

beforeAll(() => login());
beforeEach(async () => {
  toast.mockClear();
  await stage(EQUIPMENT, PAGE, ...RESULTS);
});

test('a core is activated with what the player has chosen, and nothing is sent before', async () => {
  const spare = { ...player.data.bagData.heroMap.h_1, idAlias: 'h_900', star: 5, lock: 0 as const, exclusiveMap: {} };
  player.changeBag({ heroMap: { h_900: spare } });
  await push(player, 'test', {});
  const screen = await show(EQUIPMENT);
  const calls = () =>
    [1, 2, 3].filter((type) => nodeOf(screen, `_toggle${type}`).findDescendant('ReminderBadge')?.active);
  await vi.waitFor(() => expect(calls()).toContain(1));
  tap(nodeOf(screen, '_btn_active'));
  expect(toast).toHaveBeenCalledWith('6_varkon_10102');

  const news = vi.fn();
  Invoke.Event.on(EventKeyEnum.VARKONUPDATE, news);
  const core = coreOf(screen);
  varkonAwakeHelper.pick(core, 0, ['h_900']);
  // What is chosen for the core of another unit stays with that one.
  await show(PAGE);
  const above = await show(EQUIPMENT);
  varkonAwakeHelper.pick(coreOf(above), 0, ['h_2']);
  above.destroy();
  // The choice outlasts that more of the crystals come.
  player.gain([{ id: 10121, num: 1 }]);
  await push(player, 'test', {});
  // It doesn't pay for another need as well.
  expect([0, 1].map((place) => isMet(core, { camp: 0, star: 5, num: 1 }, place))).toEqual([true, false]);
  tap(nodeOf(screen, '_btn_active'));
  await opened(RESULTS[1]);
  expect(question.mock.calls.map(([{ strTip }]) => strTip)).toEqual(['varkon_usesUp']);
  expect([Object.keys(unit().exclusiveMap!), Invoke.heroData.getDataByIdAlias('h_900', true)]).toEqual([['1'], null]);
  expect(nodeOf(screen, '_btn_active').active).toBe(false);
  expect(calls()).not.toContain(1);
  // The list of units lets go of the one that was used up.
  await vi.waitFor(() => expect(news).toHaveBeenCalledWith('updateDataSelectHeroScollView', 'h_1'));
});

test('a unit that has reached all goals awakens; its cores then grow, and with them the star', async () => {
  const core = (type: number) => ({ type, exclusiveId: 1 });
  const screen = await show(PAGE);
  expect(nodeOf(screen, '_btn_awake').active).toBe(false);
  await become({ star: 15, exclusiveMap: { 1: core(1), 2: core(2), 3: core(3) } });
  player.changeUser({ level: 60 });
  await push(player, 'test', {});
  run(0.1);
  give(screen);
  tap(nodeOf(screen, '_btn_awake'));
  tap(nodeOf(await opened(RESULTS[0]), '_mask'));
  expect([unit().star, nodeOf(screen, '_btn_awake').active]).toEqual([16, false]);
  screen.destroy();

  const equipment = await show(EQUIPMENT);
  const power = Invoke.HeroAwakeManager.GetHeroAwakeEquipPower('h_1');
  tap(nodeOf(equipment, '_btn_strong'));
  tap(nodeOf(await opened(RESULTS[2]), '_mask'));
  expect(Invoke.HeroAwakeManager.GetHeroAwakeEquipPower('h_1')).toBeGreaterThan(power);
  run(0.2);
  tap(nodeOf(equipment, '_btn_oneKey'));
  await opened(RESULTS[3]);
  expect(Invoke.HeroAwakeManager.getHeroAwakeStrongStar('h_1')).toBe(2);
});

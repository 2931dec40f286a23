import { useDemo } from '@demo/testing';
import { beforeAll, expect, test, vi } from 'vitest';
import { Invoke } from '@/core/services';
import { type Node, tap } from '@/engine';
import { login, push } from '@/testing/login';
import { open, opened, run, stage } from '@/testing/stage';
import { TooltipText } from '@/ui/overlays/TooltipText';
import { Diza } from '@/ui/screens/Diza';

const FOLDER = 'mainScene/prefabs/varkonExPrefab/';
const CHOICE = 'mainScene/prefabs/varkonPrefab/varkonAddHeroPrefab';

const demo = await useDemo();
const player = demo.player('tester', 1);
const nodeOf = (screen: Node, name: string): Node => screen.getComponent(Diza)!.$ui[name];
const toast = vi.spyOn(TooltipText, 'i18nShow').mockReturnValue();

beforeAll(() => login());

test('a skill grows step by step; the last one takes a unit, which the player chooses', async () => {
  // The third skill needs units of race 3; it has level 2.
  player.changeUser({ exSkillData: { exMap: { 3: { process: 3 } } } });
  await stage(`${FOLDER}varkonExPrefab`, `${FOLDER}varkonExUpTipsPrefab`, CHOICE);
  const screen = await open(`${FOLDER}varkonExPrefab`, 'TopFullScreen');
  const panel = screen.findDescendant('varkonExUpPrefab')!;
  tap(nodeOf(screen, '_skills').$ScrollViewE.getCellMap().get(2)!.children[0]);
  expect(nodeOf(panel, '_txt_steps').$Label.string).toBe('3/5');

  tap(nodeOf(panel, '_btn_up'));
  await vi.waitFor(() => expect(toast).toHaveBeenCalledWith('6_exskill_10023'));
  expect(nodeOf(panel, '_txt_steps').$Label.string).toBe('4/5');
  run(0.5);

  tap(nodeOf(panel, '_btn_up'));
  const choice = await opened(CHOICE);
  tap(nodeOf(choice, '_scrollview').$ScrollViewE.getCellMap().get(0)!.children[0]);
  tap(nodeOf(choice, '_btnOk'));
  const units = Invoke.heroData.getDatas(true).length;
  tap(nodeOf(panel, '_btn_up'));
  await opened(`${FOLDER}varkonExUpTipsPrefab`);
  expect([Invoke.varkonExData.getLevel(3), Invoke.heroData.getDatas(true).length]).toEqual([3, units - 1]);
});

test('steps towards the next level add to a skill, but not before it is learnt', async () => {
  player.changeUser({ exSkillData: { exMap: { 3: { level: 2, process: 1 }, 4: { level: 0, process: 1 } } } });
  await push(player, 'test', {});
  const added = (exId: number) => Boolean(Invoke.varkonExData.getVarkonExSkillAttr(exId, true).atk_add);
  expect([added(3), added(4)]).toEqual([true, false]);
});

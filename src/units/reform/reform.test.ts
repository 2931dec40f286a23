import { useDemo } from '@demo/testing';
import { beforeAll, expect, test, vi } from 'vitest';
import { Invoke } from '@/core/services';
import { type Node, tap } from '@/engine';
import { tellReform } from '@/guild/reform_lab/guildReformLabSkillLvPrefab';
import { login, push } from '@/testing/login';
import { open, opened, run, stage } from '@/testing/stage';
import { Diza } from '@/ui/screens/Diza';
import { skillTip } from '@/units/gear/promote/equipSkills';
import type { varkonReformItem } from './varkonReformItem';
import type { varkonReformPrefab } from './varkonReformPrefab';
import type { varkonReformSkillPrePrefab } from './varkonReformSkillPrePrefab';

const HUB = 'mainScene/prefabs/varkonPrefab/';
const [SCREEN, GROUPS, CHOICE, SKILLS] = [
  'varkonReformPrefab',
  'varkonReformSkillPrefab',
  'varkonAddHeroPrefab',
  'varkonReformSkillPrePrefab',
].map((name) => HUB + name) as [string, string, string, string];
const TIP = 'public/prefabs/cardChipTipPrefab';

const demo = await useDemo();
const player = demo.player('tester', 1);
const nodeOf = (screen: Node, name: string): Node => screen.getComponent(Diza)!.$ui[name];
const unit = () => Invoke.heroData.getDataByIdAlias('h_2')!;

beforeAll(() => login());

test('a type of reform opens for other units, and then carries a group that the player has learnt', async () => {
  await stage(SCREEN, GROUPS, CHOICE, `${HUB}varkonReformItem`, `${HUB}varkonReformMilitaryItem`);
  const screen = await open(SCREEN, 'Canvas', (node) =>
    node.getComponent<varkonReformPrefab>('varkonReformPrefab')!.setData('h_2'),
  );
  const part = await vi.waitUntil(() => nodeOf(screen, '_img_msg_info').getChildByName('varkonReformItem'));
  run(0.2);
  tap(nodeOf(part, '_slot'));
  const choice = await opened(CHOICE);
  tap(nodeOf(choice, '_scrollview').$ScrollViewE.getCellMap().get(0)!.children[0]);
  tap(nodeOf(choice, '_btnOk'));
  run(0.5);
  const units = Invoke.heroData.getDatas(true).length;
  tap(nodeOf(part, '_btn_open'));
  await vi.waitFor(() => expect(unit().reformMap).toEqual({ 1: { groupId: 0 } }));
  expect(Invoke.heroData.getDatas(true).length).toBe(units - 1);

  run(0.5);
  tap(nodeOf(part, '_node_open'));
  const groups = await opened(GROUPS);
  tap(nodeOf(groups, '_toggle3'));
  run(0.5);
  tap(nodeOf(groups, '_btn_carry'));
  // The first one for defence.
  await vi.waitFor(() => expect(unit().reformMap).toEqual({ 1: { groupId: 6 } }));

  // The third one is learnt, which moves it forwards; it stays chosen.
  tap(nodeOf(nodeOf(groups, '_scrollview').$ScrollViewE.getNodeItemByIndex(2)!, '_img_grayLock'));
  player.changeUser({ reformData: { 8: { groupId: 8, level: 1 } } });
  await push(player, 'test', {});
  tellReform();
  run(0.5);
  tap(nodeOf(groups, '_btn_carry'));
  await vi.waitFor(() => expect(unit().reformMap).toEqual({ 1: { groupId: 8 } }));
});

test('a unit’s chip skills are told at their levels, with those that have none', async () => {
  await stage(SKILLS, TIP);
  const screen = await open(SKILLS, 'Canvas', (node) =>
    node.getComponent<varkonReformSkillPrePrefab>('varkonReformSkillPrePrefab')!.setData('h_1'),
  );
  run(0.2);
  const cells = nodeOf(screen, '_scrollviewChip').$ScrollViewE;
  const told = [];
  for (const i of [0, 1]) {
    tap(cells.getNodeItemByIndex(i)!);
    const tip = await opened(TIP);
    told.push(nodeOf(tip, '_labDesc').$RichText.string);
    tip.destroy();
    run(0.5);
  }
  expect(told).toEqual(['首回合受到的伤害降低11%。', '开场拥有10点能量。']);
});

test('so are the skills of its equipment, with that of a suit', async () => {
  const worn = { e_5004: { id: 5004, idAlias: 'e_5004', pos: 1 }, e_5012: { id: 5012, idAlias: 'e_5012', pos: 2 } };
  player.changeBag({ heroMap: { h_3: { wearEquipMap: worn } }, equipMap: { e_5004: { skill: [8011, 0] } } });
  await push(player, 'test', {});
  await stage(SKILLS);
  const screen = await open(SKILLS, 'Canvas', (node) =>
    node.getComponent<varkonReformSkillPrePrefab>('varkonReformSkillPrePrefab')!.setData('h_3'),
  );
  const told = nodeOf(screen, '_scrollviewEquip').$ScrollViewE.getScrollviewDatas();
  expect(told).toEqual([{ skill: 8011 }, { skill: 8901 }]);
});

test('a skill of a suit explains itself also where only its pieces have a row for it', () => {
  vi.spyOn(Invoke.Config, 'getRowInfo').mockReturnValueOnce(null);
  const { name, desc } = skillTip(8901);
  expect([name, (desc as () => string)()]).toEqual(['equipSkill_8901', '攻击提升8%。']);
});

test('a unit on trial is told why no reform opens to it', async () => {
  const part = `${HUB}varkonReformItem`;
  await stage(part);
  const endTime = Invoke.userData.getServerTime() + 60_000;
  const hero = { ...unit(), idAlias: 'try_2', reformMap: {} };
  player.changeUser({ rentHeroData: { try_2: { hero, endTime, battles: {} } } });
  await push(player, 'test', {});
  const panel = await open(part, 'Canvas', (node) =>
    node.getComponent<varkonReformItem>('varkonReformItem')!.setData('try_2', 1),
  );
  expect(nodeOf(panel, '_txt_lock').$Label.string).toBe('试用机体无法养成');
});

import { SkillIcon } from '@kit';
import { beforeAll, expect, test, vi } from 'vitest';
import { type Node, rgba } from '@/engine';
import { opened, place, run, stage } from '@/testing/stage';
import { useTables } from '@/testing/tables';
import { Diza } from '@/ui/screens/Diza';
import type { skill_details } from './skill_details';
import type { SkillOf } from './skillPrefab';

const [UNIT, MONSTER, ACTIVE, PASSIVE] = [7, 70, 101, 102];
const DETAILS = 'public/prefabs/cardSkill/skill_details';

beforeAll(async () => {
  useTables({
    hero: [{ id: UNIT, activeSkill: ACTIVE, passiveSkill1: PASSIVE }],
    monster: [{ bid: MONSTER, activeSkill: ACTIVE, activeSkill_lev: 5 }],
    heroSkillLv: [{ star: 3, activeSkill_lev: 2, passiveSkill1_lev: 4 }],
    public: [{ name: 'hero_skill_unlock', value: [1, 100] }],
    skill_desc: [
      { id: ACTIVE, name: 'a', icon: 'a', label: 'short', base_desc: 'text', value_desc: [], affix_id: [1, 2] },
      { id: PASSIVE, name: 'p', icon: 'p', label: '', base_desc: 'text', value_desc: [{ value: 'x+0' }], affix_id: '' },
    ],
    tactics_chip_skill: [{ skill: 0 }],
    skill_desc_affix: [1, 2].map((id) => ({ id, affix_name: `n${id}`, affix_desc: `d${id}` })),
  });
  await stage(DETAILS);
});

const part = (node: Node, name: string): Node => node.getComponent(Diza)!.$ui[name];
const icon = (skill: SkillOf): Node => place(SkillIcon({}), (node) => node.$skillPrefab.setData(skill));
const look = (node: Node) => [
  part(node, '_imgLv').active && part(node, '_labLv').$Label.string,
  part(node, '_icon').$Sprite.color.r,
  part(node, '_imgName').active,
];

test('an icon shows the level that the skill has for its unit', () => {
  const unit = { heroID: UNIT, hero_star: 3, hero_level: 80 };
  expect(look(icon({ ...unit, index: 0, showName: true }))).toEqual(['2', 255, true]);
  expect(look(icon({ ...unit, index: 1, showName: true }))).toEqual([false, rgba(75, 75, 75).r, false]);
  expect(look(icon({ ...unit, index: 1, sync_level: 120 }))).toEqual(['4', 255, false]);
  expect(look(icon({ heroID: MONSTER, skillId: ACTIVE, isMonster: true }))).toEqual([false, 255, false]);
});

test('a tap explains the skill, and when it opens', async () => {
  const closed = icon({ heroID: UNIT, index: 1, hero_star: 3, hero_level: 80 });
  closed.$skillPrefab._onIconTouchEnd();
  const popup = await opened(DETAILS);
  const shown = () => ['_labUnlock', '_line'].map((name) => part(popup, name).active);
  expect([shown(), part(popup, '_labLv').active]).toEqual([[true, false], false]);

  const view = popup.getComponent<skill_details>('skill_details')!;
  const text = vi.spyOn(part(popup, '_labDesc').$i18nLabel, 'init');
  view.setData({ SkillID: PASSIVE, heroID: UNIT, star: 3, level: 80 });
  expect(text).toHaveBeenCalledWith('text', ['4']);

  view.setData({ SkillID: ACTIVE, heroID: MONSTER, isMonster: true });
  run(0.1);
  expect([shown(), part(popup, '_affixes').children.length]).toEqual([[false, true], 2]);

  const kind = vi.spyOn(part(popup, '_labType').$i18nLabel, 'init');
  view.setData({ SkillID: ACTIVE });
  expect(kind).toHaveBeenCalledWith('2_10049');
});

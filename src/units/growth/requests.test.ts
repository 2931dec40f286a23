import { useDemo } from '@demo/testing';
import { beforeAll, beforeEach, expect, test, vi } from 'vitest';
import { EventManager } from '@/core/EventManager';
import { Invoke } from '@/core/services';
import { GuideManager } from '@/guidance/guide/GuideManager';
import { login } from '@/testing/login';
import { CombatChange } from '@/ui/overlays/CombatChange';
import { cardChipHelper } from '@/units/chips/cardChipHelper';
import { cardHelper } from '../data/cardHelper';

const demo = await useDemo();
beforeAll(() => login());

const shown = vi.spyOn(CombatChange, 'show').mockReturnValue();
beforeEach(() => void shown.mockClear());
vi.spyOn(GuideManager, 'isGuideColse').mockReturnValue(false);

const unitOf = (key: string) => Invoke.heroData.getDataByIdAlias(key)!;
const done = (send: (onDone: () => void) => void) => new Promise<void>((resolve) => send(resolve));

test('a unit gains levels; the tutorial hears of each, and the player sees what they bring', async () => {
  const before = unitOf('h_8');
  const emit = vi.spyOn(EventManager.Event, 'emit');
  await done((then) => cardHelper.heroUpLevel('h_8', 3, then));
  const after = unitOf('h_8');
  expect(after.level).toBe(before.level + 3);
  const heard = emit.mock.calls.map(([name]) => String(name)).filter((name) => name.startsWith('guide_hero_level'));
  expect(heard).toEqual([1, 2, 3].map((i) => `guide_hero_level_${before.id}_${before.level + i}`));
  expect(shown.mock.calls).toEqual([[{ combatOld: before.combat, combatNew: after.combat }]]);
  expect(after.combat).toBeGreaterThan(before.combat!);
});

test('the tutorial hears of a new level also when the answer got lost with the line', async () => {
  const { id, level } = unitOf('h_9');
  const heard = vi.fn();
  EventManager.Event.once(`guide_hero_level_${id}_${level + 1}`, heard);
  demo.disturb('game.heroHandler.heroUpLevel', { delay: 60_000, times: 1 });
  cardHelper.heroUpLevel('h_9', 1);
  await vi.waitUntil(() => unitOf('h_9').level > level);
  demo.drop();
  await vi.waitUntil(() => heard.mock.calls.length > 0, 10_000);
});

test('a refused request changes nothing', async () => {
  const onDone = vi.fn();
  cardHelper.heroUpLevel('h_8', 200, onDone);
  await done((then) => cardHelper.lockHero('h_8', then));
  expect([onDone.mock.calls.length, shown.mock.calls.length, unitOf('h_8').lock]).toEqual([0, 0, 1]);
});

test('a star takes the picked units', async () => {
  await done((then) => cardHelper.heroUpStar('h_13', ['h_14'], ['h_11'], then));
  expect([unitOf('h_13').star, unitOf('h_14'), unitOf('h_11')]).toEqual([5, null, null]);
});

test('gear that another unit wears changes its wearer', async () => {
  await done((then) => cardHelper.wearEquip('h_2', 0, ['e_5004'], then));
  await done((then) => cardChipHelper.wearChip('h_2', 0, [{ chipId: 'c_6002', pos: 1 }], then));
  const [first, second] = [unitOf('h_1'), unitOf('h_2')];
  expect([first.wearEquipMap.e_5004, first.wearChipMap.c_6002]).toEqual([undefined, undefined]);
  expect(Invoke.heroData.getHeroWearEquipInfo(second, 1)?.idAlias).toBe('e_5004');
  expect(Invoke.heroData.getHeroWearChipInfo(second, 1)?.idAlias).toBe('c_6002');
  expect(demo.player('tester', 1).data.bagData.equipMap.e_5004.toHeroIdAlias).toBe('h_2');
});

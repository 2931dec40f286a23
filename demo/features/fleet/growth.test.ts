import { expect, test, vi } from 'vitest';
import { ConfigManager } from '@/core/ConfigManager';
import { answer } from '../../args';
import { attributesOf } from '../../battle/attributes';
import { Deed, tell, whenTold } from '../../deeds';
import { Refusal } from '../../feature';
import { EMPTIED } from '../../merge';
import type { Player } from '../../player';
import { config, routes, World } from '../../world';
import { supportOf } from './reinforce';

const send = (player: Player, route: string, sent: object = {}) =>
  answer(routes.get(`game.${route}`)!, player, { ...sent });

test.each([
  [8618, 'battles', (player: Player) => tell(player, Deed.fight, 20)],
  [
    8612,
    'units lent and borrowed',
    (player: Player) => {
      const { enableRentHeroMap = {} } = player.data.userData.friendHelpData;
      const offers = Object.values(enableRentHeroMap).flatMap((units) => Object.values(units));
      for (const { userId: fromUserId, heroIdAlias: idAlias } of offers.slice(0, 3)) {
        send(player, 'friendHelpHandler.selectRentHero', { fromUserId, idAlias });
      }
      send(player, 'friendHelpHandler.selectHeroList', { idAliasArr: ['h_2', 'h_3'] });
    },
  ],
])('artifact %i adds the more, the more %s there were', (id, _, act) => {
  const player = new World().player('tester');
  player.gain([{ id, num: 1 }]);
  const armour = () => attributesOf(player, player.data.bagData.heroMap.h_1).def;
  const before = armour();
  act(player);
  expect(armour()).toBeGreaterThan(before);
});

test('errands of the academy count as errands, and bring more the more it has taught', () => {
  const counted = vi.fn();
  whenTold(Deed.errand, counted);
  const player = new World().player('tester');
  const reward = () => {
    player.changeUser({ militaryCollegeData: { daylyTaskMap: { 1: { taskIncId: 1, taskId: 1, finishTime: 1 } } } });
    const reply = send(player, 'militaryCollegeHandler.receiveTaskReward', { taskIncId: 1 });
    return (reply as { rewardArr: { num: number }[] }).rewardArr[0].num;
  };
  const before = reward();
  player.changeUser({ militaryCollegeData: { instructorMap: EMPTIED } });
  expect([before, reward()]).toEqual([expect.toSatisfy((num: number) => num > 75), 75]);
  expect(counted).toHaveBeenCalledTimes(2);
});

test('whoever inherits from a captain pays four of five merit steps', () => {
  const player = new World().player('tester');
  player.changeUser({ meritoriousData: { level: 0, upNum: 0 } });
  const [{ userId }] = (
    send(player, 'meritoriousHandler.getEnableInheritList', { type: 1 }) as { userDataArr: [{ userId: number }] }
  ).userDataArr;
  send(player, 'meritoriousHandler.agreeInherit', { userId });
  const steps = Array.from({ length: 8 }, () => {
    send(player, 'meritoriousHandler.upLevel');
    const { level, upNum } = player.data.userData.meritoriousData;
    return 10 * level + upNum;
  });
  expect(steps).toEqual([1, 2, 3, 5, 6, 7, 8, 10]);
});

test('a commander who was never trained begins with his first step', () => {
  const player = new World().player('tester');
  player.gain([{ id: 42, num: 100 }]);
  const train = () => send(player, 'commandKnowledgeHandler.upgradeCommand', { type: 5 });
  expect([train(), train()]).toEqual([1, 2].map((level) => ({ type: 5, level })));
});

test('the skills of a tech keep the order that the player gave them', () => {
  const player = new World().player('captain');
  const order = () => player.data.userData.shipData.techMap[1].skillSort;
  send(player, 'shipHandler.changeSkillSort', { techId: 1, list: order().toReversed() });
  const reversed = order();
  expect(reversed.length).toBeGreaterThan(1);
  send(player, 'shipHandler.openSkillLock', { techId: 1, pos: 9, skillId: 191 });
  send(player, 'shipHandler.setTechSkill', { techId: 1, skillId: 191 });
  expect(order()).toEqual([...reversed, 9]);
});

test.each([
  ['openTechLock', { techId: 7 }],
  ['openSkillLock', { techId: 1, pos: 1, skillId: 1011 }],
  ['openSkillLock', { techId: 1, pos: 1, skillId: 119 }],
  ['changeSkillSort', { techId: 1, list: [99, 99, 99] }],
])('the carrier learns and orders only skills that there are: %s %o', (route, sent) => {
  const player = new World().player('captain');
  player.changeUser({ shipData: { openLockNum: 1 } });
  expect(() => send(player, `shipHandler.${route}`, sent)).toThrow(Refusal);
});

test('the last tech waits for a task that there is', () => {
  const tables = ConfigManager.getInstance();
  tables.useArchive(config().archive);
  const { unlock_quest } = tables.getRowInfo('mothership_tech_unlock', 'num', 4)!;
  expect(tables.getRowInfo('task', 'id', unlock_quest)).toBeTruthy();
});

test('the support base strengthens what its robots fire, shield and repair with', () => {
  const player = new World().player('captain');
  const doing = () => [7101, 7102, 7103].map((robot) => supportOf(player, robot)[0]);
  // Turrets fire with their attack; the others have points beside a share of the hull.
  const strength = () =>
    doing().map(({ atk, skill }) => Number(skill.does.find(({ of }) => of === 'points')?.by ?? atk));
  const before = strength();
  send(player, 'reinforceHandler.baseLevelUp');
  expect(strength().map((now, i) => now > before[i])).toEqual([true, true, true]);
});

/*
 * Checks the rules of the merit ranks and of the captain against small tables, without opening a
 * screen. The tables are set once, and each test then writes the user, bag or task data that the
 * helpers read at the moment of the call.
 */
import { beforeAll, expect, test, vi } from 'vitest';
import '@/tasks/taskData';
import '@/bag/BagManager';
import { i18nMgr } from '@/core/i18nMgr';
import { Invoke } from '@/core/services';
import { useTables } from '@/testing/tables';
import { meritoriousCaptainHelper as captain } from './meritoriousCaptainHelper';
import { type MeritoriousData, meritoriousHelper as merit } from './meritoriousHelper';

const MEDAL = 5;
const reward = (id: number) => [{ id, num: 1 }];

beforeAll(() =>
  useTables({
    meritorious_lev: [
      { lev: 7, cost: [{ id: MEDAL, num: 100 }], need_num: 10 },
      { lev: 8, cost: [{ id: MEDAL, num: 100 }], need_num: 10 },
      { lev: 9, cost: '', need_num: 0 },
    ],
    meritorious_reward_pic: [
      { lev: 0, reward: '' },
      { lev: 10, reward: reward(71) },
      { lev: 30, reward: reward(72) },
      { lev: 45, reward: reward(73) },
    ],
    honorConfig: [{ cost: 71, call: 'knight' }],
    captain_skill_lv: [{ lv: 3, shipAtt: [{ atk: 400 }, { def: 9 }], convertAtt: [{ atk_per: 2500 }], need: [{}] }],
    captain_skill_unlock: [{ id: 901 }, { id: 902 }],
  }),
);

const is = (data: MeritoriousData): void => {
  Invoke.userData.getUserInfo().meritoriousData = data;
};
const own = (num: number): void =>
  Invoke.bagData.mergeBagData({ propMap: { [MEDAL]: { id: MEDAL, idAlias: `${MEDAL}`, num } } });

// At 5 of 10 steps, all five are paid here and cost 500. At 8 of 10, two cost 200 here and three
// cost 300 on level 8; each sum is compared with the whole bag, so 300 is enough and 250 is not.
test.each([
  ['all of this level', { level: 7, upNum: 5 }, 500, 1],
  ['too few', { level: 7, upNum: 5 }, 499, 0],
  ['some of the next level, which are reckoned apart', { level: 7, upNum: 8 }, 300, 1],
  ['too few for the next level', { level: 7, upNum: 8 }, 250, 0],
  ['none on the last level', { level: 9, upNum: 0 }, 9999, 0],
])('the red dot waits for five steps: %s', (_, data, medals, dot) => {
  is(data);
  own(medals);
  expect(merit.registerReminder()).toBe(dot);
});

// Level 31 leads to rank 30, and once that is taken rank 10 is not tried instead. At 45 the
// title's own rank is passed over, which leaves 30.
test.each([
  ['the rank that was reached last', 31, [], 30],
  ['nothing twice, nor a lower rank', 31, [30], undefined],
  ['never that of the title', 45, [], 30],
  ['nothing before the first', 9, [], undefined],
])('a step claims the honour of %s', (_, level, exchangeArr, claimed) => {
  is({ level, exchangeArr });
  const claim = vi.spyOn(merit, 'receice').mockReturnValue();
  merit.getHonor();
  expect(claim.mock.calls.map(([{ lev }]) => lev)).toEqual(claimed ? [claimed] : []);
  claim.mockRestore();
});

// 20 is no rank in the table, so 10 counts, with its item 71. Rank 30 gives item 72, which has no
// row in honorConfig, so the general key is used.
test('texts address the player by the latest title', () => {
  is({ exchangeArr: [10, 20] });
  expect(i18nMgr.getRoleName()).toBe('knight');
  is({ exchangeArr: [10, 30] });
  expect(i18nMgr.getRoleName()).toBe('7_meritorious_5');
});

// 400 at 2500 ten-thousandths makes 100, while def has no rate and yields 0.
test('the captain takes over a share of what the skill gives to the ship', () => {
  Invoke.userData.getUserInfo().skillLevel = 3;
  expect(captain.getCaptainLvAdd()).toEqual({ atk: 400, def: 9 });
  expect(captain.getCaptainLvData()).toEqual({ atk: 100, def: 0, hpMax: 0, speed: 0 });
  expect(captain.getSkillPrice()).toEqual([]);
});

// Both tasks stand at 3 of 3, so the taken reward alone decides. The second update leaves 901 as
// it was.
test('a captain task counts once its reward was taken', () => {
  const task = (taskId: number, isReceive: boolean) => ({ taskId, progress: 3, totalProgress: 3, isReceive });
  Invoke.taskData.updateTaskList([task(901, true), task(902, false)]);
  expect(captain.isCaptainTaskCompleteAll()).toBe(false);
  Invoke.taskData.updateTaskList([task(902, true)]);
  expect(captain.isCaptainTaskCompleteAll()).toBe(true);
});

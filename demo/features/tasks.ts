import { feature } from '../feature';

const TASKS = [
  // id, kind, goal, names
  [101, 3, 3, '完成3次战斗', 'Fight 3 battles'],
  [102, 3, 1, '强化1台机体', 'Strengthen a unit'],
  [201, 4, 20, '完成20次战斗', 'Fight 20 battles'],
  [301, 1, 65, '指挥官等级达到65级', 'Reach commander level 65'],
] as const;

export default feature({
  tables: {
    task: TASKS.map(([id, sys_type, num]) => ({ id, sys_type, num, quest_name: `task_${id}`, quest_unlock_num: [] })),
  },
  texts: {
    ...Object.fromEntries(TASKS.map(([id, , , cn, en]) => [`task_${id}`, [cn, en]])),
    '8_taskPopup_1': ['每日任务完成', 'Daily task done'],
    '8_taskPopup_2': ['每周任务完成', 'Weekly task done'],
    '8_taskPopup_3': ['成就达成', 'Achievement reached'],
  },
});

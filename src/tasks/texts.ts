/*
 * Adds the texts of the growth road and the task screen, each in Chinese, then English; `{0}` and
 * `{1}` take the caller's values, as in "3 of 10 claimed".
 */
import { i18nMgr } from '@/core/i18nMgr';

i18nMgr.addOwnTexts({
  zevroRoad_title: ['成长之路', 'Growth road'],
  zevroRoad_claim: ['领取阶段奖励', 'Claim this stage'],
  zevroRoad_open: ['进行中', 'In progress'],
  zevroRoad_done: ['已达成', 'Done'],
  zevroRoad_earlier: ['已走过的阶段', 'An earlier stage'],
  zevroRoad_locked: ['未开启', 'Not open yet'],
  taskPrefab_title: ['任务', 'Missions'],
  taskPrefab_daily: ['每日', 'Daily'],
  taskPrefab_weekly: ['每周', 'Weekly'],
  taskPrefab_achievement: ['成就', 'Achievements'],
  taskPrefab_activity: ['活跃度', 'Activity'],
  taskPrefab_total: ['已领取 {0}/{1}', '{0} of {1} claimed'],
});

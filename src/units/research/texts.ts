import { i18nMgr } from '@/core/i18nMgr';

i18nMgr.addOwnTexts({
  reserch_locked: ['未解锁', 'Locked'],
  reserch_opening: ['可开放', 'Can be opened'],
  reserch_ready: ['可研究', 'Ready'],
  reserch_running: ['研究中', 'Under way'],
  reserch_done: ['可领取', 'Done'],
  reserch_left: ['{0}', '{0}'],
  reserch_level: ['指挥官等级达到{0}级后可开放', 'Can be opened from commander level {0} on'],
  reserch_askToOpen: ['开放该研究区域需要消耗：', 'Opening this plot takes:'],
  reserch_one: ['开始研究', 'Research'],
  reserch_all: ['全部研究', 'On all plots'],
  reserch_quick: ['立即完成', 'Complete now'],
  reserch_field: ['研究详情', 'The research'],
  reserch_tasks: ['研究任务', 'Tasks'],
  reserch_units: ['机体图鉴', 'Units'],
});

import { i18nMgr } from '@/core/i18nMgr';

i18nMgr.addOwnTexts({
  dispatch_level: ['派遣等级 {0}', 'Level {0}'],
  dispatch_tasks: ['等级任务', 'Level tasks'],
  dispatch_tasksLeft: ['请先完成全部等级任务', 'Finish all tasks first'],
  dispatch_levelUp: ['提升等级', 'Next level'],
  dispatch_levelMax: ['已达到最高等级', 'Highest level reached'],
  dispatch_points: ['情报点', 'Intelligence'],
  dispatch_privilege: ['派遣特权', 'Privilege'],
  dispatch_exclusive: ['至尊特权', 'Grand privilege'],
  dispatch_cost: ['消耗', 'Cost'],
  dispatch_open: ['派遣', 'Send units'],
  dispatch_receive: ['领取', 'Collect'],
  dispatch_empty: ['暂无派遣任务', 'There are no errands'],
  dispatch_auto: ['刷新后自动派遣', 'Start after a refresh'],
  dispatch_autoFrom: ['自动派遣的最低品质', 'Lowest quality to start'],
  dispatch_refresh: ['刷新', 'Refresh'],
  dispatch_freeRefresh: ['免费刷新', 'Free refresh'],
  dispatch_choose: ['选择派遣机体', 'Choose units'],
  dispatch_needs: ['派遣要求', 'What it takes'],
  dispatch_autoAdd: ['一键选择', 'Choose for me'],
  dispatch_go: ['开始派遣', 'Send'],
});

import { i18nMgr } from '@/core/i18nMgr';

i18nMgr.addOwnTexts({
  mainline_go: ['出击', 'Set out'],
  mainline_stronger: ['推荐阵容', 'Line-ups'],
  mainline_askToPay: ['通过此关需要花费：', 'Passing this stage takes:'],
  mainline_passed: ['已通关', 'Cleared'],
  new_button_desc1: ['挑战', 'Start'],
  mainline_sideRoad: ['支线', 'Side road'],
  chapter_reward_title: ['英雄之路', 'Hero’s way'],
  chapter_reward_common: ['章节奖励', 'Chapter rewards'],
  chapter_reward_left: ['还差{0}关', 'Stages to go: {0}'],
  reward_ready: ['可领取', 'Ready'],
  chapter_reward_get: ['领取', 'Claim'],
  chapter_reward_got: ['已领取', 'Claimed'],
  online_title: ['在线奖励', 'Online rewards'],
  online_next: ['下一份奖励', 'Next reward in'],
  nextChapter_title: ['选择章节', 'Chapters'],
  nextChapter_go: ['前往', 'Travel'],
  nextChapter_locked: ['未解锁', 'Locked'],
  mainline_road: ['成长之路', 'Growth road'],
});

import { i18nMgr } from '@/core/i18nMgr';

i18nMgr.addOwnTexts({
  gamePreview_title: ['功能预告', 'Coming up'],
  gamePreview_soon: ['即将开放', 'Soon'],
  gamePreview_later: ['长期目标', 'Later'],
  gamePreview_tips: ['攻略', 'Advice'],
  gamePreview_receive: ['领取', 'Claim'],
  gamePreview_received: ['已领取', 'Claimed'],
  gamePreview_tasks: ['途中任务', 'Tasks'],
  gamePreview_go: ['前往', 'Go'],
  gamePreview_done: ['已完成', 'Done'],
  gameInfo_title: ['指挥官攻略', 'Commander’s handbook'],
});

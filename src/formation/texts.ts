import { i18nMgr } from '@/core/i18nMgr';

i18nMgr.addOwnTexts({
  embattle_save: ['保存阵容', 'Save'],
  embattle_support: ['增援', 'Support'],
  embattle_supports: ['增援机器人', 'Support robots'],
  embattle_supportFull: ['没有空闲的增援位', 'No support slot is free'],
  recommended_title: ['推荐阵容', 'Recommended line-ups'],
  recommended_details: ['解说', 'Why'],
  recommended_collected: ['已收集', 'Collected'],
  recommended_up: ['前往提升', 'Improve'],
});

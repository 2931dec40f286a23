import { i18nMgr } from '@/core/i18nMgr';

i18nMgr.addOwnTexts({
  varkonEx_title: ['EX技能', 'EX skills'],
  varkonEx_preview: ['等级预览', 'All levels'],
  varkonEx_unlearnt: ['尚未习得', 'Not learnt yet'],
  varkonEx_up: ['提升', 'Raise'],
  varkonEx_max: ['已达最高等级', 'Highest level'],
  varkonEx_need: ['升级条件', 'For the next level'],
  varkonEx_risen: ['EX技能提升', 'A new level'],
});

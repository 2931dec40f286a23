import { i18nMgr } from '@/core/i18nMgr';

i18nMgr.addOwnTexts({
  fetter_title: ['机体羁绊', 'Unit bonds'],
  fetter_bonus: ['羁绊加成', 'Bond bonus'],
  fetter_progress: ['已激活 {0}/{1}', 'Active: {0}/{1}'],
  fetter_reward: ['集齐奖励', 'Full-set reward'],
  fetter_active: ['已激活', 'Active'],
  fetter_inactive: ['未激活', 'Inactive'],
  fetter_activate: ['激活', 'Activate'],
});

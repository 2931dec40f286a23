import { i18nMgr } from '@/core/i18nMgr';

i18nMgr.addOwnTexts({
  mainline_ahead: ['请先通关前面的关卡', 'Clear the previous stages first'],
  mainline_levelUp: ['指挥官等级 {0} → {1}', 'Commander level {0} → {1}'],
});

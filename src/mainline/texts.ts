import { i18nMgr } from '@/core/i18nMgr';

i18nMgr.addOwnTexts({
  mainline_ahead: ['请先通关前面的关卡', 'Clear the stages before it first'],
});

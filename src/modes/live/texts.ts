import { i18nMgr } from '@/core/i18nMgr';

i18nMgr.addOwnTexts({
  live_support: ['支持', 'Support'],
  live_backed: ['已支持', 'Backed'],
});

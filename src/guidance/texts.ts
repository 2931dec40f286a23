/*
 * Registers the guide's skip label on import, Chinese before English.
 */
import { i18nMgr } from '@/core/i18nMgr';

i18nMgr.addOwnTexts({
  guide_skip: ['跳过', 'Skip'],
});

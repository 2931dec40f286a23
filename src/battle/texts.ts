import { i18nMgr } from '@/core/i18nMgr';

i18nMgr.addOwnTexts({
  '5_battlingGone': ['这场战斗已经结束', 'This battle is over already'],
  '5_battleNoReport': ['战斗无法开始，请重试', 'The battle could not begin. Please try again'],
  '5_battleSkip': ['跳过', 'Skip'],
});

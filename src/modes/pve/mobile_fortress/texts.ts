/*
 * Registers the texts of a boss mode as soon as the module loads, by key, as pairs of Chinese and
 * English; where a text holds {0}, a floor number fills the gap.
 */
import { i18nMgr } from '@/core/i18nMgr';

i18nMgr.addOwnTexts({
  fortress_weak: ['弱点', 'Weak'],
  fortress_strong: ['抗性', 'Strong'],
  fortress_hurt: ['本周累计伤害', 'Your damage this week'],
  fortress_last: ['击毁第{0}层首领', 'Destroy the boss of floor {0}'],
  fortress_newRank: ['预计排名', 'Your place may be'],
  fortress_first: ['第{0}层首通玩家', 'First to clear floor {0}'],
  fortress_bonus: ['该层首通带来的属性加成', 'What its first clear adds'],
  fortress_today: ['今日首领', 'Today'],
  fortress_rules: [
    '三名首领按星期轮换出现，每日可挑战三次。伤害越高，奖励越丰厚，排名越靠前。',
    'Three bosses take turns by the day of the week, with three battles a day. More damage brings more rewards and a better place.',
  ],
});

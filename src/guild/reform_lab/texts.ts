/*
 * Registers the lab's texts, each in Chinese and English. Numbered places let a language put the
 * values in its own order, as both condition texts do.
 */
import { i18nMgr } from '@/core/i18nMgr';

i18nMgr.addOwnTexts({
  guild_lab: ['改造实验室', 'Reform lab'],
  reform_tab1: ['属性改造', 'Attributes'],
  reform_tab2: ['附加技能', 'Added skills'],
  reform_tab3: ['技能强化', 'Skill upgrades'],
  reform_autoBuy: ['材料不足时自动购买', 'Buy missing material'],
  reform_reset: ['重置', 'Reset'],
  reform_fee: ['重置费用', 'Price'],
  reform_needsGroup: ['需要{0}达到 {2} 级（当前 {1}）', 'Needs {0} at level {2} (now {1})'],
  reform_needsTotal: ['需要{0}总等级达到 {2}（当前 {1}）', 'Needs {2} levels of {0} (now {1})'],
});

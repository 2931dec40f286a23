/*
 * Registers the line-up screen's texts, each as a Chinese and English pair, as soon as the module
 * is imported. Nothing is exported, so an import for its side effect is what makes the keys known.
 */
import { i18nMgr } from '@/core/i18nMgr';

i18nMgr.addOwnTexts({
  embattle_title: ['编队', 'Line-up'],
  embattle_ship: ['母舰', 'Carrier'],
  embattle_tactics: ['战术', 'Tactics'],
  embattle_exSkill: ['EX技能', 'EX skill'],
  embattle_quickAdd: ['一键上阵', 'Quick add'],
  embattle_setEquip: ['装备设置', 'Equipment'],
  embattle_hint: ['提示', 'Hint'],
  embattle_units: ['机体', 'Units'],
  embattle_presets: ['预设阵容', 'Presets'],
  embattle_race: ['阵营', 'Race'],
  embattle_job: ['职业', 'Class'],
  embattle_all: ['全部', 'All'],
  embattle_enemy: ['敌方阵容', 'Enemy'],
  embattle_teamOut: ['第{0}队已出动，其机体与配置不能调出', 'Team {0} is out: what it has stays with it'],
  embattle_advised: ['推荐战力', 'Recommended'],
});

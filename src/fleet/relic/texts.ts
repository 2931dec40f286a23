import { i18nMgr } from '@/core/i18nMgr';

i18nMgr.addOwnTexts({
  pilot_relics: ['遗物', 'Relics'],
  pilot_general: ['通用遗物', 'General'],
  pilot_exclusive: ['专属遗物', 'Exclusive'],
  pilot_unlock: ['激活遗物', 'Obtain'],
  pilot_summon: ['遗物招募', 'Draw relics'],
  pilot_overview: ['属性总览', 'Overview'],
  pilot_develop: ['遗物培养', 'Develop the relic'],
  pilot_awakePreview: ['觉醒预览', 'Once awakened'],
  pilot_top: ['已达最高阶段', 'Max'],
  pilot_starred: ['遗物升星', 'A new star'],
  pilot_awakened: ['遗物觉醒', 'Awakened'],
});

import { i18nMgr } from '@/core/i18nMgr';

i18nMgr.addOwnTexts({
  driver_title: ['驾驶员', 'Drivers'],
  driver_mounted: ['已搭载', 'On board'],
  driver_trial: ['试用', 'Trial'],
  driver_learnt: ['研修属性', 'Learnt'],
  driver_nothingNew: ['尚未开始新的研修', 'There are no new lessons'],
  driver_forAll: [
    '拥有驾驶员即可为全部机体提供基础属性',
    'The attributes of every driver you have count for all units',
  ],
  driver_drop: ['卸下', 'Remove'],
  driver_dress: ['搭载', 'Take aboard'],
  driver_change: ['更换', 'Change'],
  driver_develop: ['驾驶员培养', 'Train'],
  driver_upgrade: ['升级', 'Level up'],
  driver_study: ['研修', 'Study'],
  driver_keep: ['保留新的研修', 'Keep the new ones'],
  driver_max: ['已达最高等级，可以开始研修', 'Highest level: studies can begin'],
});

import { i18nMgr } from '@/core/i18nMgr';

i18nMgr.addOwnTexts({
  varkon_tabReform: ['技能改造', 'Reform'],
  varkonReform_type1: ['属性改造', 'Attributes'],
  varkonReform_type2: ['附加技能', 'Added skill'],
  varkonReform_type3: ['技能强化', 'Skill upgrade'],
  varkonReform_academy: ['军事学院传承', 'Academy'],
  varkonReform_inherit: ['选择传承技能', 'Choose a skill'],
  varkonReform_choose: ['选择改造技能', 'Choose a reform'],
  varkonReform_open: ['开启', 'Open'],
  varkonReform_star: ['{0}星开启', 'Opens at star {0}'],
  varkonReform_level: ['{0}级开启', 'Opens at level {0}'],
  varkonReform_none: ['无法开启', 'Not for this unit'],
  varkonReform_ups: ['强化预览', 'Upgrades'],
  varkonReform_lab: ['改造实验室', 'Reform lab'],
  varkonReform_raise: ['升级', 'Raise'],
  varkonReform_carry: ['携带', 'Carry'],
  varkonReform_carried: ['已携带', 'Carried'],
});

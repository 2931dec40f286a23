import { i18nMgr } from '@/core/i18nMgr';

i18nMgr.addOwnTexts({
  merit_title: ['功勋', 'Merit'],
  merit_step: ['晋升', 'Advance'],
  merit_top: ['已达到最高功勋等级', 'The highest merit level is reached'],
  merit_materials: ['获取材料', 'Materials'],
  merit_shop: ['功勋商店', 'Merit shop'],
  merit_heirs: ['传承', 'Inheritance'],
  merit_skills: ['功勋技能', 'Merit skills'],
  merit_unlocked: ['解锁新战术', 'New tactic'],
  merit_tasks: ['舰长考验', 'Captain’s trials'],
  merit_tasksHint: [
    '领取全部考验的奖励后，开启舰长称号与舰长技能',
    'Claim the rewards of all trials to open the captain’s title and skill',
  ],
  merit_activate: ['激活舰长称号', 'Claim the title'],
  merit_name: ['舰长称号', 'Captain’s title'],
  merit_nameHint: ['输入2至5个字', '2 to 5 characters'],
  merit_nameFree: ['首次命名免费', 'The first name is free'],
  merit_save: ['保存', 'Save'],
  merit_captainSkill: ['舰长技能', 'Captain’s skill'],
  merit_captainGets: ['全体机体', 'All units'],
  merit_shipGets: ['母舰属性', 'The carrier'],
  merit_upgrade: ['升级', 'Upgrade'],
  merit_rename: ['更改称号', 'New title'],
  merit_inheritHint: [
    '与更有经验的舰长结下传承，共享功勋。',
    'Inherit from a more experienced captain, and share in the merit.',
  ],
  merit_heirsHint: ['继承你功勋的舰长晋升更快。', 'Captains who inherit from you advance faster.'],
  merit_sideInherit: ['传承', 'Inherit from'],
  merit_sideHeirs: ['继承人', 'Heirs'],
});

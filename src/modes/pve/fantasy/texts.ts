import { i18nMgr } from '@/core/i18nMgr';

i18nMgr.addOwnTexts({
  fantasy_rules: [
    '首领会定时来袭并停留数小时，受到的伤害会一直保留。\n当首领生命低于标记时，可以向公会求助。\n每次击败首领可获得一颗星，再次遇到时它会更强。\n每天可以协助公会成员数次，击败首领即可获得协助奖励。',
    'A boss comes, stays for some hours and keeps its wounds.\nOnce its hull is below the mark, you can ask the guild for help.\nEvery victory wins a star, and the boss comes back stronger.\nHelp others a few times a day: whoever beats the boss has a reward of his own.',
  ],
  fantasy_next: ['下一个首领 {0} 后来袭', 'The next boss comes in {0}'],
  fantasy_beaten: ['已击败', 'Beaten'],
  fantasy_buffs: ['首领能力', 'Abilities'],
  fantasy_reward: ['击败奖励', 'For a victory'],
  fantasy_ask: ['公会求助', 'Ask for help'],
  fantasy_asked: ['已求助', 'You have asked'],
  fantasy_asks: ['请求协助击败首领', 'Help me to beat this boss'],
  fantasy_fight: ['挑战', 'Fight'],
  fantasy_stars: ['首领总星数', 'Stars of all bosses'],
  fantasy_map: ['首领图鉴', 'Bosses'],
  fantasy_tasks: ['幻境任务', 'Tasks'],
  fantasy_help: ['协助列表', 'Help others'],
  fantasy_starReward: ['星级奖励', 'Star rewards'],
  fantasy_about: ['首领情报', 'About the boss'],
  fantasy_fixed: ['固有能力', 'Always'],
  fantasy_random: ['随机能力', 'One of these'],
  fantasy_most: ['最高星级', 'Most stars'],
  fantasy_doHelp: ['协助', 'Help'],
  fantasy_noHelp: ['公会里暂时没有人需要协助', 'Nobody in the guild needs help now'],
  fantasy_left: ['首领剩余生命', 'What is left of the boss'],
});

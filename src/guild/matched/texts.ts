import { i18nMgr } from '@/core/i18nMgr';

i18nMgr.addOwnTexts({
  guild_war: ['公会对战', 'Guild match'],
  gvg2_condition: ['我方战况', 'Our guild'],
  gvg2_rewards: ['战争奖励', 'Rewards'],
  gvg2_tasks: ['任务', 'Tasks'],
  gvg2_guilds: ['公会排名', 'Guilds'],
  gvg2_players: ['个人排名', 'Players'],
  gvg2_morale: ['士气加成', 'Morale'],
  gvg2_kills: ['击败战报', 'Defeats'],
  gvg2_enemy: ['本期对手', 'Your enemy'],
  gvg2_over: ['本期战斗已结束', 'The fighting of this season is over'],
  gvg2_encourage: ['对方已被击败，获胜可提升士气', 'Beaten already: a victory lifts morale'],
  gvg2_attack: ['选择挑战强度', 'Choose the enemy’s strength'],
  gvg2_none: ['暂无内容', 'There is nothing here yet'],
  gvg2_explain: [
    '双方每名成员拥有3点生命。\n挑战敌方成员，强度越高，获胜扣除的生命越多。\n击败已倒下的成员可提升士气，每点士气使全体攻击提升0.5%。\n每日挑战次数有限，战斗时段结束后不可挑战。',
    'The carrier of every member has a hull of 3.\nThe stronger the enemy you choose, the more of it a victory takes.\nBeating somebody who is down lifts morale: each point adds 0.5% to your attack.\nYou can fight a few times a day, and only in fighting periods.',
  ],
});

import { i18nMgr } from '@/core/i18nMgr';

i18nMgr.addOwnTexts({
  simulate_title: ['模拟竞技场', 'Simulated arena'],
  simulate_text: ['使用借来的机体连胜，每胜一场挑选一台新机体', 'Win in a row with lent units; each victory adds one'],
  simulate_tickets: ['竞技门票', 'Tickets'],
  simulate_buy: ['购买门票', 'Buy a ticket'],
  simulate_picked: ['已选机体 {0}', 'Picked {0}'],
  simulate_start: ['确认出战', 'Begin'],
  simulate_round: ['第 {0} 场', 'Battle {0}'],
  simulate_enemy: ['对手阵容', 'Your opponent'],
  simulate_fight: ['挑战', 'Fight'],
  simulate_roster: ['我的机体', 'Your units'],
  simulate_rewards: ['连胜奖励', 'Rewards'],
  simulate_confirm: ['确认', 'Confirm'],
  simulate_over: ['本轮结束', 'The run is over'],
  simulate_ranking: ['积分排行', 'Ranking'],
  simulate_tasks: ['竞技任务', 'Tasks'],
  simulate_adjust: ['调整芯片', 'Chips'],
  simulate_change: ['更换芯片技能', 'Change chip skills'],
  simulate_slot1: ['槽位一', 'Slot 1'],
  simulate_slot2: ['槽位二', 'Slot 2'],
  simulate_slot3: ['槽位三', 'Slot 3'],
});

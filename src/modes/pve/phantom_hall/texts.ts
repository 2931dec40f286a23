/*
 * Registers the phantom hall's labels on load, in Chinese and English; `drill_floor` takes the
 * floor for {0}.
 */
import { i18nMgr } from '@/core/i18nMgr';

i18nMgr.addOwnTexts({
  drill_floor: ['第{0}层', 'Floor {0}'],
  drill_enemies: ['敌方阵容', 'Enemies'],
  drill_rewards: ['通关奖励', 'Rewards'],
  drill_day: ['每日奖励', 'Today’s reward'],
  drill_gifts: ['层数礼包', 'Packs'],
  drill_floorRewards: ['层数奖励', 'Floor rewards'],
  drill_done: ['已通关全部楼层', 'You have passed all floors'],
  drill_buy: ['购买', 'Buy'],
  drill_bought: ['已购买', 'Bought'],
});

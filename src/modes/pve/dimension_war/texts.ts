/*
 * Registers the wording of the dimension war with the text manager as a side effect of being
 * imported. It exports nothing, so its keys can be looked up only once this module has been
 * loaded.
 */
import { i18nMgr } from '@/core/i18nMgr';

// Each key maps to a pair, the Chinese wording first and the English one second, so a new text
// needs both in that order.
i18nMgr.addOwnTexts({
  dimensionWar_title: ['维度战争', 'Dimension war'],
  dimensionWar_go: ['立即前往', 'Set out'],
  dimensionWar_difficulty: ['选择难度', 'Choose a difficulty'],
  dimensionWar_hard: ['困难', 'Hard'],
  dimensionWar_hardest: ['噩梦', 'Nightmare'],
  dimensionWar_rewards: ['奖励', 'Rewards'],
  dimensionWar_enemies: ['敌人强度', 'Enemies'],
  dimensionWar_begin: ['开始', 'Begin'],
  dimensionWar_try: ['试用', 'Trial'],
  dimensionWar_repair: ['维修', 'Repair'],
  dimensionWar_owned: ['( 拥有', '( Owned'],
  dimensionWar_use: ['使用', 'Use'],
  dimensionWar_support: ['选择援军', 'Choose a helper'],
  dimensionWar_take: ['选择', 'Choose'],
  dimensionWar_shop: ['星际商人', 'Trader'],
  dimensionWar_sold: ['已售罄', 'Sold out'],
  dimensionWar_leave: ['离开', 'Go on'],
  dimensionWar_spoils: ['选择增益', 'Choose a buff'],
  dimensionWar_battle: ['遭遇战', 'Battle'],
  dimensionWar_far: ['还无法到达这里', 'No way leads there yet'],
  dimensionWar_rules: [
    '逐列穿越地图。机体的损伤会保留到之后的战斗，可在维修站恢复。收集星星可领取奖励。',
    'Cross the map column by column. Units keep their damage until they are repaired. Stars fill the boxes with rewards.',
  ],
});

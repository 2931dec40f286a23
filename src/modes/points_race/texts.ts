import { i18nMgr } from '@/core/i18nMgr';

i18nMgr.addOwnTexts({
  arena_rewards: ['竞技奖励', 'Arena rewards'],
  pointsRace_points: ['积分', 'Points'],
  pointsRace_combat: ['战力', 'Power'],
  pointsRace_cross: ['跨服赛区', 'Across servers'],
  pointsRace_crossRank: ['跨服第{0}名', 'Place {0} across servers'],
  pointsRace_season: ['赛季挑战', 'This season'],
  pointsRace_skip: ['跳过战斗', 'Skip battles'],
  pointsRace_settling: ['每日结算中，请稍后再来', 'The day is being settled: come back soon'],
  pointsRace_noTicket: ['挑战次数与挑战券已用完', 'No free challenge and no ticket left'],
  pointsRace_all: ['跨服每日', 'Every day, all servers'],
  pointsRace_server: ['本服赛季', 'Season, this server'],
  pointsRace_group: ['跨服赛季', 'Season, all servers'],
  pointsRace_daily: ['本服每日', 'Every day, this server'],
});

import { i18nMgr } from '@/core/i18nMgr';

i18nMgr.addOwnTexts({
  hero_details: ['机体详情', 'Unit details'],
  pvpHub_title: ['竞技', 'Arena'],
  pvpHub_elite: ['精英锦标赛', 'Elite championship'],
  pvpHub_duel: ['跨服对决', 'Duel'],
  arena_searching: ['正在匹配对手……', 'Looking for an opponent…'],
  arena_earlier: ['提前', 'Earlier'],
  arena_later: ['延后', 'Later'],
  arena_danPoints: ['{0}  {1}', '{0}  {1}'],
  arena_order: ['队伍顺序', 'Order of teams'],
  record_title: ['战斗记录', 'Battle records'],
  record_won: ['胜利', 'Won'],
  record_lost: ['失败', 'Lost'],
  record_rank: ['排名', 'Rank'],
  record_points: ['积分', 'Points'],
  crossServer_title: ['跨服总览', 'Across servers'],
  crossServer_modes: ['跨服玩法', 'Played across servers'],
  hunt_title: ['猎场', 'The hunt'],
  rank_points: ['占领', 'Points held'],
  rank_taken: ['占领次数', 'Points taken'],
});

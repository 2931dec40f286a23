import { TO_WAR } from '../../colstar';
import { catchUp } from '../../colstarClock';
import { MEDAL, playOn, SCENE, warTeamsOf } from '../../colstarFights';
import { feature } from '../../feature';
import { sceneTeams } from '../../guildWar/teams';
import { materials } from '../../materials';
import { shop } from '../economy/shops';

/*
 * The map of the star-map war: the others play on it, too.
 */

/** From one move of the others to the next, in milliseconds. */
const TURN = 60_000;

const medals = materials(
  ['星图争霸的战功，可在星图商店兑换。', 'Honours of the star-map war. Its shop takes them.'],
  [[MEDAL, 4, 'badge_star', '星图勋章', 'Star medal', 240]],
  [TO_WAR],
);

shop(114, {
  table: 'shopColstar',
  name: ['星图商店', 'Star-map war'],
  coins: [MEDAL],
  goods: [
    [1102, 1, MEDAL, 160, 5],
    [1021, 5, MEDAL, 80, 5],
    [1022, 1, MEDAL, 60, 5],
    [1012, 10, MEDAL, 40, 10],
  ],
});

sceneTeams.set(SCENE, warTeamsOf);

export default feature({
  sample: () => ({ bagData: medals.bag }),

  entered: (player) =>
    player.whileOnline(TURN, () => {
      catchUp(player);
      playOn(player);
    }),

  tables: medals.tables,

  texts: {
    ...medals.texts,
    '5_colstar_62': ['本月争霸', 'This month’s war'],
    '5_colstar_63': ['距下次争霸开始', 'The next war begins in'],
    '5_colstar_69': ['队伍{0}', 'Team {0}'],
    '5_colstar_44': ['每小时积分 +{0}', '+{0} score per hour'],
    '5_colstar_79': ['本赛季已结束，请返回基地。', 'The season is over. Let’s go back to base.'],
    '6_chatBase_10001': ['[{0}] {1}：<color=#FEF5CD>{2}</color>', '[{0}] {1}: <color=#FEF5CD>{2}</color>'],
  },
});

import { COMEBACK } from '../../colstarComeback';
import { feature, table } from '../../feature';
import { DIAMOND, GOLD } from '../../player';

/*
 * How the camps of the star-map war stand, and what places in its rankings bring.
 */

const BANDS = [
  [1, 1],
  [2, 2],
  [3, 3],
  [4, 10],
  [11, 50],
  [51, 0],
] as const;

/** Camps have four places; the others are rankings of players. */
const bandsOf = (type: number) =>
  (type === 1 ? ([...BANDS.slice(0, 3), [4, 4]] as const) : BANDS).map(([min_rank, max_rank], i) => ({
    ...{ type, min_rank, max_rank },
    reward: [
      { id: DIAMOND, num: 500 - 80 * i },
      { id: GOLD, num: 80_000 - 12_000 * i },
    ],
  }));

export default feature({
  tables: {
    colstarRankreward: [1, 2, 3, 4].flatMap(bandsOf),
    // In ten-thousandths.
    colstarConfig: table(['id', 'value'], [['comeback', [COMEBACK]]]),
  },

  texts: {
    rank_warScore: ['积分', 'Score'],
    colstar_score: ['阵营积分', 'Camp score'],
    colstar_buff: ['追赶加成', 'Comeback'],
    colstar_buffText: ['与积分领先的阵营交战时获得的加成', 'What you gain in fights with camps that are ahead'],
    colstar_buffAtk: ['攻击', 'Attack'],
    colstar_buffHp: ['生命', 'Hit points'],
    '5_colstar_40': ['服务器：{0}', 'Servers: {0}'],
    '5_colstar_64': ['级', ' avg. level'],
  },
});

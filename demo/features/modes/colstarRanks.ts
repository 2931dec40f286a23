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
    '5_colstar_40': ['服务器：{0}', 'Servers: {0}'],
    '5_colstar_64': ['级', ' avg. level'],
  },
});

/*
 * Builds sixteen level milestones from two tracks and lets a player claim each one once for free
 * and once more, at three times the amount, when its track has been bought. A purchase writes the
 * track number into payTypeList, and levelReceive looks it up there before it pays the larger sum.
 * Claims and purchases share levelFundData, and the tables are derived from the same rows that the
 * route checks.
 */
import { int, oneOf, takes } from '../../../args';
import { feature, refuse } from '../../../feature';
import { DIAMOND, type Player } from '../../../player';
import { product } from '../../economy/pay';

/*
 * The level fund: diamonds for levels on two tracks, and three times as many for those who buy a track.
 */

const NOT_NOW = 22_166;

interface Fund {
  exchangeArr: number[];
  exchangeArr2: number[];
  payTypeList: number[];
}

declare module '../../../player' {
  interface PlayerData {
    levelFundData: Fund;
  }
}

const TRACKS = [
  [5, 10, 15, 20, 25, 30, 35, 40],
  [45, 50, 55, 60, 65, 70, 75, 80],
];
const rows = TRACKS.flatMap((levels, i) =>
  levels.map((level, k) => {
    // Diamonds grow by 20 a step on the first track and by 40 on the second. The third row of the
    // second track has id 103 and level 55, and brings 120 for free or 360 when bought.
    const zs1 = (i + 1) * 20 * (k + 1);
    return { id: i * 100 + k + 1, type: i + 1, level, zs1, zs2: 3 * zs1 };
  }),
);

const bought = (player: Player, track: number): void => void player.data.levelFundData.payTypeList.push(track);

export default feature({
  sample: () => ({ levelFundData: { exchangeArr: [1, 2, 3], exchangeArr2: [], payTypeList: [] } }),

  routes: {
    'game.userHandler.getLevelFundData': ({ data }) => ({ levelFundData: data.levelFundData }),

    'game.userHandler.levelReceive': takes({ id: int, mode: oneOf(1, 2) }, (player, { id, mode }) => {
      const { levelFundData: fund, userData } = player.data;
      const row = rows.find((milestone) => milestone.id === id) ?? refuse(NOT_NOW);
      // Each mode has its own list of claimed ids, so the free and the bought claim of one row do
      // not block each other.
      const taken = mode === 1 ? fund.exchangeArr : fund.exchangeArr2;
      const isOpen = mode === 1 || fund.payTypeList.includes(row.type);
      if (!isOpen || userData.level < row.level || taken.includes(id)) refuse(NOT_NOW);
      // This changes the player's stored array in place, so the arrays returned below already hold
      // the new id.
      taken.push(id);
      const { exchangeArr, exchangeArr2 } = fund;
      const rewards = player.gain([{ id: DIAMOND, num: mode === 1 ? row.zs1 : row.zs2 }]);
      return { exchangeArr, exchangeArr2, rewards };
    }),
  },

  tables: {
    activityLevel: rows,
    activityLevelConfig: TRACKS.map((levels, i) => ({
      type: i + 1,
      level: i ? levels[0] - 5 : 1,
      pay: product({ price: i ? 12_800 : 6_800, bought: (player) => bought(player, i + 1) }),
      zs: rows.filter(({ type }) => type === i + 1).reduce((sum, { zs2 }) => sum + zs2, 0),
    })),
  },

  codes: { [NOT_NOW]: ['现在无法领取', 'You cannot claim this now'] },

  texts: {
    pilotgift_now: ['购买后立即可领', 'Yours right away'],
    pilotgift_all: ['累计可领', 'In all'],
    '8_pilotgift_2': ['￥{0} 购买', 'Buy for ￥{0}'],
  },
});

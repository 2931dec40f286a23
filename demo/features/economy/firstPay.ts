import { int, takes } from '../../args';
import { DAY } from '../../durations';
import { feature, refuse, table } from '../../feature';
import { DIAMOND, GOLD } from '../../player';
import { dropGroup, itemsOf } from './drops';

/*
 * The gifts for a player's first payments: one at once, the next day by day.
 */

const NOT_YET = 18105;

const GIFTS = [
  {
    pay: 600,
    drops: [
      [
        { id: 21403, num: 1 },
        { id: DIAMOND, num: 200 },
        { id: GOLD, num: 100_000 },
      ],
    ],
  },
  {
    pay: 3_000,
    drops: [
      [
        { id: 20405, num: 1 },
        { id: 1102, num: 3 },
      ],
      [
        { id: 1103, num: 1 },
        { id: 1022, num: 3 },
      ],
      [
        { id: 1061, num: 1 },
        { id: DIAMOND, num: 500 },
      ],
    ],
  },
].map(({ pay, drops }) => ({ pay, drops: drops.map(dropGroup) }));

type Claims = Record<number, { exchargeArr?: number[]; time?: number }>;

export default feature({
  routes: {
    'game.userHandler.receiveFristCharge': takes({ id: int }, (player, { id }) => {
      const { pay, drops } = GIFTS[id - 1] ?? refuse(NOT_YET);
      const { exchargeArr = [], time = Date.now() - 1 } = (player.data.userData.fristRechargeData as Claims)[id] ?? {};
      const days = Math.ceil((Date.now() - time) / DAY);
      const isDue = exchargeArr.length < Math.min(drops.length, days);
      if (Number(player.data.userData.payTotalAmount) < pay || !isDue) refuse(NOT_YET);
      const next = exchargeArr.length + 1;
      player.changeUser({ fristRechargeData: { [id]: { exchargeArr: [...exchargeArr, next], time } } });
      return { rewards: player.gain(itemsOf(drops[next - 1])) };
    }),
  },

  tables: {
    fristRecharge: table(
      ['id', 'pay', 'drop'],
      GIFTS.map(({ pay, drops }, i) => [i + 1, pay, drops] as const),
    ),
  },

  codes: { [NOT_YET]: ['还不能领取', 'Not yet'] },
});

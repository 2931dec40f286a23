import { oneOf, takes } from '../../args';
import { ATTACK_TOKEN, changeOwnWar, MOVE_TOKEN } from '../../colstar';
import { feature, refuse, table } from '../../feature';
import { DIAMOND } from '../../player';

/*
 * The tokens of the star-map war that players buy, so many a day; the later ones cost more.
 */

const SOLD_OUT = 29_110;

const PRICES = { 1: [20, 20, 40, 40, 80], 2: [10, 10, 10, 20, 20, 20, 40, 40] };
const KINDS = {
  1: { id: ATTACK_TOKEN, bought: 'todayBuyAtkToken' },
  2: { id: MOVE_TOKEN, bought: 'todayBuyMoveToken' },
} as const;

/** One price more than can be paid: the dialog shows it beside what is left. */
const priceRows = (prices: readonly number[]) =>
  [...prices, prices.at(-1)!].map((num, i) => ({ id: i + 1, buy: [{ id: DIAMOND, num }] }));

export default feature({
  newDay: (player) => changeOwnWar(player, { todayBuyAtkToken: 0, todayBuyMoveToken: 0 }),

  routes: {
    'game.colstarHandler.buyToken': takes({ type: oneOf(1, 2) }, (player, { type }) => {
      const { id, bought } = KINDS[type];
      const count = player.data.userData.userColstarData[bought] ?? 0;
      player.spend([{ id: DIAMOND, num: PRICES[type][count] ?? refuse(SOLD_OUT) }]);
      changeOwnWar(player, { [bought]: count + 1 });
      player.gain([{ id, num: 1 }]);
    }),
  },

  tables: {
    colstaratkToken: priceRows(PRICES[1]),
    colstarmoveToken: priceRows(PRICES[2]),
    colstarConfig: table(
      ['id', 'value'],
      [
        ['atk_token_limit', [PRICES[1].length]],
        ['move_token_limit', [PRICES[2].length]],
      ],
    ),
  },

  texts: {
    colstar_buy_tips: ['今日购买次数已用完', 'You can’t buy any more today'],
    '5_colstar_12': ['{0} 后恢复', 'Next in {0}'],
    '5_colstar_46': ['花费 {0}{1} 购买1个进攻令？', 'Buy an attack order for {0}{1}?'],
    '5_colstar_48': ['购买成功', 'Bought'],
    '5_colstar_72': ['花费 {0}{1} 购买1个行军令？', 'Buy a marching order for {0}{1}?'],
  },

  codes: { [SOLD_OUT]: ['今日购买次数已用完', 'You can’t buy any more today'] },
});

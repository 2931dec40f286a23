import { oneOf, takes } from '../../args';
import { feature, refuse } from '../../feature';
import { materials } from '../../materials';
import { EMPTIED } from '../../merge';
import { DIAMOND, type ItemAmount, type Player } from '../../player';
import { isInForce, rightOf } from '../../privileges';
import type { PoolRow } from '../economy/draws';
import { partOf, ROBOTS } from './reinforce';

/*
 * The draws of reinforcement robots and their parts, with a privilege that favours one of them.
 */

const NOT_YET = 13_104;
const POOL = 38;
const PRIVILEGE = 10;
export const TICKET = 7301;
const PARTS_AT_ONCE = 5;
/** How much likelier a wish becomes, in ten-thousandths. */
const WISH = 500;

const robots: readonly number[] = ROBOTS.map(([id]) => id);
const parts = robots.map(partOf);

export const REINFORCEMENTS: PoolRow = {
  id: POOL,
  ticket: TICKET,
  diamonds: 160,
  drops: [...parts, ...parts, ...parts, ...robots],
  best: robots,
  discount: (player) => rightOf(player, PRIVILEGE, 5),
  numOf: (id) => (parts.includes(id) ? PARTS_AT_ONCE : 1),
  more: { freedelay: 1, costdiamond_limit: 30 },
};

/** A wish may take the place of anything. */
export function luckyWith(player: Player, drawn: readonly ItemAmount[]): readonly ItemAmount[] {
  const { userData } = player.data;
  const wish = isInForce(player, PRIVILEGE) ? userData.drawData[POOL]?.wishList?.[0] : undefined;
  return drawn.map((entry) => (wish && Math.random() * 10_000 < WISH ? { id: wish, num: 1 } : entry));
}

const BOXES: readonly (readonly [draws: number, reward: readonly ItemAmount[]])[] = [
  [10, [{ id: TICKET, num: 1 }]],
  [30, [{ id: DIAMOND, num: 200 }]],
  [60, [{ id: TICKET, num: 5 }]],
  [100, [{ id: robots[1], num: 1 }]],
];
const LAST = BOXES.at(-1)![0];

const stuff = materials(
  ['用于招募增援机器人。', 'For drawing support robots.'],
  [[TICKET, 5, 'ticket4', '增援招募券', 'Support ticket', 26]],
);

export default feature({
  sample: () => ({
    bagData: stuff.bag,
    userData: { drawData: { [POOL]: { totalCount: 34, exchangePoint: 0, exchangeMap: { 10: 1 } } } },
  }),

  routes: {
    /** Opens all boxes that the draws have reached; after the last one they are counted anew. */
    'game.luckyDrawHandler.receiveDrawPointReward': takes({ id: oneOf(POOL) }, (player) => {
      const { totalCount = 0, exchangePoint = 0, exchangeMap = {} } = player.data.userData.drawData[POOL] ?? {};
      const open = BOXES.filter(([draws]) => draws <= totalCount - exchangePoint && !exchangeMap[draws]);
      if (open.length === 0) refuse(NOT_YET);
      const isLast = open.some(([draws]) => draws === LAST);
      const claimed = Object.fromEntries(open.map(([draws]) => [draws, 1]));
      player.changeUser({
        drawData: {
          [POOL]: isLast ? { exchangePoint: exchangePoint + LAST, exchangeMap: EMPTIED } : { exchangeMap: claimed },
        },
      });
      return { rewardArr: player.gain(open.flatMap(([, reward]) => reward)) };
    }),
  },

  tables: {
    item: stuff.tables.item,
    summonPlus: [{ id: POOL, summonplus_wishpool: robots.slice(0, 6), summonplus_wishwei: WISH }],
    summonReward: BOXES.map(([needed_times, reward]) => ({
      id: POOL,
      needed_times,
      reward,
    })),
  },

  texts: {
    ...stuff.texts,
    reinforce_noWish: ['尚未选择', 'None yet'],
    reinforce_37: ['￥{0} 开通30天', '30 days for ￥{0}'],
    reinforce_45: ['概率提升 {0}%', '{0}% likelier'],
  },

  codes: { [NOT_YET]: ['招募积分不足', 'More draws are needed'] },
});

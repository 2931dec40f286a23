/*
 * Draws prizes at random from the current round's ten, without ever drawing one twice, and moves
 * on to the second round when they are gone. The handler keeps three things in the state: the
 * round, the prizes won and the number of draws. That number is not reset between rounds, because
 * it picks the price of the next draw from one list of twenty.
 */
import { sample } from 'es-toolkit';
import { ActivityTag, ActivityType } from '@/timed/activityTypes';
import { oneOf, takes } from '../../../args';
import { feature, refuse } from '../../../feature';
import { DIAMOND, GOLD } from '../../../player';
import { activity } from '../activities';
import type { Reward } from '../activityTasks';
import { WHEEL_TICKET } from '../draws/items';

/*
 * The wheel of a new server: each round's prizes are all won, one by one.
 */

const NOT_NOW = 22_164;

/** Of each round; the grand prize comes first. */
const ROUNDS: readonly (readonly Reward[])[] = [
  [{ id: 21401, num: 1 }, 1102, 1001, 1022, DIAMOND, 1002, GOLD, 1014, 1012, 1003],
  [{ id: 23401, num: 1 }, 1103, 1002, 1023, DIAMOND, 1003, GOLD, 1014, 1013, 1004],
].map((prizes, round) =>
  prizes.map((prize) => {
    // Grand prizes are written out in full and keep their number; only the plain ids get one
    // below.
    if (typeof prize === 'object') return prize;
    // Gold and diamonds are picked out first, so the comparison with 1010 decides only about the
    // other items. The second round doubles the result: 1103 comes twice, 1002 twenty times.
    const num = prize === GOLD ? 50_000 : prize === DIAMOND ? 200 : prize > 1010 ? 1 : 10;
    return { id: prize, num: num * (round + 1) };
  }),
);
/**
 * Ids run from 100 to 109 in the first round and from 200 to 209 in the second, so one rewardMap
 * serves both.
 */
const prizes = ROUNDS.flatMap((rewards, i) =>
  rewards.map((item, k) => ({ id: 1, round: i + 1, reward_id: 100 * (i + 1) + k, pool_item: [item], pool_limit: 1 })),
);
/** The first draw is free. */
const costs: readonly Reward[] = prizes.map((_, i) => ({
  id: WHEEL_TICKET,
  num: Math.ceil((i % 10) / 3) + (i > 9 ? 1 : 0),
}));

activity(
  {
    type: ActivityType.openServerTrunTable,
    tag: ActivityTag.limitTimeOpenServerActivity,
    name: 'openServerTrunTable_title',
    lasts: 7,
    // The packs of the first days hold the tickets.
    dataList: { sum: 1, bossType: ActivityType.openServerRecharge * 10 },
    begin: { round: 1 },
    state: { round: 1, count: 0, rewardMap: {} },
  },
  takes({ mode: oneOf(1) }, (player, _args, { round = 1, count = 0, rewardMap = {} }) => {
    const open = prizes.filter((prize) => prize.round === round && !rewardMap[prize.reward_id]);
    // After twenty draws the round is 3 and there is no twentieth index in costs, so both
    // conditions below refuse.
    const cost = costs[count];
    if (open.length === 0 || !cost) refuse(NOT_NOW);
    // A draw that costs nothing skips the payment. Prices run 0, 1, 1, 1, 2, 2, 2, 3, 3, 3 in the
    // first round and one more for each draw in the second.
    if (cost.num) player.spend([cost]);
    // The list cannot be empty here. If it holds a single prize, this draw ends the round, which
    // is why the new state then counts it up.
    const { reward_id, pool_item } = sample(open);
    return {
      state: { count: count + 1, rewardMap: { [reward_id]: 1 }, round: open.length === 1 ? round + 1 : round },
      rewardId: reward_id,
      rewards: player.gain(pool_item),
    };
  }),
);

export default feature({
  tables: {
    eventOpenItemDrawConfig: [{ id: 1, draw_cost_item: [...costs], open_server: '' }],
    eventOpenItemDraw: prizes,
  },
  codes: { [NOT_NOW]: ['奖励已全部抽完', 'All prizes are won'] },
  texts: {
    '4_wish38': ['抽一次', 'Draw once'],
    '7_activity140': ['第{0}轮', 'Round {0}'],
    '7_activity141': ['转盘开放中', 'The wheel is open'],
    '7_activity142': ['奖励已全部抽完', 'You have won everything'],
    '11_activity81': ['首次免费', 'The first is free'],
  },
});

/*
 * Draws one present per day at random. The status marks the day as used, and exchangeMap counts
 * over all days how often each present came, which narrows later draws.
 */
import { ActivityTag, ActivityType } from '@/timed/activityTypes';
import { takes } from '../../../args';
import { feature, refuse } from '../../../feature';
import { DIAMOND, GOLD } from '../../../player';
import { activity } from '../activities';
import { FESTIVAL_COIN } from './coins';

/*
 * The present of the day: a random one of those that the player hasn't had often enough.
 */

const NO_MORE = 21_251;

/**
 * A present's id is its place in this list, counted from 1. The limits add up to 15.
 */
const presents = [
  { item: { id: GOLD, num: 100_000 }, limit: 5 },
  { item: { id: FESTIVAL_COIN, num: 5 }, limit: 4 },
  { item: { id: DIAMOND, num: 100 }, limit: 3 },
  { item: { id: 1102, num: 1 }, limit: 2 },
  { item: { id: 1103, num: 1 }, limit: 1 },
];

activity(
  {
    type: ActivityType.christmasGift,
    tag: ActivityTag.mainEntrance,
    name: '每日惊喜',
    dataList: { sum: 1 },
    state: { exchangeMap: { 5: 1 } },
    today: { status: 0 },
  },
  takes({}, (player, _args, { status, exchangeMap = {} }) => {
    const left = presents.flatMap(({ limit }, i) => ((exchangeMap[i + 1] ?? 0) < limit ? [i + 1] : []));
    // With nothing left the index is 0 in an empty list, so gift is undefined and the next line
    // refuses. Ids from 1 keep a real gift from looking false there.
    const gift = left[Math.floor(Math.random() * left.length)];
    if (status || !gift) return refuse(NO_MORE);
    return {
      state: { status: 1, exchangeMap: { ...exchangeMap, [gift]: (exchangeMap[gift] ?? 0) + 1 } },
      rewards: player.gain([presents[gift - 1].item]),
    };
  }),
);

export default feature({
  tables: {
    event_random_gift: presents.map(({ item, limit }, i) => ({ id: 1, gift_id: i + 1, reward: [item], limit })),
  },

  codes: { [NO_MORE]: ['今天的礼物已经领取过了', 'You have opened today’s present'] },
});

/*
 * Puts a timed gift pack before a player after a defeat, a new star or a rise in level, and sells
 * it. A deed writes the pack's end and a buyCount of 0 into the player's giftMap; buying it sets
 * that count to 1. The pack's id ties together the deed, the table row, the product and the entry
 * in giftMap.
 */
import { Deed, whenTold } from '../../deeds';
import { HOUR } from '../../durations';
import { ownLevel } from '../../experience';
import { feature } from '../../feature';
import { DIAMOND, GOLD, type ItemAmount, type Player } from '../../player';
import { product } from './pay';
import { priceInShops } from './shops';

/*
 * Gift packs that the server offers to a single player for some hours.
 */

const bought = (id: number) => (player: Player) => player.changeUser({ giftMap: { [id]: { buyCount: 1 } } });

/** Comes again once its time is over, bought or not. */
function offer(player: Player, id: number, hours: number): void {
  const giftMap = player.data.userData.giftMap as Record<number, { time: number }>;
  const time = Date.now() + hours * HOUR;
  // A pack that was never offered counts as ended at 0. While one runs, another deed neither
  // prolongs it nor resets its buyCount: a defeat at 10:00 opens pack 101 until 14:00, one at
  // 12:00 changes nothing.
  if ((giftMap[id]?.time ?? 0) < Date.now()) player.changeUser({ giftMap: { [id]: { time, buyCount: 0 } } });
}

whenTold(Deed.lose, (player) => offer(player, 101, 4));
whenTold(Deed.newStar, (player) => offer(player, 301, 12));
// True when the rise reached or passed a multiple of ten. Three levels up to 21 leave a rest of 1,
// less than 3; one level up to 19 leaves 9, so there is no offer.
whenTold(Deed.rise, (player, levels) => {
  if (ownLevel(player) % 10 < levels) offer(player, 102, 8);
});

const gift = (giftid: number, price: number, entrance: number, scene: number, reward: ItemAmount[]) => ({
  giftid,
  payid: product({ price, rewards: reward, bought: bought(giftid) }),
  reward: reward.map(({ id, num }) => ({ id, num })),
  style: entrance,
  desctext: `specialGift_text${entrance}`,
  /** So many percent more than the diamonds that the same money buys. */
  get titletext() {
    // Takes a tenth of the price as the diamonds that the money buys. Goods worth 900 diamonds for
    // 3,000 make 300 percent, so 200 is shown.
    return Math.round((1_000 * priceInShops(reward)) / price - 100);
  },
  giftName: `specialGift_${giftid}`,
  show: 1,
  event: 0,
  param: 0,
  entrance,
  scene,
});

export default feature({
  // The ends lie within the hours that the packs run: about 2 of 4, 5 of 8 and 11 of 12 hours are
  // left.
  sample: () => ({
    userData: {
      giftMap: {
        101: { time: Date.now() + 7_460_000, buyCount: 0 },
        102: { time: Date.now() + 18_000_000, buyCount: 0 },
        301: { time: Date.now() + 41_000_000, buyCount: 0 },
      },
    },
  }),

  tables: {
    giftpush: [
      gift(101, 600, 1, 4, [
        { id: DIAMOND, num: 300 },
        { id: GOLD, num: 100_000 },
        { id: 1002, num: 10 },
      ]),
      // Is shown beside the first: two in a row would be too many.
      gift(102, 3_000, 1, 0, [
        { id: DIAMOND, num: 900 },
        { id: 1102, num: 5 },
      ]),
      gift(301, 3_000, 3, 2, [
        { id: 1103, num: 6 },
        { id: 1022, num: 3 },
        { id: GOLD, num: 200_000 },
      ]),
    ],
  },

  texts: {
    specialGift_101: ['补给礼包', 'Supplies'],
    specialGift_102: ['招募礼包', 'Recruitment'],
    specialGift_301: ['升星礼包', 'New stars'],
    specialGift_text1: ['战场急需补给，限时为你奉上', 'What the front needs, for a short time only'],
    specialGift_text3: ['庆祝机体升星，助你更进一步', 'To celebrate the new star, and for the next one'],
    '2_halfMoonGift_2': ['￥{0}', '￥{0}'],
    '11_activity110': ['超值 {0}', 'Value {0}'],
    '11_activity111': ['剩余 {0}', '{0} left'],
  },
});

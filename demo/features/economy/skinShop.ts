/*
 * Turns one list of offers into the shop's table, the products for payment and the one gift that
 * costs nothing. An offer is known by its place in that list, counted from one: the same number is
 * the row's id, the key in buyMap and the skinShopId of a request. Paid and free offers both end
 * in the function that adds the skin to the player and marks the offer as bought.
 */
import { DAY } from '../../durations';
import { feature, type Row } from '../../feature';
import { DIAMOND, GOLD, type ItemAmount, type Player } from '../../player';
import { refreshDay } from '../../refreshDay';
import { OUTFITS } from '../fleet/captain';
import { OWNED } from '../units/skins';
import { gift, product } from './pay';

/*
 * The shop for skins.
 */

/** The first skin is on show for so many days, and then anew. */
const ON_SHOW = 14;

/**
 * Gives six numbers: year, month and day of the start, then of the end. If today is day 20,000,
 * the rest by 14 is 8, so the show runs from day 19,992 to 20,006.
 */
function shownTime(): number[] {
  const today = refreshDay();
  const first = today - (today % ON_SHOW);
  return [first, first + ON_SHOW].flatMap((day) => {
    const date = new Date(day * DAY);
    return [date.getUTCFullYear(), date.getUTCMonth() + 1, date.getUTCDate()];
  });
}

/**
 * Append new offers at the end: moving one changes its number, and with it what older entries in a
 * player's buyMap refer to.
 */
const OFFERS: readonly (readonly [skin: number, price: number, items: readonly ItemAmount[], player?: boolean])[] = [
  [
    234012,
    12_800,
    [
      { id: DIAMOND, num: 1_280 },
      { id: 1102, num: 5 },
    ],
  ],
  [
    214011,
    9_800,
    [
      { id: DIAMOND, num: 980 },
      { id: 1102, num: 3 },
    ],
  ],
  [
    204051,
    6_800,
    [
      { id: DIAMOND, num: 680 },
      { id: GOLD, num: 100_000 },
    ],
  ],
  [5, 0, [{ id: GOLD, num: 20_000 }], true],
  [3, 3_000, [{ id: DIAMOND, num: 300 }], true],
  [4, 3_000, [{ id: DIAMOND, num: 300 }], true],
  [6, 6_800, [{ id: DIAMOND, num: 680 }], true],
];
const isOwned = ([skin, , , isPlayer]: (typeof OFFERS)[number]): boolean => (isPlayer ? OUTFITS : OWNED).includes(skin);

function dress(player: Player, offer: number): void {
  const { heroSkinList, unlockList = [] } = player.data.userData.playerSkinData;
  const [skin, , , isPlayer] = OFFERS[offer - 1];
  const owned = isPlayer ? { unlockList: [...unlockList, skin] } : { heroSkinList: [...heroSkinList, skin] };
  player.changeUser({ playerSkinData: { buyMap: { [offer]: 1 }, ...owned } });
}

gift((player, { skinShopId }) => {
  const offer = OFFERS[Number(skinShopId) - 1];
  // A price other than 0 ends the request here, so paid skins can't be had as gifts. A number off
  // the list finds no offer.
  if (!offer || offer[1]) return undefined;
  dress(player, Number(skinShopId));
  return offer[2];
});

const rows = OFFERS.map(
  ([skin, price, items, isPlayer], i): Row => ({
    id: i + 1,
    pay: price && product({ price, rewards: items, bought: (player) => dress(player, i + 1) }),
    goods: items.slice(0, 1),
    goods_show: items,
    skin_type: isPlayer ? 2 : 1,
    skin_id: skin,
    goods_pic: 1,
    sort: i + 1,
    extra_sort: [],
    info: '',
    limit_buy: 1,
    hero_id: '',
  }),
);

export default feature({
  sample: () => ({
    userData: {
      playerSkinData: {
        buyMap: Object.fromEntries(OFFERS.flatMap((offer, i) => (isOwned(offer) ? [[i + 1, 1]] : []))),
      },
    },
  }),

  // A getter, because the rows are built once while the dates have to follow the day on which the
  // table is read.
  get tables() {
    const [first, ...others] = rows;
    return { skinShopConfig: [{ ...first, extra_sort: shownTime() }, ...others] };
  },

  texts: {
    '9_skinshop_3': ['已拥有', 'Yours'],
    '9_skinshop_4': ['指挥官皮肤', 'Commander'],
    '9_skinshop_5': ['￥{0}', '￥{0}'],
    '9_skinshop_6': ['免费', 'Free'],
    '6_varkons_10013': ['{0} {1}', '{0} {1}'],
  },
});

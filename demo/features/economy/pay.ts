import { anything, int, takes } from '../../args';
import { feature, refuse } from '../../feature';
import { DELETED } from '../../merge';
import type { ItemAmount, Player } from '../../player';
import { refreshDay, refreshMonth, refreshWeek } from '../../refreshDay';

/*
 * What is sold for money. The stand-in lets everybody have it for free, as a shop does that has been paid:
 *
 *     const payId = product({ price: 600, rewards: [{ id: DIAMOND, num: 60 }], bought: (player) => player.changeUser(…) });
 */

const UNKNOWN = 18001;

interface Product {
  /** In cents. */
  price: number;
  rewards?: readonly ItemAmount[];
  /** How purchases are counted. */
  type?: number;
  /** Runs before the goods come, and may add some; `ext` is what the client has sent with the order. */
  bought?(player: Player, payId: number, ext: Record<string, unknown>): readonly ItemAmount[] | void;
}

export const FIRST_ID = 5001;
const products: Product[] = [];

export function product(sold: Product): number {
  return FIRST_ID + products.push(sold) - 1;
}

const productOf = (payId: number): Product => products[payId - FIRST_ID] ?? refuse(UNKNOWN);

/** What is given away has no product: `ext` says what the player wants. */
type Gift = (player: Player, ext: Record<string, unknown>) => readonly ItemAmount[] | undefined;
const gifts: Gift[] = [];
export const gift = (give: Gift): void => void gifts.push(give);

function giveAway(player: Player, ext: Record<string, unknown>): void {
  let items: ReturnType<Gift>;
  for (const give of gifts) items ??= give(player, ext);
  announce(player, { itemList: player.gain(items ?? refuse(UNKNOWN)) });
}

/** Deliveries for players who were away, such as in the app that they pay with: they hear of them when they are back. */
const unheard = new WeakMap<Player, object[]>();

function announce(player: Player, delivery: object): void {
  if (player.session) player.push('on_recharge', delivery);
  else unheard.set(player, [...(unheard.get(player) ?? []), delivery]);
}

/** What is paid, in cents, may count for more than VIP levels: each feature adds what it does for itself. */
type Counter = (player: Player, paid: number) => void;
const counters: Counter[] = [];
export const whenPaid = (count: Counter): void => void counters.push(count);

let orders = 0;
/** What is delivered for orders that nobody has paid yet, by their numbers. */
const unpaid = new Map<string, () => void>();

/**
 * Who takes the money. As a rule everything counts as paid at once; tests can have orders wait for the publisher's word
 * instead, as on a live server. It may come late, twice or never:
 *
 *     publisher.isAwaited = true;
 *     publisher.tellPaid('demo-1');
 */
export const publisher = {
  isAwaited: false,
  /** Where players pay, without its protocol; without one it is up to the build. */
  page: '',
  tellPaid(order: string): void {
    const hand = unpaid.get(order);
    unpaid.delete(order);
    hand?.();
  },
};

interface Payer {
  vip: number;
  vipExp: number;
  payCount?: number;
  payTotalAmount?: number;
  payEveryDayAmount?: number;
  payData: Record<string, Record<string, number> & Partial<Recent>>;
  privilegeData?: Record<string, { totalPayNum?: number }>;
}

/** Purchases that count for a day, a week or a month. */
interface Recent {
  exchangeArr: number[];
  time: number;
}

const PERIODS: Record<number, (time: number) => number> = {
  102: refreshDay,
  103: (time) => refreshWeek(refreshDay(time)),
  104: (time) => refreshMonth(refreshDay(time)),
};

function remember(type: number, payId: number, bought: Record<string, number> & Partial<Recent>): object {
  const periodOf = PERIODS[type];
  if (!periodOf) return { [payId]: (bought[payId] ?? 0) + 1 };
  const { exchangeArr = [], time = 0 } = bought;
  const now = Date.now();
  return { exchangeArr: [...(periodOf(time) === periodOf(now) ? exchangeArr : []), payId], time: now };
}

/** Forgets purchases of what can be bought once, such as in an event that begins again. */
export const sellAgain = (player: Player, payIds: readonly number[]): void =>
  player.changeUser({ payData: { '100-0': Object.fromEntries(payIds.map((id) => [id, DELETED])) } });

/** The monthly cards, which players earn by paying. */
const CARDS = [6, 7];
/** What takes a player to a VIP level, in all. */
export const vipExpOf = (level: number): number => 250 * level * level;
const HIGHEST_VIP = 12;

/** What something is at each VIP level, from that of players who never paid to the highest. */
export const byVip = <T>(valueAt: (level: number) => T): T[] =>
  Array.from({ length: HIGHEST_VIP + 1 }, (_, level) => valueAt(level));

/** A large payment may bring several levels at once. */
function vipAt(exp: number, vip: number): number {
  let level = vip;
  while (level < HIGHEST_VIP && exp >= vipExpOf(level + 1)) level++;
  return level;
}

function count(player: Player, payId: number, { price, type = 100 }: Product): void {
  const payer = player.data.userData as unknown as Payer;
  const { vip, vipExp, payCount = 0, payTotalAmount = 0, payEveryDayAmount = 0, payData, privilegeData = {} } = payer;
  const bought = payData[`${type}-0`] ?? {};
  const exp = vipExp + price / 10;
  player.changeUser({
    payCount: payCount + 1,
    payTotalAmount: payTotalAmount + price,
    payEveryDayAmount: payEveryDayAmount + price,
    payData: { [`${type}-0`]: remember(type, payId, bought) },
    vipExp: exp,
    vip: vipAt(exp, vip),
    privilegeData: Object.fromEntries(
      CARDS.map((id) => [id, { totalPayNum: (privilegeData[id]?.totalPayNum ?? 0) + price }]),
    ),
  });
  if (price > 0) for (const count of counters) count(player, price);
}

function deliver(player: Player, payId: number, ext: Record<string, unknown>, orderNum: string): void {
  const sold = productOf(payId);
  const { rewards = [], bought } = sold;
  count(player, payId, sold);
  const itemList = [...rewards, ...(bought?.(player, payId, ext) ?? [])];
  announce(player, { payId, orderNum, extPayType: 0, itemList: player.gain(itemList) });
}

export default feature({
  newDay: (player) => player.changeUser({ payEveryDayAmount: 0 }),

  entered(player) {
    for (const delivery of unheard.get(player) ?? []) player.push('on_recharge', delivery);
    unheard.delete(player);
  },

  routes: {
    'game.payHandler.pay': takes({ payId: int, ext: anything<Record<string, unknown>>() }, (player, { payId, ext }) => {
      const order = `demo-${++orders}`;
      const amount = payId ? productOf(payId).price : 0;
      if (publisher.isAwaited && amount > 0) {
        unpaid.set(order, () => deliver(player, payId, ext, order));
        return { payId, order, amount, ret: { data: { payUrl: publisher.page } } };
      }
      if (payId) deliver(player, payId, ext, order);
      else giveAway(player, ext);
      return { payId, order, amount: 0, free: 1 };
    }),
  },

  tables: {
    // A getter: features add their products while they load.
    get pay() {
      return products.map(({ price, type = 100 }, i) => ({
        id: FIRST_ID + i,
        price,
        type,
        info: 'product_name',
        vipExp: [{ id: 1, num: price / 10 }],
      }));
    },
  },

  texts: {
    product_name: ['礼包', 'Gift pack'],
    '3_rechargeGift7': ['剩余购买次数：{0}', 'Purchases left: {0}'],
    '3_rechargeGift8': ['VIP经验 +{0}', 'VIP EXP +{0}'],
  },

  codes: { [UNKNOWN]: ['商品不存在', 'This product is not on sale'] },
});

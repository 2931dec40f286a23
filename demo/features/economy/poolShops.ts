import type { DrawActivityState } from '@/economy/draws/buildHelper';
import { ActivityType } from '@/timed/activityTypes';
import { int, oneOf, optional, type Sent } from '../../args';
import { feature, refuse } from '../../feature';
import { DIAMOND, GOLD, type ItemAmount, type Player } from '../../player';
import { product } from './pay';

/*
 * What the draw pools among the activities sell beside their draws: goods for what was drawn, and packs.
 */

const SOLD_OUT = 17_010;
const TICKET = 1103;

/** The pools by their numbers in table `summon`. */
const POOLS: readonly (readonly [sum: number, type: ActivityType])[] = [
  [902, ActivityType.limitBuild],
  [903, ActivityType.wishBuild],
  [904, ActivityType.guangWishBuild],
  [905, ActivityType.pibruaBuild],
];

/** Each for a ticket. */
const GOODS = [
  { item: { id: 1102, num: 1 }, limit: 3 },
  { item: { id: 1002, num: 50 }, limit: 10 },
  { item: { id: 1001, num: 100 }, limit: 0 },
] as const;

interface Pack {
  name: string;
  limit: number;
  /** In cents, or in diamonds. */
  price?: number;
  diamonds?: number;
  reward: readonly ItemAmount[];
}

const PACKS: readonly Pack[] = [
  { name: 'draws_pack', limit: 1, diamonds: 0, reward: [{ id: TICKET, num: 1 }] },
  { name: 'draws_packTicket', limit: 3, diamonds: 240, reward: [{ id: TICKET, num: 1 }] },
  {
    name: 'draws_packSmall',
    limit: 2,
    price: 600,
    reward: [
      { id: TICKET, num: 2 },
      { id: GOLD, num: 60_000 },
    ],
  },
  {
    name: 'draws_packBig',
    limit: 0,
    price: 6_800,
    reward: [
      { id: TICKET, num: 10 },
      { id: DIAMOND, num: 680 },
    ],
  },
];

/** What a new day gives back of a pool's state: draws for diamonds, and the first pack. */
export const renewPool = (): Partial<DrawActivityState> => ({ diamondCount: 0, buyLimitMap: { 1: 0 } });

type Counts = Record<string, number> | undefined;

const payIds = new Map(
  POOLS.flatMap(([sum, type]) =>
    PACKS.map(({ price, reward }, i) => {
      const key = `${type}-${type * 10}`;
      const bought = (player: Player): void => {
        const { activityData } = player.data.userData as { activityData?: Record<string, { buyLimitMap?: Counts }> };
        const num = activityData?.[key]?.buyLimitMap?.[i + 1] ?? 0;
        player.changeUser({ activityData: { [key]: { buyLimitMap: { [i + 1]: num + 1 } } } });
      };
      return [`${sum}-${i}`, price ? product({ price, rewards: reward, bought }) : 0] as const;
    }),
  ),
);

/** What a pool is sent when the player buys there; `order` is the good or the pack. */
export const POOL_SHOP = { mode: optional(oneOf(2, 3)), type: optional(oneOf(3)), order: optional(int) };

export function buyInPool(
  player: Player,
  { mode, order = 0, num }: Sent<typeof POOL_SHOP> & { num: number },
  { exchangeLimitMap, buyLimitMap }: Partial<DrawActivityState>,
): { state: Partial<DrawActivityState>; rewards: readonly ItemAmount[] } {
  const good = GOODS[order - 1];
  const pack = PACKS[order - 1];
  const count = (counts: Counts, limit = 0): Record<string, number> => {
    const bought = (counts?.[order] ?? 0) + num;
    return limit && bought > limit ? refuse(SOLD_OUT) : { [order]: bought };
  };
  if (mode === 2 && good) {
    const state = { exchangeLimitMap: count(exchangeLimitMap, good.limit) };
    player.spend([{ id: TICKET, num }]);
    return { state, rewards: player.gain([{ id: good.item.id, num: good.item.num * num }]) };
  }
  if (mode !== 3 || pack?.diamonds === undefined) return refuse(SOLD_OUT);
  const state = { buyLimitMap: count(buyLimitMap, pack.limit) };
  player.spend([{ id: DIAMOND, num: pack.diamonds * num }]);
  return { state, rewards: player.gain(pack.reward.map((item) => ({ ...item, num: item.num * num }))) };
}

export default feature({
  tables: {
    event_summon_exchange: GOODS.map(({ item, limit }, i) => ({
      id: 902,
      order: i + 1,
      costItem: [{ id: TICKET, num: 1 }],
      item: [item],
      maxExchange: limit,
      desc: '',
    })),
    event_summon_pack: POOLS.flatMap(([sum]) =>
      PACKS.map(({ name, limit, diamonds, reward }, i) => ({
        id: sum,
        pay_type: diamonds === undefined ? 0 : 1,
        payid: payIds.get(`${sum}-${i}`)!,
        dia_cost: diamonds === undefined ? [] : [{ id: DIAMOND, num: diamonds }],
        order: i + 1,
        refresh: i === 0 ? 1 : 0,
        limit_buy: limit,
        reward,
        name,
      })),
    ),
  },
  codes: { [SOLD_OUT]: ['已售罄', 'Sold out'] },
  texts: {
    draws_pack: ['每日补给', 'Daily supply'],
    draws_packTicket: ['招募补给', 'Ticket'],
    draws_packSmall: ['招募礼包', 'Small pack'],
    draws_packBig: ['招募大礼包', 'Large pack'],
    '11_activity184': ['剩余 {0}天{1}小时', '{0}d {1}h left'],
    '11_activity185': ['剩余 {0}小时{1}分', '{0}h {1}m left'],
    '11_activity186': ['剩余 {0}分{1}秒', '{0}m {1}s left'],
    '11_activity199': ['剩余{0}次', '{0} left'],
  },
});

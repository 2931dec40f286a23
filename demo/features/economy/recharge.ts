/*
 * Turns short pack lists into the rows of the purchase tables, and lets players claim the starter
 * pack that costs nothing. offers makes the rows and at the same time files their names in texts,
 * which the feature spreads later, so those calls have to run first. Starter packs are counted in
 * the player's createRoleGiftData: by take as the bought callback of a purchase, and by the route
 * for the free one. Festival packs are appended to the daily table under ids of their own.
 */
import { ActivityTag, ActivityType } from '@/timed/activityTypes';
import { int, takes } from '../../args';
import { DAY } from '../../durations';
import { feature, type Row, refuse } from '../../feature';
import { diamonds, gold, type ItemAmount, of, type Player } from '../../player';
import { activity } from '../activities/activities';
import { FESTIVAL_COIN } from '../activities/festival/coins';
import { dropGroup, itemsOf } from './drops';
import { product } from './pay';

/*
 * The recharge screen: its tabs and the packs that are always on offer.
 */

const NOTHING_LEFT = 18103;

type Names = readonly [cn: string, en: string];
/** Price in cents, or in diamonds if that follows; how often; what is in it. */
type Pack = readonly [price: number, limit: number, items: readonly ItemAmount[], diamonds?: number];

/**
 * Filled by offers as a side effect. The feature's tables are evaluated before its texts, so the
 * names of packs made there are in time; with the two properties swapped, they would be missing.
 */
const texts: Record<string, Names> = {};
const PICTURES = ['pack1', 'pack2', 'pack3'];

/**
 * Ids, sort order and text keys come from the position, counted from 1: the second pack of
 * rechargeOpen has id 2 and the name rechargeOpen_2, shown as "Starter pack 2". A pack put in
 * between shifts the ids after it, and with them what rewardMap has counted.
 */
function offers(
  table: string,
  [cn, en]: Names,
  type: number,
  packs: readonly Pack[],
  bought?: (player: Player, id: number) => void,
): Row[] {
  return packs.map(([price, limit, items, cost], i) => {
    texts[`${table}_${i + 1}`] = [`${cn}${i + 1}`, `${en} ${i + 1}`];
    // A function, so that no product is made for a free pack that has a bought callback. Free
    // packs without one still get a product.
    const pay = () => product({ price, rewards: items, type, bought: (player) => bought?.(player, i + 1) });
    return {
      id: i + 1,
      sort: i + 1,
      // What is counted apart from the purchases needs no product to be free.
      pay: bought && !price ? '' : pay(),
      name: `${table}_${i + 1}`,
      open_time: [],
      event_id: '',
      show: 0,
      system_open: '',
      level_bottom: '',
      level_top: '',
      vip_limit: '',
      main_limit: [],
      virtual_limit: [],
      pay_type: cost ? 1 : '',
      dia_cost: cost ? [diamonds(cost)] : [],
      limit_buy: limit,
      drop: dropGroup(items),
      packImg: PICTURES[i % PICTURES.length],
      extra_system_open: '',
      extra_item: [],
    };
  });
}

interface NewRole {
  /**
   * How often a pack was taken, by its id; an id that is missing counts as 0.
   */
  rewardMap: Record<string, number>;
}

const takenOf = (player: Player, id: number): number =>
  (player.data.userData.createRoleGiftData as NewRole).rewardMap[id] ?? 0;
/**
 * Hands over one counter alone and so relies on changeUser to merge it with the other counters and
 * endTime.
 */
const take = (player: Player, id: number): void =>
  player.changeUser({ createRoleGiftData: { rewardMap: { [id]: takenOf(player, id) + 1 } } });

/** The best one comes last. */
export const newRole = offers(
  'rechargeOpen',
  ['新人礼包', 'Starter pack'],
  100,
  [
    [0, 1, [gold(50_000), of(1001, 20)]],
    [600, 1, [diamonds(120), of(1102, 2)]],
    [3_000, 1, [diamonds(600), of(1102, 5), of(1022, 2)]],
    [6_800, 1, [diamonds(1_360), of(20405, 1)]],
  ],
  take,
);

const FESTIVE = 1;
/** From the second day on, an event often has packs of its own in place of the usual ones of the day. */
activity({
  type: ActivityType.recharge_switch,
  tag: ActivityTag.limitTimeActivity,
  name: '庆典礼包',
  dataList: { sum: FESTIVE },
  since: 3,
  lasts: 3,
  pause: 1,
});
/**
 * These share a table with the five daily packs, so their ids move from 1 to 4 up to 101 to 104.
 * sort and name keep the old numbers.
 */
const festive = offers('rechargeFestive', ['庆典礼包', 'Festival pack'], 102, [
  [0, 1, [gold(40_000), of(FESTIVAL_COIN, 2)]],
  [600, 2, [diamonds(60), of(FESTIVAL_COIN, 5), gold(50_000)]],
  [3_000, 3, [diamonds(300), of(FESTIVAL_COIN, 20), of(1102, 3)]],
  [6_800, 3, [diamonds(680), of(FESTIVAL_COIN, 40), of(1103, 1)]],
]).map((row) => ({ ...row, id: 100 + Number(row.id), event_id: FESTIVE }));

const TABS: readonly Names[] = [
  ['礼包', 'Packs'],
  ['月卡', 'Monthly cards'],
  ['VIP', 'VIP'],
  ['特权', 'Privileges'],
  ['新人特惠', 'Newcomers'],
  ['每日特惠', 'Daily deals'],
  ['皮肤商店', 'Skins'],
  ['皇家补给', 'Supplies'],
  ['等级礼包', 'Level packs'],
  ['每周机体', 'Weekly units'],
  ['每周成长', 'Weekly growth'],
];

/**
 * A name here is that of a table below and also makes the key of its label, such as
 * recharge_rechargeDaily. The position gives the number in menu_2, from 1.
 */
const KINDS: readonly (readonly [table: string, name: Names])[] = [
  ['rechargeDaily', ['每日礼包', 'Daily']],
  ['rechargeWeekly', ['每周礼包', 'Weekly']],
  ['rechargeMonthly', ['每月礼包', 'Monthly']],
  ['rechargeShop', ['星钻', 'Diamonds']],
];

export default feature({
  // takenOf reads rewardMap without a check, so the empty map has to be there from the start.
  begin: () => ({ userData: { createRoleGiftData: { endTime: Date.now() + 5 * DAY, rewardMap: {} } } }),

  routes: {
    'game.activityHandler.receiveCreateRoleGift': takes({ id: int }, (player, { id }) => {
      // A row with pay filled in is passed over here and refused like an unknown id.
      const row = newRole.find((offer) => offer.id === id && !offer.pay) ?? refuse(NOTHING_LEFT);
      // The free pack has a limit of 1: after one claim takenOf gives 1, and the next is refused
      // before anything is counted or given.
      if (takenOf(player, id) >= Number(row.limit_buy)) refuse(NOTHING_LEFT);
      take(player, id);
      return { rewards: player.gain(itemsOf(Number(row.drop))) };
    }),
  },

  tables: {
    rechargeShopConfig: TABS.map((_, i) => ({
      id: i + 1,
      menu_1_text: `recharge_tab_${i + 1}`,
      menu_2: i === 0 ? KINDS.map((_, kind) => kind + 1) : [],
      menu_2_text: i === 0 ? KINDS.map(([table]) => `recharge_${table}`).join() : '',
      config_id: i === 0 ? KINDS.map(([table]) => table).join() : '',
      type: [],
    })),
    rechargeDaily: [
      ...offers('rechargeDaily', ['每日礼包', 'Daily pack'], 102, [
        [0, 1, [gold(20_000), of(1001, 5)]],
        [600, 2, [diamonds(60), of(1002, 10), gold(30_000)]],
        [1_200, 2, [diamonds(120), of(1021, 5), of(1011, 20)]],
        [3_000, 3, [diamonds(300), of(1102, 2), of(1022, 1)]],
        [6_800, 3, [diamonds(680), of(1102, 4), gold(300_000)]],
      ]),
      ...festive,
    ],
    rechargeWeekly: offers('rechargeWeekly', ['每周礼包', 'Weekly pack'], 103, [
      [0, 1, [of(1101, 5), gold(50_000)]],
      [3_000, 2, [diamonds(300), of(1102, 3), of(1022, 2)]],
      [9_800, 2, [diamonds(980), of(1103, 1), of(1023, 1)]],
      [19_800, 1, [diamonds(1_980), of(1103, 3), of(1062, 1)]],
    ]),
    rechargeMonthly: offers('rechargeMonthly', ['每月礼包', 'Monthly pack'], 104, [
      [0, 1, [of(1102, 1), gold(100_000)]],
      [9_800, 2, [diamonds(980), of(1102, 10), of(1061, 2)]],
      [32_800, 2, [diamonds(3_280), of(1103, 5), of(2104, 1)]],
    ]),
    rechargeShop: offers(
      'rechargeShop',
      ['星钻补给', 'Diamonds'],
      101,
      [600, 3_000, 6_800, 12_800, 32_800, 64_800].map((price): Pack => [price, 99, [diamonds(price / 10)]]),
    ),
    rechargeOpen: newRole,
    moneyShop: offers('moneyShop', ['特惠', 'Offer'], 101, [
      [600, 99, [of(1101, 10)]],
      [3_000, 99, [of(1102, 8)]],
    ]),
  },

  texts: {
    庆典礼包: ['庆典礼包', 'Festival packs'],
    ...texts,
    ...Object.fromEntries(TABS.map((name, i) => [`recharge_tab_${i + 1}`, name])),
    ...Object.fromEntries(KINDS.map(([table, name]) => [`recharge_${table}`, name])),
    '3_rechargeGift9': ['{0}天{1}小时后刷新', 'New in {0}d {1}h'],
    '3_rechargeGift10': ['{0}小时{1}分后刷新', 'New in {0}h {1}m'],
    '3_rechargeGift11': ['{0}分{1}秒后刷新', 'New in {0}m {1}s'],
    '5_rechargeOpen1': ['剩余 {0}天{1}小时', '{0}d {1}h left'],
    '5_rechargeOpen2': ['剩余 {0}小时{1}分', '{0}h {1}m left'],
    '5_rechargeOpen3': ['剩余 {0}分{1}秒', '{0}m {1}s left'],
  },

  codes: { [NOTHING_LEFT]: ['已经领取过了', 'You have claimed this already'] },
});

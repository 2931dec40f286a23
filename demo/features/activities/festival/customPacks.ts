import { ActivityTag, ActivityType } from '@/timed/activityTypes';
import { int, oneOf, optional, orNull, takes } from '../../../args';
import { feature, refuse } from '../../../feature';
import { DIAMOND, GOLD, type Player } from '../../../player';
import { product } from '../../economy/pay';
import { activity, progress } from '../activities';
import type { Reward } from '../activityTasks';
import { FESTIVAL_COIN } from './coins';

/*
 * Packs of festivals in which players choose some of the items.
 */

const NOT_NOW = 21_081;

const growth: readonly Reward[] = [
  { id: 1002, num: 20 },
  { id: 1012, num: 15 },
  { id: 1022, num: 2 },
  { id: GOLD, num: 150_000 },
];
const tickets: readonly Reward[] = [
  { id: 1102, num: 2 },
  { id: 1103, num: 1 },
  { id: FESTIVAL_COIN, num: 10 },
];
const rare: readonly Reward[] = [
  { id: 1023, num: 1 },
  { id: 1014, num: 2 },
  { id: 1004, num: 5 },
];

const packs: readonly (readonly [
  price: number,
  diamonds: number,
  limit: number,
  fixed: Reward | undefined,
  ...slots: (readonly Reward[])[],
])[] = [
  [0, 0, 1, undefined, growth],
  [0, 300, 3, { id: FESTIVAL_COIN, num: 5 }, growth, growth],
  [3_000, 0, 2, { id: DIAMOND, num: 300 }, growth, tickets],
  [9_800, 0, 2, { id: DIAMOND, num: 980 }, growth, tickets, rare],
];

type Chosen = { [packId: string]: Reward[] };
const chosenOf = new WeakMap<Player, Chosen>();

/** Each festival has products of its own: a purchase counts there. */
function customPacks(tag: ActivityTag, name: string) {
  const activityId = ActivityType.newyearsSet * 100 + tag;
  const give = (player: Player, packId: number): readonly Reward[] => {
    progress(player, ActivityType.newyearsSet, activityId, ({ exchangeMap = {} }) => ({
      exchangeMap: { [packId]: (exchangeMap[packId] ?? 0) + 1 },
    }));
    return chosenOf.get(player)?.[`${tag}-${packId}`] ?? [];
  };
  activity(
    { activityId, type: ActivityType.newyearsSet, tag, name, dataList: { sum: tag }, today: { exchangeMap: { 1: 0 } } },
    takes(
      {
        giftId: int,
        mode: oneOf(1, 2),
        item1Index: optional(orNull(int)),
        item2Index: optional(orNull(int)),
        item3Index: optional(orNull(int)),
      },
      (player, { giftId, mode, ...indexes }, { exchangeMap = {} }) => {
        const [, cost, limit, fixed, ...slots] = packs[giftId - 1] ?? refuse(NOT_NOW);
        if ((exchangeMap[giftId] ?? 0) >= limit) refuse(NOT_NOW);
        if (mode === 2) {
          if (!cost || !chosenOf.get(player)?.[`${tag}-${giftId}`]) refuse(NOT_NOW);
          player.spend([{ id: DIAMOND, num: cost }]);
          return { rewardArr: player.gain(give(player, giftId)) };
        }
        const picks = [indexes.item1Index, indexes.item2Index, indexes.item3Index];
        const items = slots.map((slot, i) => slot[picks[i] ?? -1] ?? refuse(NOT_NOW));
        chosenOf.set(player, {
          ...chosenOf.get(player),
          [`${tag}-${giftId}`]: [...(fixed ? [fixed] : []), ...items],
        });
        return {};
      },
    ),
  );
  return packs.map(([price, cost, limit, fixed, ...slots], i) => ({
    id: tag,
    pack_id: i + 1,
    pay_id: product({ price, bought: (player) => give(player, i + 1) }),
    fix_item: fixed ? [fixed] : '',
    custom_item_1: [...(slots[0] ?? [])],
    custom_item_2: slots[1] ? [...slots[1]] : '',
    custom_item_3: slots[2] ? [...slots[2]] : '',
    limit,
    limit_type: i === 0 ? 1 : '',
    pay_type: cost ? 1 : '',
    dia_cost: cost ? [{ id: DIAMOND, num: cost }] : '',
  }));
}

const rows = (
  [
    [ActivityTag.BlackFive, '自选特惠'],
    [ActivityTag.dragonBoatFestival, '端午自选'],
    [ActivityTag.halloween, '万圣自选'],
    [ActivityTag.lanternFestival, '元宵自选'],
    [ActivityTag.newyears, '元旦自选'],
    [ActivityTag.springFestival, '新春自选'],
    [ActivityTag.qixi, '七夕自选'],
    [ActivityTag.springOuting, '踏青自选'],
    [ActivityTag.labourDay, '劳动节自选'],
  ] as const
).flatMap(([tag, name]) => customPacks(tag, name));

export default feature({
  tables: { event_custom_pack: rows },
  codes: { [NOT_NOW]: ['现在无法购买', 'You cannot buy this now'] },
  texts: {
    '1_cardChipCompound_10019': ['确定', 'Confirm'],
    '7_activity92': ['选择奖励', 'Choose your items'],
    '7_activity93': ['为每个位置选择一件物品', 'One item for each place'],
    '7_activity97': ['￥{0}自选', 'Your ￥{0} choice'],
    '7_labourday2': ['￥{0}礼包', 'The ￥{0} pack'],
    '7_activity95': ['限购{0}次（{1}）', 'Limit {0} ({1})'],
    '7_labourday6': ['每日限购{0}次（{1}）', '{0} a day ({1})'],
  },
});

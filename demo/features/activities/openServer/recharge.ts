/*
 * Sells seven packs and hands out an eighth for free after enough purchases. The table makes one
 * product for each pack, and its purchase callback goes through count into the activity's state,
 * which the claim handler then reads. Bought packs and the free claim are noted in the same
 * dayRecord, the packs as 1 to 7 and the free one as 8.
 */
import { ActivityTag, ActivityType } from '@/timed/activityTypes';
import { takes } from '../../../args';
import { feature, refuse } from '../../../feature';
import { DIAMOND, GOLD, type Player } from '../../../player';
import { product } from '../../economy/pay';
import { activity, progress } from '../activities';
import type { Reward } from '../activityTasks';
import { WHEEL_TICKET } from '../draws/items';

/*
 * The packs that a new server sells, one for each day, and the free one for who has bought five.
 */

const NOT_NOW = 22_161;
/**
 * Compared with payCount in the claim, and also given as the day of the free pack's row in the
 * table.
 */
const NEEDED = 5;

/** All of them together hold as many tickets as the wheel takes for all its prizes. */
const packs: readonly (readonly [price: number, reward: readonly Reward[]])[] = (
  [
    [100, 60, { id: GOLD, num: 20_000 }],
    [600, 120, { id: 1002, num: 10 }],
    [600, 120, { id: 1022, num: 3 }],
    [1_200, 300, { id: 1102, num: 1 }],
    [1_200, 300, { id: 1014, num: 2 }],
    [3_000, 800, { id: 1103, num: 1 }],
    [3_000, 800, { id: 1023, num: 2 }],
  ] as const
).map(([price, diamonds, more], i) => [
  price,
  [{ id: DIAMOND, num: diamonds }, more, { id: WHEEL_TICKET, num: 4 + i }],
]);
/**
 * One past the last pack, so its entry in dayRecord cannot be taken for that of a pack. Adding a
 * pack moves it.
 */
const FREE = packs.length + 1;
const free: readonly Reward[] = [{ id: 1103, num: 2 }];

const activityId = activity(
  {
    type: ActivityType.openServerRecharge,
    tag: ActivityTag.limitTimeOpenServerActivity,
    name: 'openServerRecharge_title',
    lasts: 7,
    dataList: { sum: 1 },
    state: { payCount: 0, dayRecord: [] },
    due: [{}],
  },
  takes({}, (player, _args, { payCount = 0, dayRecord = [] }) => {
    // FREE enters dayRecord with the claim itself, which is what makes a second claim fail.
    if (payCount < NEEDED || dayRecord.includes(FREE)) refuse(NOT_NOW);
    return { state: { dayRecord: [...dayRecord, FREE] }, rewards: player.gain(free) };
  }),
);

/**
 * Runs when a pack is paid for. It only keeps the record: the pack's contents are handed to the
 * product as its rewards.
 */
function count(player: Player, pack: number): void {
  // The Set keeps a pack from being listed twice, while payCount rises with each purchase: packs
  // 1, 3 and 3 again give a payCount of 3 and a dayRecord of [1, 3].
  progress(player, ActivityType.openServerRecharge, activityId, ({ payCount = 0, dayRecord = [] }) => ({
    payCount: payCount + 1,
    dayRecord: [...new Set([...dayRecord, pack])],
  }));
}

export default feature({
  tables: {
    eventOpenDailyCharge: [
      ...packs.map(([price, reward], i) => ({
        id: 1,
        indi_id: i + 1,
        type: 1,
        day: i + 1,
        pay: [product({ price, rewards: reward, bought: (player) => count(player, i + 1) })],
        reward: [...reward],
      })),
      { id: 1, indi_id: FREE, type: 2, day: NEEDED, pay: '', reward: [...free] },
    ],
    eventOpenDailyChargeConfig: [{ id: 1, open_server: '' }],
  },
  codes: { [NOT_NOW]: ['现在无法领取', 'You cannot have this now'] },
  texts: {
    '8_dailySavings_1': ['第{0}天', 'Day {0}'],
  },
});

/*
 * Pays a reward for each of seven levels while fewer than its limit have taken it, where the
 * number of other takers is calculated from their levels and not recorded. One handler answers
 * both the query for the counts and the claim, and both go through takenByOthers, so what is shown
 * and what is checked agree. A step's id is its position in STEPS plus one, in the arguments, the
 * state and the table alike.
 */
import { ActivityTag, ActivityType } from '@/timed/activityTypes';
import { int, oneOf, optional, takes } from '../../../args';
import { feature, refuse } from '../../../feature';
import { PLAYERS } from '../../../others';
import { DIAMOND, GOLD, type Player } from '../../../player';
import { numbered } from '../../../unclaimed';
import { activity } from '../activities';
import type { Reward } from '../activityTasks';

/*
 * The levels that a new server rewards, as long as there is something left.
 */

const NOT_NOW = 22_160;

/** Level, how many players can claim it, and what it brings. */
const STEPS: readonly (readonly [lv: number, limit: number, reward: readonly Reward[]])[] = [
  [3, 2000, [{ id: GOLD, num: 20_000 }]],
  [
    5,
    1500,
    [
      { id: 1001, num: 20 },
      { id: DIAMOND, num: 50 },
    ],
  ],
  [
    10,
    1000,
    [
      { id: 1002, num: 10 },
      { id: DIAMOND, num: 80 },
    ],
  ],
  [
    20,
    400,
    [
      { id: 1102, num: 1 },
      { id: DIAMOND, num: 100 },
    ],
  ],
  [
    30,
    300,
    [
      { id: 1022, num: 5 },
      { id: DIAMOND, num: 150 },
    ],
  ],
  [
    50,
    100,
    [
      { id: 1103, num: 1 },
      { id: DIAMOND, num: 300 },
    ],
  ],
  [
    70,
    20,
    [
      { id: 1023, num: 3 },
      { id: DIAMOND, num: 800 },
    ],
  ],
];

/** How many others of the player's server have claimed it: nobody there is further than its strongest. */
function takenByOthers({ gameId }: Player, [lv, limit]: (typeof STEPS)[number]): number {
  const mates = PLAYERS.filter((one) => one.gameId === Number(gameId));
  // With nobody else on the server top is 0, and since the lowest step is level 3, the result is
  // then 0 for all steps.
  const top = Math.max(0, ...mates.map(({ level }) => level));
  // The count falls with the square of how close the level is to the top. If the strongest is at
  // 99, level 20 gives 1000 * 0.8² = 640, cut to its limit of 400, so that step is gone. If the
  // strongest is at 30, level 10 gives 459 of 1000 and is still open.
  return Math.min(limit, Math.round(1_000 * Math.max(0, 1 - lv / (top + 1)) ** 2));
}

activity(
  {
    type: ActivityType.openServerLvUp,
    tag: ActivityTag.limitTimeOpenServerActivity,
    name: 'openServerLvUp_title',
    lasts: 7,
    state: { exchangeArr: [] },
    due: numbered('id', STEPS),
  },
  takes({ id: int, get: optional(oneOf(1)) }, (player, { id, get }, { exchangeArr = [] }) => {
    if (get) {
      // The player's own claim is added only to the count that is shown. The check further down
      // compares just the others with the limit, as a repeated claim is refused by exchangeArr.
      const counts = STEPS.map((step, i) => [i + 1, takenByOthers(player, step) + Number(exchangeArr.includes(i + 1))]);
      return { openServerLevelUpData: Object.fromEntries(counts) };
    }
    // An id of 0 or one past the last step finds no entry and is refused here.
    const step = STEPS[id - 1] ?? refuse(NOT_NOW);
    const [lv, limit, reward] = step;
    const isGone = takenByOthers(player, step) >= limit;
    if (player.data.userData.level < lv || exchangeArr.includes(id) || isGone) refuse(NOT_NOW);
    return { state: { exchangeArr: [...exchangeArr, id] }, rewards: player.gain(reward) };
  }),
);

export default feature({
  tables: {
    activityOpenServerLvUp: STEPS.map(([lv, limit, reward], i) => ({ id: i + 1, lv, limit, reward: [...reward] })),
  },
  codes: { [NOT_NOW]: ['现在无法领取', 'You cannot claim this now'] },
  texts: {
    '9_activity_8': ['指挥官达到{0}级 ({1}/{2})', 'Reach level {0} ({1}/{2})'],
    '9_activity_9': ['剩余 {0} 份', '{0} left'],
  },
});

/*
 * Registers an activity whose one handler serves four modes: a draw, a reset, a pack purchase and
 * a task claim. A draw works out from two maps in the state which places of the two reward lists
 * are still open, takes the keys, picks a place and returns just the changed part of the state
 * with the gain. The reward lists, task rows and packs feed both the handler and the exported
 * tables, so what is listed and what is paid out share one source.
 */
import { sample } from 'es-toolkit';
import { ActivityTag, ActivityType } from '@/timed/activityTypes';
import { count, int, oneOf, optional, shape, takes } from '../../../args';
import { Deed } from '../../../deeds';
import { feature, refuse } from '../../../feature';
import { EMPTIED } from '../../../merge';
import { DIAMOND, GOLD } from '../../../player';
import { numbered } from '../../../unclaimed';
import { activity } from '../activities';
import { claims, progressOf, type Reward, type Step, untouched } from '../activityTasks';
import { CIPHER_KEY } from './items';
import { packsWith } from './packs';

/*
 * The decipher wheel: seven rewards, and a way to ten better ones. Each can be won once; then the wheel begins anew.
 */

const NOT_NOW = 22_140;
const KEYS = 2;

const triples = (rewards: readonly Reward[]) => rewards.map(({ id, num }) => [1, id, num] as const);
/**
 * A reward's index is its place and also its key in innerRewardMap, so reordering rows would
 * change which rewards count as won in a stored state.
 */
const inner: readonly Reward[] = [
  { id: GOLD, num: 20_000 },
  { id: 1001, num: 20 },
  { id: 1002, num: 8 },
  { id: DIAMOND, num: 30 },
  { id: 1012, num: 5 },
  { id: 1003, num: 3 },
  { id: GOLD, num: 50_000 },
];
const outer: readonly Reward[] = [
  { id: 23406, num: 1 },
  { id: 1102, num: 1 },
  { id: 1014, num: 2 },
  { id: DIAMOND, num: 200 },
  { id: 1022, num: 5 },
  { id: 1102, num: 2 },
  { id: 1013, num: 3 },
  { id: DIAMOND, num: 300 },
  { id: 1103, num: 1 },
  { id: 1023, num: 1 },
];

/**
 * Read by position: the leading entries serve as a Step, then come the daily flag at index 4, the
 * deed and two texts. A task's id is its row index plus one.
 */
const tasks: readonly (readonly [...Step, daily: boolean, follows: Deed, cn: string, en: string])[] = [
  [3, 3, [{ id: CIPHER_KEY, num: 2 }], false, true, Deed.recruit, '招募机体{1}次', 'Recruit {1} units'],
  [5, 2, [{ id: CIPHER_KEY, num: 3 }], false, true, Deed.arenaFight, '挑战竞技场{1}次', 'Fight in the arena {1} times'],
  [20, 12, [{ id: CIPHER_KEY, num: 8 }], false, false, Deed.raise, '将机体提升{1}级', 'Raise units by {1} levels'],
];
const steps = tasks as unknown as readonly Step[];
/**
 * Claims go through the handler below, so the 4 here has to match its branch for claims.
 */
const claimsOf = numbered('taskId', steps).map((mode2Args) => ({ mode: 4, mode2Args }));
/**
 * Ids count from 1: with the first two rows daily this is [1, 2]. Lookups in claimsOf take the 1
 * off again.
 */
const everyDay = tasks.flatMap(([, , , , isDaily], i) => (isDaily ? [i + 1] : []));
const packs = packsWith(ActivityType.decipherActivity, CIPHER_KEY, NOT_NOW);

/**
 * A place missing from the map counts as open: inner with { 1: 1 } leaves 0, 2, 3, 4, 5 and 6.
 */
const leftOf = (rewards: readonly Reward[], won: Record<string, number>): number[] =>
  rewards.map((_, i) => i).filter((i) => !won[i]);
const pick = (places: readonly number[]): number => sample(places);

activity(
  {
    type: ActivityType.decipherActivity,
    tag: ActivityTag.limitTimeActivity,
    name: 'decipher_title',
    dataList: { sum: 1 },
    tasks: tasks.map(([goal, , , , , follows]) => ({ follows, goal })),
    state: {
      innerRewardMap: { 1: 1 },
      outerRewardMap: { 4: 1 },
      rewardIndex: 1,
      drawType: 0,
      buyLimitMap: {},
      ...progressOf(steps),
    },
    today: untouched(everyDay),
    due: claimsOf,
    dueToday: everyDay.map((taskId) => claimsOf[taskId - 1]),
  },
  takes(
    {
      mode: oneOf(1, 2, 3, 4),
      num: optional(count),
      type: optional(oneOf(3)),
      order: optional(int),
      mode2Args: optional(shape({ taskId: int })),
    },
    (player, { mode, num = 1, order = 0, mode2Args }, state) => {
      const { innerRewardMap = {}, outerRewardMap = {} } = state;
      if (mode === 3) return packs.buy(player, order, num, state);
      if (mode === 4) return claims(steps).handle(player, mode2Args as never, state);
      if (mode === 2) {
        // A reset needs outer place 0 to be won, whatever else is still open.
        if (!outerRewardMap[0]) refuse(NOT_NOW);
        return { state: { innerRewardMap: EMPTIED, outerRewardMap: EMPTIED, rewardIndex: -1, drawType: 0 } };
      }
      // Taken before the draw, so the counts below still include the place about to be won.
      const left = [leftOf(inner, innerRewardMap), leftOf(outer, outerRewardMap)] as const;
      player.spend([{ id: CIPHER_KEY, num: KEYS }]);
      // An exhausted inner list forces the outer one, and an exhausted outer list rules it out.
      // With both open, the outer one comes up 35 times in 100. Either way the chosen list has a
      // place left for pick.
      const isOuter = left[0].length === 0 || (left[1].length > 0 && Math.random() < 0.35);
      const place = pick(left[isOuter ? 1 : 0]);
      const reward = (isOuter ? outer : inner)[place];
      const stop = { rewardIndex: place, drawType: isOuter ? 1 : 0 };
      // A single open place in total is the one being drawn now. Both maps are then cleared
      // instead of marked, so the next draw finds places again.
      const isLast = left[0].length + left[1].length === 1;
      // Just the new mark is returned, so earlier marks depend on the result being merged into the
      // state; clearing therefore takes EMPTIED.
      const won = isLast
        ? { innerRewardMap: EMPTIED, outerRewardMap: EMPTIED }
        : isOuter
          ? { outerRewardMap: { [place]: 1 } }
          : { innerRewardMap: { [place]: 1 } };
      return { state: { ...stop, ...won }, rewardArr: player.gain([reward]) };
    },
  ),
);

/**
 * Row index i ties a task to its quest_id, its text key and its target_ui, so a fourth task needs
 * a fourth entry there too.
 */
export default feature({
  tables: {
    event_crack: [
      {
        id: 1,
        draw_cost: [{ id: CIPHER_KEY, num: KEYS }],
        inner_reward: triples(inner),
        outer_reward: triples(outer),
      },
    ],
    event_crack_pack: packs.rows.map((row) => ({ id: 1, ...row })),
    event_crack_quest: tasks.map(([quest_num, , reward, , daily], i) => ({
      id: 1,
      quest_id: i + 1,
      quest_type: 1,
      quest_num,
      reward: [...reward],
      text: `decipherTask_${i + 1}`,
      cycle_type: daily ? 1 : 2,
      target_ui: [10, 11, 12][i],
    })),
  },

  codes: { [NOT_NOW]: ['现在无法进行', 'You cannot do this now'] },

  texts: {
    ...Object.fromEntries(tasks.map(([, , , , , , cn, en], i) => [`decipherTask_${i + 1}`, [cn, en]])),
    event_575_help_tip_1: ['奖励已全部获得，转盘已重置', 'You have won everything: the wheel has been reset'],
    '7_activity174': ['每日任务', 'Daily task'],
    '3_taskPrefab1': ['活动任务', 'Event task'],
    '11_activity215': ['获得大奖后才能重置', 'Win the grand prize first'],
    '11_activity219': ['重置后所有奖励重新开放，是否重置？', 'All rewards come back. Reset the wheel?'],
  },
});

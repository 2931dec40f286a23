/*
 * Registers goals that are claimed one by one, an activity for more production, and rewards mailed
 * when a unit reaches stars 4 to 6. The star rewards come in a free and a paid kind; both go out
 * through one function, called when a unit is raised and when a player pays. It keeps sets of the
 * stars handled for each kind, so that no reward is mailed twice in the time these sets are kept
 * for.
 */
import { joinEqual } from '@/bag/ItemAmount';
import { ActivityTag, ActivityType } from '@/timed/activityTypes';
import { int, takes } from '../../args';
import { feature, refuse } from '../../feature';
import { keptFor } from '../../periods';
import { DIAMOND, GOLD, type ItemAmount, type Player } from '../../player';
import { isInForce } from '../../privileges';
import { numbered } from '../../unclaimed';
import { whenPaid } from '../economy/pay';
import { sendFromEvent } from '../social/mail';
import { whenRaised } from '../units/units';
import { activity, runsOf } from './activities';
import type { Reward } from './activityTasks';

/*
 * Activities around a new unit: goals that bring it, what its stars bring, and more production.
 */

const NOT_MET = 20009;

const PREMIUM = 7;

/**
 * The number claimed is how many goals the player has claimed already, which only the last goal
 * looks at.
 */
type IsMet = (player: Player, value: number, claimed: number) => boolean;
const goals: readonly (readonly [value: number, reward: Reward, cn: string, en: string, isMet: IsMet])[] = [
  [
    10_510,
    { id: 1102, num: 3 },
    '通关主线5-10',
    'Clear stage 5-10',
    ({ data }, stage) => data.userData.threadData.threadId! > stage,
  ],
  [
    3,
    { id: DIAMOND, num: 200 },
    '累计登录3天',
    'Log in on 3 days',
    ({ data }, days) => Number(data.userData.loginDayCount) >= days,
  ],
  [1, { id: 1023, num: 1 }, '激活尊享月卡', 'Activate the Premium card', (player) => isInForce(player, PREMIUM)],
  [
    3,
    { id: 23401, num: 1 },
    '完成以上全部目标',
    'Reach all of these goals',
    (_player, others, claimed) => claimed === others,
  ],
];

activity(
  {
    type: ActivityType.limitTimeHero,
    tag: ActivityTag.limitTimeActivity,
    name: '限时机体',
    state: { exchangeArr: [] },
    due: numbered('id', goals),
  },
  takes({ id: int }, (player, { id }, { exchangeArr = [] }) => {
    const [value, reward, , , isMet] = goals[id - 1] ?? refuse(NOT_MET);
    // The last goal needs 3 claimed goals. As a goal already in the list is refused first, those 3
    // are the other ones.
    if (exchangeArr.includes(id) || !isMet(player, value, exchangeArr.length)) refuse(NOT_MET);
    return { state: { exchangeArr: [...exchangeArr, id] }, rewards: player.gain([reward]) };
  }),
);

activity({ type: ActivityType.limitTimeProduce, tag: ActivityTag.limitTimeActivity, name: '限时增产' });

const [PERMIT, PARTS, FUEL, ENERGY] = [29905, 10020, 25, 4];

/** What stations produce more of, in an hour: the event is always on. */
export const MORE_PRODUCED: readonly ItemAmount[] = [
  ...[PERMIT, PARTS, FUEL].map((id) => ({ id, num: 1 })),
  { id: GOLD, num: 3_000 },
  { id: DIAMOND, num: 2 },
  { id: ENERGY, num: 200 },
];

/** What comes by mail when a unit first reaches a star: for all, and more for those who have topped up. */
const [FREE, PAID] = [1, 2] as const;
/**
 * For star 4 that is 200,000 gold for everyone, and 400 diamonds and 4 of item 1102 for those who
 * have paid.
 */
const rewards = [4, 5, 6].flatMap((start) => [
  { start, type: FREE, id: GOLD, num: 50_000 * start },
  { start, type: PAID, id: DIAMOND, num: 100 * start },
  { start, type: PAID, id: 1102, num: start },
]);

const STARS = '升星有礼';
const stars = activity({
  type: ActivityType.limitTimeUpStar,
  tag: ActivityTag.limitTimeActivity,
  name: STARS,
  ...({ rewards } as object),
});

/** The stars whose rewards have come, by their kind. */
const come = keptFor(runsOf(stars), () => ({ [FREE]: new Set<number>(), [PAID]: new Set<number>() }));

/**
 * Sends what is due for the given stars in one mail, or no mail if nothing is. A star is marked
 * even if it has no reward, such as 3. For players who have not paid, only the free kind is looked
 * at, so the paid kind stays unmarked and can follow later.
 */
function bring(player: Player, reached: Iterable<number>): void {
  const kinds = player.data.userData.payTotalAmount ? ([FREE, PAID] as const) : ([FREE] as const);
  const due = [...reached].flatMap((star) =>
    kinds.flatMap((kind) => {
      if (come(player)[kind].has(star)) return [];
      come(player)[kind].add(star);
      return rewards.filter(({ start, type }) => start === star && type === kind);
    }),
  );
  const items = due.map(({ id, num }) => ({ id, num }));
  if (items.length > 0) sendFromEvent(player, STARS, joinEqual(items));
}

whenRaised.push((player, star) => bring(player, [star]));
// The free set doubles as the list of stars reached so far: its free rewards are skipped as
// already sent, and the paid ones go out. payTotalAmount must be raised before this runs, or the
// first payment would bring nothing.
whenPaid((player) => bring(player, come(player)[FREE]));

export default feature({
  tables: {
    activityLimitHero: goals.map(([value, reward], i) => ({
      id: i + 1,
      taskType: i + 1,
      value,
      text: `limitTimeHero_${i + 1}`,
      reward: [reward],
    })),
  },

  codes: { [NOT_MET]: ['目标尚未达成', 'This goal is not reached yet'] },

  texts: {
    ...Object.fromEntries(goals.map(([, , cn, en], i) => [`limitTimeHero_${i + 1}`, [cn, en] as const])),
  },
});

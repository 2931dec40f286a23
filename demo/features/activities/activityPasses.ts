import { range } from 'es-toolkit';
import { ActivityTag, ActivityType } from '@/timed/activityTypes';
import { count, oneOf, optional, shape, takes } from '../../args';
import { Deed } from '../../deeds';
import { feature, refuse } from '../../feature';
import { materials } from '../../materials';
import { hasTurned, weekly } from '../../periods';
import { DIAMOND, diamonds, gold, type ItemAmount, type Player } from '../../player';
import { Way } from '../../sources';
import { mailEach } from '../../unclaimed';
import { pointsItem } from '../economy/battlePasses';
import { product } from '../economy/pay';
import { beginAnew, tasks } from '../economy/tasks';
import { activity, runsOf, todayIn } from './activities';

/*
 * Passes that last as long as an activity: one with levels, and two that give something every day.
 */

const CLOSED = 19002;
const POINTS = 1904;
const KIND = 31;

// ---- With levels

const STEP = 100;
const LEVELS = 12;
const freeOf = (level: number): ItemAmount[] => [level % 2 ? gold(20_000 * level) : { id: 1003, num: 4 * level }];
const paidOf = (level: number): ItemAmount[] => [diamonds(50 + 10 * level), { id: 1061, num: 1 }];

const stuff = materials(
  ['提升远征战令的等级。', 'Raises the level of the expedition pass.'],
  [pointsItem(POINTS)],
  [Way.campaign],
);
const points = (num: number): ItemAmount[] => [{ id: POINTS, num }];

/** The first one begins anew each day, the others each week. */
const duties = tasks([
  [19301, KIND, Deed.fight, 10, '今日完成10次战斗', 'Fight 10 battles today', points(25), 2, 10],
  [19302, KIND, Deed.recruit, 5, '本周进行5次招募', 'Recruit 5 times this week', points(80), 10, 5],
  [19303, KIND, Deed.login, 3, '本周登录3天', 'Log in on 3 days this week', points(60), 0, true],
]);

const PASS = ActivityType.activityPass * 10;
const KEY = `${ActivityType.activityPass}-${PASS}`;
type PassState = { level: number; exp: number; status: number; weeklyExp: number; exchangeArr: number[] } & {
  exchangeArr2: number[];
};
const passOf = ({ data }: Player) => (data.userData.activityData as Record<string, PassState>)[KEY];

const raise = (exp: number) => ({ exp, level: Math.min(LEVELS, Math.floor(exp / STEP)) });

const line = product({
  price: 12_800,
  bought: (player) => player.changeUser({ activityData: { [KEY]: { status: 1, weeklyExp: 0 } } }),
});

mailEach(
  weekly,
  'game.activityHandler.handle',
  [{ type: ActivityType.activityPass, args: { activityId: PASS, buyExp: 1 } }],
  (player) => {
    const { on } = runsOf(PASS);
    if (on(player.day, player) === on(player.present + 1, player)) {
      player.changeUser({ activityData: { [KEY]: { weeklyExp: 0 } } });
    }
  },
);

activity(
  {
    activityId: PASS,
    type: ActivityType.activityPass,
    tag: ActivityTag.limitTimeActivity,
    name: '远征战令',
    missions: duties.ids,
    due: [{ buyExp: 1 }, {}],
    lasts: 28,
    state: { ...raise(430), status: 0, weeklyExp: 0, exchangeArr: [1, 2], exchangeArr2: [] },
  },
  takes({ buyExp: optional(oneOf(1)), buyLevel: optional(count) }, (player, { buyExp, buyLevel }) => {
    const { exp, level, status, weeklyExp, exchangeArr, exchangeArr2 } = passOf(player);
    if (buyExp) {
      if (!status || weeklyExp) refuse(CLOSED);
      const state = { ...raise(exp + STEP), weeklyExp: 1 };
      return { state, activityData: { ...passOf(player), ...state } };
    }
    if (buyLevel) {
      player.spend([diamonds(80 * buyLevel)]);
      return { state: raise(exp + STEP * buyLevel) };
    }
    const reached = Array.from({ length: level }, (_, i) => i + 1);
    const free = reached.filter((own) => !exchangeArr.includes(own));
    const paid = status ? reached.filter((own) => !exchangeArr2.includes(own)) : [];
    const state = { exchangeArr: [...exchangeArr, ...free], exchangeArr2: [...exchangeArr2, ...paid] };
    return {
      state,
      activityData: { ...passOf(player), ...state },
      rewards: player.gain([...free.flatMap(freeOf), ...paid.flatMap(paidOf)]),
    };
  }),
);

// ---- With days

const DAYS = 10;
/** 0 is sold for money, 1 for diamonds; 2 is free. */
type PayType = 0 | 1 | 2;
/** Nobody gets back more diamonds than they paid. */
const GIFTS: Record<PayType, (day: number) => ItemAmount> = {
  0: (day) => diamonds(30 + 10 * day),
  1: (day) => ({ id: 1022, num: day }),
  2: (day) => gold(20_000 * day),
};

function dayPass(
  activityId: number,
  name: string,
  payTypes: readonly PayType[],
  styleType: number,
  tag = ActivityTag.limitTimeActivity,
) {
  const buy = (player: Player, type: number): void =>
    player.changeUser({
      activityData: { [`${ActivityType.limitWarOrder}-${activityId}`]: { buyStatusMap: { [type]: 1 } } },
    });
  activity(
    {
      activityId,
      type: ActivityType.limitWarOrder,
      tag,
      name,
      styleType,
      since: 3,
      lasts: DAYS,
      dataList: { sum: activityId },
      state: { buyStatusMap: {}, receiveStatusMap: { '1_1': 1 } },
      due: [{}],
      isPaid: ({ buyStatusMap = {} }) => Object.values(buyStatusMap).some(Boolean),
    },
    takes(
      { mode: optional(oneOf(1, 2)), mode1Args: optional(shape({ buyType: oneOf(1, 2) })) },
      (player, { mode, mode1Args }, { buyStatusMap = {}, receiveStatusMap = {} }) => {
        if (mode === 1) {
          player.spend([diamonds(500)]);
          return { state: { buyStatusMap: { [mode1Args!.buyType + payTypes.length - 2]: 1 } } };
        }
        const owned = payTypes.map((pay, i) => pay === 2 || Boolean(buyStatusMap[i + 1]));
        const today = todayIn(player, activityId);
        const due = range(1, Math.min(DAYS, today) + 1).flatMap((day) =>
          owned.flatMap((isOwned, i) => (isOwned && !receiveStatusMap[`${i + 1}_${day}`] ? [{ day, tier: i }] : [])),
        );
        return {
          state: { receiveStatusMap: Object.fromEntries(due.map(({ day, tier }) => [`${tier + 1}_${day}`, 1])) },
          rewardArr: player.gain(due.map(({ day, tier }) => GIFTS[payTypes[tier]](day))),
        };
      },
    ),
  );
  const tiers = payTypes.map((pay_type, i) => ({
    id: activityId,
    type: i + 1,
    pay_type,
    cost_item: pay_type === 1 ? [{ id: DIAMOND, num: 500 }] : [],
    pay: pay_type === 0 ? product({ price: 3_000, bought: (player) => buy(player, i + 1) }) : 0,
  }));
  const days = range(1, DAYS + 1).map((day) => {
    const [reward_1 = [], reward_2 = [], reward_3 = []] = payTypes.map((pay) => [{ ...GIFTS[pay](day) }]);
    return { id: activityId, day, reward_1, reward_2, reward_3 };
  });
  return { tiers, days };
}

const dayPasses = [
  dayPass(5420, '周年战令', [2, 0], 0),
  dayPass(5421, '每日补给令', [2, 1, 0], 2),
  dayPass(5422, '周年庆典令', [2, 0], 0, ActivityTag.Anniversary),
];

export default feature({
  newDay: (player) => beginAnew(player, hasTurned(player, weekly) ? duties.ids : duties.ids.slice(0, 1)),

  store(player, { id, num }) {
    if (id !== POINTS) return undefined;
    player.changeUser({ activityData: { [KEY]: raise(passOf(player).exp + num) } });
    return {};
  },

  tables: {
    item: stuff.tables.item,
    task: duties.tables.task,
    eventPassConfig: [
      {
        unlock_param_1: line,
        prior_level: 8,
        level_cost: [{ id: DIAMOND, num: 80 }],
        quest_show: duties.tables.task.map(({ id }) => id),
      },
    ],
    eventPassRewardConfig: Array.from({ length: LEVELS }, (_, i) => ({
      level: i + 1,
      needed_exp: STEP * (i + 1),
      reward_0: freeOf(i + 1),
      reward_1: paidOf(i + 1),
    })),
    event_day_pass_config: dayPasses.flatMap(({ tiers }) => tiers),
    event_day_pass: dayPasses.flatMap(({ days }) => days),
  },

  codes: { [CLOSED]: ['暂时无法领取', 'Not available yet'] },

  texts: {
    ...stuff.texts,
    ...duties.texts,
    '4_WARORDER11': ['战令等级 {0}', 'Pass level {0}'],
    '11_activity23': ['请先解锁战令', 'Unlock a tier first'],
    '1_common_3': ['暂无可领取的奖励', 'There is nothing to claim'],
  },
});

import { ActivityTag, ActivityType } from '@/timed/activityTypes';
import { int, takes } from '../../args';
import { feature, refuse } from '../../feature';
import { DIAMOND, GOLD } from '../../player';
import { activity } from './activities';
import type { Reward } from './activityTasks';

/*
 * Activities around a new unit: goals that bring it, what its stars bring, and more production.
 */

const NOT_MET = 20009;

const goals: readonly (readonly [value: number, reward: Reward, cn: string, en: string])[] = [
  [1, { id: 1102, num: 3 }, '推进主线进度', 'Go on with the campaign'],
  [3, { id: DIAMOND, num: 200 }, '累计登录3天', 'Sign in on 3 days'],
  [1, { id: 1023, num: 1 }, '激活尊享月卡', 'Activate the Premium card'],
  [3, { id: 23401, num: 1 }, '完成以上全部目标', 'Reach all of these goals'],
];

activity(
  {
    type: ActivityType.limitTimeHero,
    tag: ActivityTag.limitTimeActivity,
    name: '限时机体',
    state: { exchangeArr: [] },
  },
  takes({ id: int }, (player, { id }, { exchangeArr = [] }) => {
    const goal = goals[id - 1];
    if (!goal || exchangeArr.includes(id)) return refuse(NOT_MET);
    return { state: { exchangeArr: [...exchangeArr, id] }, rewards: player.gain([goal[1]]) };
  }),
);

activity({ type: ActivityType.limitTimeProduce, tag: ActivityTag.limitTimeActivity, name: '限时增产' });

const PRODUCED = [
  [29905, 'plan3', '生产许可', 'Production permit'],
  [10020, 'gear1', '工业零件', 'Industrial parts'],
  [25, 'fuel1', '航行燃料', 'Fuel'],
] as const;

const star = (start: number, type: 1 | 2, id: number, num: number) => ({ start, type, id, num });
const rewards = [3, 4, 5].flatMap((stars) => [
  star(stars, 1, GOLD, 50_000 * stars),
  star(stars, 2, DIAMOND, 100 * stars),
  star(stars, 2, 1102, stars),
]);

activity({
  type: ActivityType.limitTimeUpStar,
  tag: ActivityTag.limitTimeActivity,
  name: '升星有礼',
  ...({ rewards } as object),
});

export default feature({
  tables: {
    item: PRODUCED.map(([id, img], i) => ({
      id,
      name: `item_${id}`,
      text: 'limitTimeProduce_item',
      img,
      itemType: 1,
      color: 3 + i,
      useType: 0,
      bagType: 4,
      maxLimit: 0,
      sales: [],
    })),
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
    ...Object.fromEntries(PRODUCED.map(([id, , cn, en]) => [`item_${id}`, [cn, en] as const])),
    limitTimeProduce_item: ['空间站生产的资源。', 'Made by the space station.'],
    ...Object.fromEntries(goals.map(([, , cn, en], i) => [`limitTimeHero_${i + 1}`, [cn, en] as const])),
  },
});

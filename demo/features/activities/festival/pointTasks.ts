import { ActivityTag, ActivityType } from '@/timed/activityTypes';
import { count, int, optional, takes } from '../../../args';
import { Deed } from '../../../deeds';
import { feature, refuse } from '../../../feature';
import { DIAMOND, GOLD } from '../../../player';
import { activity, progress } from '../activities';
import { type Reward, untouched } from '../activityTasks';

/*
 * Tasks of festivals that bring points: for some festivals the points lead to a unit that the player wishes for.
 */

const NOT_REACHED = 21_001;
const COST: Reward = { id: DIAMOND, num: 10 };

const steps: readonly (readonly [score: number, reward: readonly Reward[]])[] = [
  [40, [{ id: GOLD, num: 30_000 }]],
  [
    80,
    [
      { id: 1002, num: 10 },
      { id: GOLD, num: 50_000 },
    ],
  ],
  [120, [{ id: DIAMOND, num: 100 }]],
  [180, [{ id: 1102, num: 2 }]],
  [
    240,
    [
      { id: 1022, num: 3 },
      { id: 1012, num: 20 },
    ],
  ],
  [320, [{ id: 1103, num: 1 }]],
];

/** The last step then brings the unit that was wished for. */
const WISHES = [20401, 20402, 21401, 22406];
/** Whoever got there and has wished for none. */
const LAST_WISH = { score: steps.at(-1)![0], heroId: WISHES[0] };

const tasks = [
  [Deed.login, 1, 1, 1, 10, '今日登录游戏 {0}/{1}', 'Log in today ({0}/{1})'],
  [Deed.campaignFight, 3, 3, 1, 10, '今日完成主线战斗 {0}/{1}', 'Campaign battles today ({0}/{1})'],
  [Deed.recruit, 2, 2, 1, 10, '今日招募机体 {0}/{1}', 'Units recruited today ({0}/{1})'],
  [Deed.raise, 20, 12, 2, 30, '提升机体等级 {0}/{1}', 'Raise the levels of units ({0}/{1})'],
  [Deed.arenaFight, 10, 10, 2, 30, '挑战竞技场 {0}/{1}次', 'Fight in the arena ({0}/{1})'],
  [Deed.bossFight, 5, 1, 2, 40, '挑战首领 {0}/{1}次', 'Fight bosses ({0}/{1})'],
  [Deed.errand, 10, 6, 2, 30, '完成派遣 {0}/{1}次', 'Finish errands ({0}/{1})'],
  [Deed.sendGift, 5, 5, 2, 20, '赠送好友礼物 {0}/{1}次', 'Send gifts to friends ({0}/{1})'],
  [Deed.mergeChip, 3, 0, 2, 40, '合成芯片 {0}/{1}次', 'Combine chips ({0}/{1})'],
  [Deed.spendDiamonds, 500, 180, 2, 40, '消费星钻 {0}/{1}', 'Spend diamonds ({0}/{1})'],
] as const;

/** The tasks of that cycle come anew with each day. */
const DAILY = 1;

const PLAIN = 1;
const WISH = 2;

function pointTasks(tag: ActivityTag, name: string, sum = PLAIN): void {
  activity(
    {
      activityId: ActivityType.christmasWish * 100 + tag,
      type: ActivityType.christmasWish,
      tag,
      name,
      dataList: { sum },
      tasks: tasks.map(([follows, goal, , , point]) => ({ follows, goal, point })),
      state: {
        point: 130,
        exchangeArr: [40],
        heroId: 0,
        taskMap: Object.fromEntries(tasks.map(([, , num], i) => [i + 1, { num, bReceive: false }])),
      },
      due: [...steps.map(([score]) => ({ score })), LAST_WISH],
      today: untouched(tasks.flatMap(([, , , cycle], i) => (cycle === DAILY ? [i + 1] : []))),
    },
    takes(
      { heroId: optional(int), score: optional(int), buyPoint: optional(count) },
      (player, { heroId = 0, score, buyPoint }, { point = 0, exchangeArr = [], heroId: wished = 0 }, activityId) => {
        if (buyPoint) {
          if (point + buyPoint > steps.at(-1)![0]) refuse(NOT_REACHED);
          player.spend([{ ...COST, num: COST.num * buyPoint }]);
          // What was paid may have finished a task, which brings points of its own.
          progress(player, ActivityType.christmasWish, activityId, ({ point = 0 }) => ({ point: point + buyPoint }));
          return {};
        }
        if (!score) {
          const canWish = WISHES.includes(heroId) && !exchangeArr.includes(LAST_WISH.score);
          return canWish ? { state: { heroId } } : refuse(NOT_REACHED);
        }
        const step = steps.find(([need]) => need === score);
        if (!step || point < score || exchangeArr.includes(score)) return refuse(NOT_REACHED);
        const isWish = sum === WISH && step === steps.at(-1);
        const unit = heroId || wished;
        if (isWish && !WISHES.includes(unit)) refuse(NOT_REACHED);
        return {
          state: { exchangeArr: [...exchangeArr, score] },
          rewards: player.gain(isWish ? [{ id: unit, num: 1 }] : step[1]),
        };
      },
    ),
  );
}

pointTasks(ActivityTag.Anniversary, '周年任务');
pointTasks(ActivityTag.dragonBoatFestival, '龙舟巡游');
pointTasks(ActivityTag.halloween, '万圣任务');
pointTasks(ActivityTag.nationalDay, '国庆任务');
pointTasks(ActivityTag.lanternFestival, '元宵任务');
pointTasks(ActivityTag.labourDay, '心愿机体', WISH);

export default feature({
  tables: {
    event_hero_order: [PLAIN, WISH].map((id) => ({
      id,
      score_needed: steps.map(([score]) => score),
      score_reward: steps.map(([, reward], i) => (id === WISH && i === steps.length - 1 ? [] : [...reward])),
      available_hero: steps.map(() => 0),
      wish_hero: id === WISH ? WISHES : [],
      level_cost: [COST],
    })),
    event_hero_quest: [PLAIN, WISH].flatMap((id) =>
      tasks.map(([, quest_num, , cycle_type, point], i) => ({
        id,
        quest_id: i + 1,
        quest_num,
        text: `festivalTask_${i + 1}`,
        point,
        cycle_type,
      })),
    ),
  },

  codes: { [NOT_REACHED]: ['尚未达到领取条件', 'You have not got that far yet'] },

  texts: {
    ...Object.fromEntries(tasks.map(([, , , , , ...text], i) => [`festivalTask_${i + 1}`, text])),
    '7_activity60': ['确定许愿{0}吗？', 'Wish for {0}?'],
    '7_activity63': ['{0}积分', '{0} points'],
    '7_activity71': ['当前积分 {0}', 'Points: {0}'],
    '7_activity96': ['请先完成选择', 'Make your choice first'],
    '7_activity129': ['{0}积分可领取', 'For {0} points'],
  },
});

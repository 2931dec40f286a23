import { mapValues } from 'es-toolkit';
import { type InteriorTask, TaskStatus } from '@/guild/core/interior';
import { int, listOf, orNull, takes, text } from '../../args';
import { Deed, tell } from '../../deeds';
import { HOUR } from '../../durations';
import { feature, refuse } from '../../feature';
import { forMembers, mailLeaving } from '../../members';
import { hasTurned, weekly } from '../../periods';
import { DIAMOND, GOLD, type ItemAmount, type Player } from '../../player';
import { refreshDay } from '../../refreshDay';
import { givenAt, Way } from '../../sources';
import { mailUnclaimed } from '../../unclaimed';
import { beginAnew, repeats, tasks } from '../economy/tasks';
import { activeOf, change, DAILY_ACTIVITY, guildOf, isInGuild, levelOf, othersIn } from './guild';

/*
 * What members do for their guild: donations, activity boxes, guild tasks and the interior's board.
 */

const DONE = 2311;
const TOO_EARLY = 2312;

const CONTRIBUTION = 6;
/** Goes to the guild. */
const GUILD_EXP = 15;

const DONATIONS = [0, 50, 100];
const donationGain = [
  { id: CONTRIBUTION, num: 100 },
  { id: GOLD, num: 20_000 },
];

/** In equal steps, as their places on the bar are. */
const BOXES = [1_000, 2_000, 3_000, 4_000, 5_000].map((need, i) => ({
  id: i + 1,
  need,
  reward: [
    { id: CONTRIBUTION, num: 50 * (i + 1) },
    { id: DIAMOND, num: 10 * (i + 1) },
  ],
}));

// The others go on until the week ends.
mailUnclaimed(
  weekly,
  'game.guildHandler.receiveGuildActive',
  BOXES.map(({ id }) => ({ idArr: [id] })),
  () => true,
);

function openBoxes(player: Player, ids: readonly number[]): { rewards: readonly ItemAmount[] } {
  const received = player.data.userData.guildActiveReceiveList as number[];
  const boxes = BOXES.filter(({ id }) => ids.includes(id) && !received.includes(id));
  if (boxes.length === 0) refuse(DONE);
  if (boxes.some(({ need }) => need > activeOf(player))) refuse(TOO_EARLY);
  player.changeUser({ guildActiveReceiveList: [...received, ...boxes.map(({ id }) => id)] });
  return { rewards: player.gain(boxes.flatMap(({ reward }) => reward)) };
}
for (const { id } of BOXES) mailLeaving((player) => openBoxes(player, [id]));

const INTERIOR_LEVELS = [
  // experience, price in alloy
  [100, 20],
  [260, 45],
  [500, 90],
] as const;

const QUESTS = [
  // hours, reward, names
  [2, [GOLD, 12_000], '清点仓库', 'Count the stores'],
  [4, [1011, 12], '检修船坞', 'Overhaul the dock'],
  [6, [1002, 10], '训练新兵', 'Train the recruits'],
  [8, [1012, 8], '护送商队', 'Escort the convoy'],
  [12, [1022, 3], '修复信标', 'Repair the beacon'],
  [24, [DIAMOND, 60], '外交会谈', 'Hold diplomatic talks'],
] as const;
/** What a board begins with. */
const OFFERED = [2, 5, 3, 6, 1];
const REFRESH_PRICE = 10;

const rewardOf = (taskId: number): ItemAmount[] => {
  const [id, num] = QUESTS[taskId - 1][1];
  return [
    { id, num },
    { id: CONTRIBUTION, num: 20 * taskId },
  ];
};

givenAt(
  Way.guild,
  QUESTS.flatMap((_, i) => rewardOf(i + 1)),
);

const DONATE = 5001;
const FIGHT_BOSS = 5002;
const FIGHT = 5003;
const RECRUIT = 5004;
const DAILY_TASKS = [DONATE, FIGHT_BOSS, FIGHT];
const guildTasks = tasks([
  [DONATE, 5, Deed.donateToGuild, 1, '进行捐献（{0}/1）', 'Donate ({0}/1)', [{ id: CONTRIBUTION, num: 30 }], 54],
  [
    FIGHT_BOSS,
    5,
    Deed.guildBossFight,
    2,
    '挑战公会首领（{0}/2）',
    'Fight the guild boss ({0}/2)',
    [{ id: CONTRIBUTION, num: 40 }],
    54,
    1,
  ],
  [FIGHT, 5, Deed.fight, 3, '完成战斗（{0}/3）', 'Fight battles ({0}/3)', [{ id: CONTRIBUTION, num: 20 }], 2, 7],
  [RECRUIT, 5, Deed.recruit, 10, '进行招募（{0}/10）', 'Recruit ({0}/10)', [{ id: CONTRIBUTION, num: 80 }], 10, 14],
]);
const DAILY = 2;
const WEEKLY = 3;
const timesOf = (taskId: number): number => (taskId === RECRUIT ? 3 : 2);

/** What members do counts as theirs, by their ids. */
const contributed = (player: Player, done: Readonly<Record<number, number>>) =>
  mapValues(done, (active, userId) => ({
    userActive: (guildOf(player).userMap[userId]?.userActive ?? 0) + active,
  }));

function grownBy(player: Player, more: number): { exp: number; level: number } {
  const exp = guildOf(player).exp + more;
  return { exp, level: levelOf(exp) };
}

/** What the player does brings the guild on. */
function serve(player: Player, exp: number, active: number): void {
  const userMap = contributed(player, { [player.userId]: active });
  change(player, { ...grownBy(player, exp), active: (guildOf(player).active ?? 0) + active, userMap });
}

for (const { id, reward } of guildTasks.tables.task) {
  const [{ num }] = reward as unknown as [ItemAmount];
  repeats(Number(id), {
    most: timesOf(Number(id)),
    // Whoever joins a guild still has all of them to do.
    isFor: (player) => Boolean(isInGuild(player)),
    done(player, times) {
      player.gain([{ id: CONTRIBUTION, num: num * times }]);
      serve(player, num * times, num * times);
    },
  });
}

interface Interior {
  level: number;
  exp: number;
  taskMap: Record<string, InteriorTask>;
}

const interiorOf = (player: Player): Interior => player.data.userData.guildInteriorData as Interior;

/** What a level of affairs adds to gold, in 1/10000. */
const bonusAt = (level: number): number => 150 * level;

/** What members produce and get from affairs, with the gold that their level adds. */
export function withAffairs(player: Player, items: readonly ItemAmount[]): ItemAmount[] {
  const share = isInGuild(player) ? bonusAt(interiorOf(player).level) / 10_000 : 0;
  return items.map(({ id, num }) => ({ id, num: id === GOLD ? Math.floor(num * (1 + share)) : num }));
}

const isFinished = ({ status, finishTime = 0 }: InteriorTask): boolean =>
  status === TaskStatus.finished || (status === TaskStatus.running && finishTime <= Date.now());

const changeInterior = (player: Player, delta: object): void => player.changeUser({ guildInteriorData: delta });

/** The board's tasks with that status, by their keys. */
const tasksThatAre = (player: Player, wanted: TaskStatus): string[] =>
  Object.entries(interiorOf(player).taskMap).flatMap(([id, { status }]) => (status === wanted ? [id] : []));

function drawTasks(player: Player, ids: readonly string[]): void {
  const drawn = () => ({ taskId: 1 + Math.floor(Math.random() * QUESTS.length), status: TaskStatus.open });
  changeInterior(player, { taskMap: Object.fromEntries(ids.map((id) => [id, drawn()])) });
}

/** As many can be accepted each day, whatever is still under way or has rewards to take. */
function offerTasks(player: Player): void {
  const missing = OFFERED.length - tasksThatAre(player, TaskStatus.open).length;
  const count = Object.keys(interiorOf(player).taskMap).length;
  const ids = [...tasksThatAre(player, TaskStatus.received), ...OFFERED.map((_, i) => `q${count + i}`)];
  drawTasks(player, ids.slice(0, missing));
}

export default feature({
  begin: () => ({
    userData: {
      guildInteriorData: {
        level: 1,
        taskMap: Object.fromEntries(OFFERED.map((taskId, i) => [`q${i}`, { taskId, status: TaskStatus.open }])),
      },
    },
  }),
  sample: () => ({
    userData: {
      guildGive: 0,
      guildActiveReceiveList: [1],
      guildInteriorData: {
        level: 2,
        exp: 280,
        taskMap: {
          q1: { status: TaskStatus.finished, finishTime: Date.now() - HOUR },
          q2: { status: TaskStatus.running, finishTime: Date.now() + 1.6 * HOUR },
        },
      },
    },
  }),

  newDay(player) {
    const isNewWeek = hasTurned(player, weekly);
    player.changeUser({ guildGive: 0, ...(isNewWeek && { guildActiveReceiveList: [] }) });
    offerTasks(player);
    beginAnew(player, isNewWeek ? [...DAILY_TASKS, RECRUIT] : DAILY_TASKS);
    if (!player.data.userData.guildId) return;
    const others = othersIn(player).map(({ userId }) => userId);
    const each = DAILY_ACTIVITY * (refreshDay() - player.day);
    change(player, {
      ...grownBy(player, each * others.length),
      active: activeOf(player),
      userMap: contributed(player, Object.fromEntries(others.map((userId) => [userId, each]))),
    });
  },

  routes: forMembers({
    'game.guildHandler.give'(player) {
      const given = Number(player.data.userData.guildGive);
      if (given >= DONATIONS.length) refuse(DONE);
      player.spend([{ id: DIAMOND, num: DONATIONS[given] }]);
      player.gain(donationGain);
      player.changeUser({ guildGive: given + 1 });
      tell(player, Deed.donateToGuild);
      serve(player, 50, 100);
    },

    'game.guildHandler.receiveGuildActive': takes({ idArr: listOf(int) }, (player, { idArr }) =>
      openBoxes(player, idArr),
    ),

    'game.guildHandler.enterInterior': () => ({}),

    'game.guildHandler.interiorTaskAccept': takes({ taskDynamicId: text }, (player, { taskDynamicId }) => {
      const task = interiorOf(player).taskMap[taskDynamicId];
      if (task?.status !== TaskStatus.open) return refuse(DONE);
      const [hours] = QUESTS[task.taskId - 1];
      changeInterior(player, {
        taskMap: { [taskDynamicId]: { status: TaskStatus.running, finishTime: Date.now() + hours * HOUR } },
      });
    }),

    'game.guildHandler.interiorTaskReceive': takes({ taskDynamicId: orNull(text) }, (player, { taskDynamicId }) => {
      const { taskMap, exp } = interiorOf(player);
      const done = Object.keys(taskMap).filter(
        (id) => (taskDynamicId === null || id === taskDynamicId) && isFinished(taskMap[id]),
      );
      if (taskDynamicId !== null && done.length === 0) refuse(TOO_EARLY);
      changeInterior(player, {
        exp: exp + 15 * done.length,
        taskMap: Object.fromEntries(done.map((id) => [id, { status: TaskStatus.received }])),
      });
      return {
        rewardArr: player.gain(
          withAffairs(
            player,
            done.flatMap((id) => rewardOf(taskMap[id].taskId)),
          ),
        ),
      };
    }),

    'game.guildHandler.interiorTaskFlush'(player) {
      const open = tasksThatAre(player, TaskStatus.open);
      player.spend([{ id: DIAMOND, num: open.length * REFRESH_PRICE }]);
      drawTasks(player, open);
    },

    'game.guildHandler.interiorLevelUp'(player) {
      const { level, exp } = interiorOf(player);
      const [need, num] = INTERIOR_LEVELS[level - 1] ?? refuse(DONE);
      if (exp < need) refuse(TOO_EARLY);
      player.spend([{ id: 1011, num }]);
      changeInterior(player, { level: level + 1, exp: exp - need });
    },
  }),

  tables: {
    guildConfig: Object.entries({
      donate_limit: [DONATIONS.length],
      donate_reward: [...donationGain, { id: GUILD_EXP, num: 50 }],
      donate_cost: DONATIONS.map((num) => ({ id: DIAMOND, num })),
    }).map(([id, value]) => ({ id, value })),
    resources: [
      {
        id: GUILD_EXP,
        name: 'guild_expItem',
        text: 'guild_expItemText',
        img: 'badge_guild',
        itemType: 1,
        color: 3,
        useType: 0,
        bagType: 0,
        obtain: [],
        maxLimit: 0,
        sales: '',
      },
    ],
    guildActiveReward: BOXES,
    task: guildTasks.tables.task.map((row) => {
      return { ...row, repeat_limit: timesOf(Number(row.id)), scType: row.id === RECRUIT ? WEEKLY : DAILY };
    }),
    guildPoliticLevel: [...INTERIOR_LEVELS, ['', 0] as const].map(([exp, num], i) => ({
      id: i + 1,
      exp,
      cost: num ? [{ id: 1011, num }] : '',
      bonus: bonusAt(i + 1),
    })),
    guildPoliticQuest: QUESTS.map(([hours], i) => ({
      id: i + 1,
      rarity: i + 1,
      name: `interior_${i + 1}`,
      needed_time: hours * 3600,
      reward: rewardOf(i + 1),
    })),
    guildPoliticQuestConfig: [
      { id: 'refresh_cost_single', value: [REFRESH_PRICE] },
      { id: 'quest_notice_level', value: [4] },
      { id: 'level_bonus_item', value: [GOLD] },
    ],
  },

  texts: {
    ...guildTasks.texts,
    ...Object.fromEntries(QUESTS.map(([, , cn, en], i) => [`interior_${i + 1}`, [cn, en]])),
    '7_guild9': ['公会等级 {0}', 'Guild level {0}'],
    '4_guild78': ['生命 +{0}', 'Hull +{0}'],
    '4_guild79': ['攻击 +{0}', 'Attack +{0}'],
    '4_guild80': ['防御 +{0}', 'Armour +{0}'],
    '4_guild88': ['今日捐献 {0}', 'Donations today {0}'],
    '4_guild104': ['免费', 'Free'],
    '4_guild110': ['今日捐献次数已用完', 'You have donated enough for today'],
    '4_guild114': ['已满级', 'Max'],
    '7_guild57': ['明日再来', 'Back tomorrow'],
    '3_taskPrefab10': ['活跃达到 {0}', 'Activity {0}'],
    guild_expItem: ['公会经验', 'Guild EXP'],
    guild_expItemText: ['用于提升公会等级。', 'Raises the level of the guild.'],
    guild_activity: ['公会本周活跃', 'Guild activity this week'],
    '7_guild180': ['公会内政', 'Guild affairs'],
    guild_politics_help: [
      '接受内政任务，完成后领取奖励与内政经验。\n任务稀有度越高，奖励越丰厚。\n提升内政等级后，工坊与内政任务永久产出更多金币。',
      'Accept tasks and come back for rewards and affairs EXP.\nThe rarer a task, the better its rewards.\nEach level of affairs adds gold to production and to these tasks.',
    ],
    '7_guild183': ['已全部派遣', 'All tasks accepted'],
    '7_guild185': ['派遣', 'Accept'],
    '7_guild190': ['耗时 {0} 小时', 'Takes {0}h'],
    '7_guild192': [
      '面板上还有稀有任务，确定花费 {0} 星钻刷新吗？',
      'There are rare tasks on the board. Refresh them for {0} diamonds?',
    ],
    '7_guild193': ['{0}获取量 +{1}', '{0} +{1}'],
    '7_guild196': ['内政经验不足', 'Not enough affairs EXP'],
    '7_guild197': ['{0}天{1}小时后刷新', 'New tasks in {0}d {1}h'],
    '7_guild198': ['{0}小时{1}分后刷新', 'New tasks in {0}h {1}m'],
    '7_guild199': ['{0}分{1}秒后刷新', 'New tasks in {0}m {1}s'],
    '7_guild200': ['没有可领取的任务', 'No task is finished'],
    '7_guild208': ['刷新任务', 'New tasks'],
    '2_10316': ['进行中', 'Under way'],
    '2_10303': ['剩余 {0}', '{0} left'],
    '2_10317': ['已完成', 'Done'],
    '3_pveVirtualDrill10': ['领取', 'Claim'],
    '4_reinforce34': ['升级成功', 'Levelled up'],
    '4_wish23': ['道具不足', 'Not enough items'],
    '4_wish29': ['刷新成功', 'Refreshed'],
    '4_wish47': ['活动尚未开启', 'This is not open now'],
    '4_wish110': ['服务器 {0}', 'Server {0}'],
    '1_tactics_10035': ['{0}分钟前', '{0}m ago'],
    '1_tactics_10036': ['{0}小时前', '{0}h ago'],
    '1_tactics_10037': ['{0}天前', '{0}d ago'],
    '7_guildwar12': ['{0} 后开战', 'Fighting begins in {0}'],
    '7_guildwar31': ['{0}天 {1} 后开战', 'Fighting begins in {0}d {1}'],
    '7_guildwar36': [
      '正在匹配对手，下一赛季将在 {0} 后开始。',
      'No enemy has been found yet. The next season begins in {0}.',
    ],
    '7_guildwar37': [
      '正在匹配对手，下一赛季将在 {0} 天 {1} 后开始。',
      'No enemy has been found yet. The next season begins in {0}d {1}.',
    ],
  },

  codes: {
    [DONE]: ['今日次数已用完', 'You can’t do this again today'],
    [TOO_EARLY]: ['尚未达成条件', 'It is too early for this'],
  },
});

import { Deed, type Reached } from '../../deeds';
import { ownLevel } from '../../experience';
import { feature } from '../../feature';
import { DIAMOND, GOLD, type ItemAmount } from '../../player';
import { done, type TaskRow, tasks } from '../economy/tasks';
import { carrierLevel } from '../fleet/carrier';
import { hasCleared } from '../mainline/mainline';
import { legendsOwned } from '../units/units';

/*
 * What is coming next for a player, and advice for beginners.
 */

const KIND = 30;
const TRAIN_CARRIER = ['训练母舰10次', 'Train the carrier 10 times'] as const;

interface Preview {
  tab: 1 | 2;
  /** In mainScene/img/city. */
  icon: string;
  name: readonly [cn: string, en: string];
  text: readonly [cn: string, en: string];
  /** The way there; the first one opens the feature. */
  tasks: readonly (readonly [follows: Deed | Reached, goal: number, cn: string, en: string, jump?: number])[];
  reward: readonly ItemAmount[];
  /** By the sample player. */
  isClaimed?: true;
}

const PREVIEWS: readonly Preview[] = [
  {
    tab: 1,
    icon: 'station',
    name: ['派遣任务', 'Errands'],
    text: ['派出空闲的机体，带回各种物资。', 'Units that have nothing to do bring supplies.'],
    tasks: [[ownLevel, 10, '指挥官等级达到10级', 'Reach commander level 10']],
    reward: [{ id: GOLD, num: 100_000 }],
    isClaimed: true,
  },
  {
    tab: 1,
    icon: 'guild',
    name: ['公会', 'Guild'],
    text: ['与公会成员并肩作战。', 'Fight side by side with its members.'],
    tasks: [
      [ownLevel, 14, '指挥官等级达到14级', 'Reach commander level 14'],
      [hasCleared(4, 1), 1, '通关主线4-1', 'Clear stage 4-1', 2],
    ],
    reward: [
      { id: DIAMOND, num: 200 },
      { id: 1102, num: 2 },
    ],
  },
  {
    tab: 1,
    icon: 'pvp',
    name: ['巅峰竞技场', 'Summit arena'],
    text: ['全服强者的对决舞台。', 'Where the best of all servers meet.'],
    tasks: [
      [ownLevel, 20, '指挥官等级达到20级', 'Reach commander level 20'],
      [carrierLevel, 10, ...TRAIN_CARRIER, 55],
    ],
    reward: [{ id: 1103, num: 1 }],
  },
  {
    tab: 2,
    icon: 'pvp',
    name: ['精英锦标赛', 'Elite championship'],
    text: ['支持你看好的选手，或亲自夺冠。', 'Back a player, or win it yourself.'],
    tasks: [
      [ownLevel, 40, '指挥官等级达到40级', 'Reach commander level 40'],
      [Deed.donateToGuild, 3, '向公会捐献3次', 'Donate to a guild 3 times', 54],
    ],
    reward: [
      { id: DIAMOND, num: 300 },
      { id: 1103, num: 1 },
    ],
    isClaimed: true,
  },
  {
    tab: 2,
    icon: 'pve',
    name: ['骑士远征', 'Knight expedition'],
    text: ['与全服骑士一同远航。', 'Set out with the knights of all servers.'],
    tasks: [
      [ownLevel, 45, '指挥官等级达到45级', 'Reach commander level 45'],
      [legendsOwned, 5, '拥有5台传说机体', 'Own 5 legendary units', 10],
    ],
    reward: [{ id: 1103, num: 3 }],
    isClaimed: true,
  },
];

const rewardTask = (place: number): number => 8101 + place;
const taskIds = (place: number): number[] => PREVIEWS[place].tasks.map((_, i) => 8001 + 10 * place + i);

/** The task that the last tech of the carrier waits for. */
const forTech = PREVIEWS.flatMap(({ tasks }, place) =>
  taskIds(place).filter((_, i) => tasks[i][0] === carrierLevel),
)[0];

const own = tasks(
  PREVIEWS.flatMap(({ tasks, name: [cn, en], reward, isClaimed = 0 }, place): TaskRow[] => {
    const ids = taskIds(place);
    const steps = tasks.map(([follows, goal, cn, en, jump], i): TaskRow => {
      return [ids[i], KIND, follows, goal, cn, en, [], jump, isClaimed && goal];
    });
    return [...steps, [rewardTask(place), KIND, done(ids), ids.length, cn, en, reward, 0, isClaimed]];
  }),
);

const TIPS = [
  // id, names, chapters: names, texts, picture
  [
    1,
    '战斗入门',
    'First battles',
    [
      [
        '克制关系',
        'Who beats whom',
        '阵营之间相互克制，克制方造成的伤害提高，箭头指向被克制的阵营。出战前先看看敌方阵营。',
        'Races counter each other: the stronger side deals more damage, and each arrow points to the weaker one. Look at the enemy before you set out.',
        'banner_counter',
      ],
      [
        '站位',
        'Positions',
        '前排承受大部分攻击，请把生命和防御高的机体放在前面，把输出和治疗放在后面。',
        'The front row takes most of the fire. Put sturdy units there, damage dealers and healers behind them.',
        '',
      ],
    ],
  ],
  [
    2,
    '机体培养',
    'Growing units',
    [
      [
        '先强化谁',
        'Whom to raise first',
        '优先均衡强化最强的五台机体，其余机体可以通过同步共享它们的等级。',
        'Raise your five best units evenly: all others can share their level by syncing.',
        'banner_growth',
      ],
      [
        '突破与升星',
        'Breakthroughs and stars',
        '等级到达上限后需要突破。升星会大幅提高属性并解锁新的技能等级，多余的同名机体不要急着分解。',
        'At its level cap a unit needs a breakthrough. Stars raise its attributes a lot and unlock skill levels, so keep your duplicates.',
        '',
      ],
    ],
  ],
  [
    3,
    '资源获取',
    'Getting supplies',
    [
      [
        '每日必做',
        'Every day',
        '收取工坊产出、完成每日任务、在公会捐献，这些是金币和材料最稳定的来源。',
        'Collect the production, finish the daily missions and donate in your guild: the steadiest sources of gold and materials.',
        '',
      ],
    ],
  ],
] as const;

export default feature({
  tables: {
    ...own.tables,
    system_preview: PREVIEWS.map(({ tab, icon }, i) => ({
      id: i + 1,
      type: tab,
      sort: i + 1,
      icon,
      task: taskIds(i),
      task_reward: rewardTask(i),
      name: `task_${rewardTask(i)}`,
      text: `preview_${i + 1}_text`,
    })),
    mothership_tech_unlock: [{ num: 4, unlock_quest: forTech, unlock_tips: 'ship_tech_quest' }],
    strategyTips: TIPS.map(([id, , , chapters]) => ({
      id,
      tips_name: `preview_tips_${id}`,
      tips_text: chapters.map(([, , , , pic], i) => ({
        name: `preview_tips_${id}_${i}`,
        desc: `preview_tips_${id}_${i}_text`,
        pic,
      })),
    })),
  },

  texts: {
    ...own.texts,
    ship_tech_quest: [`完成任务“${TRAIN_CARRIER[0]}”后开放`, `Opens after the task “${TRAIN_CARRIER[1]}”`],
    ...Object.fromEntries(PREVIEWS.map(({ text }, i) => [`preview_${i + 1}_text`, text])),
    ...Object.fromEntries(TIPS.map(([id, cn, en]) => [`preview_tips_${id}`, [cn, en]])),
    ...Object.fromEntries(
      TIPS.flatMap(([id, , , chapters]) =>
        chapters.flatMap(([cn, en, textCn, textEn], i) => [
          [`preview_tips_${id}_${i}`, [cn, en]],
          [`preview_tips_${id}_${i}_text`, [textCn, textEn]],
        ]),
      ),
    ),
  },
});

import { feature } from '../../feature';
import { DIAMOND, GOLD } from '../../player';
import { tasks } from '../economy/tasks';

/*
 * What is coming next for a player, and advice for beginners.
 */

const KIND = 30;

const own = tasks([
  [8001, KIND, 60, '指挥官等级达到60级', 'Reach commander level 60', 60],
  [8002, KIND, 1, '通关主线8-1', 'Clear stage 8-1', 1, [], 2],
  [8003, KIND, 10, '母舰强化10次', 'Upgrade the carrier 10 times', 10, [], 55],
  [8004, KIND, 65, '指挥官等级达到65级', 'Reach commander level 65', 62],
  [8005, KIND, 5, '收集5台传说机体', 'Own 5 legendary units', 4, [], 10],
  [8006, KIND, 1, '通关主线9-10', 'Clear stage 9-10', 0, [], 2],
  [8007, KIND, 3, '加入公会并捐献3次', 'Join a guild and donate 3 times', 1, [], 54],
  [8008, KIND, 80, '指挥官等级达到80级', 'Reach commander level 80', 62],
  [
    8101,
    KIND,
    2,
    '军事学院',
    'Academy',
    2,
    [
      { id: DIAMOND, num: 200 },
      { id: 1102, num: 2 },
    ],
  ],
  [8102, KIND, 1, '空间站贸易', 'Station trade', 1, [{ id: GOLD, num: 100_000 }], 0, true],
  [
    8103,
    KIND,
    2,
    '重构祭坛',
    'Altar',
    0,
    [
      { id: DIAMOND, num: 300 },
      { id: 1023, num: 1 },
    ],
  ],
  [
    8104,
    KIND,
    2,
    '星域争夺',
    'Sector war',
    0,
    [
      { id: DIAMOND, num: 300 },
      { id: 1103, num: 1 },
    ],
  ],
  [8105, KIND, 1, '巅峰竞技场', 'Summit arena', 0, [{ id: 1103, num: 3 }]],
]);

const PREVIEWS = [
  // id, tab, order, picture, tasks, reward task, names, descriptions
  [
    1,
    1,
    1,
    'station',
    [8003],
    8102,
    '空间站贸易',
    'Station trade',
    '往返于星港之间，赚取差价。',
    'Buy low, sell high.',
  ],
  [
    2,
    1,
    2,
    'academy',
    [8001, 8002],
    8101,
    '军事学院',
    'Academy',
    '聘请教官，学习战场技能。',
    'Hire instructors and learn battle skills.',
  ],
  [
    3,
    1,
    3,
    'sync',
    [8004, 8005],
    8103,
    '重构祭坛',
    'Altar',
    '把多余的机体还原为材料。',
    'Turns surplus units back into materials.',
  ],
  [
    4,
    2,
    1,
    'guild',
    [8006, 8007],
    8104,
    '星域争夺',
    'Sector war',
    '与公会成员并肩夺取星域。',
    'Take star sectors with your guild.',
  ],
  [
    5,
    2,
    2,
    'pvp',
    [8008],
    8105,
    '巅峰竞技场',
    'Summit arena',
    '全服强者的对决舞台。',
    'Where the best of all servers meet.',
  ],
] as const;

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
        '阵营之间相互克制，克制方造成的伤害提高。出战前先看看敌方阵营。',
        'Races counter each other: the stronger side deals more damage. Look at the enemy before you set out.',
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
        '资源有限时，优先强化一台主力输出机体，它能带动整支队伍。其余机体可以通过同步共享等级。',
        'While supplies are short, raise one damage dealer first: it carries the team. The others can share its level by syncing.',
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
        '领取挂机奖励、完成每日任务、在公会捐献，这些是金币和材料最稳定的来源。',
        'Collect the idle rewards, finish the daily missions and donate in your guild: the steadiest sources of gold and materials.',
        '',
      ],
    ],
  ],
] as const;

export default feature({
  tables: {
    ...own.tables,
    system_preview: PREVIEWS.map(([id, type, sort, icon, task, task_reward]) => {
      return { id, type, sort, icon, task, task_reward, name: `preview_${id}`, text: `preview_${id}_text` };
    }),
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
    ...Object.fromEntries(PREVIEWS.map(([id, , , , , , cn, en]) => [`preview_${id}`, [cn, en]])),
    ...Object.fromEntries(PREVIEWS.map(([id, , , , , , , , cn, en]) => [`preview_${id}_text`, [cn, en]])),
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

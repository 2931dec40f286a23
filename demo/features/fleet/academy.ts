import { difference, range, sumBy } from 'es-toolkit';
import type { DailyTaskRecord, MilitaryCollegeRecord } from '@/fleet/academy/academyRecord';
import { sumAttr } from '@/units/data/attributes';
import { int, oneOf, takes, text } from '../../args';
import { addsInFights } from '../../battle/attributes';
import { actsInFights, atLevel, filled, type NamedAbility } from '../../battle/effects';
import { unitOf } from '../../battle/lentUnits';
import { Deed, tell } from '../../deeds';
import { DAY, HOUR } from '../../durations';
import { type Cell, feature, type Row, refuse, table } from '../../feature';
import { materials } from '../../materials';
import { daily } from '../../periods';
import { DIAMOND, GOLD, type ItemAmount, type Player } from '../../player';
import { dayStart } from '../../refreshDay';
import { givenAt, wayTo } from '../../sources';
import { mailEach } from '../../unclaimed';
import { shop } from '../economy/shops';
import { areTasksDone, countOn, IN_TURN, tasks } from '../economy/tasks';
import { ATTRIBUTES } from '../player/attributes';

/*
 * The academy: instructors who rise by tasks and teach skills, and what can be done there every day.
 */

declare module '../../player' {
  interface UserData {
    militaryCollegeData: MilitaryCollegeRecord;
  }
}

const [NOT_POSSIBLE, NOT_DONE, NONE_WAITING] = [14001, 14002, 14003];
const SECOND = 1000;
const [TO_STUDIES, TO_TRAINING, TO_ERRANDS] = [141, 9114, 9115];
const CARD = 9002;
const [BADGE, MANUAL, SIMULATION] = [10861, 10862, 10863];

const stuff = materials(
  ['在军事学院中使用。', 'Used at the academy.'],
  [
    [BADGE, 4, 'medal_academy', '军事学院徽章', 'Academy badge', 320],
    [MANUAL, 4, 'book_academy', '战术教材', 'Tactics textbook', 96],
    [SIMULATION, 5, 'module_academy', '推演模组', 'Simulation module', 12],
  ],
);
const ACADEMY = 9106;
givenAt(ACADEMY, [BADGE, MANUAL, SIMULATION, CARD]);

// ---- Instructors and what they teach

const INSTRUCTORS = [
  ['雷恩', 'Rayne'],
  ['薇拉', 'Vera'],
  ['阿克塞尔', 'Axel'],
] as const;

const POSITIONS = [
  ['见习教官', 'Trainee'],
  ['助教', 'Assistant'],
  ['讲师', 'Lecturer'],
  ['高级讲师', 'Senior lecturer'],
  ['主任教官', 'Head instructor'],
  ['战术顾问', 'Tactical adviser'],
  ['教务长', 'Dean'],
  ['副院长', 'Vice president'],
  ['院长', 'President'],
] as const;
const TOP = POSITIONS.length;
const LEVELS = [1, 2, 3, 4, 5];

/** Who has what a skill does: all units of the line-up, its first one, or the one that waits to enter. */
type Having = 'all' | 'first' | 'waiting';

interface BattleSkill extends NamedAbility {
  /** Its first level. */
  id: number;
  instructor: number;
  position: number;
  /** The sample player's level. */
  learnt: number;
  has: Having;
}

/** All other positions bring a skill that adds to units. */
const BATTLE_SKILLS: readonly BattleSkill[] = [
  {
    id: 8101,
    instructor: 1,
    position: 3,
    names: ['紧急换防', 'Relief'],
    learnt: 2,
    text: [
      '有机体被击破后，预备机体入场，并获得{0}%生命的护盾。',
      'When a unit falls, your reserve enters with a shield of {0}% of its hull.',
    ],
    has: 'waiting',
    does: { what: 'shield', by: 'x*5+5' },
  },
  {
    id: 8111,
    instructor: 1,
    position: 6,
    names: ['火力覆盖', 'Barrage'],
    learnt: 1,
    text: [
      '开战时，对全体敌人造成首位机体攻击{0}%的伤害。',
      'When the battle begins, hits all enemies for {0}% of the first unit’s attack.',
    ],
    has: 'first',
    does: { when: 'round', what: 'harm', whom: 'enemies', by: 'x*15+45', rounds: [1, 1] },
  },
  {
    id: 8121,
    instructor: 2,
    position: 3,
    names: ['电磁护盾', 'Field Shield'],
    learnt: 3,
    text: ['开战时，全体机体获得{0}%生命的护盾。', 'All units begin with a shield of {0}% of their hull.'],
    has: 'all',
    does: { what: 'shield', by: 'x*2+4' },
  },
  {
    id: 8131,
    instructor: 2,
    position: 6,
    names: ['全军突击', 'General Assault'],
    learnt: 0,
    text: ['前两个回合，全体机体攻击提升{0}%。', 'In the first two rounds all units have {0}% more attack.'],
    has: 'all',
    does: { what: 'atk', by: 'x*3+5', rounds: [1, 2] },
  },
  {
    id: 8141,
    instructor: 3,
    position: 3,
    names: ['战地急修', 'Quick Repairs'],
    learnt: 0,
    text: ['机体生命低于一半时，恢复{0}%生命。', 'Units restore {0}% of their hull when half of that is gone.'],
    has: 'all',
    does: { when: 'weak', what: 'repair', by: 'x*2+6' },
  },
];
const SUBSTITUTE = BATTLE_SKILLS[0].id;

const LESSONS = [
  ['atk', 120, '突击训练', 'Assault training'],
  ['hp_max', 900, '抗压训练', 'Endurance training'],
  ['def', 60, '防御阵型', 'Defensive formation'],
  ['speed', 2, '机动课程', 'Manoeuvres'],
  ['atk_per', 60, '弱点分析', 'Weak points'],
  ['hp_max_per', 80, '装甲维护', 'Armour care'],
] as const;

const SKILLS = INSTRUCTORS.flatMap((_, i) =>
  POSITIONS.map((_position, p) => {
    const [type, position] = [i + 1, p + 1];
    const battle = BATTLE_SKILLS.find((skill) => skill.instructor === type && skill.position === position);
    if (battle) {
      const { id: group, names, learnt } = battle;
      return { group, type, position, cn: names[0], en: names[1], learnt, battle, attr: null };
    }
    const [attr, value, cn, en] = LESSONS[(i * 2 + p) % LESSONS.length];
    const learnt = i < 2 && p < 5 ? 5 - p : 0;
    return { group: 82_000 + type * 1000 + position * 10, type, position, cn, en, learnt, attr: { [attr]: value } };
  }),
);

/** Each id stands for a level of a skill. */
const skillBy = (id: number) => SKILLS.find(({ group }) => id >= group && id < group + LEVELS.length);
const levelOf = (id: number): number => id - (skillBy(id)?.group ?? id + 1) + 1;
/** What a skill adds to units. */
const lessonOf = (id: number): Record<string, number> =>
  Object.fromEntries(Object.entries(skillBy(id)?.attr ?? {}).map(([key, each]) => [key, each * levelOf(id)]));

/** What skills that are cast in battle are worth, which grows with their level. */
const powerOf = (position: number, level: number): number => 1_500 * level + 300 * position;

/** What a skill brings at the level that its id stands for. */
function inWords({ attr, battle }: (typeof SKILLS)[number], level: number): readonly [cn: string, en: string] {
  if (battle) return filled(battle.text, [battle.does], level);
  const [[key, value] = ['atk', 0]] = Object.entries(attr ?? {}).map(([name, each]) => [name, each * level] as const);
  const [cn, en] = ATTRIBUTES[key as keyof typeof ATTRIBUTES];
  const amount = key.endsWith('_per') ? `${value / 100}%` : value;
  return [`全部机体${cn}+${amount}`, `${en} +${amount} for all units`];
}

const cost = (position: number, level: number): ItemAmount[] =>
  level > 1 ? [{ id: MANUAL, num: 4 * position + 6 * (level - 1) }] : [];

/** What an instructor has taught, by position. */
const taughtBy = (instructor: number) =>
  Object.fromEntries(
    SKILLS.flatMap(({ type, position, learnt, group }) =>
      type === instructor && learnt ? [[position, { skill: group + learnt - 1 }]] : [],
    ),
  );

/** What units can inherit: the first skill of each instructor. Only its highest level stays learnt whatever follows. */
const HERITAGE = INSTRUCTORS.map((_, i) => ({
  id: i + 1,
  need1: i === 2 ? 2 : 0,
  skillid: SKILLS.find(({ type, position }) => type === i + 1 && position === 1)!.group + LEVELS.length - 1,
  attribute: { atk_per: 100 + i * 50, hp_max_per: 200, def: 80 },
  desc1: 'academy_needSkill',
}));

// ---- Tasks

const [STUDY, TRAIN, SEND] = [0, 1, 2];
/** Each instructor has duties of his own. */
const dutiesOf = (type: number, position: number): number[] =>
  position < TOP ? [STUDY, TRAIN, SEND].map((nth) => 141_000 + type * 100 + position * 10 + nth) : [];

const duties = tasks(
  SKILLS.filter(({ position }) => position < TOP).flatMap(({ type, position }) => {
    const [study, train, send] = dutiesOf(type, position) as [number, number, number];
    const reward = [{ id: BADGE, num: 10 + position * 10 }];
    const [studies, trainings] = [4 + position, 2 + position];
    const isBegun = type < 3 && position < 7;
    return [
      [
        study,
        14,
        IN_TURN,
        studies,
        `完成${studies}次战术推演`,
        `Finish ${studies} simulations`,
        reward,
        TO_STUDIES,
        isBegun ? studies - 1 : 0,
      ],
      [
        train,
        14,
        IN_TURN,
        trainings,
        `与教官训练${trainings}次`,
        `Train ${trainings} times`,
        reward,
        TO_TRAINING,
        isBegun ? trainings : 0,
      ],
      [
        send,
        14,
        IN_TURN,
        2,
        '执行2次军事学院派遣',
        'Send units on 2 errands',
        reward,
        TO_ERRANDS,
        isBegun ? position < 6 || 1 : 0,
      ],
    ] as const;
  }),
);

const ERRANDS = [
  // quality, race, least star, minutes, names
  [5, 4, 7, 480, '极限生存演习', 'Survival drill'],
  [4, 0, 6, 360, '夜间伏击演练', 'Night ambush'],
  [3, 3, 4, 240, '水域协同作战', 'Coastal manoeuvres'],
  [3, 2, 4, 240, '冰原行军', 'March across the ice'],
  [2, 1, 3, 120, '新兵辅导', 'Tutor recruits'],
  [1, 0, 3, 60, '校场警戒', 'Guard the grounds'],
  [5, 5, 7, 480, '军纪大检阅', 'Grand review'],
  [4, 6, 6, 360, '失控机体追捕', 'Hunt a runaway'],
  [3, 1, 4, 240, '护航演习', 'Escort drill'],
  [3, 2, 4, 240, '雷达站检修', 'Mend the radar'],
  [2, 1, 3, 120, '模拟舱调试', 'Tune the simulators'],
  [1, 0, 3, 60, '清点军械', 'Count the armoury'],
] as const;
const errandReward = (i: number): ItemAmount[] => {
  const quality = ERRANDS[i][0];
  return [
    { id: BADGE, num: quality * 15 },
    { id: GOLD, num: quality * 10_000 },
  ];
};

let lastErrand = 700;
const errand = (taskId: number, more: Partial<DailyTaskRecord> = {}): DailyTaskRecord => ({
  taskIncId: ++lastErrand,
  taskId,
  finishTime: 0,
  conditionArr: [],
  ...more,
});

/** The levels of the sync link at which there is one errand more. */
const MORE_ERRANDS = [1, 10, 20];
const FIRST_ERRANDS = 3;

// ---- Studies and trainings

const STUDIES = { most: 2, seconds: 10_800 };
const PRIVILEGE = { discount: 20, moreStudies: 1 };
const studyReward = (type: number): ItemAmount => ({ id: MANUAL, num: type === 2 ? 40 : 15 });
const studyPrice: ItemAmount = { id: SIMULATION, num: 1 };
const TRAININGS = [
  // most in a day; what each gives
  [3, 12],
  [5, 30],
] as const;
const training = (kind: number, nth: number): ItemAmount => ({ id: BADGE, num: TRAININGS[kind - 1][1] + nth * 4 });
const trainingPrice = (kind: number, nth: number): ItemAmount[] =>
  kind === 2 ? [{ id: DIAMOND, num: 10 + nth * 5 }] : [];
const refreshPrice: ItemAmount = { id: DIAMOND, num: 10 };

shop(33, {
  table: 'shopMilitaryCollege',
  goods: [
    [MANUAL, 10, BADGE, 60, 10],
    [SIMULATION, 1, BADGE, 80, 3, { discount: '-20%' }],
    [CARD, 1, BADGE, 900, 1],
    [1021, 5, BADGE, 120, 5],
    [1012, 10, BADGE, 40],
    [1002, 10, BADGE, 0, 1],
    [1102, 1, BADGE, 150, 4],
  ],
});

// ---- What players do

const stateOf = ({ data }: Player): MilitaryCollegeRecord => data.userData.militaryCollegeData;
const change = (player: Player, militaryCollegeData: MilitaryCollegeRecord): void =>
  player.changeUser({ militaryCollegeData });
/** In whole days. */
const hasPrivilege = (player: Player): boolean => dayStart(player.present) < (stateOf(player).collegeGiftTime ?? 0);
const instructorOf = (player: Player, type: number) => stateOf(player).instructorMap?.[type] ?? refuse(NOT_POSSIBLE);

function choose(player: Player, type: number): void {
  if (!INSTRUCTORS[type - 1]) refuse(NOT_POSSIBLE);
  const isNew = !stateOf(player).instructorMap?.[type];
  change(player, {
    curInstructorType: type,
    curInstructorTypeLastTime: Date.now(),
    ...(isNew && { instructorMap: { [type]: { level: 1, skillMap: {} } } }),
  });
}

/** Counts for the promotion of the player's instructor; `nth` names the duty. */
function countDuty(player: Player, nth: number): void {
  const { curInstructorType = 0, instructorMap = {} } = stateOf(player);
  const duty = dutiesOf(curInstructorType, instructorMap[curInstructorType]?.level ?? TOP)[nth];
  if (duty) countOn(player, duty);
}

const setErrands = (player: Player, daylyTaskMap: Record<string, DailyTaskRecord>): void =>
  change(player, { daylyTaskMap });

/** Those that aren't on the board. */
function otherErrands(player: Player): number[] {
  const onBoard = Object.values(stateOf(player).daylyTaskMap ?? {}).map(({ taskId }) => taskId);
  return difference(range(1, ERRANDS.length + 1), onBoard);
}

/** Sends out as many as the player may have; beginners get easy ones. */
function fillErrands(player: Player): void {
  const { syncLevel = 0 } = player.data.userData.heroSyncData;
  const most = FIRST_ERRANDS + MORE_ERRANDS.filter((level) => level <= syncLevel).length;
  const missing = range(1, most + 1).filter((key) => !stateOf(player).daylyTaskMap?.[key]);
  if (missing.length === 0) return;
  const others = otherErrands(player);
  const daylyTaskMap = Object.fromEntries(missing.map((key, i) => [key, errand(others.at(-1 - i)!)]));
  change(player, { taskIncId: lastErrand, daylyTaskMap });
}

function nextErrand(player: Player): DailyTaskRecord {
  const others = otherErrands(player);
  return errand(others[lastErrand % others.length]);
}

function findErrand(player: Player, taskIncId: number): [string, DailyTaskRecord] {
  const found = Object.entries(stateOf(player).daylyTaskMap ?? {}).find(([, task]) => task.taskIncId === taskIncId);
  return found ?? refuse(NOT_POSSIBLE);
}

/** What all instructors have taught the player. */
const learntBy = (player: Player): number[] =>
  Object.values(stateOf(player).instructorMap ?? {}).flatMap(({ skillMap = {} }) =>
    Object.values(skillMap).map(({ skill = 0 }) => skill),
  );

/** Errands bring so many percent more: one for each level that was learnt. */
const efficiencyOf = (player: Player): number => sumBy(learntBy(player), levelOf);

/** It strengthens all units, and what a unit has inherited that unit. */
addsInFights('heroAttr', ({ inheritSkillId }, player) => {
  const heritage = HERITAGE.find(({ skillid }) => skillid === inheritSkillId)?.attribute ?? {};
  return sumAttr([...learntBy(player).map(lessonOf), heritage]);
});

/** What the skills that the line-up takes into battle do for one of its units. */
actsInFights(({ idAlias }, player, { heroIdAliasList = [], otherExSkillList = [] }) =>
  otherExSkillList.flatMap((place) => {
    const learnt = place && stateOf(player).instructorMap?.[place.type]?.skillMap?.[place.positionLevel]?.skill;
    const skill = BATTLE_SKILLS.find(({ id }) => learnt && learnt >= id && learnt < id + LEVELS.length);
    if (!place || !learnt || !skill) return [];
    const hasIt = {
      all: true,
      // A friend's unit brings no skills.
      first: idAlias === heroIdAliasList.find((key) => key && unitOf(player, key)),
      waiting: place.idAliasList.includes(idAlias),
    };
    return hasIt[skill.has] ? atLevel([skill.does], learnt - skill.id + 1) : [];
  }),
);

mailEach(daily, 'game.militaryCollegeHandler.receiveCollegeDayReward', [{}], (player) =>
  change(player, { collegeGiftDayReceive: false }),
);

export default feature({
  sample: () => ({
    bagData: stuff.bag,
    userData: {
      militaryCollegeData: {
        curInstructorType: 1,
        curInstructorTypeLastTime: Date.now() - 5 * HOUR,
        instructorMap: Object.fromEntries([1, 2].map((type) => [type, { level: 6, skillMap: taughtBy(type) }])),
        studyMap: { dailyStudy: { type: 1, count: 1, lastTime: Date.now() - HOUR, receive: false } },
        trainingMap: { 1: { dailyTrainingCount: 1 }, 2: { dailyTrainingCount: 0 } },
        taskIncId: 1,
        daylyTaskMap: {
          1: errand(1),
          2: errand(2, {
            finishTime: Date.now() + 2 * HOUR,
            conditionArr: [{ idAlias: 'h_4', heroId: 23406, star: 7 }],
          }),
          3: errand(3),
          4: errand(5, {
            finishTime: Date.now() - HOUR,
            conditionArr: [{ idAlias: 'h_9', heroId: 20401, star: 3 }],
          }),
        },
        collegeGiftTime: dayStart() + 12 * DAY,
        collegeGiftDayReceive: false,
      },
    },
  }),

  /** A study that wasn't collected yet goes on. */
  newDay(player) {
    const study = stateOf(player).studyMap?.dailyStudy;
    const isOver = !study?.type || study.receive;
    change(player, {
      studyMap: { dailyStudy: isOver ? { type: 0, count: 0, lastTime: 0, receive: false } : { ...study, count: 0 } },
      trainingMap: { 1: { dailyTrainingCount: 0 }, 2: { dailyTrainingCount: 0 } },
    });
  },

  routes: {
    'game.militaryCollegeHandler.enter': fillErrands,

    'game.militaryCollegeHandler.selectInstructor': takes({ type: int }, (player, { type }) => {
      choose(player, type);
    }),

    'game.militaryCollegeHandler.useCollegePresidentCard': takes({ type: int }, (player, { type }) => {
      player.spend([{ id: CARD, num: 1 }]);
      choose(player, type);
    }),

    'game.militaryCollegeHandler.upgradeInstructor': takes({ type: int }, (player, { type }) => {
      const { level = 0 } = instructorOf(player, type);
      if (level >= TOP) refuse(NOT_POSSIBLE);
      if (!areTasksDone(player, dutiesOf(type, level))) refuse(NOT_DONE);
      change(player, { instructorMap: { [type]: { level: level + 1 } } });
    }),

    'game.militaryCollegeHandler.unlockOrUpgradeSkill': takes(
      { type: int, positionLevel: int },
      (player, { type, positionLevel }) => {
        const { level = 0, skillMap = {} } = instructorOf(player, type);
        const taught = SKILLS.find((skill) => skill.type === type && skill.position === positionLevel);
        if (!taught || level < positionLevel) return refuse(NOT_POSSIBLE);
        const learnt = skillMap[positionLevel]?.skill;
        const next = learnt ? learnt - taught.group + 2 : 1;
        if (next > LEVELS.length) refuse(NOT_POSSIBLE);
        player.spend(cost(positionLevel, next));
        change(player, {
          instructorMap: { [type]: { skillMap: { [positionLevel]: { skill: taught.group + next - 1 } } } },
        });
      },
    ),

    'game.militaryCollegeHandler.setInherit': takes(
      { type: int, heroIdAlias: text },
      (player, { type, heroIdAlias }) => {
        const row = HERITAGE.find(({ id }) => id === type);
        const isLearnt = row && learntBy(player).includes(row.skillid);
        if (!isLearnt || !player.data.bagData.heroMap[heroIdAlias]) return refuse(NOT_POSSIBLE);
        player.changeBag({ heroMap: { [heroIdAlias]: { inheritSkillId: row.skillid } } });
      },
    ),

    'game.militaryCollegeHandler.dailyStudy': takes({ type: oneOf(1, 2) }, (player, { type }) => {
      const { type: last = 0, count = 0, receive = false } = stateOf(player).studyMap?.dailyStudy ?? {};
      if (last && !receive) refuse(NOT_DONE);
      if (count >= STUDIES.most + (hasPrivilege(player) ? PRIVILEGE.moreStudies : 0)) refuse(NOT_POSSIBLE);
      if (type === 2) player.spend([studyPrice]);
      change(player, { studyMap: { dailyStudy: { type, count: count + 1, lastTime: Date.now(), receive: false } } });
    }),

    'game.militaryCollegeHandler.dailyStudyReceive'(player) {
      const study = stateOf(player).studyMap?.dailyStudy;
      const isDone = study?.lastTime && study.lastTime + STUDIES.seconds * SECOND <= Date.now();
      if (!study || !isDone || study.receive) return refuse(NOT_DONE);
      const { type, count } = study;
      // One that is left over from yesterday doesn't bind today's to its kind.
      change(player, { studyMap: { dailyStudy: { ...study, type: count && type, receive: true } } });
      countDuty(player, STUDY);
      return { rewardArr: player.gain([studyReward(type)]) };
    },

    'game.militaryCollegeHandler.dailyTraining': takes({ type: oneOf(1, 2) }, (player, { type }) => {
      const done = stateOf(player).trainingMap?.[type]?.dailyTrainingCount ?? 0;
      const [most] = TRAININGS[type - 1] ?? refuse(NOT_POSSIBLE);
      if (done >= most) refuse(NOT_POSSIBLE);
      const percent = hasPrivilege(player) ? 100 - PRIVILEGE.discount : 100;
      player.spend(trainingPrice(type, done + 1).map(({ id, num }) => ({ id, num: Math.ceil((num * percent) / 100) })));
      change(player, { trainingMap: { [type]: { dailyTrainingCount: done + 1 } } });
      countDuty(player, TRAIN);
      return { reward: player.gain([training(type, done + 1)]) };
    }),

    'game.militaryCollegeHandler.receiveCollegeDayReward'(player) {
      if (!hasPrivilege(player) || stateOf(player).collegeGiftDayReceive) refuse(NOT_POSSIBLE);
      change(player, { collegeGiftDayReceive: true });
      return { rewardArr: player.gain([{ id: SIMULATION, num: 1 }]) };
    },

    'game.militaryCollegeHandler.acceptTask': takes(
      { taskIncId: int, idAlias: text },
      (player, { taskIncId, idAlias }) => {
        const [key, task] = findErrand(player, taskIncId);
        const unit = player.data.bagData.heroMap[idAlias];
        const isAway = Object.values(stateOf(player).daylyTaskMap ?? {}).some(
          ({ conditionArr }) => conditionArr?.[0]?.idAlias === idAlias,
        );
        if (!unit || isAway || task.finishTime) return refuse(NOT_POSSIBLE);
        const finishTime = Date.now() + ERRANDS[task.taskId - 1][3] * 60 * SECOND;
        const sent = { idAlias, heroId: unit.id, star: unit.star };
        setErrands(player, { [key]: { ...task, finishTime, conditionArr: [sent] } });
        countDuty(player, SEND);
      },
    ),

    'game.militaryCollegeHandler.receiveTaskReward': takes({ taskIncId: int }, (player, { taskIncId }) => {
      const [key, { taskId, finishTime }] = findErrand(player, taskIncId);
      if (!finishTime || finishTime > Date.now()) refuse(NOT_DONE);
      // Another errand takes the place of this one in the same record.
      setErrands(player, { [key]: nextErrand(player) });
      tell(player, Deed.errand);
      const more = 1 + efficiencyOf(player) / 100;
      const rewards = errandReward(taskId - 1).map(({ id, num }) => ({ id, num: Math.floor(num * more) }));
      return { rewardArr: player.gain(rewards) };
    }),

    'game.militaryCollegeHandler.refreshTask'(player) {
      const waiting = Object.entries(stateOf(player).daylyTaskMap ?? {}).filter(([, task]) => !task.finishTime);
      if (waiting.length === 0) refuse(NONE_WAITING);
      player.spend([{ ...refreshPrice, num: refreshPrice.num * waiting.length }]);
      setErrands(player, Object.fromEntries(waiting.map(([key]) => [key, nextErrand(player)])));
    },
  },

  tables: {
    item: stuff.tables.item,
    task: duties.tables.task,
    jump: [
      wayTo(ACADEMY, 'militaryCollege/militaryCollegePrefab', 'academy', 'area_academy', 248),
      ...(
        [
          [TO_STUDIES, 'Study'],
          [TO_TRAINING, 'Train'],
          [TO_ERRANDS, 'Task'],
        ] as const
      ).map(([id, page]) => ({
        ...wayTo(id, `militaryCollege/militaryCollege${page}Prefab`, 'academy', 'academy_title', 248),
        parentType: 'Canvas',
      })),
    ],
    militaryCollegeConfig: Object.entries({
      militaryCollege_deduce_num: STUDIES.most,
      militaryCollege_deduce_time: STUDIES.seconds,
      militaryCollege_deduce_reward1: { ...studyReward(1) },
      militaryCollege_deduce_reward2: { ...studyReward(2) },
      militaryCollege_deduce_need: { ...studyPrice },
      militaryCollege_consult_num1: TRAININGS[0][0],
      militaryCollege_consult_num2: TRAININGS[1][0],
      militaryCollege_faction_time: 86_400,
      militaryCollege_task_refresh: { ...refreshPrice },
    }).map(([id, value]): Row => ({ id, value: [value as Cell] })),
    militaryCollegeFaction: INSTRUCTORS.map((_, i) => ({
      id: i + 1,
      name: `academy_instructor${i + 1}`,
      icon1: `instructor${i + 1}`,
      icon2: `instructor${i + 1}`,
      max_lev: TOP,
    })),
    militaryCollegePosition: SKILLS.map(({ group, type, position }) => ({
      type_id: type,
      position_lev: position,
      name: `academy_position${position}`,
      task_group: dutiesOf(type, position),
      skill_unlcok: group,
      unlock_desc: `academy_unlock${position}`,
    })),
    militaryCollegeSkill: SKILLS.flatMap(({ group, position, attr }) =>
      LEVELS.map((skill_lev): Row => {
        const id = group + skill_lev - 1;
        return {
          id,
          skillid: id,
          desc: `academy_lesson${id}`,
          group,
          skill_lev,
          skill_id: [skill_lev < LEVELS.length ? id + 1 : 0],
          cost: cost(position, skill_lev),
          name: `academy_skill${group}`,
          icon: `skill${group}`,
          score: attr ? 0 : powerOf(position, skill_lev),
          type: attr ? 1 : 3,
          upanad: attr ? 0 : 1,
          substitute: group === SUBSTITUTE ? 1 : 0,
          efficiency: skill_lev,
          attribute: attr ? [lessonOf(id)] : [],
        };
      }),
    ),
    militaryCollegeInherit: HERITAGE,
    militaryCollegeConsult: TRAININGS.flatMap(([most], kind) =>
      Array.from({ length: most }, (_, i) => ({
        type_id: kind + 1,
        tiems: i + 1,
        reward: [training(kind + 1, i + 1)],
        need: trainingPrice(kind + 1, i + 1),
      })),
    ),
    militaryCollegeRight: table(
      ['id', 'value', 'desc'],
      [
        [1, 1, 'academy_right1'],
        [3, PRIVILEGE.discount, 'academy_right3'],
        [6, PRIVILEGE.moreStudies, 'academy_right6'],
      ],
    ),
    militaryCollegeTask: ERRANDS.map(([quality, race, star, minutes], i) => ({
      id: i + 1,
      value: `academy_errand${i + 1}`,
      quality,
      hero: [race, star],
      reward: errandReward(i),
      time: minutes * 60,
    })),
    militaryTaskUnlock: MORE_ERRANDS.map((value) => ({ value, desc: `academy_place${value}` })),
  },

  codes: {
    [NOT_POSSIBLE]: ['现在无法进行该操作', 'That isn’t possible now'],
    [NOT_DONE]: ['尚未完成', 'This isn’t done yet'],
    [NONE_WAITING]: ['所有派遣都在进行中', 'All errands are under way'],
  },

  texts: {
    ...stuff.texts,
    ...duties.texts,
    ...Object.fromEntries(INSTRUCTORS.map((name, i) => [`academy_instructor${i + 1}`, name])),
    ...Object.fromEntries(POSITIONS.map((name, i) => [`academy_position${i + 1}`, name])),
    ...Object.fromEntries(
      POSITIONS.map(([cn, en], i) => [`academy_unlock${i + 1}`, [`${cn}解锁`, `As ${en.toLowerCase()}`]]),
    ),
    ...Object.fromEntries(SKILLS.map(({ group, cn, en }) => [`academy_skill${group}`, [cn, en]])),
    ...Object.fromEntries(
      SKILLS.flatMap((skill) =>
        LEVELS.map((level) => [`academy_lesson${skill.group + level - 1}`, inWords(skill, level)]),
      ),
    ),
    ...Object.fromEntries(ERRANDS.map(([, , , , cn, en], i) => [`academy_errand${i + 1}`, [cn, en]])),
    ...Object.fromEntries(
      MORE_ERRANDS.map((level) => [
        `academy_place${level}`,
        [`同步链接达到${level}级后开放`, `Opens at sync link level ${level}`],
      ]),
    ),
    academy_right1: ['每日免费领取1个推演模组', 'A simulation module every day'],
    academy_right3: ['进阶训练费用降低20%', 'Advanced training costs 20% less'],
    academy_right6: ['每日额外推演1次', 'One more simulation a day'],
    academy_current: ['当前传承', 'Now'],
    academy_needSkill: ['需要先将该技能提升至最高级', 'Raise this skill to its highest level first'],
    militaryCollege_tips_2: ['推演开始', 'The simulation has begun'],
    militaryCollege_tips_3: [
      '雷恩晋升为院长后才能更换，院长聘书除外',
      'Rayne stays until promoted to President, unless you use a President’s letter',
    ],
    militaryCollege_tips_6: ['请先聘请或晋升这位教官', 'Hire or promote this instructor first'],
    militaryCollege_tips_8: ['更换教官冷却中', 'It is too early for another change'],
    militaryCollege_task_explain_1: [
      '每次派遣需要一台符合要求的机体，完成后可领取奖励。同步链接等级越高，可同时进行的派遣越多。',
      'Each errand takes one unit that fits, and brings rewards when it is done. A higher sync link level opens more of them.',
    ],
    skill_type_desc_tips1: ['属性技能', 'Attributes'],
    skill_type_desc_tips2: ['被动技能', 'Passive'],
    skill_type_desc_tips3: ['战斗技能', 'Battle skill'],
    skill_type_desc_tips4: ['特殊技能', 'Special'],
    '4_guild76': ['当前职位', 'Now'],
    '3_workShopUpgrade5': ['下一职位', 'Next'],
    '7_military25': ['晋升考核', 'Promotion'],
    '7_military26': ['晋升条件', 'What it takes'],
    '7_military28': [
      '花费 <img src="{0}" width=30 height=30/> {1} 刷新全部待执行的任务吗？',
      'Replace all waiting errands for <img src="{0}" width=30 height=30/> {1}?',
    ],
    '7_military30': ['{0}星以上', '{0}+ stars'],
    '6_mainLine_10083': ['请先选择机体', 'Choose a unit first'],
    '6_mainLine_10084': ['该机体不符合要求', 'This unit doesn’t fit'],
    '6_mainLine_10085': ['派遣成功', 'Your unit is on its way'],
    '6_mainLine_10086': ['没有符合要求的机体', 'No unit fits'],
    '6_militaryCollege_10001': ['{1} {0}级', '{1} Lv.{0}'],
    '6_militaryCollege_10002': ['技能', 'Skill'],
    '6_militaryCollege_10007': ['每次推演{0}小时，当天只能进行同一种推演', '{0} hours each, and only one kind a day'],
    '6_militaryCollege_10008': ['今日无法再进行该推演', 'No more of these today'],
    '6_militaryCollege_10009': ['道具不足', 'Not enough items'],
    '6_militaryCollege_10012': ['推演中 {0}', 'Simulating: {0}'],
    '6_militaryCollege_10013': ['推演完成', 'The simulation is done'],
    '6_militaryCollege_10015': ['已达最高职位', 'The highest position is reached'],
    '6_militaryCollege_10016': ['晋升', 'Promote'],
    '6_militaryCollege_10021': ['今日剩余：{0}次', 'Left today: {0}'],
    '6_militaryCollege_10024': ['{0} {1}', '{0} {1}'],
    '6_militaryCollege_10025': ['学习成功', 'You have learnt it'],
    '6_militaryCollege_10027': ['{0}级', 'Lv.{0}'],
    '6_militaryCollege_10032': ['职位：{0}', 'Position: {0}'],
    '6_militaryCollege_10033': ['教学效率：派遣奖励+{0}%', 'Efficiency: errands bring {0}% more'],
    '6_militaryCollege_10034': ['剩余：{0}', 'Left: {0}'],
    '6_militaryCollege_10044': ['{0} {1}级', '{0} Lv.{1}'],
    '6_militaryCollege_10045': ['军事学院技能位已满', 'Both academy slots are taken'],
    '6_militaryCollege_10048': [
      '新教官至少任教{0}小时；雷恩则须任教至晋升院长。确定要更换吗？',
      'A new instructor stays for at least {0} hours, Rayne until promoted to President. Change?',
    ],
    '6_militaryCollege_10049': ['更换', 'Change'],
    '6_militaryCollege_10050': ['至少再任教{0}', 'Stays for at least {0}'],
  },
});

import { sample } from 'es-toolkit';
import { BATTLE_SCENE } from '@/core/BattleGNS';
import type { FinishedSlot, ThreadData } from '@/mainline/core/mainLineData';
import type { FriendRecord } from '@/social/friends/friendData';
import { flag, int, oneOf, optional, takes, text } from '../../args';
import { closeBattle, fightBattle } from '../../battle/battles';
import { fieldOf } from '../../battle/fields';
import { chief, groupCombat, monsters, npcGroup } from '../../battle/monsters';
import { otherTeam, playerTeams } from '../../battle/teams';
import { Deed, tell, whenTold } from '../../deeds';
import { EXP, expOf, giveWithLevels } from '../../experience';
import { feature, type Row, refuse, table } from '../../feature';
import { equalsOf } from '../../others';
import { DIAMOND, GOLD, type ItemAmount, type Player } from '../../player';
import { givenAt, Way } from '../../sources';
import { yieldAt } from '../economy/workshop';
import { adventureOf } from './adventure';

/*
 * The main line: its stages and events, and how players come through them; the rewards on the way.
 */

declare module '../../player' {
  interface UserData {
    threadData: ThreadData;
    totalOnlineTime: number;
  }
}

/** As many as the map of the new world has places for. */
const CHAPTERS = 17;
const STAGES = 10;
/** On its last stage players are shown what the first top-up brings. */
const LONGER = 2;
const lastOf = (chapter: number): number => (chapter === LONGER ? STAGES + 1 : STAGES);
const LANDS = 4;
const [ENERGY, RECORD, PREMIUM_TICKET] = [4, 1001, 1102];
/** For breakthroughs: the first three of a unit, and the next. */
const CORES = [1021, 1022];
const [CANNOT_START, NOTHING_TO_CLAIM, ALL_CLEARED, SETTLED] = [2201, 2202, 2203, 2204];
const PLACEHOLDER = 1_100_024;

const numbers = (count: number) => Array.from({ length: count }, (_, i) => i + 1);
export const idOf = (chapter: number, lev: number) => 10_000 + chapter * 100 + lev;

// ---- Events

/** What is done on a chapter's stages: battles, unless it is something else. */
const FIGHT = 1;
const AMBUSH = 3;
const SUPPLIES = 4;
/** Another player's team holds the place. */
const RIVAL = 7;
const FIGHTS = [FIGHT, AMBUSH, RIVAL];
const TOLL = 12;
const [INQUIRY, SNEAK_IN, DECIPHER, UNKNOWN_SPACE, ASSEMBLY] = [8, 9, 10, 11, 14];
const TOLL_LEV = 7;
const EVENTS: Record<number, number> = { 4: SUPPLIES, [TOLL_LEV]: TOLL };
/** Games come up later. */
const LATE_EVENTS: Record<number, number> = { 2: SNEAK_IN, 3: INQUIRY, 6: DECIPHER, 8: UNKNOWN_SPACE, 9: ASSEMBLY };
/** What is told after a battle, by its stage. */
const TALKS: Record<number, number> = { 10105: 101, 10108: 102, 11105: 103, 11710: 104 };
const GAMES_FROM = 10;
/** On this stage the enemies are stronger, until somebody steps in and strikes down whoever still stands. */
const RESCUE = { stage: 11105, stronger: 20, rounds: 3, ally: chief('hero_22406') };

const eventType = (chapter: number, lev: number): number =>
  EVENTS[lev] ?? (chapter >= GAMES_FROM ? LATE_EVENTS[lev] : undefined) ?? FIGHT;

const eventOf = (stage: number) => stage * 10 + 1;
const ambushAt = (stage: number) => stage * 10 + 2;
/** They are a level stronger on each stage. */
const enemiesAt = (chapter: number, lev: number) => {
  const more = idOf(chapter, lev) === RESCUE.stage ? RESCUE.stronger : 0;
  return npcGroup((chapter - 1) * STAGES + lev + more, lev % 3);
};

const eventRow = (event_id: number, event_type: number, chapter = 1, lev = 1): Row => ({
  event_id,
  event_type,
  event_name: `event_name_${event_type}`,
  event_desc: `event_desc_${event_type}`,
  // Who is found out in an inquiry has to fight.
  unit_id: FIGHTS.includes(event_type) || event_type === INQUIRY ? enemiesAt(chapter, lev) : 0,
  after_talk_id: event_type === 1 ? (TALKS[Math.floor(event_id / 10)] ?? 0) : 0,
  game2_lattice: event_type === DECIPHER ? [3, 3, 90] : [],
  event_cost: event_type === TOLL ? [{ id: GOLD, num: 5_000 }] : [],
  game3_lattice: event_type === ASSEMBLY ? [20401, 6, 60] : [],
});

// ---- Stages

/** Which stages share a place on the map, and where that is: beside the tasks, which lie over the left edge. */
const PLACES: readonly { levs: readonly number[]; pos: readonly [number, number] }[] = [
  { levs: [1], pos: [440, 300] },
  { levs: [2, 3], pos: [750, 430] },
  { levs: [4], pos: [1060, 300] },
  { levs: [5, 6, 7], pos: [1380, 420] },
  { levs: [8], pos: [1710, 280] },
  { levs: [9, 10, 11], pos: [2080, 400] },
];
/** A side road begins behind this stage. */
const FORK = 3;
const BRANCH_LEV = 21;
const branchOf = (chapter: number) => 20_000 + chapter * 100 + FORK;

const levelOf = (chapter: number, lev: number) => Math.max(1, (chapter - 1) * 4 + Math.floor(lev / 3));

/** What lies on some stages, by turns from chapter to chapter: gear, chips, and data for the atlas. */
const FINDS: Record<number, readonly number[]> = {
  1: [5001, 5021],
  2: [5011, 5031],
  4: [2601, 2602, 2603, 2604],
  6: [6001, 6002],
  8: [5021, 5001],
  9: [5031, 5011],
  10: [5003, 5012, 5032, 5022, 5004, 5013],
};
givenAt(Way.campaign, [GOLD, ENERGY, RECORD, DIAMOND, ...CORES, ...Object.values(FINDS).flat()]);

function findsAt(chapter: number, lev: number): ItemAmount[] {
  const things = FINDS[lev];
  return things ? [{ id: things[(chapter - 1) % things.length], num: 1 }] : [];
}

/** A stage that the map announces: it brings something special. */
const SPECIAL_LEV = 8;
const SPECIALS = [2, 4, 6, 8, 10, 12, 14].map((chapter) => ({
  lv: 1,
  chapter,
  lev: SPECIAL_LEV,
  reward: [{ id: PREMIUM_TICKET, num: chapter }],
}));
const specialAt = (chapter: number, lev: number): ItemAmount[] =>
  SPECIALS.find((special) => special.chapter === chapter && special.lev === lev)?.reward ?? [];

/** Two stages bring a level, so that nobody has to wait for the next stage to open. */
const rewardsOf = (chapter: number, lev: number): ItemAmount[] => [
  ...specialAt(chapter, lev),
  { id: EXP, num: Math.ceil(expOf(levelOf(chapter, lev) + 2) / 2) },
  { id: GOLD, num: chapter * 1_200 + lev * 100 },
  { id: ENERGY, num: chapter * 240 + lev * 20 },
  { id: RECORD, num: 2 + chapter },
  ...(lev % 5 === 0
    ? [
        { id: DIAMOND, num: 50 },
        { id: CORES[chapter > 5 ? 1 : 0], num: 5 },
      ]
    : []),
  ...findsAt(chapter, lev),
];

function stageRow(chapter: number, lev: number): Row {
  const place = PLACES.findIndex(({ levs }) => levs.includes(lev));
  return {
    id: idOf(chapter, lev),
    chapter,
    lev,
    lev_show: lev,
    lev_name: `stage_${lev}`,
    sign: lev === 1 ? 1 : 0,
    next_lev: [chapter, Math.min(lev + 1, lastOf(chapter))],
    event1: [eventOf(idOf(chapter, lev))],
    event2: [],
    event3: [],
    type: 1,
    branch: lev === FORK ? branchOf(chapter) : 0,
    lev_limit: levelOf(chapter, lev),
    group: chapter * 10 + place,
    group_name: `place_${place}`,
    pos: [...PLACES[place].pos],
    boss: lev === lastOf(chapter) ? 1 : 0,
    mapid: fieldOf(BATTLE_SCENE.MAIN, chapter),
    fighting_power: groupCombat(enemiesAt(chapter, lev)),
    principal_win_reward: rewardsOf(chapter, lev),
    repeat_win_reward: [{ id: GOLD, num: 1_000 }],
  };
}

const branchRow = (chapter: number): Row => ({
  ...stageRow(chapter, FORK),
  id: branchOf(chapter),
  lev: BRANCH_LEV,
  next_lev: [chapter, BRANCH_LEV],
  event1: [eventOf(branchOf(chapter))],
  type: 2,
  branch: 0,
  group: chapter * 10 + 9,
  pos: [920, 550],
  is_branch: 1,
  // Rivals are about as strong as whoever meets them.
  ...(roadType(chapter) === RIVAL && { fighting_power: 0 }),
});

// ---- How players come on

const next = (id: number): number => {
  const [chapter, lev] = [Math.floor((id - 10_000) / 100), id % 100];
  if (lev < lastOf(chapter)) return id + 1;
  return chapter < CHAPTERS ? idOf(chapter + 1, 1) : id;
};

const stagePro = (id: number): [number, number] => [Math.floor((id - 10_000) / 100), id % 100];

/** The last stage stays the present one when it has been won. */
const isAtEnd = ({ data }: Player): boolean => {
  const { threadId = 0, recodeMap = {} } = data.userData.threadData;
  const isWon = ([key, [, winTeam]]: [string, FinishedSlot]) => key.startsWith(`${threadId}-`) && winTeam === 1;
  return next(threadId) === threadId && Object.entries(recodeMap).some(isWon);
};

/** The last stage that the player has come past. */
const lastCleared = (player: Player): number => player.data.userData.threadData.threadId! - Number(!isAtEnd(player));

/** Whether the player has come past a stage, as 0 or 1. */
export const hasCleared =
  (chapter: number, lev: number) =>
  (player: Player): number =>
    Number(lastCleared(player) >= idOf(chapter, lev));
export const chaptersCleared = (player: Player): number => {
  const [chapter, lev] = stagePro(lastCleared(player));
  return lev < lastOf(chapter) ? chapter - 1 : chapter;
};

const roadType = (chapter: number): number => (chapter >= GAMES_FROM ? RIVAL : FIGHT);

/** Those who take a toll may want more than that. */
function chanceAt(stage: number): Record<number, number> {
  const [chapter, lev] = stagePro(stage);
  const isAmbush = chapter >= GAMES_FROM && lev === TOLL_LEV;
  return isAmbush && Math.random() < 0.5 ? { 1: ambushAt(stage) } : {};
}

/** The stage that can be played, with what is done there: the present one, or an open side road. */
function openStage(player: Player, branch = 0) {
  const { threadId = 0, branchMap = {}, randomEvent = {} } = player.data.userData.threadData;
  if (branch) {
    if (branchMap[branch] !== 0) refuse(CANNOT_START);
    const chapter = Math.floor((branch - 20_000) / 100);
    return { stage: branch, chapter, lev: FORK, type: roadType(chapter), event: eventOf(branch) };
  }
  if (isAtEnd(player)) refuse(ALL_CLEARED);
  const [chapter, lev] = stagePro(threadId);
  const isAmbush = randomEvent[1] === ambushAt(threadId);
  const type = isAmbush ? AMBUSH : eventType(chapter, lev);
  return { stage: threadId, chapter, lev, type, event: isAmbush ? ambushAt(threadId) : eventOf(threadId) };
}

/** Whom players were matched with; they meet him until the battle is won. */
const rivals = new WeakMap<Player, FriendRecord>();

function findRival(player: Player): FriendRecord {
  const rival = rivals.get(player) ?? sample(equalsOf(Number(player.data.userData.combat ?? 0)));
  rivals.set(player, rival);
  return rival;
}

function fightOn(player: Player, { stage, chapter, lev, type }: ReturnType<typeof openStage>, mapId: string): void {
  const enemies = type === RIVAL ? otherTeam(findRival(player)) : enemiesAt(chapter, lev);
  const rescuedAfter = stage === RESCUE.stage ? RESCUE.rounds : undefined;
  const teams = playerTeams(player, BATTLE_SCENE.MAIN).map((team) => ({ ...team, rescuedAfter }));
  fightBattle(player, mapId, enemies, teams);
}

const mapOf = (stage: number, id: number): string => `${BATTLE_SCENE.MAIN}_${stage}_${id}_0`;

/** The reply brings the new state; nothing is pushed. */
const finish = takes(
  { id: int, branch: int, mapId: optional(text), back: optional(flag), jump: optional(oneOf(1)) },
  (player, { id, branch, mapId }) => {
    const { threadData } = player.data.userData;
    const { stage, chapter, lev, type, event } = openStage(player, branch);
    // Games are played without the server, battles aren't.
    if (!mapId && FIGHTS.includes(type)) refuse(CANNOT_START);
    const isOfStage = mapId === mapOf(stage, id);
    const report = mapId && ((isOfStage && closeBattle(player, BATTLE_SCENE.MAIN, mapId)) || refuse(SETTLED));
    const winTeam = report ? report.winTeamId : 1;
    const isWon = winTeam === 1;
    if (isWon && type === TOLL) player.spend([{ id: GOLD, num: 5_000 }]);

    threadData.recodeMap = { ...threadData.recodeMap, [`${stage}-${id}`]: [event, winTeam] };
    // The side road can be seen from the fork, also by those who lose there.
    if (lev === FORK && !branch) threadData.branchMap = { [branchOf(chapter)]: 0, ...threadData.branchMap };
    if (isWon && branch) threadData.branchMap = { ...threadData.branchMap, [branch]: 1 };
    else if (isWon) {
      if (type === AMBUSH) threadData.randomEventExt = { ...threadData.randomEventExt, [stage]: { 1: event } };
      threadData.threadId = next(stage);
      threadData.threadPro = stagePro(threadData.threadId);
      threadData.randomEvent = chanceAt(threadData.threadId);
    }
    // The next inquiry begins with a disguise again.
    if (isWon) delete threadData.torture;
    if (isWon && type === RIVAL) rivals.delete(player);
    const { threadId, campMap, waveValue, randomEvent = {} } = threadData;
    if (mapId) tell(player, Deed.campaignFight);
    if (isWon) tell(player, Deed.clearStage);
    const gains = giveWithLevels(player, isWon ? rewardsOf(chapter, lev) : []);
    return { threadId, winTeam, campMap, waveValue, randomEvent, ...gains };
  },
);

// ---- Rewards for what players have done

/** In the order in which players come past them: the next one that isn't claimed is all that they are offered. */
const MILESTONES: Row[] = numbers(CHAPTERS).flatMap((chapter) => [
  {
    id: idOf(chapter, 5),
    type: 2,
    reward: [
      { id: DIAMOND, num: 100 },
      { id: GOLD, num: chapter * 5_000 },
    ],
  },
  ...(chapter % 4 === 1
    ? [{ id: idOf(chapter, 10), type: 1, reward: [{ id: PREMIUM_TICKET, num: 2 * chapter }] }]
    : []),
]);

/** How often players hear how long they are online. */
const ONLINE_STEP = 10_000;

const ONLINE = [1, 5, 10, 20, 40, 60, 120].map((minutes, i) => ({
  id: i + 1,
  time: minutes * 60,
  reward: [
    { id: [GOLD, RECORD, DIAMOND, 1002, 1102][i % 5], num: [20_000, 10, 50, 8, 1][i % 5] },
  ] as readonly ItemAmount[],
}));

const at = (chapter: number, lev: number) => ({
  threadId: idOf(chapter, lev),
  threadPro: [chapter, lev] as [number, number],
  recodeMap: {},
  campMap: {},
});

/** Events go on asking for battles in the campaign when it is over. */
whenTold(Deed.fight, (player, times) => {
  if (isAtEnd(player)) tell(player, Deed.campaignFight, times);
});

export default feature({
  begin: () => ({
    userData: {
      // Steps never end on the very second of a reward, which takes a moment more than that.
      totalOnlineTime: 1000,
      clientData: { mainLineSwitchChapter: 1 },
      threadData: at(1, 1),
    },
  }),
  sample: () => ({
    userData: {
      totalOnlineTime: 754_000,
      clientData: { mainLineSwitchChapter: 11 },
      threadData: {
        ...at(11, 4),
        branchMap: Object.fromEntries(numbers(11).map((chapter) => [branchOf(chapter), chapter < 11 ? 1 : 0])),
        waveValue: 35,
        onlineRewardMap: { 1: 1, 2: 1 },
        chapterRewardMap: Object.fromEntries(MILESTONES.slice(0, 10).map(({ id }) => [Number(id), 1])),
      },
    },
  }),

  entered: (player) =>
    player.whileOnline(ONLINE_STEP, () =>
      player.changeUser({ totalOnlineTime: player.data.userData.totalOnlineTime + ONLINE_STEP }),
    ),

  routes: {
    'game.threadHandler.getList': ({ data }) => ({ model: data.userData.threadData }),
    'game.threadHandler.finishEvent': finish,
    'game.threadHandler.jump': finish,
    'game.threadHandler.threadMatching': (player) => ({ list: [{ userId: findRival(player).userId }] }),
    'game.threadHandler.joinEngagement': takes(
      { id: int, mapId: text, branch: optional(int) },
      (player, { id, mapId, branch }) => {
        const open = openStage(player, branch);
        if (mapId !== mapOf(open.stage, id)) refuse(CANNOT_START);
        fightOn(player, open, mapId);
      },
    ),

    'game.threadHandler.receiveChapterReward': takes({ type: int }, (player, { type }) => {
      const { chapterRewardMap = {} } = player.data.userData.threadData;
      const due = MILESTONES.filter(
        (row) => row.type === type && Number(row.id) <= lastCleared(player) && !(Number(row.id) in chapterRewardMap),
      );
      if (due.length === 0) refuse(NOTHING_TO_CLAIM);
      const claimed = Object.fromEntries(due.map(({ id }) => [Number(id), 1]));
      player.changeUser({ threadData: { chapterRewardMap: claimed } });
      return { rewards: player.gain(due.flatMap(({ reward }) => reward as unknown as ItemAmount[])) };
    }),

    'game.threadHandler.receiveOnlineReward'(player) {
      const { threadData, totalOnlineTime } = player.data.userData;
      const due = ONLINE.filter(
        ({ id, time }) => time * 1000 <= totalOnlineTime && !(id in (threadData.onlineRewardMap ?? {})),
      );
      if (due.length === 0) refuse(NOTHING_TO_CLAIM);
      player.changeUser({ threadData: { onlineRewardMap: Object.fromEntries(due.map(({ id }) => [id, 1])) } });
      return { rewards: player.gain(due.flatMap(({ reward }) => reward)) };
    },
  },

  tables: {
    principal_chapter: [
      ...numbers(CHAPTERS).flatMap((chapter) => numbers(lastOf(chapter)).map((lev) => stageRow(chapter, lev))),
      ...numbers(CHAPTERS).map(branchRow),
    ],
    prcipal_event: [
      ...numbers(CHAPTERS).flatMap((chapter) => [
        ...numbers(lastOf(chapter)).map((lev) =>
          eventRow(eventOf(idOf(chapter, lev)), eventType(chapter, lev), chapter, lev),
        ),
        eventRow(eventOf(branchOf(chapter)), roadType(chapter), chapter, FORK),
        eventRow(ambushAt(idOf(chapter, TOLL_LEV)), AMBUSH, chapter, TOLL_LEV),
      ]),
      eventRow(PLACEHOLDER, 13),
    ],
    principal_config: table(
      ['name', 'value'],
      [
        ['renown_max', [100]],
        ['wave_replace_event', [TOLL]],
        ['repeat_num', [3]],
        ['wave_repair_cost', [{ id: DIAMOND, num: 50 }]],
      ],
    ),
    principal_renown_chapter: numbers(CHAPTERS).map((chapter) => ({
      chapter,
      big_chapter: chapter,
      big_chapter_name: 'chapter_number',
      chapter_name: `chapter_${chapter}`,
      camp_id: 0,
      sceneid: ((chapter - 1) % LANDS) + 1,
      scenepic_num: [2, 3],
      ...adventureOf(chapter),
    })),
    principal_chapter_reward: MILESTONES,
    principal_special_reward: SPECIALS,
    principal_npc_chapter: [
      {
        chapter_id: RESCUE.stage,
        monster_id: RESCUE.ally,
        round: RESCUE.rounds,
        damage: 999_999,
        skill_id: monsters.find(({ bid }) => bid === RESCUE.ally)!.activeSkill,
      },
    ],
    online_reward: ONLINE,
    system_open: table(
      ['id', 'condition', 'icon', 'text'],
      [
        [81, 'chapters=1|2', '', 'unlock_tip_chapters'],
        [94, 'level=5', '', 'unlock_tip_level'],
      ],
    ),
    system_open_prin_show: [{ condition: 'chapters=1|2', sys_name: 'mainline_road' }],
    public: table(
      ['name', 'value'],
      [
        ['principal_next', []],
        ['mainline_red', [10201]],
      ],
    ),
    hangup_lev: numbers(CHAPTERS).flatMap((chapter) =>
      numbers(lastOf(chapter)).map((lev) => ({ id: idOf(chapter, lev), hook_items: yieldAt(chapter) })),
    ),
  },

  texts: {
    chapter_number: ['第{0}章', 'Chapter {0}'],
    chapter_1: ['晨星港', 'Morningstar Port'],
    chapter_2: ['静默航道', 'The Silent Lane'],
    chapter_3: ['灰烬平原', 'Plains of Ash'],
    chapter_4: ['冰封哨所', 'The Frozen Outpost'],
    chapter_5: ['坠落之环', 'The Fallen Ring'],
    chapter_6: ['赤潮峡谷', 'Red Tide Canyon'],
    chapter_7: ['无光之城', 'City without Light'],
    chapter_8: ['破碎轨道', 'Broken Orbit'],
    chapter_9: ['巨构残骸', 'Wreck of the Colossus'],
    chapter_10: ['深空之门', 'Gate to the Deep'],
    chapter_11: ['回声星云', 'The Echo Nebula'],
    chapter_12: ['玻璃荒原', 'The Glass Wastes'],
    chapter_13: ['沉没舰队', 'The Sunken Fleet'],
    chapter_14: ['双子灯塔', 'The Twin Beacons'],
    chapter_15: ['风暴之眼', 'Eye of the Storm'],
    chapter_16: ['终焉前线', 'The Last Front'],
    chapter_17: ['群星彼岸', 'Beyond the Stars'],
    place_0: ['登陆点', 'Landing'],
    place_1: ['前哨', 'Outpost'],
    place_2: ['补给站', 'Depot'],
    place_3: ['峡谷', 'Canyon'],
    place_4: ['信号塔', 'Signal tower'],
    place_5: ['要塞', 'Fortress'],
    principal_special_reward: ['通关{0}-{1}可获得{2}', 'Clear {0}-{1} for {2}'],
    mainline_rewards: ['章节奖励', 'Rewards'],
    new_button_desc2: ['探索', 'Explore'],
    new_desc1: ['需要指挥官等级{0}', 'Needs commander level {0}'],
    '7_newWorld29': ['指挥官等级 {0}/{1}', 'Commander level {0}/{1}'],
    '7_newWorld31': ['通关{0}后开启', 'Clear {0}first'],
    '7_newWorld32': ['通关后开启：{0}', 'Clear to open: {0}'],
    '1_chapter_reward_2': ['通关{0}-{1}', 'Clear {0}-{1}'],
    '1_chapter_reward_5': ['关卡 {0}-{1}', 'Stage {0}-{1}'],
    '1_chapter_reward_6': ['全部领取', 'Claim all'],
    '1_common_4': ['前往', 'Go'],
    '1_online_5': ['{0}分钟', '{0}m'],
    '1_online_6': ['累计在线 {0} 分钟', 'Minutes online: {0}'],
    space_station_tips1: ['奖励积累中，请稍后再来', 'Rewards are still gathering, come back later'],
  },

  codes: {
    [CANNOT_START]: ['该关卡尚未开启', 'This stage is not open yet'],
    [SETTLED]: ['这场战斗已经结算', 'This battle has been settled already'],
    [ALL_CLEARED]: [
      '主线已全部通关，其任务可用任意战斗完成',
      'The campaign is finished: any battle counts for its tasks now',
    ],
    [NOTHING_TO_CLAIM]: ['暂无可领取的奖励', 'There is nothing to claim'],
  },
});

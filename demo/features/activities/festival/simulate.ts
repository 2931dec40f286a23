/*
 * The step in the state decides what a run allows next. Entering costs a ticket and offers three
 * groups; a selection leads to a battle, and its settlement to another pick, straight to the last
 * battle, or to the end, where the reward is claimed and the step returns to enter. battleList
 * holds the run's units, skillMap their chips and enemy the opponent that was drawn, so the battle
 * is built from what the server stored. Quests and the best score outlast the runs.
 */
import { ArenaStep, BUY } from '@/modes/challenge/simulate/simulateHelper';
import { ActivityTag, ActivityType } from '@/timed/activityTypes';
import { anything, flag, int, oneOf, optional, takes, text } from '../../../args';
import { closeBattle, fightBattle } from '../../../battle/battles';
import type { Team } from '../../../battle/fight';
import { toldOnPage } from '../../../battle/openBattles';
import { helpersOf, lentTeam } from '../../../battle/teams';
import { feature, refuse } from '../../../feature';
import { EMPTIED } from '../../../merge';
import { DIAMOND, GOLD, type Player } from '../../../player';
import { byPlace } from '../../../prizes';
import { chipSkill } from '../../units/chipSkills';
import { UNITS } from '../../units/units';
import { activity, again, battlesOf } from '../activities';

/*
 * The simulated arena: runs of battles with lent units. A defeat ends a run, and so do the last victory and
 * whoever gives up.
 */

const NOT_NOW = 21_526;
/**
 * Part of the map id of each battle, and of the key under which the player's line-up is saved.
 */
const SCENE = 526;
const CONFIG = 1;
const MODE = { battle: 1, settle: 2, select: 3, skill: 4, receive: 5 };
/**
 * Both sides fight with these values, whatever the player's own units have reached.
 */
const LENT = { level: 60, star: 6 };
/**
 * A run begins with 5 units, at most 2 of them from ELITE_RACES, and ends at the latest with its
 * seventh victory.
 */
const [START, ELITES, BATTLES] = [5, 2, 7];
/** Few of them may be picked; all others are free. */
const ELITE_RACES = [4, 5];
const OFFERS = 3;
/** So many tickets a player has at least each day. */
const TICKETS = 2;
/**
 * The price of each further ticket in a day. The length of the list is also the daily limit, as a
 * fourth purchase finds no price.
 */
const PRICES = [50, 80, 120].map((num) => ({ id: DIAMOND, num }));
/**
 * One row for each chip slot, with the skills it can take. The first in a row is the default.
 */
const SKILLS = [
  [6101, 6102],
  [6102, 6103],
  [6103, 6104],
];
const BOTS = [
  ['模拟体·锋刃', 'Simulation Edge'],
  ['模拟体·壁垒', 'Simulation Bulwark'],
  ['模拟体·回声', 'Simulation Echo'],
] as const;

/**
 * Type 1 counts battles fought, type 2 only victories. A cycle_type of 1 makes a quest daily; with
 * 0 its progress stays.
 */
const quests = [
  { quest_type: 1, quest_num: 3, cycle_type: 1, reward: [{ id: DIAMOND, num: 30 }] },
  { quest_type: 2, quest_num: 5, cycle_type: 0, reward: [{ id: 1102, num: 1 }] },
  { quest_type: 2, quest_num: 15, cycle_type: 0, reward: [{ id: 1102, num: 3 }] },
].map((quest, i) => ({
  eventid: CONFIG,
  quest_id: i + 1,
  quest_param: 0,
  ...quest,
  text: `simulate_quest${quest.quest_type}`,
}));

const questClaims = quests.map(({ quest_id }) => ({ mode: MODE.receive, questId: quest_id }));
const DAILY_QUESTS = quests.flatMap(({ quest_id, cycle_type }) => (cycle_type ? quest_id : []));

/**
 * A run without a victory still brings 10,000 gold. Diamonds begin with the third: 3 victories
 * give 40,000 gold and 60 diamonds, 7 give 80,000 and 140.
 */
const rewardOf = (win: number) => [
  { id: GOLD, num: 10_000 * (win + 1) },
  ...(win > 2 ? [{ id: DIAMOND, num: 20 * win }] : []),
];

/**
 * Gives each entry a random key and sorts by it. The list passed in keeps its order, which matters
 * for the shared ALL.
 */
const shuffled = <T>(list: readonly T[]): T[] =>
  list
    .map((one) => [Math.random(), one] as const)
    .sort(([a], [b]) => a - b)
    .map(([, one]) => one);
const ALL = UNITS.map(([id]): number => id);
/**
 * An unknown unit gets 0, which is not among ELITE_RACES.
 */
const raceOf = (id: number): number => UNITS.find(([unit]) => unit === id)?.[1] ?? 0;

/** The further a run has come, the more of them there are. */
const opponent = (wins: number) => ({
  npcId: 1 + (wins % BOTS.length),
  formationId: 1,
  heroIdList: shuffled(ALL).slice(0, Math.min(START, 2 + Math.ceil(wins / 2))),
});

/**
 * Checks the first selection against the offers, which are keyed from 1 while the groups are
 * counted from 0.
 */
function isStart(groups: readonly (readonly number[])[], offered: Record<string, readonly number[]>): boolean {
  const all = groups.flat();
  const isOffered = groups.every((ids, i) => ids.length > 0 && ids.every((id) => offered[i + 1]?.includes(id)));
  const elites = all.filter((id) => ELITE_RACES.includes(raceOf(id))).length;
  // The length asks for five picks and the set for five different ones; either alone would let a
  // unit named twice through.
  return isOffered && new Set(all).size === START && all.length === START && elites <= ELITES;
}

function enemyTeam(player: Player, { npcId, formationId, heroIdList }: ReturnType<typeof opponent>): Team {
  // Ids become strings because a line-up lists its units that way.
  const team = lentTeam(player, { formationId, heroIdAliasList: heroIdList.map(String) }, LENT);
  return { ...team, user: { userId: 0, nickname: '', npcId } };
}

/**
 * Unit id, then slot from 1, then the chosen skill.
 */
type Chosen = Record<string, Record<string, number>>;

/** A slot has its first skill until the player chooses another one. */
const chipsOf = (heroId: number, chosen: Chosen) =>
  SKILLS.flatMap(([first], i) => chipSkill(chosen[heroId]?.[i + 1] ?? first));

/** The run's units as the player has placed them, with their chips. */
export function ownTeam(player: Player, run: readonly number[], chosen: Chosen): Team {
  // A player who hasn't saved a line-up for this scene has no queue, and the team below comes from
  // an empty list.
  const [queue] = player.data.userData.commonCountData?.atkAndDefMap?.[`${SCENE}-1`] ?? [];
  // A saved line-up can name units of an earlier run. They become null instead of being removed,
  // so the others keep their positions.
  const heroIdAliasList = (queue?.heroIdAliasList ?? []).map((id) => (run.includes(Number(id)) ? id : null));
  const team = lentTeam(player, { ...queue, heroIdAliasList }, LENT);
  // The effects are replaced, not extended: in this arena a unit has just the skills of its three
  // slots.
  const heroes = team.heroes.map((unit) => ({ ...unit, effects: chipsOf(unit.data.heroId, chosen) }));
  return { ...team, heroes, ...helpersOf(player, { ...queue }) };
}

/**
 * From 600 diamonds and 4 of item 1102 in the first band down to 240 and 1 in the fourth.
 */
const BANDS = byPlace([1, 2, 4, 11], 50, (i) => ({
  eventid: CONFIG,
  reward: [
    { id: DIAMOND, num: 600 - 120 * i },
    { id: 1102, num: 4 - i },
  ],
}));

const first = activity(
  {
    type: ActivityType.simulate,
    tag: ActivityTag.qixi,
    name: '模拟竞技',
    dataList: { sum: CONFIG },
    begin: { battleCount: TICKETS },
    state: { step: ArenaStep.enter, battleCount: TICKETS, buyCount: 0, taskMap: { 1: 3, 2: 3, 3: 3 }, exchangeArr: [] },
    // Tickets are filled up to two, and a player who has more keeps them. Quest 1 is the daily
    // one: its progress returns to 0 and its claim is forgotten, while quests 2 and 3 keep both.
    daily: ({ exchangeArr = [], battleCount = 0 }) => ({
      battleCount: Math.max(TICKETS, battleCount),
      buyCount: 0,
      taskMap: Object.fromEntries(DAILY_QUESTS.map((id) => [id, 0])),
      exchangeArr: exchangeArr.filter((id) => !DAILY_QUESTS.includes(id)),
    }),
    due: [{ buy: BUY.reward, bGiveUp: true }, ...questClaims],
    dueToday: questClaims.filter(({ questId }) => DAILY_QUESTS.includes(questId)),
    // The ranking goes by the best run, not by the sum of all runs.
    score: ({ best = 0 }) => best,
    best: 2_400,
    prizes: BANDS,
  },
  takes(
    {
      buy: optional(oneOf(BUY.enter, BUY.ticket, BUY.reward)),
      mode: optional(oneOf(...Object.values(MODE))),
      teamMap: optional(anything<Record<1 | 2 | 3, number[]>>()),
      heroId: optional(int),
      id: optional(int),
      skillId: optional(int),
      questId: optional(int),
      mapId: optional(text),
      bGiveUp: optional(flag),
    },
    (player, { buy, mode, teamMap, heroId = 0, id = 0, skillId = 0, questId = 0, bGiveUp }, state, activityId) => {
      const { step = ArenaStep.enter, battleCount = 0, totalWinCount = 0, point = 0, best = 0 } = state;
      const { heroTeamMap = {}, battleList = [], taskMap = {}, exchangeArr = [], enemy } = state;
      const mapId = `${SCENE}_${activityId}`;
      // Refuses unless the run is at the wanted step. It returns nothing, so it can stand alone as
      // a guard.
      const at = (wanted: ArenaStep): void => void (step === wanted || refuse(NOT_NOW));

      if (buy === BUY.ticket) {
        const { buyCount = 0 } = state;
        // The price is looked up first, so a purchase beyond the limit is refused before any
        // diamonds are taken.
        player.spend([PRICES[buyCount] ?? refuse(NOT_NOW)]);
        return { state: { buyCount: buyCount + 1, battleCount: battleCount + 1 } };
      }
      if (buy === BUY.enter) {
        at(ArenaStep.enter);
        if (battleCount < 1) refuse(NOT_NOW);
        const groups = shuffled(ALL);
        // Cuts 4 units for each group from one shuffled list: places 0 to 3, 4 to 7 and 8 to 11.
        // No unit is offered in two groups.
        const offers = Object.fromEntries([1, 2, 3].map((group) => [group, groups.slice(4 * group - 4, 4 * group)]));
        // A new run has to clear what the last one left, the chosen chips included.
        const run = { totalWinCount: 0, point: 0, battleList: [], skillMap: EMPTIED, heroTeamMap: offers };
        return { state: { step: ArenaStep.start, battleCount: battleCount - 1, ...run } };
      }
      if (buy === BUY.reward) {
        // When the event ends, the victories of a run that waits for its next battle count.
        if (!bGiveUp || step === ArenaStep.enter || totalWinCount === 0) at(ArenaStep.end);
        // Back at enter, the same run can't pay again: totalWinCount stays as it was, but the
        // check above then asks for the end.
        return { state: { step: ArenaStep.enter }, rewards: player.gain(rewardOf(totalWinCount)) };
      }

      if (mode === MODE.select) {
        // A group missing from the request counts as empty, which isStart refuses and a later pick
        // allows.
        const groups = [1, 2, 3].map((group) => teamMap?.[group as 1 | 2 | 3] ?? []);
        const picked = groups.flat();
        if (step === ArenaStep.start) {
          if (!isStart(groups, heroTeamMap)) refuse(NOT_NOW);
        } else {
          at(ArenaStep.pick);
          // After a victory exactly one unit joins, and it must come from the group under which it
          // was offered.
          if (picked.length !== 1 || !groups.every((ids, i) => ids.every((one) => heroTeamMap[i + 1]?.includes(one))))
            refuse(NOT_NOW);
        }
        // Opponents grow with the victories: 2 units at first, 3 after one or two, 4 after three
        // or four, then 5. The npcId goes round the three bots.
        const next = { step: ArenaStep.battle, enemy: opponent(totalWinCount) };
        // The first selection adds five units to an empty list, each later one a single unit.
        return { state: { ...next, battleList: [...battleList, ...picked] } };
      }
      if (mode === MODE.skill) {
        // The unit must belong to the run and the skill to that very slot: 6104 fits slot 3 but
        // not slot 1. Missing numbers become 0 and match nothing.
        if (!battleList.includes(heroId) || !SKILLS[id - 1]?.includes(skillId)) refuse(NOT_NOW);
        return { state: { skillMap: { [heroId]: { [id]: skillId } } } };
      }
      if (mode === MODE.receive) {
        const quest = quests.find(({ quest_id }) => quest_id === questId) ?? refuse(NOT_NOW);
        // A quest can be claimed once its count reaches quest_num; exchangeArr keeps it from
        // paying twice.
        if (exchangeArr.includes(questId) || (taskMap[questId] ?? 0) < quest.quest_num) refuse(NOT_NOW);
        return { state: { exchangeArr: [...exchangeArr, questId] }, rewards: player.gain(quest.reward) };
      }
      if (mode === MODE.battle) {
        at(ArenaStep.battle);
        const team = ownTeam(player, battleList, state.skillMap ?? {});
        // Happens when the saved line-up places none of the run's units.
        if (team.heroes.length === 0) refuse(NOT_NOW);
        fightBattle(player, mapId, enemyTeam(player, enemy as ReturnType<typeof opponent>), [team]);
        // The state stays at the battle step, which the settlement below asks for.
        return {};
      }

      at(ArenaStep.battle);
      // Without a report of this battle there is nothing to settle.
      const report = closeBattle(player, SCENE, mapId) ?? refuse(NOT_NOW);
      // The player's side is team 1. Giving up turns even a won battle into a defeat.
      const bWin = report.winTeamId === 1 && !bGiveUp;
      const wins = totalWinCount + Number(bWin);
      // Each victory is worth 100 more than the one before: three bring 100 + 200 + 300 = 600, all
      // seven 2,800. A defeat keeps the points so far.
      const points = point + (bWin ? 100 * wins : 0);
      const isOver = !bWin || wins === BATTLES;
      // After the sixth victory no unit joins and the step goes straight to battle. No selection
      // draws an opponent then, so the one set below is the one fought.
      const isLast = wins === BATTLES - 1;
      // Units already in the run are left out. The first three of the rest become the next offers,
      // one for each group.
      const free = shuffled(ALL.filter((one) => !battleList.includes(one)));
      // A defeat advances quest 1 alone, a victory all three.
      const counted = quests.map(({ quest_id, quest_type }) => [
        quest_id,
        (taskMap[quest_id] ?? 0) + Number(quest_type === 1 || bWin),
      ]);
      return {
        state: {
          step: isOver ? ArenaStep.end : isLast ? ArenaStep.battle : ArenaStep.pick,
          totalWinCount: wins,
          point: points,
          best: Math.max(best, points),
          enemy: opponent(wins),
          heroTeamMap: Object.fromEntries(Array.from({ length: OFFERS }, (_, i) => [i + 1, free.slice(i, i + 1)])),
          taskMap: Object.fromEntries(counted),
        },
        bWin,
        rewards: [],
      };
    },
  ),
);

again(first, { tag: ActivityTag.halloween, name: '模拟竞技' });
again(first, { tag: ActivityTag.springOuting, name: '模拟竞技' });
// Ties the battles of this scene to the settle mode of the handler above.
battlesOf(ActivityType.simulate, SCENE, MODE.settle);
toldOnPage(SCENE);

/**
 * The tables come from the constants that the handler checks, so a change there reaches both. The
 * reward table has eight rows, for 0 to 7 victories.
 */
export default feature({
  tables: {
    event_simulate_arena_config: [
      {
        id: 1,
        start_hero_num: START,
        start_hero_elite_num: ELITES,
        max_battle_time: BATTLES,
        daily_ticket_buy_cost: PRICES,
      },
    ],
    event_simulate_arena_hero: UNITS.map(([hero_id, , , rarity]) => ({
      id: CONFIG,
      hero_id,
      ...LENT,
      power: 32_000,
      class: rarity,
    })),
    event_simulate_arena_skill: SKILLS.map((hero_id, i) => ({ id: CONFIG, plot: i + 1, hero_id })),
    event_simulate_arena_reward: Array.from({ length: BATTLES + 1 }, (_, win) => ({
      id: CONFIG,
      win,
      reward: rewardOf(win),
    })),
    event_simulate_arena_rank: BANDS,
    event_simulate_arena_quest: quests,
    event_simulate_arena_bot: BOTS.map((_, i) => ({ bot_id: i + 1, bot_name: `simulate_bot${i + 1}` })),
  },

  codes: { [NOT_NOW]: ['现在无法这样做', 'You cannot do this now'] },

  texts: {
    模拟竞技: ['模拟竞技场', 'Simulated arena'],
    ...Object.fromEntries(BOTS.map((names, i) => [`simulate_bot${i + 1}`, names])),
    simulate_quest1: ['进行模拟竞技 {1} 场', 'Fight in the simulated arena {1} times'],
    simulate_quest2: ['模拟竞技获胜 {1} 场', 'Win in the simulated arena {1} times'],
    '5_battle5': ['模拟竞技场', 'Simulated arena'],
    '7_activity143': ['我的排名：{0}', 'Your rank: {0}'],
    '7_activity145': ['今日可购买 {0}', 'On sale today: {0}'],
    '7_activity147': ['{0}组', 'Group {0}'],
    '7_activity151': ['本轮胜场：{0}', 'Victories: {0}'],
    '7_activity158': ['选择一台机体加入队伍', 'Pick a unit for your team'],
    '7_activity159': ['本轮积分：{0}', 'Score: {0}'],
    '7_activity161': ['获胜 {0} 场', 'Victories: {0}'],
    '7_activity167': [
      '是否花费 <img src="{0}" width=30 height=30/> {1} 购买一张门票？今日还可购买 {2} 张',
      'Buy a ticket for <img src="{0}" width=30 height=30/> {1}? {2} left today',
    ],
    '7_activity168': ['今日购买次数已用完', 'No more tickets on sale today'],
    '7_activity171': ['门票不足', 'You have no ticket'],
    '7_activity172': ['最终战前的新队员', 'They joined before the last battle'],
    '7_activity173': ['请选择 {0} 台机体', 'Pick {0}'],
    '7_activity181': ['现在无法更换芯片', 'Chips cannot be changed now'],
    '7_activity182': ['活动即将结束，无法购买', 'The event is ending; tickets are no longer sold'],
    // A button here, and the caption of a phase in the wave challenge.
    '9_wavechallenge_17': ['挑战', 'Challenge'],
    event_simulate_arena_tips: [
      '每日补足两张门票，每张可开始一轮竞技。从三组中选择五台机体出战，每组至少一台，深空与秩序合计至多两台，前五胜每胜一场可再选一台。失败或七连胜后本轮结束，按胜场领取奖励。',
      'Each day you have at least two tickets; each begins a run. Pick five units from three groups, at least one of each and at most two of Deep Space and Order; each of the first five victories adds another. A defeat or the seventh victory ends the run, and its victories bring the reward.',
    ],
  },
});

/*
 * Leads a player through two groups of six opponents and pays for each victory, and for quests
 * that depend on how many players have beaten certain opponents. The handler's modes start a
 * battle, settle it, claim quests and list earlier victories; stage and order in the state say
 * which opponent is next. Settling a victory raises the shared wins, from which numOf works out
 * each quest's progress for everybody. That progress reaches the player at the beginning, with
 * each new day and after a counted victory.
 */
import { compact } from 'es-toolkit';
import { ActivityTag, ActivityType } from '@/timed/activityTypes';
import { int, oneOf, optional, takes, text } from '../../../args';
import { closeBattle, fightBattle } from '../../../battle/battles';
import { clearancesOf, clearedByOthers, noteClearance } from '../../../battle/clearances';
import { groupCombat, npcGroup } from '../../../battle/monsters';
import { reportBy } from '../../../battle/videos';
import { feature, refuse } from '../../../feature';
import { merge } from '../../../merge';
import { personBy } from '../../../people';
import { DIAMOND, GOLD, type Player } from '../../../player';
import { profileOf } from '../../../rankings';
import { activity, battlesOf, dayOfAll } from '../activities';
import type { Reward } from '../activityTasks';

/*
 * The trial of a new server: two groups of opponents, and quests that count how many players got past them.
 */

const NOT_NOW = 22_163;
const SCENE = 576;
const GROUPS = 2;
const OPPONENTS = 6;
const orders = Array.from({ length: OPPONENTS }, (_, i) => i + 1);
const groups = Array.from({ length: GROUPS }, (_, i) => i + 1);

/**
 * Numbers the opponents through both groups and takes every eighth one: the first of group 1 gives
 * 2, its last 42, and the first of group 2 gives 50.
 */
const enemiesOf = (group: number, order: number): number => npcGroup(8 * ((group - 1) * OPPONENTS + order) - 6);
/**
 * The third and sixth opponents bring the item 1102, the others 1002. Opponent 3 of group 2 gives
 * 70 diamonds and two of 1102.
 */
const rewardOf = (group: number, order: number): Reward[] => [
  { id: DIAMOND, num: 20 * group + 10 * order },
  { id: order % 3 === 0 ? 1102 : 1002, num: order % 3 === 0 ? group : 5 * group },
];

/** Of each group: the opponent, how many players have to beat it, how many others had at first, and how many more do each day. */
const QUESTS = [
  [1, 100, 772, 20],
  [3, 50, 37, 6],
  [6, 10, 1, 1],
] as const;
const questReward = (i: number): Reward[] => [
  { id: GOLD, num: 30_000 * (i + 1) },
  { id: DIAMOND, num: 50 * (i + 1) },
];
/**
 * Both groups get the same three quests with the same rewards; only the ids differ, 10 to 12 and
 * 20 to 22. The ids are the keys of taskMap and of wins.
 */
const quests = groups.flatMap((group) =>
  QUESTS.map(([order, need, others, more], i) => ({
    id: 1,
    quest_id: group * 10 + i,
    stage_group: group,
    stage_id: order,
    clear_num: need,
    reward: questReward(i),
    others,
    more,
  })),
);

const activityId = ActivityType.eventOpenTrial * 10;
type Quest = (typeof quests)[number];
/** Of all players together, beside the others. */
const wins = new Map<number, number>();
/**
 * The others' number grows by the day even if nobody plays. For opponent 3 it is 37 on the first
 * day and 49 on the third, so a single real victory then reaches the 50 needed; on the fourth day
 * it is 55 without one.
 */
const numOf = (player: Player, { quest_id, others, more }: Quest): number =>
  others + more * (dayOfAll(player, activityId) - 1) + (wins.get(quest_id) ?? 0);

const progressOf = (player: Player, counted: readonly Quest[] = quests) => ({
  [activityId]: {
    taskMap: Object.fromEntries(counted.map((quest) => [quest.quest_id, { num: numOf(player, quest) }])),
  },
});
/**
 * Without a list of quests all of them are sent, otherwise just those given.
 */
const tellProgress = (player: Player, counted?: readonly Quest[]): void =>
  player.push('on_activity_576_change', merge(player.data.activity576Data, progressOf(player, counted)));

/**
 * Names the battle's map when it is started, and is built again when it is settled, so both must
 * use the same stage and order.
 */
const mapOf = (group: number, order: number): string => `${SCENE}_${activityId}_${group}_${order}`;
const idOf = (group: number, order: number): number => 100 * group + order;
/**
 * The reverse of idOf: 203 becomes group 2, opponent 3. It holds as long as a group has fewer than
 * 100 opponents.
 */
const stageOf = (id: number) => [Math.floor(id / 100), id % 100] as const;
clearedByOthers(SCENE, (id) => [mapOf(...stageOf(id)), enemiesOf(...stageOf(id))], true);

function recordsOf(player: Player, group: number, order: number) {
  return clearancesOf(player, SCENE, idOf(group, order)).map((clearance) => {
    // A clearance whose report can no longer be found is still listed, with no heroes. Empty
    // places in the line-up are dropped.
    const units = compact(reportBy(clearance.battleUuid)?.result[0]?.heroDataArr1 ?? []);
    return { ...clearance, order, heroDataArr: [units.map(({ heroId, level, star }) => ({ heroId, level, star }))] };
  });
}

activity(
  {
    type: ActivityType.eventOpenTrial,
    tag: ActivityTag.limitTimeOpenServerActivity,
    name: 'trial_title',
    dataList: { sum: 1 },
    begin: { stage: 1, order: 1 },
    state: { stage: 1, order: 1, taskMap: {} },
    due: [{ mode: 3 }],
  },
  takes(
    { mode: oneOf(1, 2, 3, 4), big: optional(int), mapId: optional(text) },
    (player, { mode, big = 0, mapId = '' }, { stage = 1, order = 1, finishStage, taskMap = {} }) => {
      if (mode === 1) {
        // The client names the opponent it means to fight; anything but the current one is
        // refused, as is a fight after the last victory.
        if (finishStage || big !== order) refuse(NOT_NOW);
        fightBattle(player, mapOf(stage, order), enemiesOf(stage, order));
        return {};
      }
      if (mode === 2) {
        const report = closeBattle(player, SCENE, mapId) ?? refuse(NOT_NOW);
        const bWin = report.winTeamId === 1;
        // A defeat changes nothing, and neither does a victory on a map other than the current
        // opponent's. As the state moves on with a victory, its map no longer matches afterwards.
        if (!bWin || mapId !== mapOf(stage, order)) return { bWin, rewards: [] };
        const counted = quests.filter(({ stage_group, stage_id }) => stage_group === stage && stage_id === order);
        // This has to come before tellProgress and dueOf: both read wins through numOf, and the
        // player's own victory may be the one that completes a quest.
        for (const { quest_id } of counted) wins.set(quest_id, (wins.get(quest_id) ?? 0) + 1);
        tellProgress(player, counted);
        noteClearance(player, SCENE, idOf(stage, order), report);
        const isLast = order === OPPONENTS;
        // What is still due of a group comes with its last victory.
        const due = isLast && stage < GROUPS ? dueOf(player, stage, taskMap) : [];
        // After opponent 6 of group 1 comes opponent 1 of group 2. After opponent 6 of group 2
        // stage and order stay, and finishStage stops further fights.
        const next = !isLast
          ? { order: order + 1 }
          : stage < GROUPS
            ? { stage: stage + 1, order: 1 }
            : { finishStage: 1 };
        const rewards = [...rewardOf(stage, order), ...due.flatMap(({ reward }) => reward)];
        return { state: { ...next, taskMap: taken(due) }, bWin, rewards: player.gain(rewards) };
      }
      if (mode === 3) {
        // One claim takes everything that is due, from earlier groups too, so the call needs no
        // quest id.
        const due = dueOf(player, stage, taskMap);
        if (due.length === 0) refuse(NOT_NOW);
        return { state: { taskMap: taken(due) }, rewardArr: player.gain(due.flatMap(({ reward }) => reward)) };
      }
      const recordArr = recordsOf(player, stage, order);
      // Whoever personBy does not find is shown with the player's own profile.
      const users = recordArr.map(({ userId }) => [userId, personBy(player, userId) ?? profileOf(player)]);
      return { recordArr, userMap: Object.fromEntries(users) };
    },
  ),
);

/** Of this group and those before it: others may have beaten an opponent only after the player went on. */
const dueOf = (player: Player, group: number, taken: Record<string, object>) =>
  quests.filter(
    (quest) => quest.stage_group <= group && !taken[quest.quest_id] && numOf(player, quest) >= quest.clear_num,
  );
const taken = (due: readonly { quest_id: number }[]) =>
  Object.fromEntries(due.map(({ quest_id }) => [quest_id, { time: Date.now() }]));

declare module '../../../player' {
  interface PlayerData {
    activity576Data: ReturnType<typeof progressOf>;
  }
}
battlesOf(ActivityType.eventOpenTrial, SCENE, 2);

export default feature({
  begin: (player) => ({ activity576Data: progressOf(player) }),

  // The others' numbers depend on the day, so they are sent again even when nobody has won
  // anything.
  newDay: (player) => tellProgress(player),

  tables: {
    eventOpenTrialStage: groups.flatMap((group) =>
      orders.map((order) => ({
        id: group,
        order,
        npc: enemiesOf(group, order),
        reward: rewardOf(group, order),
        power: groupCombat(enemiesOf(group, order)),
      })),
    ),
    eventOpenTrialQuest: quests.map(({ others: _, more: __, ...quest }) => quest),
  },

  codes: { [NOT_NOW]: ['现在无法进行', 'You cannot do this now'] },

  texts: {
    '11_activity222': ['第{0}关', 'Opponent {0}'],
    '11_activity223': ['战力 {0}', 'Power {0}'],
    '11_activity226': ['全服{1}人通过第{0}关', 'Players who beat opponent {0}: {1}'],
  },
});

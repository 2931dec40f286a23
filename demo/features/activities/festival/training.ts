/*
 * Runs a chain of five battles and a closing challenge scored by damage, all through one handler
 * with two modes. The first mode checks progress, builds the lent team and starts a battle whose
 * map id carries the order; the second closes that battle and reads the order back from the map
 * id. Stage wins go into clearList and bring their reward once, while the challenge keeps the best
 * damage and a daily count of tries. The exported tables are built from the same constants that
 * the handler uses.
 */
import { ActivityTag, ActivityType } from '@/timed/activityTypes';
import { int, oneOf, optional, takes, text } from '../../../args';
import { closeBattle, damageOf, fightBattle } from '../../../battle/battles';
import { fieldOf } from '../../../battle/fields';
import { npcGroup } from '../../../battle/monsters';
import { toldOnPage } from '../../../battle/openBattles';
import { lentTeam } from '../../../battle/teams';
import { feature, refuse } from '../../../feature';
import { DIAMOND, GOLD } from '../../../player';
import { byPlace } from '../../../prizes';
import { queue } from '../../formation/formation';
import { activity, battlesOf } from '../activities';
import type { Reward } from '../activityTasks';

/*
 * The training of the summer festival: battles with units that it lends, then a challenge for the most damage.
 */

const NOT_NOW = 21_071;
const SCENE = 1531;
const TRIES = 3;
const [BATTLE, SETTLE] = [1, 2] as const;

/**
 * The place of a stage in the list, plus one, is the order that requests send and clearList keeps,
 * so moving an entry changes what a saved win stands for.
 */
type Stage = readonly [day: number, enemies: number, reward: readonly Reward[], cn: string, en: string];
/** The units that fight them are lent at the player's level: whoever has just come finds his match. */
const stages: readonly Stage[] = [
  [1, npcGroup(5), [{ id: GOLD, num: 30_000 }], '沙滩热身', 'Warming up'],
  [1, npcGroup(8), [{ id: 1002, num: 10 }], '逐浪特训', 'Riding the waves'],
  [2, npcGroup(10), [{ id: DIAMOND, num: 80 }], '烈日强袭', 'Under the sun'],
  [2, npcGroup(10), [{ id: 1102, num: 1 }], '夜海伏击', 'The sea at night'],
  [3, npcGroup(20), [{ id: 1103, num: 1 }], '夏末决战', 'The last day of summer'],
];
/** Nobody beats them, and everybody harms them. */
const FINAL = npcGroup(70, 2);
/**
 * The challenge takes the order after the last stage, 6 with five stages, so looking it up in the
 * list gives undefined.
 */
const CHALLENGE = stages.length + 1;
const UNITS = [20401, 20402, 21401, 22406, 20405];

const rewardOf = (order: number): Reward[] => [...(stages[order - 1]?.[2] ?? [])];

/**
 * With i from 0 to 3 the diamonds fall 800, 620, 440, 260 and item 1102 falls 4, 3, 2, 1; a fifth
 * band would get none of that item.
 */
const bands = byPlace([1, 2, 4, 11], 50, (i) => ({
  eventid: 1,
  id: i + 1,
  reward: [
    { id: DIAMOND, num: 800 - 180 * i },
    { id: 1102, num: 4 - i },
  ],
}));

activity(
  {
    type: ActivityType.training,
    tag: ActivityTag.summerFestival,
    name: '夏日特训',
    dataList: { sum: 1 },
    state: { clearList: [1], best: 0 },
    today: { battleNum: 0 },
    score: ({ best = 0 }) => best,
    best: 200_000,
    prizes: bands,
  },
  takes(
    {
      mode: oneOf(BATTLE, SETTLE),
      id: optional(int),
      order: optional(int),
      battleData: optional(queue),
      mapId: optional(text),
    },
    (player, { mode, id = 1, order = 0, battleData, mapId = '' }, { clearList = [], battleNum = 0, best = 0 }) => {
      if (mode === BATTLE) {
        // The 0 keeps Math.max from giving -Infinity while nothing is won. With clearList [1, 2]
        // next is 3.
        const next = Math.max(0, ...clearList) + 1;
        const isDone = stages.every((_, i) => clearList.includes(i + 1));
        // The challenge needs all stages won and a try left; a stage may be fought up to the next
        // one, so won stages can be repeated.
        if (order === CHALLENGE ? !isDone || battleNum >= TRIES : order > next) refuse(NOT_NOW);
        const team = lentTeam(player, battleData!);
        if (team.heroes.length === 0) refuse(NOT_NOW);
        const enemies = stages[order - 1]?.[1] ?? FINAL;
        fightBattle(player, `${SCENE}_${ActivityType.training * 10}_${id}_${order}`, enemies, [team]);
        return {};
      }
      const report = closeBattle(player, SCENE, mapId) ?? refuse(NOT_NOW);
      // The order comes from the map id of the closed battle, where it is the fourth part, and not
      // from the order argument.
      const fought = Number(mapId.split('_')[3]);
      const bWin = report.winTeamId === 1;
      if (fought === CHALLENGE) {
        // A try counts when it is settled, won or lost, and a weaker attempt leaves the best
        // damage as it was.
        const tried = { battleNum: battleNum + 1, best: Math.max(best, damageOf(report)) };
        return { state: tried, bWin, rewards: [] };
      }
      // A repeated win changes no state and brings nothing, so clearList holds no duplicates.
      const isFirst = bWin && !clearList.includes(fought);
      return {
        ...(isFirst && { state: { clearList: [...clearList, fought] } }),
        bWin,
        rewards: isFirst ? player.gain(rewardOf(fought)) : [],
      };
    },
  ),
);
battlesOf(ActivityType.training, SCENE, SETTLE);
toldOnPage(SCENE);

/**
 * The stage table gets a sixth row for the challenge. Its must_id holds the first 3, 4, 5, 3 and 4
 * of UNITS for the five stages, and all 5 for the challenge.
 */
export default feature({
  tables: {
    event_special_train: [...stages, [1, FINAL, [], '', ''] as const].map(([opentime, monster], i) => ({
      id: 1,
      order: i + 1,
      name: `training_${i + 1}`,
      reward: rewardOf(i + 1),
      opentime,
      type: i + 1 === CHALLENGE ? 2 : 1,
      monster,
      formation: [1],
      position: [],
      limit_member: UNITS.length,
      must_id: UNITS.slice(0, i + 1 === CHALLENGE ? 5 : 3 + (i % 3)),
      unlock_id: [],
      hint_text: '',
      mapid: fieldOf(SCENE),
    })),
    event_special_train_rank: bands,
    event_special_train_config: [{ id: 'daily_challenge_chance', value: [TRIES] }],
  },

  codes: { [NOT_NOW]: ['现在无法挑战', 'You cannot fight this now'] },

  texts: {
    ...Object.fromEntries(stages.map(([, , , ...name], i) => [`training_${i + 1}`, name])),
    [`training_${CHALLENGE}`]: ['最终挑战', 'The final challenge'],
    train_challenge_help_tip: [
      '关卡按天开放，需依次通过。全部通过后开启最终挑战，伤害越高排名越高，活动结束前两小时停止挑战。',
      'Stages open day by day, one after the other. Then the final challenge ranks players by their damage; it closes two hours before the event ends.',
    ],
    '7_activity11': ['挑战已结束', 'The challenge is over'],
    '7_activity12': ['积分', 'Score'],
    '7_activity35': ['请先通过前一关', 'Win the stage before'],
    '7_activity36': ['{0}天{1}小时后开放', 'Opens in {0}d {1}h'],
    '7_activity37': ['{0}小时{1}分后开放', 'Opens in {0}h {1}m'],
    '7_activity38': ['{0}分{1}秒后开放', 'Opens in {0}m {1}s'],
    '7_activity130': ['挑战剩余 {0}天{1}小时', '{0}d {1}h to fight'],
    '7_activity131': ['挑战剩余 {0}小时{1}分', '{0}h {1}m to fight'],
    '7_activity132': ['挑战剩余 {0}分{1}秒', '{0}m {1}s to fight'],
    '7_activity202': ['通过全部关卡后开启', 'Opens once you have won all stages'],
    '9_wavechallenge_36': ['今日次数已用完', 'No tries left today'],
  },
});

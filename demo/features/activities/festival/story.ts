/*
 * A battle request checks the day and the order, then starts a fight whose map id names the
 * activity, the story and the order. The settlement takes that id apart again to learn which
 * battle was fought, so both sides must agree on its form. clearList holds the battles won: it
 * opens the next one and keeps a reward from being paid twice.
 */
import { ActivityTag, ActivityType } from '@/timed/activityTypes';
import { int, oneOf, optional, takes, text } from '../../../args';
import { closeBattle, fightBattle } from '../../../battle/battles';
import { fieldOf } from '../../../battle/fields';
import { npcGroup } from '../../../battle/monsters';
import { toldOnPage } from '../../../battle/openBattles';
import { lentTeam } from '../../../battle/teams';
import { feature, refuse } from '../../../feature';
import { DIAMOND, GOLD } from '../../../player';
import { queue } from '../../formation/formation';
import { activity, again, battlesOf, todayIn } from '../activities';
import type { Reward } from '../activityTasks';

/*
 * A story in battles. Each lends the units that fight it, and opens on its day once the one before is won.
 */

const NOT_NOW = 28_131;
const SCENE = 501;
const STORY = 1;
const [BATTLE, SETTLE] = [1, 2] as const;
/**
 * The table names the first 3, 4 or 5 of these for a battle, in turn: 3 for the first, 5 for the
 * third, 3 again for the fourth.
 */
const UNITS = [20401, 20402, 21401, 22406, 20405];

/**
 * A battle's order is its place in the list from 1, so inserting one would shift the numbers that
 * players have in clearList. The two names must stay last, as the texts take them as the rest of
 * the entry.
 */
type Order = readonly [day: number, enemies: number, reward: readonly Reward[], cn: string, en: string];
/** The units that fight them are lent at the player's level: whoever has just come finds his match. */
const orders: readonly Order[] = [
  [1, npcGroup(5), [{ id: GOLD, num: 20_000 }], '失联的信标', 'The silent beacon'],
  [1, npcGroup(8), [{ id: DIAMOND, num: 40 }], '暗礁伏兵', 'Ambush in the reefs'],
  [2, npcGroup(10), [{ id: 1002, num: 10 }], '残骸回声', 'Echoes from the wreck'],
  [3, npcGroup(10), [{ id: 1102, num: 1 }], '孤舰突围', 'One ship against all'],
  [
    4,
    npcGroup(20),
    [
      { id: DIAMOND, num: 80 },
      { id: GOLD, num: 50_000 },
    ],
    '反攻前夜',
    'The night before',
  ],
  [5, npcGroup(20), [{ id: 1103, num: 1 }], '星门决战', 'Battle at the gate'],
];
/**
 * Takes the order as players see it, from 1, and copies the list because the one in orders is
 * readonly.
 */
const rewardOf = (order: number): Reward[] => [...orders[order - 1][2]];

const first = activity(
  {
    type: ActivityType.plotChallenge,
    tag: ActivityTag.limitTimeActivity,
    name: '剧情挑战',
    styleType: 1,
    dataList: { type: STORY },
    state: { clearList: [1] },
  },
  takes(
    {
      mode: oneOf(BATTLE, SETTLE),
      id: optional(int),
      order: optional(int),
      battleData: optional(queue),
      mapId: optional(text),
    },
    (player, { mode, id, order = 0, battleData, mapId = '' }, { clearList = [] }, activityId) => {
      if (mode === BATTLE) {
        // A missing order becomes 0, finds no entry and is refused here.
        const [day, enemies] = orders[order - 1] ?? refuse(NOT_NOW);
        // One beyond the highest battle won is open: with 1 and 2 in clearList, that is 3. The 0
        // makes battle 1 open when the list is empty. Battles already won can be fought again.
        if (id !== STORY || day > todayIn(player, activityId) || order > Math.max(0, ...clearList) + 1) refuse(NOT_NOW);
        const team = lentTeam(player, battleData!);
        // A line-up that yields no unit can't fight.
        if (team.heroes.length === 0) refuse(NOT_NOW);
        // Battle 3 of this story gets the scene, the activity's id, 1 and 3, joined by
        // underscores.
        fightBattle(player, `${SCENE}_${activityId}_${id}_${order}`, enemies, [team]);
        return {};
      }
      // Skips the scene and the story. An empty map id leaves from undefined, which the check
      // below refuses.
      const [, from, , fought = 0] = mapId.split('_').map(Number);
      // The same story runs in other events, too.
      if (from !== activityId) refuse(NOT_NOW);
      // Closing comes before the look at clearList, so a repeated battle is settled as well.
      const bWin = (closeBattle(player, SCENE, mapId) ?? refuse(NOT_NOW)).winTeamId === 1;
      // A defeat changes nothing, and a repeated victory is reported without a second reward.
      if (!bWin || clearList.includes(fought)) return { bWin, rewards: [] };
      return { state: { clearList: [...clearList, fought] }, bWin, rewards: player.gain(rewardOf(fought)) };
    },
  ),
);
again(first, { tag: ActivityTag.nationalDay, name: '国庆剧情' });
// Ties the battles of this scene to the settle mode, the branch above that reads the map id.
battlesOf(ActivityType.plotChallenge, SCENE, SETTLE);
toldOnPage(SCENE);

/**
 * The opening days and enemies come from orders, the same list that the handler checks. Rewards
 * pass through rewardOf in both places, so what is shown is what is paid.
 */
export default feature({
  tables: {
    story_challenge: orders.map(([opentime, monster], i) => ({
      id: STORY,
      order: i + 1,
      name: `story_${i + 1}`,
      reward: rewardOf(i + 1),
      opentime,
      monster,
      mapid: fieldOf(SCENE),
      must_id: UNITS.slice(0, 3 + (i % 3)),
      unlock_id: [],
      hint_text: i % 2 ? '' : `story_hint_${i + 1}`,
    })),
  },

  codes: { [NOT_NOW]: ['现在无法挑战', 'You cannot fight this now'] },

  texts: {
    ...Object.fromEntries(orders.map(([, , , ...name], i) => [`story_${i + 1}`, name])),
    story_hint_1: [
      '敌方火力薄弱，<color=#ffd36b>全力进攻</color>即可。',
      'The enemy is weak: <color=#ffd36b>attack with all you have</color>.',
    ],
    story_hint_3: [
      '敌方后排输出很高，把<color=#ffd36b>守护机体</color>放在前排。',
      'Their back row hits hard: put <color=#ffd36b>Guardians</color> in front.',
    ],
    story_hint_5: [
      '敌方会点燃前排，让<color=#ffd36b>突击机体</color>站在后面。',
      'They set the front row on fire: keep your <color=#ffd36b>Strikers</color> behind it.',
    ],
    剧情挑战: ['剧情挑战', 'Story'],
    国庆剧情: ['国庆剧情', 'Story'],
    '1_activityTab_plotchallenge': ['剧情挑战', 'Story'],
    '1_activityTab_plotchallenge_100001': ['出战', 'Fight'],
    '1_activityTab_plotchallenge_100002': ['通关奖励', 'For the first win'],
    '1_activityTab_plotchallenge_100004': ['未解锁', 'Locked'],
    '1_handbook_100021': ['已通关', 'Won'],
    '5_battleStory': ['剧情挑战 {0}', 'Story: {0}'],
  },
});

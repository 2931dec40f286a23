import { joinEqual } from '@/bag/ItemAmount';
import { ActivityTag, ActivityType } from '@/timed/activityTypes';
import { oneOf, optional, takes, text } from '../../args';
import { closeBattle, damageOf, fightBattle } from '../../battle/battles';
import { fieldOf } from '../../battle/fields';
import { npcGroup } from '../../battle/monsters';
import { toldOnPage } from '../../battle/openBattles';
import { Deed, tell } from '../../deeds';
import { ownLevel } from '../../experience';
import { feature, refuse } from '../../feature';
import { DIAMOND, GOLD } from '../../player';
import { byPlace } from '../../prizes';
import { activity, battlesOf } from './activities';
import type { Reward } from './activityTasks';

/*
 * An activity in which players see how much damage they can do to a boss.
 */

const NOTHING_DUE = 20_021;

const SCENE = 500;
const BOSS = 1;
/** Strong players do more than a million in one battle. */
const TASKS: readonly (readonly [damage: number, reward: readonly Reward[]])[] = [
  [20_000, [{ id: GOLD, num: 20_000 }]],
  [
    60_000,
    [
      { id: GOLD, num: 50_000 },
      { id: 1001, num: 20 },
    ],
  ],
  [
    500_000,
    [
      { id: 1002, num: 10 },
      { id: DIAMOND, num: 50 },
    ],
  ],
  [
    3_000_000,
    [
      { id: 1102, num: 2 },
      { id: DIAMOND, num: 100 },
    ],
  ],
  [
    10_000_000,
    [
      { id: 1103, num: 1 },
      { id: DIAMOND, num: 300 },
    ],
  ],
] as const;

/** Their chests open by themselves, as soon as so much damage is done. */
const TIERS = [10_000, 30_000, 80_000, 500_000, 3_000_000, 15_000_000].map((damage, i) => ({
  id: i + 1,
  damage,
  reward: [{ id: GOLD, num: 10_000 * (i + 1) }, ...(i > 1 ? [{ id: DIAMOND, num: 20 * i }] : [])],
}));

const BANDS = byPlace([1, 2, 3, 4, 11], 50, (i) => ({ reward: [{ id: DIAMOND, num: 1000 - 180 * i }] }));

function boss(activityId: number, tag: ActivityTag, name: string): void {
  const mapId = `${SCENE}_${activityId}_${BOSS}`;
  activity(
    {
      activityId,
      type: ActivityType.boosChallenge,
      tag,
      name,
      dataList: {
        bossType: BOSS,
        damageReward: TIERS,
        rankReward: BANDS.map(({ min_rank: above, max_rank: below, reward }) => ({ above, below, reward })),
      },
      state: { damage: 4_200_000, receiveDamage: 500_000 },
      due: [{ mode: 1 }],
      score: ({ damage = 0 }) => damage,
      best: 32_000_000,
      prizes: BANDS,
    },
    takes({ mode: oneOf(1, 2, 3), mapId: optional(text) }, (player, { mode }, { damage = 0, receiveDamage = 0 }) => {
      if (mode === 2) {
        // He grows with the player: beginners would not scratch him.
        fightBattle(player, mapId, npcGroup(2 * ownLevel(player), 2));
        return {};
      }
      if (mode === 3) {
        const battle = closeBattle(player, SCENE, mapId, true);
        if (battle) tell(player, Deed.bossFight);
        const totalDamage = battle ? damageOf(battle) : 0;
        const after = damage + totalDamage;
        const opened = TIERS.filter((tier) => tier.damage > damage && tier.damage <= after);
        const rewards = player.gain(joinEqual(opened.flatMap(({ reward }) => reward)));
        return { state: { damage: after }, totalDamage, rewards, bWin: true };
      }
      const due = TASKS.filter(([need]) => need > receiveDamage && need <= damage);
      if (due.length === 0) refuse(NOTHING_DUE);
      return { state: { receiveDamage: due.at(-1)![0] }, rewardArr: player.gain(due.flatMap(([, reward]) => reward)) };
    }),
  );
}

boss(5000, ActivityTag.limitTimeActivity, '首领挑战');
boss(5001, ActivityTag.nationalDay, '国庆首领战');
battlesOf(ActivityType.boosChallenge, SCENE, 3);
toldOnPage(SCENE);

export default feature({
  tables: {
    event_boss_dmg: [
      { type: BOSS, monster: [7, 30_067, 15, 30_077], bossid: 1, mapid: fieldOf(SCENE), picture: 30_067 },
    ],
    event_boss_dmg_quest: TASKS.map(([damage, reward]) => ({ id: BOSS, damage, reward: [...reward] })),
  },

  codes: { [NOTHING_DUE]: ['没有可领取的奖励', 'There is nothing to claim'] },

  texts: {
    '3_activityTab_boosChallenge': ['首领挑战', 'Boss challenge'],
    event_boss_challenge_tips: [
      '活动期间可反复挑战首领，累计伤害用于领取奖励和排名。',
      'Fight the boss as often as you like: all damage counts for rewards and for the ranking.',
    ],
    '11_activity43': ['累计伤害达到{0}', 'Do {0} damage in all'],
    '11_activity100': ['第{0}档', 'Tier {0}'],
    '11_activity102': ['需要伤害 {0}', 'Takes {0} damage'],
    '4_FORTRESS23': ['伤害达到{0}可领取', 'For {0} damage'],
    '4_FORTRESS9': ['伤害达到{0}可领取', 'For {0} damage'],
  },
});

/*
 * Rewards players for owning the units of recommended groups: once for each unit, and once more
 * for a complete group. A claim names the group and, for a single unit, the unit; it is tested
 * against the bag and against `strategyData`, then recorded and paid. The client's table and texts
 * come from the same `GROUPS`, so what is shown and what is checked agree.
 */
import { int, oneOf, optional, takes } from '../../args';
import { BAD_ARGUMENTS } from '../../codes';
import { feature, refuse } from '../../feature';
import { DIAMOND, GOLD, type ItemAmount } from '../../player';

/*
 * Units that play well together, and what players get for collecting them.
 */

declare module '../../player' {
  // Keyed by the id of the group. `rewardOne` holds the ids of units already paid for, `isReceive`
  // tells whether the reward for the full group is gone; both may be absent before the first
  // claim.
  interface UserData {
    strategyData: Record<string, { isReceive?: boolean; rewardOne?: number[] }>;
  }
}

const [CLAIMED, MISSING] = [6001, 6002];
const FOR_ONE: ItemAmount[] = [{ id: DIAMOND, num: 50 }];
const FOR_ALL: ItemAmount[] = [
  { id: DIAMOND, num: 300 },
  { id: GOLD, num: 100_000 },
];

/**
 * The order of the units counts: the first two of each group also become `hero_main` in the table.
 */
const GROUPS = [
  // id, units, names, why they play well together
  [
    1,
    [20405, 20401, 20402, 23401, 23403],
    ['坚壁反击', 'Iron Riposte'],
    [
      '磐石与锻炉在前排承受火力，天穹守望为受伤的队友套上护盾，赤隼与夜枭连续出击，收割最虚弱的敌人。',
      'Bedrock and Forge take the fire up front, Skywarden shields the wounded, and Red Kestrel and Night Owl strike twice and finish the weakest.',
    ],
  ],
  [
    2,
    [21401, 21403, 21404, 23406, 22402],
    ['极寒压制', 'Deep Freeze'],
    [
      '霜狼干扰敌方前排，使其无法维修，白昼让它们持续燃烧，星弦与蜂鸟保证队伍的续航。',
      'Frostwolf jams the front row so that it can’t be repaired, Daybreak sets it on fire, and Starstring and Hummingbird keep the team going.',
    ],
  ],
  [
    3,
    [22406, 22401, 20402, 21404, 23406],
    ['潮汐突袭', 'Tidal Assault'],
    [
      '断罪者、赤隼与回声连续出击，专挑最虚弱的敌人；潮汐护住受伤的队友，星弦提升全队攻击。',
      'Condemner, Red Kestrel and Echo strike twice and finish the weakest, while Tidecaller shields the wounded and Starstring raises everybody’s attack.',
    ],
  ],
] as const;

export default feature({
  sample: () => ({ userData: { strategyData: { 1: { rewardOne: [20405] } } } }),

  routes: {
    'game.userHandler.lineupReward': takes(
      { type: oneOf(1, 2), lineupId: int, heroId: optional(int) },
      (player, { type, lineupId, heroId }) => {
        const { isReceive, rewardOne = [] } = player.data.userData.strategyData[lineupId] ?? {};
        // An unknown group is refused here, before anything is read from it. The wider type lets
        // `includes` below take any number, not just the ids listed.
        const units: readonly number[] = GROUPS.find(([id]) => id === lineupId)?.[1] ?? refuse(BAD_ARGUMENTS);
        const collected = units.filter((id) => player.data.bagData.heroCountMap[id]);
        // With four of five units, the group's reward is refused, but each of the four can be
        // claimed. A single claim without `heroId` ends here too, as undefined is never among the
        // collected ids; the later `heroId!` relies on that.
        if (type === 2 ? collected.length < units.length : !collected.includes(heroId!)) refuse(MISSING);
        if (type === 2 ? isReceive : rewardOne.includes(heroId!)) refuse(CLAIMED);
        // Recorded before the reward is paid. The list is written whole, with the earlier claims
        // in front, and the two kinds of claim don't touch each other's field.
        player.changeUser({
          strategyData: { [lineupId]: type === 2 ? { isReceive: true } : { rewardOne: [...rewardOne, heroId!] } },
        });
        return { rewardArr: player.gain(type === 2 ? FOR_ALL : FOR_ONE) };
      },
    ),
  },

  tables: {
    strategyLineup: GROUPS.map(([id, hero]) => ({
      id,
      hero,
      hero_main: hero.slice(0, 2),
      name: `recommended_${id}`,
      desc: `recommended_${id}_text`,
      reward_hero: FOR_ALL,
      reward_one: FOR_ONE,
    })),
    fraction_max: [1, 2, 3, 4, 5, 6, 7, 8].map((id) => ({ id, value: 20_000 * id })),
  },

  texts: {
    ...Object.fromEntries(GROUPS.map(([id, , name]) => [`recommended_${id}`, name])),
    ...Object.fromEntries(GROUPS.map(([id, , , text]) => [`recommended_${id}_text`, text])),
    recommended_level: ['等级与突破', 'Level'],
    HreoUp_05: ['战力 {0}', 'Power {0}'],
    HreoUp_06: ['超过 {0} 的玩家', 'More than {0} of the players'],
  },

  codes: {
    [CLAIMED]: ['奖励已领取', 'You have claimed this already'],
    [MISSING]: ['尚未拥有所需机体', 'You don’t have the units for this yet'],
  },
});

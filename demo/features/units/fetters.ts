import { mergeAttr } from '@/units/data/attributes';
import { int, takes } from '../../args';
import { addsInFights } from '../../battle/attributes';
import { feature, refuse } from '../../feature';
import { DIAMOND, GOLD, type Player } from '../../player';

/*
 * Bonds between units: each unit that is activated strengthens all of them.
 */

declare module '../../player' {
  interface UserData {
    heroFettersData: { activeMap: Record<string, 1>; starActiveCountMap: Record<string, number> };
  }
}

const [NOT_POSSIBLE, COLLECTED] = [10_170, 10_172];
const REWARD = [
  { id: DIAMOND, num: 200 },
  { id: GOLD, num: 50_000 },
];
/** What each activated unit adds to all. */
const BOND = { hp_max: 600, atk: 40, def: 15, speed: 1 };
const GROUPS = [
  // id, units, logo
  [1, [20401, 20405], 'logo_bastion'],
  [2, [21401, 21403, 21404], 'logo_frost'],
  [3, [22401, 22402, 22406], 'logo_tide'],
  [4, [23401, 23403, 23406], 'logo_night'],
  [5, [20402, 21404, 22402, 23403, 23406], 'logo_union'],
] as const;

/** The groups whose reward each player has had. */
const collected = new WeakMap<Player, number[]>();

addsInFights('heroAttr', (_unit, { data: { userData } }) =>
  mergeAttr({}, BOND, userData.heroFettersData.starActiveCountMap[1] ?? 0),
);

export default feature({
  sample: () => ({ userData: { heroFettersData: { activeMap: {}, starActiveCountMap: {} } } }),

  routes: {
    'game.heroFetterHandler.getList': () => ({}),

    'game.heroFetterHandler.active': takes({ heroId: int }, (player, { heroId }) => {
      const { activeMap, starActiveCountMap } = player.data.userData.heroFettersData;
      const isOwned = Object.values(player.data.bagData.heroMap).some(({ id }) => id === heroId);
      if (!isOwned || activeMap[heroId]) refuse(NOT_POSSIBLE);
      const count = (starActiveCountMap[1] ?? 0) + 1;
      player.changeUser({ heroFettersData: { activeMap: { [heroId]: 1 }, starActiveCountMap: { 1: count } } });
    }),

    'game.heroFetterHandler.receive': takes({ fetterId: int }, (player, { fetterId }) => {
      const { activeMap } = player.data.userData.heroFettersData;
      const group = GROUPS.find(([id]) => id === fetterId);
      if (!group?.[1].every((id) => activeMap[id])) refuse(NOT_POSSIBLE);
      const before = collected.get(player) ?? [];
      if (before.includes(fetterId)) refuse(COLLECTED);
      collected.set(player, [...before, fetterId]);
      player.gain(REWARD);
    }),
  },

  tables: {
    heroFetters: GROUPS.map(([id, hero_ids, logo]) => ({ id, hero_ids, logo, reward: REWARD })),
    heroFettersattr: [{ id: 1, ...BOND }],
  },

  texts: {
    '6_fetter_10013': ['羁绊激活成功', 'The bond is active'],
  },

  codes: {
    [NOT_POSSIBLE]: ['当前无法激活该羁绊', 'This bond is not possible now'],
    [COLLECTED]: ['该羁绊的奖励已领取', 'You have had the reward of this bond'],
  },
});

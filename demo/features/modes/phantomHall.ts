import { RankType } from '@/rankings/rankTypes';
import { between, count, oneOf, takes, text } from '../../args';
import { closeBattle, fightBattle } from '../../battle/battles';
import { fieldAt } from '../../battle/fields';
import { climb, npcGroup } from '../../battle/monsters';
import { Deed, tell } from '../../deeds';
import { feature, refuse } from '../../feature';
import { EMPTIED } from '../../merge';
import { daily } from '../../periods';
import { DIAMOND, GOLD, type Player } from '../../player';
import { players, ranking } from '../../rankings';
import { mailUnclaimed } from '../../unclaimed';
import { priceInShops } from '../economy/shops';

/*
 * The phantom hall: five halls with floors one above the other. The first brings the reward of its last floor each day;
 * all have rewards for single floors.
 */

const NOT_THERE = 26_251;
const HAD_IT = 26_252;

const SCENE = 11;
const HALLS = [
  ['中央大厅', 'Central hall'],
  ['东大厅', 'East hall'],
  ['南大厅', 'South hall'],
  ['西大厅', 'West hall'],
  ['北大厅', 'North hall'],
] as const;
export const isHall = between(1, HALLS.length);
/** The first hall is the highest. */
const heightOf = (type: number): number => (type === 1 ? 300 : 100);

const FLOORS = HALLS.flatMap((_, i) =>
  Array.from({ length: heightOf(i + 1) }, (__, at) => {
    const [type, floor] = [i + 1, at + 1];
    const reward = [
      { id: GOLD, num: 1_000 + 200 * floor },
      { id: 1001, num: 2 + Math.floor(floor / 10) },
    ];
    const unit_id = npcGroup(climb(floor, heightOf(type), [10, 200]), floor % 5 ? 1 : 2);
    // Fights of the first hall have the number of their floor.
    return { type, floor, fb_id: 1_000 * i + floor, reward, unit_id, mapid: fieldAt(SCENE + type, floor) };
  }),
);
const floorOf = (type: number, floor: number) =>
  FLOORS.find((row) => row.type === type && row.floor === floor) ?? refuse(NOT_THERE);

const GIFTS = [5, 10, 20, 35, 50, 80, 120].map((floor, i) => ({
  type: 1,
  floor,
  gift: [
    { id: 1102, num: 2 * (i + 1) },
    { id: GOLD, num: 30_000 * (i + 1) },
  ],
  get original_price() {
    return [{ id: DIAMOND, num: priceInShops(this.gift) }];
  },
  price: [{ id: DIAMOND, num: 160 * (i + 1) }],
}));

const REWARDS = HALLS.flatMap((_, i) =>
  [5, 10, 20, 30, 45, 60, 80, 100].map((floor) => ({
    type: i + 1,
    floor,
    reward: [{ id: DIAMOND, num: 20 + 2 * floor }],
  })),
);

const claimed = (last: number): Record<string, true> =>
  Object.fromEntries(REWARDS.flatMap(({ type, floor }) => (type === 1 && floor <= last ? [[floor, true]] : [])));

interface Known {
  progressMap: Record<string, number>;
  dayRewardMap: Record<string, boolean>;
  giftMap: Record<string, Record<string, true>>;
  rewardMap: Record<string, Record<string, true>>;
}
const recordOf = (player: Player) => player.data.userData.virtualDrillData as Known;
const change = (player: Player, virtualDrillData: Partial<Known>): void => player.changeUser({ virtualDrillData });
/** Takes the player past the last floor. */
export const passHall = (player: Player, type: number): void =>
  change(player, { progressMap: { [type]: heightOf(type) + 1 } });
const passedOf = (player: Player, type: number): number => (recordOf(player).progressMap[type] ?? 1) - 1;

ranking(
  RankType.phantomHall,
  players((player) => passedOf(player, 1), 214),
);

mailUnclaimed(daily, 'game.virtualDrillHandler.receiveDayReward', [{ pveType: 1 }]);

export default feature({
  sample: () => ({
    userData: {
      virtualDrillData: {
        progressMap: { 1: 118, 2: 38, 3: 24 },
        dayRewardMap: {},
        giftMap: { 1: { 5: true, 10: true } },
        rewardMap: { 1: claimed(80), 2: claimed(20), 3: claimed(10) },
      },
    },
  }),

  newDay: (player) => change(player, { dayRewardMap: EMPTIED }),

  routes: {
    'game.virtualDrillHandler.battleStart': takes(
      { pveType: isHall, pveLayer: count },
      (player, { pveType, pveLayer }) => {
        if (pveLayer !== passedOf(player, pveType) + 1) refuse(NOT_THERE);
        fightBattle(player, `${SCENE}_${pveType}_${pveLayer}`, floorOf(pveType, pveLayer).unit_id);
      },
    ),

    'game.virtualDrillHandler.battleEnd': takes({ uuid: text, mapId: text }, (player, { mapId }) => {
      const report = closeBattle(player, SCENE, mapId) ?? refuse(NOT_THERE);
      tell(player, Deed.hallFight);
      if (report.winTeamId !== 1) return { bWin: false, rewards: [] };
      const [, type = 1, floor = 1] = mapId.split('_').map(Number);
      change(player, { progressMap: { [type]: floor + 1 } });
      tell(player, Deed.clearHall);
      return { bWin: true, rewards: player.gain(floorOf(type, floor).reward) };
    }),

    'game.virtualDrillHandler.receiveDayReward': takes({ pveType: oneOf(1) }, (player, { pveType }) => {
      const passed = passedOf(player, pveType);
      if (passed < 1) refuse(NOT_THERE);
      if (recordOf(player).dayRewardMap[pveType]) refuse(HAD_IT);
      change(player, { dayRewardMap: { [pveType]: true } });
      return { rewards: player.gain(floorOf(pveType, passed).reward) };
    }),

    'game.virtualDrillHandler.buyGift': takes({ pveType: isHall, pveLayer: count }, (player, { pveType, pveLayer }) => {
      const sold = GIFTS.find(({ type, floor }) => type === pveType && floor === pveLayer);
      if (!sold || pveLayer > passedOf(player, pveType)) return refuse(NOT_THERE);
      if (recordOf(player).giftMap[pveType]?.[pveLayer]) refuse(HAD_IT);
      player.spend(sold.price);
      change(player, { giftMap: { [pveType]: { [pveLayer]: true } } });
      return { rewards: player.gain(sold.gift) };
    }),

    'game.virtualDrillHandler.receiveLayerReward': takes({ pveType: isHall }, (player, { pveType }) => {
      const claimed = recordOf(player).rewardMap[pveType] ?? {};
      const waiting = REWARDS.filter(
        ({ type, floor }) => type === pveType && floor <= passedOf(player, pveType) && !claimed[floor],
      );
      if (waiting.length === 0) refuse(HAD_IT);
      const floors = Object.fromEntries(waiting.map(({ floor }) => [floor, true as const]));
      change(player, { rewardMap: { [pveType]: floors } });
      return { rewards: player.gain(waiting.flatMap(({ reward }) => reward)) };
    }),
  },

  tables: {
    Virtual_drill_type: HALLS.map((_, i) => ({ type: i + 1, name: `drill_hall${i + 1}` })),
    Virtual_drill_floor: FLOORS,
    Virtual_drill_gift: GIFTS,
    Virtual_drill_floor_reward: REWARDS,
  },

  codes: {
    [NOT_THERE]: ['尚未到达该层', 'You aren’t there yet'],
    [HAD_IT]: ['已经领取', 'You have it already'],
  },

  texts: {
    ...Object.fromEntries(HALLS.map((name, i) => [`drill_hall${i + 1}`, name] as const)),
    '13_pvePhantomHall12': ['今日奖励已领取，明日可领取第{0}层奖励', 'Claimed for today. Tomorrow: floor {0}'],
    '13_pvePhantomHall13': ['可领取第{0}层奖励', 'Today’s reward of floor {0}'],
    '13_pvePhantomHall22': ['通过第{0}层', 'Pass floor {0}'],
  },
});

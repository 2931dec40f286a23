import { count, int, takes, text } from '../../args';
import { closeBattle, fightBattle } from '../../battle/battles';
import { type Effect, filled } from '../../battle/effects';
import { fieldOf } from '../../battle/fields';
import { climb, groupCombat, npcGroup } from '../../battle/monsters';
import { battlesCountFor } from '../../battle/openBattles';
import { ruledBy } from '../../battle/rules';
import { feature, refuse } from '../../feature';
import { into, merge } from '../../merge';
import { hasTurned, season } from '../../periods';
import { DIAMOND, GOLD, type Player } from '../../player';
import { mailUnclaimed } from '../../unclaimed';

/*
 * The snow secret: three maps with paths of floors, open for a season. Every fourth floor holds a reward, and from the
 * fifth one on the cold takes part in the battles.
 */

declare module '../../player' {
  interface PlayerData {
    snowSecretSeasonData: Season;
  }
}

const NOT_THERE = 27_151;
const CLOSED = 27_152;

const SCENE = 108;
const TOWER = 4;

const MAPS = [
  { type: 1, max_floor: 12, levels: [30, 110], cn: '雪原', en: 'Snowfield' },
  { type: 2, max_floor: 16, levels: [50, 160], cn: '冰谷', en: 'Ice valley' },
  { type: 3, max_floor: 10, levels: [80, 200], cn: '极光之巅', en: 'Aurora peak' },
] as const;

const FLOORS = MAPS.flatMap(({ type, max_floor, levels }) =>
  Array.from({ length: max_floor }, (_, i) => {
    const floor = i + 1;
    const unit_id = npcGroup(climb(floor, max_floor, levels), floor % TOWER ? 1 : 2);
    return {
      floor_id: 100 * type + floor,
      type,
      floor,
      unit_id,
      mapid: fieldOf(SCENE, type),
      fighting_power: groupCombat(unit_id),
      reward: [
        { id: GOLD, num: 2_500 * (type + floor) },
        { id: 1011, num: type },
      ],
      pass_reward: floor % TOWER ? [] : [{ id: DIAMOND, num: 40 * type }],
      skill: floor < 5 ? [] : floor % 2 ? [1, 2] : [3],
    };
  }),
);
const floorOf = (id: number) => FLOORS.find(({ floor_id }) => floor_id === id) ?? refuse(NOT_THERE);

/** What the cold does, by its id. */
const WEATHER: Record<number, readonly [side: 'own' | 'enemies', does: Effect, text: readonly [string, string]]> = {
  1: ['enemies', { what: 'def', by: 30 }, ['严寒：敌方防御提高{0}%', 'Deep frost: the enemy’s armour is {0}% thicker']],
  2: [
    'own',
    { what: 'speed', by: 30, lowers: true, rounds: [1, 2] },
    ['暴雪：前两回合我方速度降低{0}%', 'Blizzard: your units are {0}% slower in the first two rounds'],
  ],
  3: [
    'enemies',
    { what: 'beCure', by: 50 },
    ['极光：敌方受到的治疗提高{0}%', 'Aurora: the enemy gains {0}% more from repairs'],
  ],
};
ruledBy(SCENE, (_player, _map, floorId = 0) => {
  const { skill } = floorOf(floorId);
  const of = (side: 'own' | 'enemies') => skill.flatMap((id) => (WEATHER[id][0] === side ? WEATHER[id][1] : []));
  return { own: of('own'), enemies: of('enemies') };
});

interface Season {
  startTime: number;
  endTime: number;
  passMap: Record<number, number>;
  rewardList: number[];
}

const SEASON = season({ since: 2, lasts: 14 });
battlesCountFor(SEASON, SCENE, 'game.snowSecretHandler.battleEnd');
mailUnclaimed(
  SEASON,
  'game.snowSecretHandler.getLevReward',
  FLOORS.map(({ floor_id }) => ({ id: floor_id })),
);

function newSeason(player: Player): Season {
  const { startTime, endTime } = SEASON.now(player);
  return { startTime, endTime, passMap: {}, rewardList: [] };
}

function change(player: Player, delta: Partial<Season>): void {
  player.push('on_snowsecret_change', merge(player.data.snowSecretSeasonData, delta));
}

export default feature({
  begin: (player) => ({ snowSecretSeasonData: newSeason(player) }),
  sample: () => ({ snowSecretSeasonData: { passMap: { 1: 9, 2: 3 }, rewardList: [104] } }),

  newDay(player) {
    if (hasTurned(player, SEASON)) change(player, into(player.data.snowSecretSeasonData, newSeason(player)));
  },

  routes: {
    'game.snowSecretHandler.battleStart': takes({ floorId: count }, (player, { floorId }) => {
      const { type, floor, unit_id } = floorOf(floorId);
      const { passMap, endTime } = player.data.snowSecretSeasonData;
      if (Date.now() >= endTime) refuse(CLOSED);
      if (floor !== (passMap[type] ?? 0) + 1) refuse(NOT_THERE);
      fightBattle(player, `${SCENE}_${type}_${floorId}`, unit_id);
    }),

    'game.snowSecretHandler.battleEnd': takes({ uuid: text, mapId: text }, (player, { mapId }) => {
      const report = closeBattle(player, SCENE, mapId) ?? refuse(NOT_THERE);
      if (report.winTeamId !== 1) return { bWin: false, rewards: [] };
      const { type, floor, reward } = floorOf(Number(mapId.split('_')[2]));
      change(player, { passMap: { [type]: floor } });
      return { bWin: true, rewards: player.gain(reward) };
    }),

    'game.snowSecretHandler.getLevReward': takes({ id: int }, (player, { id }) => {
      const { type, floor, pass_reward } = floorOf(id);
      const { passMap, rewardList } = player.data.snowSecretSeasonData;
      if (floor > (passMap[type] ?? 0) || pass_reward.length === 0 || rewardList.includes(id)) refuse(NOT_THERE);
      change(player, { rewardList: [...rewardList, id] });
      return { rewards: player.gain(pass_reward) };
    }),
  },

  tables: {
    fb_secret_type: MAPS.map(({ type, max_floor }) => ({ type, max_floor, name: `snow_map${type}` })),
    fb_secret_lev: FLOORS,
    fb_secret_skill: Object.keys(WEATHER).map((id) => ({ skill_id: Number(id), desc: `snow_buff${id}` })),
  },

  codes: {
    [NOT_THERE]: ['尚未到达该层', 'You aren’t there yet'],
    [CLOSED]: ['本赛季已结束', 'The season is over'],
  },

  texts: {
    ...Object.fromEntries(MAPS.map(({ type, cn, en }) => [`snow_map${type}`, [cn, en]] as const)),
    ...Object.fromEntries(
      Object.entries(WEATHER).map(([id, [, does, text]]) => [`snow_buff${id}`, filled(text, [does])]),
    ),
    '14_snowSecret_6': ['通关奖励', 'For passing this floor'],
  },
});

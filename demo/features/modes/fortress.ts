/*
 * Runs the fortress: which boss is open today, on which floor the player stands, and what the
 * damage brings. battleStart checks day, tries and floor and uses up a try; battleEnd closes the
 * battle and hands its report to settle, which adds the damage to day and week, pays new tiers and
 * moves the floor. Floors, tries and claimed first rewards are kept per player in memory, the
 * weekly damage in a record of its own that also feeds the ranking. Level ids made of type and
 * floor link the tables, the battles and the first clears.
 */
import { groupBy } from 'es-toolkit';
import { joinEqual } from '@/bag/ItemAmount';
import type { BattleInfo } from '@/battle/BattleInfo';
import { RankType } from '@/rankings/rankTypes';
import { count, int, takes, text } from '../../args';
import { closeBattle, damageOf, fightBattle } from '../../battle/battles';
import { added, type Effect } from '../../battle/effects';
import { fieldOf } from '../../battle/fields';
import { chief, groupHull } from '../../battle/monsters';
import { battlesCountFor } from '../../battle/openBattles';
import { inWords, ruledBy, strongTo, weakTo } from '../../battle/rules';
import { Deed, tell } from '../../deeds';
import { feature, refuse } from '../../feature';
import { firstClears } from '../../firstClears';
import { OTHERS } from '../../others';
import { daily, keptFor, weekly } from '../../periods';
import { DIAMOND, GOLD, type Player } from '../../player';
import { byPlace, prizes } from '../../prizes';
import { during, players, ranking } from '../../rankings';
import { refreshDay, weekday } from '../../refreshDay';
import { isBeginner } from '../app/account';

/*
 * The mobile fortress: three bosses that take turns by the day of the week, fought for damage.
 */

const CLOSED = 27_131;
const NO_TRIES = 27_132;
const NOT_THERE = 27_133;

const SCENE = 15;
const FLOORS = 10;
const FREE = 3;

/**
 * battleStart reads this list by type - 1, so the order must follow the types. Each weekday from 1
 * to 7 stands in exactly one open_day.
 */
const BOSSES: readonly { type: 1 | 2 | 3; open_day: number[]; cn: string; en: string }[] = [
  { type: 1, open_day: [1, 4, 7], cn: '移动要塞·磐石', en: 'Fortress Monolith' },
  { type: 2, open_day: [2, 5], cn: '移动要塞·风暴', en: 'Fortress Tempest' },
  { type: 3, open_day: [3, 6], cn: '移动要塞·深渊', en: 'Fortress Abyss' },
];

/** Whom each boss has to fear, and who has to fear it. */
const WEAK: Record<number, Effect> = { 1: weakTo({ job: 5 }), 2: weakTo({ job: 4 }), 3: weakTo({ job: 2 }) };
const STRONG: Record<number, Effect> = { 1: strongTo({ job: 2 }), 2: strongTo({ job: 1 }), 3: strongTo({ job: 3 }) };
/** In percent: what the first victory over a floor brings to all who fight the next one. */
const firstGains = (floor: number): Effect[] => [
  { what: 'crit', by: 2 * floor },
  { what: 'def', by: 3 * floor },
];
/** Races that hurt it more in the campaigns. */
const racesAgainst = (type: number): number[] => [1 + (type % 4), 1 + ((type + 2) % 4)];

/**
 * Type 2 on floor 3 gets id 203. With 10 floors the ids of two types can't meet, and bossLevel
 * relies on the same formula.
 */
const LEVELS = BOSSES.flatMap(({ type }) =>
  Array.from({ length: FLOORS }, (_, i) => ({
    id: 100 * type + i + 1,
    type,
    floor: i + 1,
    unit_id: chief(`fortress_boss${type}`, i + 1),
    mapid: fieldOf(SCENE, type),
    boss_name: `fortress_boss${type}`,
    boss_weakdesc: `fortress_weak${type}`,
    max_hurt: groupHull(chief(`fortress_boss${type}`, i + 1)),
    boss_restraindesc: `fortress_strong${type}`,
    damage_reward1: 1,
    damage_reward2: 1,
    first_reward: [{ id: DIAMOND, num: 100 + 20 * i }],
    first_server_reward: [{ id: DIAMOND, num: 20 + 5 * i }],
    buff_atr_show: [added(firstGains(i + 1))],
    camp_buff: racesAgainst(type).flatMap((race) => [race, Number(weakTo({ race }).by)]),
    show_reward: [GOLD, DIAMOND, 1102],
  })),
);
const levelBy = (id: number) => LEVELS.find((level) => level.id === id) ?? refuse(NOT_THERE);
export const bossLevel = (type: number, floor: number) => levelBy(100 * type + floor);

// The gains come from the floor below: on floor 4 they are 6 percent crit and 9 percent def, on
// floor 1 they are 0.
ruledBy(SCENE, (_player, type = 0, floor = 1) => ({
  own: firstGains(floor - 1),
  enemies: [WEAK[type], STRONG[type]],
}));
/** The same bosses in their campaigns. */
export const campaignRules = (type: number) => ({ enemies: racesAgainst(type).map((race) => weakTo({ race })) });

/**
 * From 50,000 damage for 6,000 gold up to 1,600,000 damage for 36,000 gold. The damage doubles
 * with each tier while the reward grows evenly.
 */
export const BOSS_TIERS = [1, 2, 4, 8, 16, 32].map((step, i) => {
  const items = [
    { id: GOLD, num: 6_000 * (i + 1) },
    { id: 1102, num: i + 1 },
  ];
  return { id: i + 1, group: 1, hurt: 50_000 * step, show_items: items, reward: items };
});

/** Where each boss stands when the player comes. Others have beaten it on the floors before, each by somebody else. */
const REACHED: Record<number, number> = { 1: 4, 2: 3, 3: 2 };
/**
 * Type 1 starts on floor 4, so floors 1 to 3 count as beaten 4, 3 and 2 days before. The factor 3
 * keeps the types apart: before the remainder the indexes are 3 to 5, 6 and 7, and 9.
 */
const firsts = firstClears(({ type, floor }: (typeof LEVELS)[number]) => {
  const other = OTHERS[(3 * type + floor - 1) % OTHERS.length];
  return floor < REACHED[type] ? { other, daysBefore: REACHED[type] - floor + 1 } : undefined;
});

interface Known {
  floors: Record<number, number>;
  battleNum: number;
  battleTime: number;
  todayHurt: number;
  /**
   * Level ids whose first reward has been claimed.
   */
  firstReward: number[];
}
const records = new WeakMap<Player, Known>();

/**
 * Creates the record on first use and clears the daily counts when the last battle was started on
 * another day. Read the record through this function, or yesterday's tries still count. The floors
 * are copied, so that no player moves the shared REACHED.
 */
function recordOf(player: Player): Known {
  const record = records.get(player) ?? {
    floors: { ...REACHED },
    battleNum: 0,
    battleTime: 0,
    todayHurt: 0,
    firstReward: isBeginner(player) ? [] : [101],
  };
  records.set(player, record);
  if (refreshDay(record.battleTime) !== refreshDay()) Object.assign(record, { battleNum: 0, todayHurt: 0 });
  return record;
}

/** Places go by all damage of the week, and so do its tiers, which pay once in each. */
const weekOf = keptFor(weekly, (): { maxHurt: number; reward: number[] } => ({ maxHurt: 0, reward: [] }));
ranking(
  RankType.fortress,
  players((player) => weekOf(player).maxHurt, during(weekly, 25_000_000)),
);

/**
 * With i from 0 to 4 the diamonds fall from 400 to 120 and the gold from 50,000 to 14,000.
 */
const BANDS = byPlace([1, 2, 4, 11, 51], 200, (i) => {
  const reward = [
    { id: DIAMOND, num: 400 - 70 * i },
    { id: GOLD, num: 50_000 - 9_000 * i },
  ];
  return { reward, reward2: reward };
});
prizes(RankType.fortress, 'fortress_name', weekly, BANDS);
battlesCountFor(daily, SCENE, 'game.fortressHandler.battleEnd');

/** Whoever destroys a boss meets it one floor up. */
export const floorAfter = (floor: number, { winTeamId }: BattleInfo): number =>
  winTeamId === 1 ? Math.min(FLOORS, floor + 1) : floor;

function settle(player: Player, type: number, report: BattleInfo): object {
  const [record, week] = [recordOf(player), weekOf(player)];
  const damage = damageOf(report);
  // Read before the floor moves, because the first clear below belongs to the floor that was
  // fought.
  const floor = record.floors[type];
  // In spite of its name a sum over the week, not the best single battle.
  week.maxHurt += damage;
  record.todayHurt += damage;
  // One battle can reach several tiers. Going from 90,000 to 340,000 brings those of 100,000 and
  // 200,000, joined to 30,000 gold and 5 of item 1102; the tier of 50,000 is already in
  // week.reward and is left out.
  const due = BOSS_TIERS.filter(({ id, hurt }) => hurt <= week.maxHurt && !week.reward.includes(id));
  week.reward.push(...due.map(({ id }) => id));
  if (report.winTeamId === 1) firsts.note(player, bossLevel(type, floor));
  record.floors[type] = floorAfter(floor, report);
  const rewards = due.length > 0 ? player.gain(joinEqual(due.flatMap(({ show_items }) => show_items))) : [];
  return { bWin: true, damage, rewards, todayHurt: record.todayHurt };
}

export default feature({
  routes: {
    'game.fortressHandler.getList': takes({ type: count }, (player, { type }) => {
      const { floors, todayHurt, ...record } = recordOf(player);
      return { ...record, ...weekOf(player), floorId: floors[type] ?? refuse(NOT_THERE) };
    }),

    'game.fortressHandler.battleStart': takes({ type: count, floor: count }, (player, { type, floor }) => {
      const record = recordOf(player);
      // An unknown type finds no boss and is refused as closed, too.
      if (!BOSSES[type - 1]?.open_day.includes(weekday())) refuse(CLOSED);
      if (record.battleNum >= FREE) refuse(NO_TRIES);
      // Only the floor where the player stands can be fought, neither one below nor one above.
      if (floor !== record.floors[type]) refuse(NOT_THERE);
      // The try counts from the start. battleTime has to be set along with it, since recordOf
      // would otherwise take the count for an older day's and clear it.
      Object.assign(record, { battleNum: record.battleNum + 1, battleTime: Date.now() });
      fightBattle(player, `${SCENE}_${type}_${floor}`, bossLevel(type, floor).unit_id);
    }),

    'game.fortressHandler.battleEnd': takes({ uuid: text, mapId: text }, (player, { mapId }) => {
      const report = closeBattle(player, SCENE, mapId, true) ?? refuse(NOT_THERE);
      tell(player, Deed.bossFight);
      // The map id was built as scene, type and floor, so the second part is the type. settle
      // takes the floor from the record.
      return settle(player, Number(mapId.split('_')[1]), report);
    }),

    'game.fortressHandler.getFirstData': (player) => ({
      list: groupBy(
        LEVELS.flatMap((level) => firsts.firstOn(player, level) ?? []),
        ({ id }) => levelBy(id).type,
      ),
    }),

    'game.fortressHandler.getFirstReward': takes({ stageId: int }, (player, { stageId }) => {
      const reward = firsts.rewardFor(player, levelBy(stageId));
      const { firstReward } = recordOf(player);
      // A first reward is claimed once per level, and only if firsts has one for this player.
      if (!reward || firstReward.includes(stageId)) return refuse(NOT_THERE);
      firstReward.push(stageId);
      return { rewards: player.gain(reward) };
    }),
  },

  tables: {
    system_open: [{ id: 105, condition: 'level=34', icon: '', text: 'unlock_tip_level' }],
    fb_worlboss_type: BOSSES.map(({ type, open_day }) => ({ type, open_day, boss_name: `fortress_boss${type}` })),
    fb_worldboss_lev: LEVELS,
    fb_world_damage: BOSS_TIERS,
    fb_world_damage2: BOSS_TIERS,
    fb_worldboss_rank: BANDS,
  },

  codes: {
    [CLOSED]: ['该首领今日未出现', 'This boss isn’t there today'],
    [NO_TRIES]: ['今日挑战次数已用完', 'No tries left today'],
    [NOT_THERE]: ['无法执行此操作', 'That isn’t possible'],
  },

  texts: {
    ...Object.fromEntries(BOSSES.map(({ type, cn, en }) => [`fortress_boss${type}`, [cn, en]] as const)),
    ...Object.fromEntries(
      BOSSES.flatMap(({ type }) => [
        [`fortress_weak${type}`, inWords(WEAK[type])],
        [`fortress_strong${type}`, inWords(STRONG[type])],
      ]),
    ),
    '4_FORTRESS5': ['移动要塞', 'Mobile fortress'],
    '4_FORTRESS12': ['{0}小时{1}分后出现', 'In {0}h {1}m'],
    '4_FORTRESS20': ['下一档奖励 {0}', 'Next reward at {0}'],
    '4_FORTRESS21': ['今日伤害 {0}', 'Damage today {0}'],
    '7_FORTRESS1': ['击毁首领，进入第{1}层', 'Destroy the boss to reach floor {1}'],
  },
});

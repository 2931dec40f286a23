/*
 * Runs a map that is crossed one column at a time, with its state kept in the player's
 * dimensionWarData. runOf reads that record, and save hands over only the fields that change. A
 * battle node goes through battle, which checks the node and starts the fight, then battleEnd,
 * which stores the damage and offers three buffs; selectBuff must take one before the next battle.
 * Repairs and rebuilding take effect in finish, and getSupport brings a helper along. All of them
 * move on through step. Claiming bigReward near the end is what lets a harder run begin.
 */
import { mapValues, sampleSize } from 'es-toolkit';
import type { DimensionWarRecord, SupportHero } from '@/modes/pve/dimension_war/DimensionWarHelper';
import { ActivityTag, ActivityType } from '@/timed/activityTypes';
import { int, oneOf, takes, text } from '../../args';
import { closeBattle, fightBattle } from '../../battle/battles';
import { type Effect, filled } from '../../battle/effects';
import { fieldOf } from '../../battle/fields';
import type { Fighter, Team } from '../../battle/fight';
import { climb, npcGroup } from '../../battle/monsters';
import { battlesCountFor } from '../../battle/openBattles';
import { ruledBy } from '../../battle/rules';
import { teamWithLent } from '../../battle/teams';
import { Deed, tell } from '../../deeds';
import { feature, type Row, refuse } from '../../feature';
import { materials } from '../../materials';
import { EMPTIED } from '../../merge';
import { hasTurned, type Period } from '../../periods';
import { DIAMOND, GOLD, type ItemAmount, type Player } from '../../player';
import { dayStart, refreshDay } from '../../refreshDay';
import { wayTo } from '../../sources';
import { mailUnclaimed } from '../../unclaimed';
import { activity } from '../activities/activities';

/*
 * The dimension war: a way across ten columns of nodes, on which units keep their damage.
 */

const NOT_ON_THE_WAY = 26_021;
const NOTHING_DUE = 26_022;
const SOLD = 26_023;

const SCENE = 14;
/** How long a map stays after the player's first step into it. */
const STAYS = 7;
/**
 * The number of nodes in each column. Columns count from 1 and this array from 0, so ROWS[floorId]
 * is the size of the column after the one where the player stands.
 */
const ROWS = [1, 2, 3, 2, 3, 2, 3, 2, 1, 1];
const CHOICES = 3;

/** One use takes two, and each map brings as many. */
const STONE = 8990;
const USE = { id: STONE, num: 2 };
const HERE = 9160;
const stones = materials(
  ['维度战争中用于修复并重建全部机体。', 'Heals and rebuilds all units in the dimension war.'],
  [[STONE, 5, 'crystal_restore', '恒久原石', 'Restoring stone', USE.num]],
  [HERE],
);

/**
 * An id is also the position here plus one, because lookups use NODES[id - 1]. New nodes must keep
 * the ids in order and without gaps.
 */
const NODES = [
  // id, kind, names, stars, picture
  [1, 1, '巡逻队', 'Patrol', 1, 'node_1a'],
  [2, 1, '精锐部队', 'Elite squad', 2, 'node_1b'],
  [3, 1, '守关首领', 'Gatekeeper', 3, 'node_1c'],
  [4, 3, '维修站', 'Repair bay', 0, 'node_heal'],
  [5, 4, '重建工厂', 'Rebuild yard', 0, 'node_rise'],
  [6, 5, '援军', 'Reinforcements', 0, 'node_defend'],
  [7, 7, '星际商人', 'Trader', 0, 'node_orbit'],
] as const;
/**
 * These are ids, not kinds: the gatekeeper has id 3 but kind 1, while kind 3 is the repair bay.
 */
const [BOSS, TRADER] = [3, 7];
/** What stands on the nodes, one after the other. */
const ORDER = [1, 6, 1, 4, 2, 7, 1, 5, 2, 1, 6, 4, 2, 1, 7, 2, 3, 3];

type Name = readonly [cn: string, en: string];
/** One of them is chosen after each battle; `range` says whom it is for. */
const BUFFS: readonly (readonly [id: number, quality: number, range: string, name: Name, does: Effect, text: Name])[] =
  [
    [1, 1, '', ['坚固装甲', 'Solid armour'], { what: 'hull', by: 10 }, ['生命提高{0}%', 'Hull +{0}%']],
    [
      2,
      1,
      'job_type,1,2',
      ['近战训练', 'Close combat'],
      { what: 'atk', by: 12 },
      ['守护与突击机体攻击提高{0}%', 'Attack of Guardians and Strikers +{0}%'],
    ],
    [
      3,
      2,
      'camp_type,1,3',
      ['联合协定', 'Alliance'],
      { what: 'atk', by: 15 },
      ['联邦与环海机体攻击提高{0}%', 'Attack of Federation and Ringsea units +{0}%'],
    ],
    [4, 2, '', ['精准瞄准', 'Sharp aim'], { what: 'crit', by: 15 }, ['暴击提高{0}%', 'Critical hits +{0}%']],
    [
      5,
      3,
      'job_type,4',
      ['火力压制', 'Barrage'],
      { what: 'damage', by: 25 },
      ['炮击机体伤害提高{0}%', 'Damage of Artillery units +{0}%'],
    ],
    [
      6,
      3,
      '',
      ['维度护盾', 'Dimension shield'],
      { what: 'shield', by: 20 },
      ['开场获得{0}%生命的护盾', 'A shield of {0}% of the hull at the start'],
    ],
  ];
/**
 * A range is a kind followed by the ids it admits, compared as text. 'job_type,1,2' lets a unit
 * with job 2 pass and keeps out one with job 4; a kind other than job_type is held against the
 * race. An empty range splits into one empty string, so it is for everyone.
 */
const isFor = ({ race, job }: Fighter, range: string): boolean => {
  const [kind, ...ids] = range.split(',');
  return !kind || ids.includes(String(kind === 'job_type' ? job : race));
};

const OFFERS = [
  // item, amount, price, discount
  [1101, 10, { id: DIAMOND, num: 60 }, 90],
  [1102, 3, { id: DIAMOND, num: 252 }, 70],
  [STONE, 2, { id: DIAMOND, num: 200 }, 80],
  [1103, 1, { id: GOLD, num: 40_000 }, 90],
] as const;

/** Each trader has them once: their numbers begin with his column. */
const offersIn = (column: number): number[] => OFFERS.map((_, i) => 10 * column + i + 1);

/**
 * One run brings at most 14 stars: the best nodes of columns 2 to 9 give 1, 2, 1, 2, 0, 2, 3 and
 * 3. The boxes at 15 and 20 therefore need a second difficulty, for which newRun leaves the stars
 * as they are.
 */
const BOXES = [5, 10, 15, 20];
/**
 * Expects multiples of five, as the second amount would otherwise be a fraction. 15 stars bring
 * 150 diamonds and 3 of item 1102.
 */
const boxReward = (star: number): ItemAmount[] => [
  { id: DIAMOND, num: 10 * star },
  { id: 1102, num: star / 5 },
];

/**
 * Deals ORDER out over columns 2 to 9, whose sizes 2, 3, 2, 3, 2, 3, 2 and 1 add up to its 18
 * entries; the two arrays must be changed together. Column 2 gets nodes 1 and 6, column 3 gets 1,
 * 4 and 2. The first and the last column have no entry in the map.
 */
function newMap(): NonNullable<DimensionWarRecord['mapData']> {
  // Shared by all calls of rowsOf, so that each column goes on in ORDER where the one before has
  // stopped.
  let at = 0;
  const rowsOf = (count: number) => Object.fromEntries(Array.from({ length: count }, (_, row) => [row, ORDER[at++]]));
  return Object.fromEntries(ROWS.slice(1, 9).map((count, i) => [i + 2, rowsOf(count)]));
}

/**
 * Leaves out starNum, starRewards and bigRewards, so they outlast the change to a higher
 * difficulty. Since joinTime is set here, the days of the map also count anew from such a change.
 */
const newRun = (difficulty: number): DimensionWarRecord => ({
  difficulty,
  floorId: 1,
  selectIndex: 0,
  lock: '',
  randomBuff: [],
  mapData: newMap(),
  recode: [],
  buyRecode: [],
  joinTime: dayStart(),
  supportHeroList: [],
  hpRateMap: EMPTIED,
  buffs: [],
});

/** A new map, on which nothing was won or damaged yet. */
const newSeason = (): DimensionWarRecord => ({
  ...newRun(1),
  starNum: 0,
  starRewards: [],
  bigRewards: [],
});

/**
 * Required holds because begin stores a whole newSeason; callers read the fields without checking
 * for missing ones.
 */
const runOf = (player: Player) => player.data.userData.dimensionWarData as Required<DimensionWarRecord>;
const save = (player: Player, delta: DimensionWarRecord): void => player.changeUser({ dimensionWarData: delta });

/** A map, with all that was won on it. */
const MAP: Period = {
  // Counts whole maps since joinTime. With a start on day 10, days 10 to 16 give 0 and day 17
  // gives 1, and that change is what newDay waits for.
  on: (day, player) => Math.floor((day - refreshDay(runOf(player).joinTime)) / STAYS),
};
battlesCountFor(MAP, SCENE, 'game.dimensionWarHandler.battleEnd');
mailUnclaimed(MAP, 'game.dimensionWarHandler.getStarReward');
mailUnclaimed(MAP, 'game.dimensionWarHandler.bigReward');

/** Steps onto a node of the next column. */
function step(player: Player, index: number, more: DimensionWarRecord = {}): void {
  const { floorId, selectIndex, recode } = runOf(player);
  // From column 4 the next one has ROWS[4] = 3 nodes, so index 3 is refused. In column 10 the
  // lookup finds nothing and even index 0 is refused, which ends the way.
  if (index >= (ROWS[floorId] ?? 0)) refuse(NOT_ON_THE_WAY);
  // Column 1 is left once in a run, so the stones come once for each map.
  if (floorId === 1) player.gain([USE]);
  // The record gets the node that is left, not the one that is entered. What the node brought
  // comes last and in the same save, so that the move and its result can't be stored one without
  // the other.
  save(player, {
    floorId: floorId + 1,
    selectIndex: index,
    recode: [...recode, { floorId, index: selectIndex }],
    ...more,
  });
}

/** Whom a node's battle is fought against. */
const enemiesAt = (player: Player, column: number): number =>
  npcGroup(climb(column - 1, ROWS.length - 1, [35, 100]) + 20 * (Math.min(3, runOf(player).difficulty) - 1), 2);

/** What the two last difficulties are against the others, in percent: their enemies and their rewards. */
const RATES: Record<number, readonly [enemies: number, rewards: number]> = { 3: [130, 150], 4: [180, 200] };
const [ENEMIES, REWARDS] = [0, 1] as const;
/**
 * Difficulties 1 and 2 have no entry and count as 100 percent.
 */
const rateOf = (player: Player, what: 0 | 1): number => RATES[runOf(player).difficulty]?.[what] ?? 100;
// The rules take what is added, not the whole rate: 130 becomes 30 percent more hull, attack and
// defence. Difficulties 3 and 4 meet the same npcGroup, because enemiesAt stops at 3, and only
// this sets their enemies apart.
ruledBy(SCENE, (player) => {
  const by = rateOf(player, ENEMIES) - 100;
  return by > 0 ? { enemies: (['hull', 'atk', 'def'] as const).map((what) => ({ what, by })) } : {};
});

const [ENERGY, FUEL, PARTS, PERMIT] = [4, 25, 10_020, 29_905];
/** By the stars of the battle. */
const PRIZES: readonly (readonly ItemAmount[])[] = [
  [],
  [{ id: GOLD, num: 20_000 }],
  [
    { id: GOLD, num: 30_000 },
    { id: ENERGY, num: 1_000 },
    { id: PARTS, num: 4 },
  ],
  [
    { id: DIAMOND, num: 50 },
    { id: FUEL, num: 4 },
    { id: PERMIT, num: 2 },
  ],
];
/** The activity for double rewards always runs here. */
const DOUBLE = 2;
/**
 * Two stars at difficulty 3 bring 30,000 * 2 * 150 / 100 = 90,000 gold. Nodes without stars find
 * the empty first entry and bring nothing.
 */
const prizesOf = (player: Player, stars: number): ItemAmount[] =>
  PRIZES[stars].map(({ id, num }) => ({ id, num: (num * DOUBLE * rateOf(player, REWARDS)) / 100 }));

/** Units go into battle as the last one has left them, with those who help, and with the buffs that are for them. */
function teamOf(player: Player): Team {
  const { hpRateMap, supportHeroList, buffs } = runOf(player);
  // Units on loan are found under the alias that getSupport has given them.
  const team = teamWithLent(player, SCENE, (alias) => supportHeroList.find(({ idAlias }) => idAlias === alias));
  const heroes = team.heroes.flatMap((unit) => {
    // A unit without a rate has not fought on this map yet and is whole.
    const rate = hpRateMap[unit.data.idAlias] ?? 1;
    if (rate <= 0) return [];
    // Goes through the buffs taken, not through BUFFS, so a buff that was offered and taken twice
    // adds its effect twice.
    const own = buffs.flatMap((id) => BUFFS.filter(([one, , range]) => one === id && isFor(unit, range)));
    const effects = [...unit.effects, ...own.map(([, , , , does]) => does)];
    // Rounded up, so that a unit with any rate above zero enters with at least 1 hp instead of
    // being there with none.
    return { ...unit, effects, data: { ...unit.data, hp: Math.ceil(rate * unit.data.hpMax) } };
  });
  return { ...team, heroes };
}

/**
 * The list is the same at each call, which lets getSupport find by heroId what support has shown.
 * The three have 7, 8 and 9 stars and a combat of 52,000, 60,000 and 68,000.
 */
const candidates = (): SupportHero[] =>
  [23401, 21401, 20405].map((heroId, i) => ({ heroId, level: 70, star: 7 + i, combat: 52_000 + 8_000 * i }));

for (const type of [ActivityType.dimensionWarReset, ActivityType.dimensionWarDoubleRewards] as const) {
  const name = type === ActivityType.dimensionWarReset ? '维度战争' : '维度战争双倍';
  activity({ type, tag: ActivityTag.limitTimeActivity, name });
}

export default feature({
  begin: () => ({ userData: { dimensionWarData: newSeason() } }),
  sample: () => ({
    bagData: stones.bag,
    userData: {
      dimensionWarData: {
        floorId: 4,
        starNum: 11,
        starRewards: [5],
        joinTime: dayStart(refreshDay() - 1),
        recode: [
          { floorId: 1, index: 0 },
          { floorId: 2, index: 0 },
          { floorId: 3, index: 0 },
        ],
        hpRateMap: { h_1: 0.62, h_2: 0, h_3: 0.18 },
      },
    },
  }),

  newDay(player) {
    // Unlike newRun, this also takes back the stars and the claims, and returns the player to
    // difficulty 1.
    if (hasTurned(player, MAP)) save(player, newSeason());
  },

  routes: {
    'game.dimensionWarHandler.dimensionWar': takes({ difficulty: oneOf(2, 3, 4) }, (player, { difficulty }) => {
      const { difficulty: passed, bigRewards } = runOf(player);
      // The next difficulty opens once the big reward of the present one is claimed. After 1 only
      // 2 is open; after 2 both 3 and 4 are, since 4 counts as 3 here; after 3 or 4 nothing
      // follows, as 3 is neither 4 nor 5.
      if (Math.min(difficulty, 3) !== passed + 1 || !bigRewards.includes(passed)) refuse(NOT_ON_THE_WAY);
      save(player, newRun(difficulty));
    }),

    'game.dimensionWarHandler.finish': takes({ mapId: text, index: int }, (player, { index }) => {
      const { floorId, mapData, hpRateMap } = runOf(player);
      // Looks up the node in the column that is being entered. The last column has no nodes in
      // mapData, so the kind is undefined there and no rate changes.
      const kind = NODES[(mapData[floorId + 1]?.[index] ?? 0) - 1]?.[1];
      // Kind 3 heals only units that still stand, kind 4 only those at zero. Rates of 0.62, 0 and
      // 0.18 become 1, 0 and 1 in the first case, and 0.62, 1 and 0.18 in the second.
      const heals = (rate: number) => (kind === 3 ? rate > 0 : kind === 4 && rate <= 0);
      step(player, index, { hpRateMap: mapValues(hpRateMap, (rate) => (heals(rate) ? 1 : rate)) });
    }),

    'game.dimensionWarHandler.powerUp'(player) {
      player.spend([USE]);
      // Units that are not in the map of rates count as whole already, so it is enough to reset
      // those that are.
      save(player, { hpRateMap: Object.fromEntries(Object.keys(runOf(player).hpRateMap).map((unit) => [unit, 1])) });
    },

    'game.dimensionWarHandler.selectBuff': takes({ index: oneOf(0, 1, 2) }, (player, { index }) => {
      const { randomBuff, buffs } = runOf(player);
      const chosen = randomBuff[index] ?? refuse(NOTHING_DUE);
      // The offer is emptied in the same save that adds the buff: it can be taken once, and battle
      // no longer refuses.
      save(player, { randomBuff: [], buffs: [...buffs, chosen] });
    }),

    'game.dimensionWarHandler.support': takes({ floorId: int, index: int }, () => ({ list: candidates() })),

    'game.dimensionWarHandler.getSupport': takes({ index: int, heroId: int }, (player, { index, heroId }) => {
      const unit = candidates().find((one) => one.heroId === heroId) ?? refuse(NOTHING_DUE);
      const { supportHeroList } = runOf(player);
      // Numbered by the length of the list, which only grows during a run, so no two helpers share
      // an alias.
      const idAlias = `support_${supportHeroList.length + 1}`;
      step(player, index, { supportHeroList: [...supportHeroList, { ...unit, idAlias }] });
    }),

    'game.dimensionWarHandler.getShopList': takes({ floorId: int, index: int }, (_, { floorId }) => ({
      list: offersIn(floorId),
    })),

    'game.dimensionWarHandler.buyShopItem': takes({ index: int, id: int }, (player, { id }) => {
      // The last digit is the offer and the rest is the column: 42 is the second offer of column
      // 4. A last digit of 0 or above 4 finds no offer.
      const [item, num, price] = OFFERS[(id % 10) - 1] ?? refuse(SOLD);
      const { buyRecode, mapData } = runOf(player);
      const nodes = Object.values(mapData[Math.floor(id / 10)] ?? {});
      // Each number sells once in a run, and only where the map has a trader. newMap puts one in
      // columns 4 and 7.
      if (buyRecode.includes(id) || !nodes.includes(TRADER)) refuse(SOLD);
      player.spend([price]);
      save(player, { buyRecode: [...buyRecode, id] });
      return { rewards: player.gain([{ id: item, num }]) };
    }),

    'game.dimensionWarHandler.getStarReward'(player) {
      const { starNum, starRewards } = runOf(player);
      // One claim pays all open boxes. With 11 stars and box 5 already claimed, only box 10 is
      // due.
      const due = BOXES.filter((star) => star <= starNum && !starRewards.includes(star));
      if (due.length === 0) refuse(NOTHING_DUE);
      save(player, { starRewards: [...starRewards, ...due] });
      return { rewards: player.gain(due.flatMap(boxReward)) };
    },

    'game.dimensionWarHandler.bigReward'(player) {
      const { floorId, difficulty, bigRewards } = runOf(player);
      // Column 9 holds the last node of the map. The claim is kept by difficulty, because the
      // route dimensionWar asks for it before it opens the next one.
      if (floorId < 9 || bigRewards.includes(difficulty)) refuse(NOTHING_DUE);
      save(player, { bigRewards: [...bigRewards, difficulty] });
      return { rewards: player.gain([{ id: DIAMOND, num: 500 * difficulty }]) };
    },

    'game.dimensionWarHandler.battleGeneralData': takes({ floorId: int, index: int }, (player, { floorId }) => ({
      npcGroup: enemiesAt(player, floorId),
    })),

    'game.dimensionWarHandler.battle': takes({ id: int, floorId: int, index: int }, (player, at) => {
      const { floorId, randomBuff, mapData } = runOf(player);
      const isNext = at.floorId === floorId + 1 && randomBuff.length === 0;
      // The id must be the one on the map, since battleEnd reads the stars and the boss from it
      // later.
      if (!isNext || mapData[at.floorId]?.[at.index] !== at.id) refuse(NOT_ON_THE_WAY);
      // Node 1 at the start of column 2 becomes 14_1_2_0. battleEnd takes this apart again, so the
      // order of the parts must stay the same in both.
      const mapId = `${SCENE}_${at.id}_${at.floorId}_${at.index}`;
      fightBattle(player, mapId, enemiesAt(player, at.floorId), [teamOf(player)]);
    }),

    'game.dimensionWarHandler.battleEnd': takes({ uuid: text, mapId: text }, (player, { mapId }) => {
      const report = closeBattle(player, SCENE, mapId);
      // The column is skipped, as step goes on from the stored floorId.
      const [, id = 1, , index = 0] = mapId.split('_').map(Number);
      // Stands before the check for a win, so a lost fight against the boss counts too.
      if (report && id === BOSS) tell(player, Deed.bossFight);
      // Who has lost may try again as before.
      if (report?.winTeamId !== 1) return { bWin: false, rewards: [] };
      // Places in the line-up can be null or have an empty alias; neither is a unit whose damage
      // could be kept.
      const fought = (report.result[0]?.heroDataArr1 ?? []).filter((unit) => unit !== null && unit.idAlias !== '');
      // A unit that ends with 310 of 500 is stored as 0.62. Without a remaining _hp it is stored
      // as 0, and teamOf leaves it out until it is rebuilt.
      const hpRateMap = Object.fromEntries(fought.map((unit) => [unit!.idAlias, (unit!._hp ?? 0) / unit!.hpMax]));
      const stars = NODES[id - 1]?.[4] ?? 0;
      const rewards = prizesOf(player, stars);
      // The step comes only after a win, so a defeat leaves position, rates and buffs untouched.
      // sampleSize draws three different buffs, but from all of them, including those already
      // taken.
      step(player, index, {
        randomBuff: sampleSize(BUFFS, CHOICES).map(([one]) => one),
        starNum: runOf(player).starNum + stars,
        hpRateMap,
      });
      return { bWin: true, rewards: player.gain(rewards) };
    }),
  },

  tables: {
    ...stones.tables,
    jump: [wayTo(HERE, 'pveDimensionWar/pveDimensionWar1', 'pve', '3_battleEnd19', 107)],
    dimensionWar_data: NODES.map(([id, type, , , star, icon]) => ({
      id,
      type,
      star,
      name: `dimensionWar_node${id}`,
      icon,
      mapid: fieldOf(SCENE),
      reward_list: PRIZES[star],
    })),
    dimensionWar_config: [
      { name: 'planes_reward_rate', value: [3, 4].map((difficulty) => 10 * RATES[difficulty][REWARDS]) },
      { name: 'planes_challenge_rate', value: [3, 4].map((difficulty) => 10 * RATES[difficulty][ENEMIES]) },
      { name: 'planes_difficult_max_power', value: [900_000] },
      { name: 'planes_update_day', value: [STAYS] },
      { name: 'planes_forever_rock_itemid', value: [USE] },
    ],
    dimensionWar_star: BOXES.map((star) => ({ star, reward: boxReward(star) })),
    dimensionWar_shop: ROWS.flatMap((_, column) =>
      offersIn(column + 1).map((id, i) => {
        // offersIn numbers the offers in the order of OFFERS, so the position finds the offer
        // again.
        const [itemID, item_num, price, discount] = OFFERS[i];
        return { id, itemID, item_num, discount, price: { ...price } };
      }),
    ),
    dimensionWar_buff: BUFFS.map(
      ([buff_id, quality, range]): Row => ({
        buff_id,
        quality,
        range,
        name: `dimensionWar_buff${buff_id}`,
        desc: `dimensionWar_buffText${buff_id}`,
      }),
    ),
  },

  texts: {
    ...stones.texts,
    ...Object.fromEntries(NODES.map(([id, , cn, en]) => [`dimensionWar_node${id}`, [cn, en] as const])),
    ...Object.fromEntries(
      BUFFS.flatMap(([id, , , name, does, text]) => [
        [`dimensionWar_buff${id}`, name],
        [`dimensionWar_buffText${id}`, filled(text, [does])],
      ]),
    ),
    '3_battleEnd19': ['维度战争', 'Dimension war'],
    dimensionWar_stars: ['星星奖励', 'Stars'],
    '2_10227': ['{0}天{1}小时{2}分后重置', 'A new map in {0}d {1}h {2}m'],
    '7_dimensionWar2': ['{0}小时{1}分后重置', 'A new map in {0}h {1}m'],
    '2_10212': ['待选择', 'Choose'],
    '2_10213': ['起点', 'Start'],
    '2_10214': ['维修站', 'Repair bay'],
    '2_10215': ['重建工厂', 'Rebuild yard'],
    '2_10218': ['下一难度', 'Next difficulty'],
    '2_10220': ['恒久原石', 'Restoring stone'],
    '2_10234': ['通关奖励已领取，要挑战更高难度吗？', 'You have your reward. Try the next difficulty?'],
    '2_10235': ['终点', 'Goal'],
    '2_10401': ['穿越维度地图，赢取丰厚奖励！', 'Cross the map of dimensions and win great rewards!'],
    '2_10402': ['可获得奖励', 'What there is to win'],
    '2_10999': ['-{0}%', '-{0}%'],
    '3_pvpPointsRace15': ['获得奖励', 'Rewards'],
    '7_dimensionWar5': [
      '恢复全部机体的生命，并重建被击毁的机体。',
      'Heals all units, and rebuilds those that were destroyed.',
    ],
    '7_dimensionWar6': ['重建全部被击毁的机体。', 'Rebuilds all units that were destroyed.'],
    '7_dimensionWar8': [`使用${USE.num}颗恒久原石？`, `Use ${USE.num} restoring stones?`],
    '7_dimensionWar9': ['恢复全部受损机体的生命。', 'Heals all damaged units.'],
    '7_dimensionWar10': ['需要战力{0}', 'Takes a power of {0}'],
  },

  codes: {
    [NOT_ON_THE_WAY]: ['无法前往这里', 'No way leads there'],
    [NOTHING_DUE]: ['没有可领取的奖励', 'Nothing is left to claim'],
    [SOLD]: ['已售罄', 'Sold out'],
  },
});

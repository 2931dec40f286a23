import { mapValues } from 'es-toolkit';
import { mergeAttr, raise as raiseBy } from '@/units/data/attributes';
import type { SyncRecord, SyncSlotEntry } from '@/units/sync/syncData';
import { int, listOf, shape, takes, text } from '../../args';
import { addsInFights } from '../../battle/attributes';
import { Deed, tell } from '../../deeds';
import { feature, refuse } from '../../feature';
import { materials } from '../../materials';
import { DIAMOND, GOLD, type ItemAmount, type Player } from '../../player';
import { UNITS, whenGone } from './units';

/*
 * Hero sync: units in slots that share one level, a link that strengthens all units, and rewards for their stars.
 */

declare module '../../player' {
  interface UserData {
    heroSyncData: SyncRecord;
  }
}

declare module './units' {
  interface UnitRecord {
    /** The breakthroughs that go with the shared level. */
    syncHeroSteps?: number;
  }
}

const ENTRIES = listOf(shape({ id: text, pos: int }));

const [NO_SLOT, NOT_NOW, TOO_STRONG] = [1501, 1502, 1506];
const LINK_AT_LIMIT = 1507;
const [DATA, CHIP] = [1511, 1512];
const COOL_DOWN = 3_600;
const CLEAN_CD = { id: DIAMOND, num: 30 };

const [FIRST_LEVEL, LAST_LEVEL] = [80, 240];
const LEVELS_OF_STEP = 20;
/** So many units make the shared level until the breach. */
const LEADERS = 5;

const FREE_SLOTS = 4;
const SLOTS = 20;

const LAST_LINK = 20;
const MAX_EXTRA = 10;
const EXTRA_COST = [{ id: DATA, num: 200 }];

const STARS = [6, 7, 8, 9, 10, 11, 12, 13, 14, 15];
const REWARDS = STARS.map((_, i) => ({ id: i % 3 === 2 ? CHIP : DATA, num: i % 3 === 2 ? 1 : 20 + i * 10 }));

const stuff = materials(
  ['用于同步。', 'For syncing units.'],
  [
    [DATA, 4, 'module_sync', '同步数据', 'Sync data', 420],
    [CHIP, 5, 'chip_sync', '同步密钥', 'Sync key', 2],
  ],
);

const levelCost = (level: number): ItemAmount[] => [
  { id: DATA, num: 10 + (level - FIRST_LEVEL) * 2 },
  { id: GOLD, num: level * 1_000 },
];
/** The table has no row for the time before the first level, which is free therefore. */
const linkCost = (level: number): ItemAmount[] => (level ? [{ id: DATA, num: 15 * (level + 1) }] : []);
const slotCost = (slot: number): ItemAmount => ({ id: CHIP, num: slot - FREE_SLOTS });
const slotDiamonds = (slot: number): ItemAmount => ({ id: DIAMOND, num: 200 * (slot - FREE_SLOTS) });

const stateOf = (player: Player): SyncRecord => player.data.userData.heroSyncData;
const change = (player: Player, heroSyncData: Partial<SyncRecord>): Partial<SyncRecord> => {
  player.changeUser({ heroSyncData });
  return heroSyncData;
};

/** Lets units fight at the shared level, or with 0 at their own again. */
function raise(player: Player, keys: readonly string[], syncLevel: number): void {
  const { heroMap } = player.data.bagData;
  const owned = keys.filter((key) => key in heroMap);
  if (owned.length === 0) return;
  // Whoever stands at the end of a step may have made the next one.
  const steps = Math.floor((syncLevel - 1) / LEVELS_OF_STEP);
  const stepsOf = (key: string) => syncLevel && Math.max(steps, heroMap[key].steps);
  player.changeBag({
    heroMap: Object.fromEntries(owned.map((key) => [key, { syncLevel, syncHeroSteps: stepsOf(key) }])),
  });
}

/** Changes slots and names them in the reply. */
function setSlots(player: Player, slots: SyncSlotEntry[]): Partial<SyncRecord> {
  const others = stateOf(player).syncHeroAllList.filter(({ pos }) => !slots.some((slot) => slot.pos === pos));
  change(player, { syncHeroAllList: [...others, ...slots] });
  return { syncHeroAllList: slots };
}

const slotOf = (player: Player, pos: number): SyncSlotEntry => {
  const { syncHeroMaxNum, syncHeroAllList } = stateOf(player);
  if (pos < 1 || pos > Math.max(FREE_SLOTS, syncHeroMaxNum)) refuse(NO_SLOT);
  return syncHeroAllList.find((slot) => slot.pos === pos) ?? { pos, idAlias: '', syncNextSetTime: 0 };
};

/** These units leave their slots, which take others at once. */
function freeSlots(player: Player, isOut: (unit: string) => boolean): void {
  const left = stateOf(player).syncHeroAllList.filter(({ idAlias }) => idAlias !== '' && isOut(idAlias));
  if (left.length === 0) return;
  raise(
    player,
    left.map(({ idAlias }) => idAlias),
    0,
  );
  setSlots(
    player,
    left.map(({ pos }) => ({ pos, idAlias: '', syncNextSetTime: 0 })),
  );
}

/** The strongest units make the shared level until the breach, and units that are gone make room for others. */
export function tidySlots(player: Player): void {
  const { heroMap } = player.data.bagData;
  const { syncMaxHeroList, syncMinLevel, breachLevel } = stateOf(player);
  freeSlots(player, (unit) => !(unit in heroMap));
  if (breachLevel) return;
  const leaders = Object.values(heroMap)
    .sort((a, b) => b.level - a.level)
    .slice(0, LEADERS)
    .map(({ idAlias, level }) => ({ idAlias, level }));
  if (JSON.stringify(leaders) === JSON.stringify(syncMaxHeroList)) return;
  const shared = leaders.length < LEADERS ? 0 : leaders.at(-1)!.level;
  change(player, { syncMaxHeroList: leaders, syncMinLevel: shared });
  if (shared === syncMinLevel) return;
  // Nobody is to fight below the level that he has himself.
  freeSlots(player, (unit) => heroMap[unit].level > shared);
  raise(player, unitsInSlots(player), shared);
}

whenGone.push(tidySlots);

const unitsInSlots = (player: Player): string[] =>
  stateOf(player).syncHeroAllList.flatMap(({ idAlias }) => idAlias || []);
const isRare = (unit: string): boolean => UNITS.some(([id, , , , star]) => id === Number(unit) && star === 5);
/** With every step, units in slots also get its speed. */
const gainOf = (level: number) => (level % LEVELS_OF_STEP === 1 ? [{ speed: 2 }] : []);

/** What the link adds to all units, and by how much that grows. */
const linkAt = (level: number) => ({
  add_stats: { hp_max: 400 * level, atk: 45 * level, def: 12 * level, speed: level - 1 },
  add_hpper: { hp_max_per: 100 * (level - 1), atk_per: 100 * (level - 1) },
});
const EXTRA = { rates: { atk_per: 115, def_per: 100, hp_max_per: 100 }, amounts: { speed: 1 } };

addsInFights('heroAttr', (_unit, player) => {
  const { syncLevel, bonusMaxLevel } = stateOf(player);
  if (syncLevel === 0) return {};
  const { add_stats, add_hpper } = linkAt(syncLevel);
  const amounts = mergeAttr({ ...add_stats }, EXTRA.amounts, bonusMaxLevel);
  const rates = mergeAttr({ ...add_hpper }, EXTRA.rates, bonusMaxLevel);
  return mapValues(amounts, (amount, key) => raiseBy(amount, (rates[`${key}_per`] ?? 0) / 10_000));
});

export default feature({
  begin: () => ({ userData: { heroSyncData: { syncHeroMaxNum: FREE_SLOTS } } }),
  sample: () => ({
    bagData: stuff.bag,
    userData: {
      heroSyncData: {
        syncMinLevel: 100,
        breachLevel: 1,
        syncLevel: 4,
        syncHeroMaxNum: 6,
        bonusMaxLevel: 0,
        syncHeroAllList: [],
        linkHeroRewardMaxStarMap: {},
        linkHeroRewardStarsMap: {},
        syncMaxHeroList: [],
      },
    },
  }),

  entered: tidySlots,

  routes: {
    'game.bagHandler.breach'(player) {
      const { breachLevel, syncMinLevel } = stateOf(player);
      if (breachLevel || syncMinLevel < FIRST_LEVEL) refuse(NOT_NOW);
      return change(player, { breachLevel: 1 });
    },

    'game.bagHandler.breachUpgrade': takes({ heroIdAliasArr: listOf(text) }, (player) => {
      const { breachLevel, syncMinLevel } = stateOf(player);
      if (!breachLevel || syncMinLevel >= LAST_LEVEL) refuse(NOT_NOW);
      player.spend(levelCost(syncMinLevel));
      const result = change(player, { syncMinLevel: syncMinLevel + 1 });
      const units = unitsInSlots(player);
      raise(player, units, syncMinLevel + 1);
      if (units.length > 0) tell(player, Deed.raise, units.length);
      return result;
    }),

    'game.bagHandler.openSyncHeroLimit'(player) {
      const next = Math.max(FREE_SLOTS, stateOf(player).syncHeroMaxNum) + 1;
      if (next > SLOTS) refuse(NOT_NOW);
      const cost = slotCost(next);
      player.spend([player.count(cost.id) >= cost.num ? cost : slotDiamonds(next)]);
      return change(player, { syncHeroMaxNum: next });
    },

    'game.bagHandler.setSyncHero': takes({ heroList: ENTRIES }, (player, { heroList }) => {
      const { syncHeroAllList, syncMinLevel } = stateOf(player);
      for (const { id, pos } of heroList) {
        const { idAlias, syncNextSetTime } = slotOf(player, pos);
        const isTaken = idAlias !== '' || syncNextSetTime > Date.now();
        const isInSlot = syncHeroAllList.some((slot) => slot.idAlias === id);
        const unit = player.data.bagData.heroMap[id];
        if (isTaken || isInSlot || !unit) refuse(NOT_NOW);
        if (unit.level > syncMinLevel) refuse(TOO_STRONG);
      }
      raise(
        player,
        heroList.map(({ id }) => id),
        syncMinLevel,
      );
      return setSlots(
        player,
        heroList.map(({ id, pos }) => ({ pos, idAlias: id, syncNextSetTime: 0 })),
      );
    }),

    'game.bagHandler.delSyncHero': takes({ heroList: ENTRIES }, (player, { heroList }) => {
      for (const { id, pos } of heroList) if (slotOf(player, pos).idAlias !== id) refuse(NOT_NOW);
      raise(
        player,
        heroList.map(({ id }) => id),
        0,
      );
      const syncNextSetTime = Date.now() + COOL_DOWN * 1_000;
      return setSlots(
        player,
        heroList.map(({ pos }) => ({ pos, idAlias: '', syncNextSetTime })),
      );
    }),

    'game.bagHandler.cleanCd': takes({ pos: int }, (player, { pos }) => {
      if (slotOf(player, pos).syncNextSetTime <= Date.now()) refuse(NOT_NOW);
      player.spend([CLEAN_CD]);
      return setSlots(player, [{ pos, idAlias: '', syncNextSetTime: 0 }]);
    }),

    'game.bagHandler.receiveSyncReward'(player) {
      tidySlots(player);
      const { breachLevel, linkHeroRewardStarsMap: taken } = stateOf(player);
      const due = Object.entries(player.data.userData.heroStarMap).flatMap(([unit, top]) => {
        const stars = STARS.filter((star) => star <= top && !taken[unit]?.includes(star));
        return breachLevel && isRare(unit) && stars.length > 0 ? [{ unit, stars }] : [];
      });
      if (due.length === 0) return {};
      const rewards = Object.fromEntries(
        due.map(({ unit, stars }) => [unit, stars.map((star) => REWARDS[STARS.indexOf(star)])]),
      );
      player.gain(Object.values(rewards).flat());
      change(player, {
        linkHeroRewardMaxStarMap: Object.fromEntries(due.map(({ unit, stars }) => [unit, stars.at(-1)!])),
        linkHeroRewardStarsMap: Object.fromEntries(
          due.map(({ unit, stars }) => [unit, [...(taken[unit] ?? []), ...stars]]),
        ),
      });
      return { rewards };
    },

    'game.bagHandler.upgrade'(player) {
      const { breachLevel, syncLevel } = stateOf(player);
      if (!breachLevel || syncLevel >= LAST_LINK) refuse(NOT_NOW);
      player.spend(linkCost(syncLevel));
      return change(player, { syncLevel: syncLevel + 1 });
    },

    'game.bagHandler.upBonusMaxLevel'(player) {
      const { syncLevel, bonusMaxLevel } = stateOf(player);
      if (syncLevel < LAST_LINK) refuse(NOT_NOW);
      if (bonusMaxLevel >= MAX_EXTRA) refuse(LINK_AT_LIMIT);
      player.spend(EXTRA_COST);
      change(player, { bonusMaxLevel: bonusMaxLevel + 1 });
    },

    'game.bagHandler.syncCombat': () => ({}),
  },

  tables: {
    ...stuff.tables,
    syncSlot: Array.from({ length: SLOTS }, (_, i) => ({
      id: i + 1,
      slot_type: i < FREE_SLOTS ? 0 : 1,
      cost_item_1: i < FREE_SLOTS ? [] : [{ ...slotCost(i + 1) }],
      cost_item_2: i < FREE_SLOTS ? [] : [{ ...slotDiamonds(i + 1) }],
    })),
    syncLevelCost: Array.from({ length: LAST_LEVEL - FIRST_LEVEL + 1 }, (_, i) => {
      const id = FIRST_LEVEL + i;
      return { id, cost_item: id < LAST_LEVEL ? levelCost(id) : [], value: gainOf(id) };
    }),
    syncBonus: Array.from({ length: LAST_LINK }, (_, i) => ({
      id: i + 1,
      ...linkAt(i + 1),
      cost_item: i + 1 < LAST_LINK ? linkCost(i + 1) : [],
    })),
    syncConfig: [
      { id: 'slot_cooldown', name: [COOL_DOWN] },
      { id: 'slot_removecost', name: [CLEAN_CD] },
      { id: 'star_arr', name: STARS },
      { id: 'star_arr_reward', name: REWARDS },
      { id: 'bonus_display_level', name: [1, 3, 5, 8, 10, 13, 15, 18, 20] },
      { id: 'bonus_max_extra', name: [MAX_EXTRA] },
      { id: 'bonus_extra_attr_per', name: [EXTRA.rates] },
      { id: 'bonus_extra_attr', name: [EXTRA.amounts] },
      { id: 'bonus_extra_cost', name: EXTRA_COST },
    ],
  },

  texts: {
    ...stuff.texts,
    sync_limit_break_notice: [
      '突破后，共享等级不再取决于机体，而是通过道具提升。确定突破吗？',
      'From then on the shared level follows items, not units. Break through now?',
    ],
    sync_exlimit_level_tips: ['共享等级已达上限', 'The shared level has reached its limit'],
    '5_syncLink_3': ['新的同步栏位已开启', 'A new sync slot is open'],
    '3_syncTargetDel2': ['取消后，该栏位将冷却{0}', 'The slot then takes no unit for {0}'],
    '3_syncCleanCD1': ['花费{0}{1}立即结束冷却', 'End it at once for {0}{1}'],
    '3_syncUnlock2': ['花费{0}{1}开启下一个栏位', 'Open the next slot for {0}{1}'],
    '3_syncUnlock3': ['{0}{1}不足，可花费{2}{3}开启下一个栏位', 'Without {0}{1} the next slot opens for {2}{3}'],
    sync_link_limit: ['共享等级突破后开启', 'Opens once the shared level has broken through'],
  },
  codes: {
    [NO_SLOT]: ['该栏位尚未开启', 'This slot is not open yet'],
    [NOT_NOW]: ['当前无法进行该操作', 'This is not possible now'],
    [TOO_STRONG]: ['该机体高于共享等级', 'The unit is above the shared level'],
    [LINK_AT_LIMIT]: ['同步链接已达上限', 'The sync link has reached its limit'],
  },
});

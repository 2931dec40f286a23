import { int, listOf, shape, takes, text } from '../../args';
import { feature, refuse } from '../../feature';
import type { ItemAmount, Player } from '../../player';

/*
 * Hero sync: units in slots that share one level. What its routes change comes with their replies alone.
 */

interface SyncSlot {
  pos: number;
  idAlias: string;
  syncNextSetTime: number;
}

interface SyncState {
  syncMinLevel: number;
  breachLevel: number;
  syncLevel: number;
  syncHeroMaxNum: number;
  syncHeroAllList: SyncSlot[];
  linkHeroRewardMaxStarMap: Record<string, number>;
}

declare module '../../player' {
  interface UserData {
    heroSyncData: SyncState;
  }
}

const ENTRIES = listOf(shape({ id: text, pos: int }));

const NO_SLOT = 1501;
const COOL_DOWN = 3_600_000;

const stateOf = (player: Player): SyncState => player.data.userData.heroSyncData;

/** Changes slots and names them in the reply. */
function change(player: Player, slots: SyncSlot[]): { syncHeroAllList: SyncSlot[] } {
  const state = stateOf(player);
  for (const slot of slots) {
    if (slot.pos > state.syncHeroMaxNum) refuse(NO_SLOT);
    state.syncHeroAllList = [...state.syncHeroAllList.filter(({ pos }) => pos !== slot.pos), slot];
  }
  return { syncHeroAllList: slots };
}

export default feature({
  sample: () => ({
    userData: {
      heroStarMap: { 20405: 8, 23401: 9 },
      heroSyncData: {
        syncMinLevel: 80,
        breachLevel: 1,
        syncLevel: 4,
        syncHeroMaxNum: 6,
        syncHeroAllList: [],
        linkHeroRewardMaxStarMap: {},
      },
    },
  }),

  routes: {
    'game.bagHandler.breach': (player) => ({ breachLevel: ++stateOf(player).breachLevel }),
    'game.bagHandler.breachUpgrade': takes({ heroIdAliasArr: listOf(text) }, (player) => ({
      syncMinLevel: ++stateOf(player).syncMinLevel,
    })),
    'game.bagHandler.openSyncHeroLimit': (player) => ({ syncHeroMaxNum: ++stateOf(player).syncHeroMaxNum }),
    'game.bagHandler.setSyncHero': takes({ heroList: ENTRIES }, (player, { heroList }) => {
      const slots = heroList.map(({ id, pos }) => ({ pos, idAlias: id, syncNextSetTime: 0 }));
      return change(player, slots);
    }),
    'game.bagHandler.delSyncHero': takes({ heroList: ENTRIES }, (player, { heroList }) => {
      const slots = heroList.map(({ pos }) => ({ pos, idAlias: '', syncNextSetTime: Date.now() + COOL_DOWN }));
      return change(player, slots);
    }),
    'game.bagHandler.cleanCd': takes({ pos: int }, (player, { pos }) => {
      return change(player, [{ pos, idAlias: '', syncNextSetTime: 0 }]);
    }),
    'game.bagHandler.receiveSyncReward'(player) {
      const rewards: Record<string, ItemAmount[]> = {};
      const taken = stateOf(player).linkHeroRewardMaxStarMap;
      for (const [unit, star] of Object.entries(player.data.userData.heroStarMap as Record<string, number>)) {
        const steps = star - Math.max(5, taken[unit] ?? 0);
        const one = [
          { id: 1061, num: 1 },
          { id: 1101, num: 2 },
        ];
        if (steps > 0) rewards[unit] = Array.from({ length: steps }, () => one).flat();
        taken[unit] = star;
      }
      player.gain(Object.values(rewards).flat());
      return { rewards };
    },
    'game.bagHandler.upgrade': (player) => ({ syncLevel: ++stateOf(player).syncLevel }),
    'game.bagHandler.upBonusMaxLevel': () => ({}),
    'game.bagHandler.syncCombat': () => ({}),
  },

  tables: {
    syncBonus: Array.from({ length: 20 }, (_, i) => ({
      id: i + 1,
      add_stats: { hp_max: (i + 1) * 400, atk: (i + 1) * 45, def: (i + 1) * 12, speed: i },
      add_hpper: { hp_max_per: i * 100, atk_per: i * 100 },
      cost_item: [{ id: 1061, num: i + 1 }],
    })),
    syncConfig: [
      { id: 'bonus_extra_attr_per', name: [{ atk_per: 100, def_per: 100, hp_max_per: 100 }] },
      { id: 'bonus_extra_attr', name: [{ speed: 1 }] },
    ],
  },

  texts: { '5_syncLink_3': ['新的同步栏位已开启', 'A new sync slot is open'] },
  codes: { [NO_SLOT]: ['该栏位尚未开启', 'This slot is not open yet'] },
});

import '@/core/ConfigManager';
import { battleModes, type Settlement } from '@/battle/battleModes';
import { BATTLE_SCENE } from '@/core/BattleGNS';
import { EventKeyEnum } from '@/core/EventKeyEnum';
import { Invoke } from '@/core/services';
import type { AttrMap } from '@/units/data/HeroRecord';
import '@/units/data/heroData';
import type { ItemAmount } from '@/bag/ItemAmount';
import { type EmbattleHeroInfo, heroInfo, ownedHeroInfo } from '@/formation/EmbattleHeroInfo';
import { lineUpModes } from '@/formation/lineUpModes';
import { ask, askOr } from '@/net/ask';
import { ActivityHelper } from '@/timed/ActivityHelper';
import { ActivityType } from '@/timed/activityTypes';
import { openWanted } from '@/ui/screens/openScreen';
import type { ChipRecord } from '@/units/gear/chipData';
import type { EquipRecord } from '@/units/gear/equipData';

declare module '@/core/tables' {
  interface Tables {
    dimensionWar_data: DimensionNodeRow;
    dimensionWar_config: { name: string; value: readonly (number | ItemAmount)[] };
    dimensionWar_star: StarBox;
    dimensionWar_shop: { id: number } & ShopOffer;
  }
}

declare module '@/player/userInfo' {
  interface UserInfo {
    dimensionWarData: DimensionWarRecord;
  }
}

/** The first difficulty with a rate of its own; rates are in tenths of a percent. */
const HARD = 3;
const WHOLE = 1_000;

/** What a node of the map can hold; others hold nothing. */
export enum NodeKind {
  battle = 1,
  /** Heals units that were damaged. */
  repair = 3,
  /** Brings back those that were destroyed. */
  rebuild = 4,
  support = 5,
  shop = 7,
}

export interface DimensionNodeRow {
  id: number;
  type: NodeKind;
  name: string;
  icon: string;
  star: number;
  reward_list: readonly ItemAmount[];
}

/** A reward for so many stars. */
export interface StarBox {
  star: number;
  reward: readonly ItemAmount[];
}

export interface ShopOffer {
  itemID: number;
  item_num: number;
  price: ItemAmount;
  discount: number;
}

/** A run through the dimension war. */
export interface DimensionWarRecord {
  /** From 1 to 4. */
  difficulty?: number;
  /** Where the player stands: the column, and the row in it. */
  floorId?: number;
  selectIndex?: number;
  /** "column-row": the only node of its column that the player may enter. */
  lock?: string;
  /** The buffs that wait to be chosen from. Until then the player counts as standing one column back. */
  randomBuff?: readonly number[];
  /** What the nodes hold, by column and row. */
  mapData?: Record<number, Record<number, number>>;
  recode?: readonly { floorId: number; index: number }[];
  /** The difficulties whose last reward was taken. */
  bigRewards?: readonly number[];
  starNum?: number;
  /** The numbers of stars whose reward was taken. */
  starRewards?: readonly number[];
  /** The offers that were bought. */
  buyRecode?: readonly number[];
  /** When the run began, in milliseconds. */
  joinTime?: number;
  /** What is left of the units that were damaged, from 0 to 1. */
  hpRateMap?: Record<string, number>;
  supportHeroList?: readonly SupportHero[];
  /** The buffs that were chosen in this run. */
  buffs?: readonly number[];
}

/** A unit that helps in the run, or offers to. */
export interface SupportHero {
  heroId: number;
  idAlias?: string;
  level: number;
  syncLevel?: number;
  combat: number;
  star: number;
  attr?: AttrMap;
  equipArr?: EquipRecord[];
  chipArr?: ChipRecord[];
}

const MAP = 'mainScene/prefabs/pveDimensionWar/pveDimensionWar1';
const route = (name: string): string => `game.dimensionWarHandler.${name}`;

/** A request after which the map is drawn anew. */
function act<T = unknown>(name: string, data: object, done?: (result: T) => void): void {
  ask<T>(route(name), data, (result) => {
    done?.(result);
    Invoke.Event.emit(EventKeyEnum.DimensionWarUpdateMap);
  });
}

type Rewards = (rewards: ItemAmount[]) => void;

/** The dimension war: a way across a map, on which units keep their damage from one battle to the next. */
export class DimensionWarHelper {
  static getDimensionWarData(): DimensionWarRecord {
    return Invoke.userData.getUserInfo().dimensionWarData ?? {};
  }

  // ---- The map

  /**
   * Whether the way leads from one node to the other, which stands in the next column. Columns have two and three rows
   * in turn, but for one at both ends.
   */
  static isMove(fromColumn: number, fromRow: number, column: number, row: number): boolean {
    if (column !== fromColumn + 1) return false;
    if (fromColumn === 1 || fromColumn === 8) return true;
    const first = fromColumn % 2 ? fromRow - 1 : fromRow;
    return row === first || row === first + 1;
  }

  /** The column from which the player goes on. */
  static getBaseColumn({ floorId = 1, randomBuff = [] }: DimensionWarRecord): number {
    return randomBuff.length > 0 ? floorId - 1 : floorId;
  }

  /** What a node holds; nothing for the first and the last one. */
  static getNode(column: number, row: number): DimensionNodeRow | null {
    const id = DimensionWarHelper.getDimensionWarData().mapData?.[column]?.[row];
    return id ? Invoke.Config.getRowInfo('dimensionWar_data', 'id', id) : null;
  }

  static dimensionWar(difficulty: number, callback?: () => void): void {
    act('dimensionWar', { difficulty }, callback);
  }

  static finish(request: { mapId: string; index: number }, callback?: () => void): void {
    act('finish', request, callback);
  }

  // ---- Rewards

  static GetStarRewardList = (): StarBox[] =>
    Invoke.Config.getRowInfos('dimensionWar_star').sort((a, b) => a.star - b.star);

  /** What a battle brings now: more on the last difficulties, and twice as much while the activity for that runs. */
  static GetBattleRewardList(rewards: readonly ItemAmount[]): ItemAmount[] {
    const { difficulty = 1 } = DimensionWarHelper.getDimensionWarData();
    const rates = Invoke.Config.getRowAttr('dimensionWar_config', 'name', 'planes_reward_rate', 'value', true) ?? [];
    const isDouble = ActivityHelper.getEnableActivitysInfoByType(ActivityType.dimensionWarDoubleRewards).length > 0;
    const rate = (Number(rates[difficulty - HARD] ?? WHOLE) / WHOLE) * (isDouble ? 2 : 1);
    return rewards.map((item) => ({ ...item, num: Math.round(item.num * rate) }));
  }

  /** Claims all star boxes that are reached. */
  static getStarReward(callback: Rewards): void {
    act<{ rewards: ItemAmount[] }>('getStarReward', {}, ({ rewards }) => callback(rewards));
  }

  /** Claims what waits at the end of the map. */
  static bigReward(callback: Rewards): void {
    act<{ rewards: ItemAmount[] }>('bigReward', {}, ({ rewards }) => callback(rewards));
  }

  static selectBuff(index: number, callback?: () => void): void {
    act('selectBuff', { index }, callback);
  }

  // ---- Units

  /** 0 when the unit is destroyed. */
  static getHpRateByIdAlias(idAlias: string): number {
    return DimensionWarHelper.getDimensionWarData().hpRateMap?.[idAlias] ?? 1;
  }

  /**
   * The player's units and those that help, with what is left of each; `onlyAlive` leaves out those that are destroyed.
   */
  static getHeroList(onlyAlive: boolean): EmbattleHeroInfo[] {
    const own = Invoke.heroData.getDatas(true).map((unit) => {
      return { ...ownedHeroInfo(unit), hpRate: DimensionWarHelper.getHpRateByIdAlias(unit.idAlias) };
    });
    const units = [...own, ...lentUnits().map((unit) => ({ ...unit, c_isTry: true }))];
    return onlyAlive ? units.filter(({ hpRate }) => hpRate > 0) : units;
  }

  static getSupportHeroList = (): readonly SupportHero[] =>
    DimensionWarHelper.getDimensionWarData().supportHeroList ?? [];

  /** Uses an item that restores all units. */
  static powerUp(request: object, callback?: () => void): void {
    act('powerUp', request, callback);
  }

  static support(column: number, row: number, callback: (candidates: SupportHero[]) => void): void {
    ask<{ list: SupportHero[] }>(route('support'), { floorId: column, index: row }, ({ list }) => callback(list));
  }

  static getSuport(row: number, heroId: number, callback?: () => void): void {
    act('getSupport', { index: row, heroId }, callback);
  }

  // ---- Shops

  static getShopList(column: number, row: number, callback: (offers: number[]) => void): void {
    ask<{ list: number[] }>(route('getShopList'), { floorId: column, index: row }, ({ list }) => callback(list));
  }

  static GetShopItemInfo = (id: number): ShopOffer | null => Invoke.Config.getRowInfo('dimensionWar_shop', 'id', id);

  static buyShopItem(row: number, id: number, callback: Rewards): void {
    const request = { index: row, id };
    ask<{ rewards: ItemAmount[] }>(route('buyShopItem'), request, ({ rewards }) => callback(rewards));
  }

  // ---- Battles

  /** Whom a node's battle is fought against. */
  static battleGeneralData(column: number, row: number, callback: (enemy: { npcGroup: number }) => void): void {
    ask(route('battleGeneralData'), { floorId: column, index: row }, callback);
  }
}

const lentUnits = (): EmbattleHeroInfo[] =>
  DimensionWarHelper.getSupportHeroList().map(({ heroId: id, idAlias = '', level, syncLevel = 0, star, combat }) => {
    const hpRate = DimensionWarHelper.getHpRateByIdAlias(idAlias);
    return heroInfo({ id, idAlias, level, syncLevel, star, combat, hpRate, c_isTryMemory: true });
  });
lineUpModes.hpRates[BATTLE_SCENE.PVE_RIFT] = (idAlias) => DimensionWarHelper.getHpRateByIdAlias(idAlias);
lineUpModes.lentUnits[BATTLE_SCENE.PVE_RIFT] = lentUnits;

battleModes[BATTLE_SCENE.PVE_RIFT] = {
  start({ riftInfo }, failed) {
    askOr(route('battle'), riftInfo!, undefined, failed);
  },

  end({ uuid, mapId }, settled, failed) {
    askOr<Settlement>(route('battleEnd'), { uuid, mapId }, ({ result }) => settled(result!), failed);
  },

  back(_place, _settlement, done) {
    openWanted(MAP, 'TopFullScreen', done);
  },
};

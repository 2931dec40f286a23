import '@/core/ConfigManager';
import { Invoke } from '@/core/services';
import { mergeAttr, sumAttr, toUnitAttr } from '../data/attributes';
import { bonusSource } from '../data/bonusSources';
import type { AttrMap, HeroRecord } from '../data/HeroRecord';

declare module '@/core/tables' {
  interface Tables {
    heroDataItem: GiftRow;
    heroDataLevel: AtlasLevelRow;
    heroalbum: AlbumRow;
  }
}

/** A gift, and what one of them adds. Features add the columns that they read, to this and the next ones. */
export interface GiftRow {
  item_id: number;
  add_stats: readonly AttrMap[];
  /** So many of them strengthen a unit; 0 or empty without a limit. */
  add_limit: number | '';
}

/** A level of the atlas. */
export interface AtlasLevelRow {
  id: number;
  add_stats: readonly AttrMap[];
  add_hpper: readonly AttrMap[];
}

/** A level of a unit in the collection, and what it adds to all units. */
export interface AlbumRow {
  hero_id: number;
  lev: number;
  add_atk: number;
  add_def: number;
  add_hp: number;
}

declare module '@/player/userInfo' {
  interface UserInfo {
    atlasData: AtlasData;
    collectionData: CollectionData;
  }
}

/** Features add the fields that they read, to this and the next ones. */
export interface AtlasData {
  level?: number;
  /** By unit. */
  data?: Record<string, AtlasUnit>;
}

export interface AtlasUnit {
  /** How many of each gift the unit was given. */
  userProMap?: Record<string, number>;
}

export interface CollectionData {
  /** By unit; level 0 until it is activated. */
  heroCollectionMap?: Record<string, { lev: number; exp: number }>;
}

/** What a unit has gained by the gifts that it was given, in the keys and units of the tables. */
export function giftBonuses(id: number): AttrMap {
  const gifts = Invoke.userData.getUserInfo().atlasData?.data?.[id]?.userProMap;
  const sum: AttrMap = {};
  for (const item in gifts) {
    const row = Invoke.Config.getRow('heroDataItem', { key: 'item_id', value: item });
    const limit = row?.getValFromColName('add_limit') || Number.POSITIVE_INFINITY;
    mergeAttr(sum, row?.getValFromColName('add_stats', true)?.[0] ?? {}, Math.min(gifts[item], limit));
  }
  return sum;
}

/** All copies of a unit have its gifts. */
export const getAtlasGiftAdded = ({ id }: Pick<HeroRecord, 'id'>): AttrMap => toUnitAttr(giftBonuses(id));

/** The level of the atlas. */
export function getDataCollectAdded(): AttrMap {
  const level = Invoke.userData.getUserInfo().atlasData?.level;
  const row = level ? Invoke.Config.getRow('heroDataLevel', { key: 'id', value: level }) : null;
  return toUnitAttr(sumAttr((row?.getArr(['add_stats', 'add_hpper']) ?? []).map((column) => column?.[0] ?? {})));
}

/** The levels of all units in the collection. */
export function getCollectionLvAttrAdded(): AttrMap {
  const sum: AttrMap = {};
  for (const [id, { lev }] of Object.entries(Invoke.userData.getUserInfo().collectionData?.heroCollectionMap ?? {})) {
    const query = { key: 'hero_id', value: id, key2: 'lev', value2: lev } as const;
    const row = lev > 0 ? Invoke.Config.getRow('heroalbum', query) : null;
    if (row) mergeAttr(sum, row.getObj(['add_atk', 'add_def', 'add_hp']));
  }
  return toUnitAttr(sum);
}

bonusSource('heroAttr', getAtlasGiftAdded);
bonusSource('heroAttr', getDataCollectAdded, 'all');
bonusSource('attHandbook', getCollectionLvAttrAdded, 'all');

import type { OwnedRecord } from '@/bag/bagData';
import { SeenStore } from '@/bag/SeenStore';
import { provide } from '@/core/services';

declare module '@/core/services' {
  interface Services {
    collectData: CollectData;
  }
}

declare module '@/bag/bagData' {
  interface BagRecord {
    collectMap: Record<string, CollectRecord>;
  }
}

declare module '@/player/userInfo' {
  interface UserInfo {
    collectData: Partial<CollectInfo>;
  }
}

/** A piece that the player has put up. */
export interface CollectRecord extends OwnedRecord {
  star: number;
}

/** What the server keeps beside the pieces. */
export interface CollectInfo {
  /** By the club's type. */
  clubMap: Record<string, { level: number }>;
  /** How often packs were bought. */
  fixPackBuyMap: Record<string, number>;
  themePackBuyMap: Record<string, number>;
  /** Draws during this theme, and for which numbers of them rewards were taken. */
  buildTimes: number;
  buildRewardArr: number[];
  /** Free draws that were used today. */
  freeCount: number;
}

/** The pieces of the player's collection. */
export class CollectData extends SeenStore<'collectMap'> {
  constructor() {
    super('collectMap');
  }

  idToAlias(id: number): string {
    return `cl_${id}`;
  }
}

const collectData = new CollectData();
provide('collectData', () => collectData);

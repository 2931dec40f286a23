import { provide } from '@/core/services';
import { ofPlayer } from '@/net/loginData';
import { takeData } from '@/net/mergeData';
import type { HeroRecord } from '@/units/data/HeroRecord';

declare module '@/core/services' {
  interface Services {
    bagData: BagData;
  }
}

declare module '@/net/loginData' {
  interface LoginData {
    bagData: Partial<BagRecord>;
  }
}

/**
 * Everything a player owns, by instance key. A feature adds the map of what it stores here:
 *
 *     declare module '@/bag/bagData' { interface BagRecord { chipMap: Record<string, ChipRecord> } }
 */
export interface BagRecord {
  /** How many places for units were bought. */
  heroBagNum: number;
  heroMap: Record<string, HeroRecord>;
  /** How many copies of a unit the player ever had. */
  heroCountMap: Record<string, number>;
  propMap: Record<string, PropRecord>;
  driverMap: Record<string, DriverRecord>;
  reinforceMap: Record<string, ReinforceRecord>;
}

/** What records of owned things have in common. */
export interface OwnedRecord {
  id: number;
  /** The record's key: the server's name for this very piece, or for things that stack their id as text. */
  idAlias: string;
  num: number;
}

/** Stackable items. */
export type PropRecord = OwnedRecord;

/** A driver, who can be mounted on a unit. */
export interface DriverRecord extends OwnedRecord {
  /** The unit that carries the driver; empty when free. */
  heroIdAlias: string;
  level: number;
  /** What he has learnt, in the keys and rates of the tables, and what he learnt last, as long as that isn't kept. */
  learnAttr?: LearnAttrEntry[];
  tempLearnAttr?: LearnAttrEntry[];
}

export interface LearnAttrEntry {
  id: string;
  value: number;
}

/** A reinforcement robot of the carrier. */
export interface ReinforceRecord {
  reinforceId: number;
  level: number;
  star: number;
}

/** The store of what the player owns, as `Invoke.bagData`; `getBagData()` is the live record. */
export class BagData {
  private data: Partial<BagRecord> = {};

  getBagData(): Partial<BagRecord> {
    return this.data;
  }

  isExistReinforceId(reinforceId: number): boolean {
    return Object.values(this.data.reinforceMap ?? {}).some((robot) => robot.reinforceId === reinforceId);
  }

  /** Takes the whole record of a login, or with `isChange` what has changed of it. */
  mergeBagData(data: Partial<BagRecord>, isChange = false): void {
    takeData(this.data, data, isChange);
  }
}

const bagData = ofPlayer(new BagData());
provide('bagData', () => bagData);

import { provide } from '@/core/services';
import { BagStore } from '@/player/bag/BagStore';
import type { OwnedRecord } from '@/player/bag/bagData';

declare module '@/core/services' {
  interface Services {
    equipData: BagStore<'equipMap'>;
  }
}

declare module '@/player/bag/bagData' {
  interface BagRecord {
    equipMap: Record<string, EquipRecord>;
  }
}

/** One piece of equipment. */
export interface EquipRecord extends OwnedRecord {
  /** 1 while a unit wears it. */
  isWear: number;
  strong: number;
  star: number;
  /** The star of its kind. */
  equipStar: number;
  attr?: AttrEntry[];
  secondAttrArr?: AttrEntry[];
  /** Of table `equip_skill_group`. */
  skill?: number[];
}

/** An attribute as the server lists them: in the keys of units, with rates in ten-thousandths. */
export interface AttrEntry {
  id: string;
  value: number;
}

provide('equipData', () => new BagStore('equipMap'));

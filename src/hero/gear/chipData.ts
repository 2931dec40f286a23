import { provide } from '@/core/services';
import { BagStore } from '@/player/bag/BagStore';
import type { OwnedRecord } from '@/player/bag/bagData';

declare module '@/core/services' {
  interface Services {
    chipData: BagStore<'chipMap'>;
  }
}

declare module '@/player/bag/bagData' {
  interface BagRecord {
    chipMap: Record<string, ChipRecord>;
  }
}

/** One tactics chip. */
export interface ChipRecord extends OwnedRecord {
  /** 1 while a unit wears it. */
  isWear: number;
  combat: number;
}

provide('chipData', () => new BagStore('chipMap'));

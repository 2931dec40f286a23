import { provide } from '@/core/services';
import { BagStore } from '@/player/bag/BagStore';
import type { OwnedRecord } from '@/player/bag/bagData';

declare module '@/core/services' {
  interface Services {
    pibroData: PibroData;
  }
}

declare module '@/player/bag/bagData' {
  interface BagRecord {
    pibroMap: Record<string, PibroRecord>;
  }
}

/** A companion robot, which a unit can take along. */
export interface PibroRecord extends OwnedRecord {
  level: number;
  star: number;
}

/** The player's companion robots, as `Invoke.pibroData`. */
export class PibroData extends BagStore<'pibroMap'> {
  constructor() {
    super('pibroMap');
  }
}

provide('pibroData', () => new PibroData());

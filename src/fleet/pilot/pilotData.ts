import { provide } from '@/core/services';
import type { OwnedRecord } from '@/player/bag/bagData';
import { SeenStore } from '@/player/bag/SeenStore';

declare module '@/core/services' {
  interface Services {
    pilotData: SeenStore<'pilotMap'>;
  }
}

declare module '@/player/bag/bagData' {
  interface BagRecord {
    pilotMap: Record<string, PilotRecord>;
  }
}

/** A pilot, who is also a relic. */
export interface PilotRecord extends OwnedRecord {
  /** The unit that carries the pilot; empty when free. */
  heroIdAlias: string;
  level: number;
  star: number;
  /** Of relics at their highest star. */
  bAwaken?: boolean;
}

const pilotData = new SeenStore('pilotMap');
provide('pilotData', () => pilotData);

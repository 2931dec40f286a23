import type { OwnedRecord } from '@/bag/bagData';
import { SeenStore } from '@/bag/SeenStore';
import { provide } from '@/core/services';

declare module '@/core/services' {
  interface Services {
    pilotData: SeenStore<'pilotMap'>;
  }
}

declare module '@/bag/bagData' {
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

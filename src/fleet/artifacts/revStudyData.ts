/*
 * Holds the player's artifacts from the bag's artifactMap and offers the store as
 * Invoke.revStudyData. Loading the module registers it, and the declarations add the service and
 * the map to the shared types.
 */
import type { OwnedRecord } from '@/bag/bagData';
import { SeenStore } from '@/bag/SeenStore';
import { provide } from '@/core/services';

declare module '@/core/services' {
  interface Services {
    revStudyData: SeenStore<'artifactMap'>;
  }
}

declare module '@/bag/bagData' {
  interface BagRecord {
    artifactMap: Record<string, ArtifactRecord>;
  }
}

export interface ArtifactRecord extends OwnedRecord {
  /** The unit that carries the artifact; empty when free. */
  heroIdAlias: string;
  level: number;
  star: number;
}

const revStudyData = new SeenStore('artifactMap');
provide('revStudyData', () => revStudyData);

import type { DriverRecord } from '@/bag/bagData';
import { Invoke } from '@/core/services';
import './driverData';

/** What the screens of a driver are opened with. */
export interface DriverRef {
  /** Null while none is chosen. */
  id: number | null;
  idAlias: string | null;
  /** The unit that is to have him; null when the player only looks at drivers. */
  heroIdAlias: string | null;
}

const PREFIX = 'dr_';

export const keyOf = (id: number): string => PREFIX + id;

export const driverRef = (idAlias: string, heroIdAlias: string | null): DriverRef => ({
  id: Number(idAlias.slice(PREFIX.length)),
  idAlias,
  heroIdAlias,
});

/** The player's record of a driver, if he has him. */
export const recordOf = ({ idAlias }: Pick<DriverRef, 'idAlias'>): DriverRecord | null =>
  idAlias ? Invoke.driverData.getDataByIdAlias(idAlias, true) : null;

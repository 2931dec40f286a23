import type { Arena } from './Arena';
import { pvpPeakHelper } from './pvpPeakHelper';
import { pvpTopHelper } from './pvpTopHelper';

const ARENAS = { pvpTop: () => pvpTopHelper, pvpPeak: () => pvpPeakHelper };

/** As their prefabs are called. */
export type ArenaName = keyof typeof ARENAS;

export const arenaOf = (name: ArenaName): Arena => ARENAS[name]();

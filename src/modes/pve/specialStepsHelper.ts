import { sum } from 'es-toolkit';
import { specialCounters } from '@/fleet/artifacts/specialSteps';
import { pveForgottenLandHelper } from './forgotten_land/pveForgottenLandHelper';
import { pvePhantomHallHelper } from './phantom_hall/pvePhantomHallHelper';
import { pveFortHelper } from './space_warp/pveFortHelper';

/** The floors that are done of a kind of forts. */
const fortFloors = (type: number): number =>
  pveFortHelper.getCurFloorByType(type) - Number(!pveFortHelper.isCompleteAllByType(type));

// Relics and artifacts grow with the way that the player has come in some modes.
Object.assign(specialCounters, {
  1: (_, hall) => pvePhantomHallHelper.getPveProgress(hall),
  2: () => sum(Object.values(pveForgottenLandHelper.getSerData().dunStarMap ?? {})),
  5: (_, fort) => fortFloors(fort),
} satisfies typeof specialCounters);

import { Invoke } from '@/core/services';
import '@/fleet/carrier/core/carrierData';
import { getTeamCombat } from '@/units/data/playerCombat';

/** The combat of a team wherever it is shown: the carrier counts with its units. */
export const lineUpCombat = (units: Parameters<typeof getTeamCombat>[0]): number =>
  Math.floor((Invoke.carrierData.getCarrierInfo().combat ?? 0) + getTeamCombat(units));

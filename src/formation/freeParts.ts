/*
 * Tells whether the player has a tech, tactic, robot or ex skill that no queue of the given
 * line-up uses. Each function reads the player's data and stops at the first unused item. A
 * missing queue uses nothing, and a player who owns nothing gets false.
 */
import { Invoke } from '@/core/services';
import '@/fleet/carrier/core/carrierData';
import '@/units/ex/varkonExData';
import type { SavedQueue } from '@/player/EmbattleQueueData';

type Queues = readonly (SavedQueue | null | undefined)[];

/** What players have that none of a line-up's queues uses. */

/** What casts nothing yet can't be chosen. */
export function isTechFree(queues: Queues): boolean {
  const { carrierData } = Invoke;
  const usable = Object.keys(carrierData.getCarrierInfo().techMap ?? {}).filter(
    (id) => carrierData.getUseTechActiveSkillList(id).length > 0,
  );
  // Object keys are strings and the comparison is strict: without `Number`, techs in use would
  // count as free.
  return usable.some((id) => queues.every((queue) => queue?.techId !== Number(id)));
}

export function isTacticFree(queues: Queues): boolean {
  const { tacticsList = [] } = Invoke.carrierData.getCarrierTacticsInfo();
  return tacticsList.some(({ id }) => queues.every((queue) => queue?.tacticsType !== id));
}

export function isRobotFree(queues: Queues): boolean {
  const robots = Object.values(Invoke.bagData.getBagData().reinforceMap ?? {});
  return robots.some(({ reinforceId }) => !queues.some((queue) => queue?.reinforceIdList?.includes(reinforceId)));
}

export function isExSkillFree(queues: Queues): boolean {
  return Invoke.varkonExData.getLearnt().some((id) => !queues.some((queue) => queue?.exSkillList?.includes(id)));
}

import { StorageEx } from '@/core/StorageEx';
import { Invoke } from '@/core/services';
import { dispatchHelper, type MissionStart } from './dispatchHelper';
import { meetsAll, missionOf, pickUnits, unitsOf } from './missions';

/*
 * Has missions started by themselves, from a quality on that the player chooses.
 */

const QUALITY = '_dispatchGetTaskItem';
const IS_ON = '_dispatchGetTaskItem1';
const ON = 3;

/** Common missions are not worth it. */
export const LEAST_QUALITY = 2;

const keyOf = (suffix: string): string => `${Invoke.userData.getUserInfo().userId}${suffix}`;

export const getAutoQuality = (): number | undefined => StorageEx.getInt(keyOf(QUALITY));
export const setAutoQuality = (quality: number): boolean => StorageEx.set(keyOf(QUALITY), quality);
export const isAutoOn = (): boolean => StorageEx.contains(keyOf(IS_ON));

/** Whoever has not chosen a quality yet begins with the least. */
export function setAutoOn(isOn: boolean): void {
  if (isOn) {
    StorageEx.set(keyOf(IS_ON), ON);
    if (getAutoQuality() === undefined) setAutoQuality(LEAST_QUALITY);
  } else StorageEx.remove(keyOf(IS_ON));
}

/** The missions on offer that can all be started together with the points and units that are left. */
export function planMissions(minQuality: number): MissionStart[] {
  const { point, processingList } = dispatchHelper.getDispatchData();
  const taken = new Set(processingList.flatMap(({ aliasList }) => aliasList));
  const plan: MissionStart[] = [];
  let left = point;
  for (const eventId of dispatchHelper.getOffered().sort((a, b) => b - a)) {
    const { quality, cost } = missionOf(eventId);
    if (quality < minQuality || cost > left) continue;
    const aliasList = pickUnits(eventId, (idAlias) => taken.has(idAlias));
    if (!meetsAll(unitsOf(aliasList), eventId)) continue;
    plan.push({ eventId, aliasList });
    for (const idAlias of aliasList) taken.add(idAlias);
    left -= cost;
  }
  return plan;
}

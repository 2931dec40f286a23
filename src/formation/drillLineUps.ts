import { StorageEx } from '@/core/StorageEx';
import { Invoke } from '@/core/services';
import type { SavedQueues } from '@/player/battleDataHelper';

const keyOf = (subType: number): string => `pveVirEmbattle_${Invoke.userData.getUserInfo().userId}_${subType}`;

/** The server keeps one line-up for all virtual drills; the device keeps that of each type. */
export const storeDrillLineUp = (subType: number, list: SavedQueues): boolean => StorageEx.set(keyOf(subType), list);

export const drillLineUp = (subType: number): SavedQueues | null =>
  StorageEx.getObject<SavedQueues>(keyOf(subType)) ?? null;

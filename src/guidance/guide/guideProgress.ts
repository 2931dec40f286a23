import { StorageName } from '@/core/Constants';
import { StorageEx } from '@/core/StorageEx';
import { Invoke } from '@/core/services';
import { setClientData } from '@/player/clientData';

declare module '@/player/userInfo' {
  interface ClientData {
    [guide: `guide_${number}`]: GuideProgress | undefined;
  }
}

/** How far a player has come in one guide. */
export interface GuideProgress {
  group: number;
  /** The step at which to go on within the group; 0 when the group is completed. */
  saveid: number;
  bEnd: boolean;
  /** When it was saved, in server milliseconds. */
  time: number;
}

const localKey = (guideId: number): string =>
  `${StorageName.GUIDE_PROGRESS}${Invoke.userData.getUserInfo().userId}_${guideId}`;

export const getSaveGuideProgressFromServer = (guideId: number): GuideProgress | null =>
  Invoke.userData.getUserInfo().clientData?.[`guide_${guideId}`] ?? null;

export const getLocalStorageGuideProgress = (guideId: number): GuideProgress | null =>
  StorageEx.getObject<GuideProgress>(localKey(guideId)) ?? null;

/** The copy that has got further. */
export function getSaveGuideProgress(guideId: number): GuideProgress | null {
  const server = getSaveGuideProgressFromServer(guideId);
  const local = getLocalStorageGuideProgress(guideId);
  if (!server || !local) return server ?? local;
  if (server.bEnd || local.bEnd) return server.bEnd ? server : local;
  if (server.group !== local.group) return server.group > local.group ? server : local;
  if (!server.saveid || !local.saveid) return server.saveid ? local : server;
  return local.time > server.time ? local : server;
}

/** Kept on the device too: the connection may be gone just now. */
export function saveGuideProgress(guideId: number, progress: Omit<GuideProgress, 'time'>): void {
  const saved = { ...progress, time: Invoke.userData.getServerTime() };
  StorageEx.set(localKey(guideId), saved);
  setClientData(`guide_${guideId}`, saved);
}

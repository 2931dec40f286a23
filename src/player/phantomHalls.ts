import { ofPlayer, onLoginData, onUserData } from '@/net/loginData';
import { takeData } from '@/net/mergeData';

declare module '@/player/userInfo' {
  interface UserInfo {
    virtualDrillData: VirtualDrillData;
  }
}

declare module '@/net/loginData' {
  interface LoginData {
    virtualDrillData: VirtualDrillData;
  }
}

/** By the type of the hall. */
export interface VirtualDrillData {
  /** The next floor to fight. */
  progressMap?: Record<string, number>;
  /** Where today's reward was claimed. */
  dayRewardMap?: Record<string, boolean>;
  /** The floors whose gifts were bought, and whose rewards were claimed. */
  giftMap?: Record<string, Record<string, true>>;
  rewardMap?: Record<string, Record<string, true>>;
}

/** What the player has reached and claimed in the phantom halls. Offers and the workshop go by it, too. */
export const phantomHalls = ofPlayer<VirtualDrillData>({});

onUserData('virtualDrillData', (told, isChange) => takeData(phantomHalls, told, isChange));
onLoginData('virtualDrillData', (told) => takeData(phantomHalls, told, false));

/** The next floor to fight in a hall of that type: 1 before the first win. */
export const nextFloor = (type: number): number => phantomHalls.progressMap?.[type] ?? 1;

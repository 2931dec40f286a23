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

interface VirtualDrillData {
  /** The next floor to fight, by the type of the hall. */
  progressMap?: Record<string, number>;
}

/** How far the player is in the phantom hall. */
@ofPlayer
export class pvePhantomHallHelper {
  private static data: VirtualDrillData = {};

  static mergeBattleData(delta: VirtualDrillData, isChange?: boolean): void {
    takeData(pvePhantomHallHelper.data, delta, isChange);
  }

  /** The next floor to fight of that type: 1 before the first win. */
  static getPveProgress(type: number): number {
    return pvePhantomHallHelper.data.progressMap?.[type] ?? 1;
  }
}

onLoginData('virtualDrillData', pvePhantomHallHelper.mergeBattleData);
onUserData('virtualDrillData', pvePhantomHallHelper.mergeBattleData);

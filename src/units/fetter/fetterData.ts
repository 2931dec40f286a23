import { copyJson } from '@/core/copyJson';
import { provide } from '@/core/services';
import { ofPlayer, onUserData } from '@/net/loginData';
import { takeData } from '@/net/mergeData';

declare module '@/core/services' {
  interface Services {
    fetterData: FetterData;
  }
}

declare module '@/player/userInfo' {
  interface UserInfo {
    heroFettersData: FetterInfo;
  }
}

export interface FetterInfo {
  /** The units whose bonds are active. */
  activeMap?: Record<string, number | boolean>;
  /** How often each row of `heroFettersattr` counts. */
  starActiveCountMap?: Record<string, number>;
}

/** The store of the bonds between units, as `Invoke.fetterData`. */
export class FetterData {
  private info: FetterInfo = {};

  setFetterInfo(delta: FetterInfo, isChange?: boolean): void {
    takeData(this.info, delta, isChange);
  }

  /** A copy. */
  getFetterInfo(): FetterInfo {
    return copyJson(this.info);
  }
}

const fetterData = ofPlayer(new FetterData());
provide('fetterData', () => fetterData);
onUserData('heroFettersData', (...told) => fetterData.setFetterInfo(...told));

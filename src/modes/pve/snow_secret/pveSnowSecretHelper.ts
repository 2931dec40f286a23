import { BATTLE_SCENE } from '@/battle/BattleGNS';
import { Invoke } from '@/core/services';
import { connectorHelper } from '@/net/connectorHelper';
import { ofPlayer, onLoginData } from '@/net/loginData';
import { mergeData } from '@/net/mergeData';
import { modeStates } from '../hub/timedModes';

declare module '@/net/loginData' {
  interface LoginData {
    snowSecretSeasonData: SnowSecretSeasonData;
  }
}

/** The season, or the next one; the mode adds what it reads. Times are in milliseconds. */
export interface SnowSecretSeasonData {
  startTime?: number;
  endTime?: number;
}

/** The snow secret, maps that open for a season. */
@ofPlayer
export class pveSnowSecretHelper {
  private static data: SnowSecretSeasonData = {};

  static mergeBagData(delta: SnowSecretSeasonData): void {
    mergeData(pveSnowSecretHelper.data, delta);
  }

  static getStartTime = (): number => pveSnowSecretHelper.data.startTime ?? 0;
  static getEndTime = (): number => pveSnowSecretHelper.data.endTime ?? 0;

  static isOpen(): boolean {
    const now = Invoke.userData.getServerTime();
    return pveSnowSecretHelper.getStartTime() <= now && now < pveSnowSecretHelper.getEndTime();
  }
}

modeStates[BATTLE_SCENE.SNOWSECRET] = () => {
  const isOpen = pveSnowSecretHelper.isOpen();
  return { isOpen, until: isOpen ? pveSnowSecretHelper.getEndTime() : pveSnowSecretHelper.getStartTime() };
};

onLoginData('snowSecretSeasonData', pveSnowSecretHelper.mergeBagData);
connectorHelper.on('on_snowsecret_change', pveSnowSecretHelper.mergeBagData);

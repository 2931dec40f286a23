/*
 * Ties one iOS package to the shared bridge `PackagedIosSdk` by giving it this package's native
 * names and its product table.
 */
import { openToNative } from '@/engine/platform/native';
import { PackagedIosSdk, packageTable } from './PackagedIosSdk';

export const Package = packageTable({
  authSDK: 'initiateProtonCascade',
  showLoginSDK: 'triggerAnomalyDisturbance',
  getGoodWithParam: 'updateEventHorizon',
  setUserInfo: 'recodeFermionField',
  logout: 'phaseShiftParticleFlux',
  getNotchWidth: 'manipulateTachyonVortex',
  openBrowse: 'mapGravitationalAnomaly',
  copyText: 'alterPhotonEntropy',
  getPhoneType: 'decodeWormholeState',
  getCurrentLanguage: 'sizeMuonType',
  PackAgeSDKCenter: 'NeuraOscillator',
  PackAgeOnScript: 'compileEnergyBurst',
  PackAgeAndContent: 'goToFormations',
});

/** The iOS package "ios-xev-wan-1". */
export class IOSHNBSDKHelper extends PackagedIosSdk {
  /**
   * Read at each native call, unlike `packAge`, which registration already needs.
   */
  protected static readonly names = Package;
  protected static readonly packAge = 1;
  /**
   * Runs while the class is being set up, with `packAge` already 1, so the channel becomes
   * "moRix-ios1".
   */
  static {
    this.register('ios-xev-wan-1');
  }
}

openToNative({ IOSHNBSDKHelper });

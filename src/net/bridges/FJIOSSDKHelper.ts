/*
 * Supplies the native names and the product table of one iOS package; the login, payment and
 * reports that use them are inherited from `PackagedIosSdk`.
 */
import { openToNative } from '@/engine/platform/native';
import { PackagedIosSdk, packageTable } from './PackagedIosSdk';

export const Package = packageTable({
  authSDK: 'triggerXenonPulse',
  showLoginSDK: 'cascadeVoltageSurge',
  getGoodWithParam: 'decryptSingularity',
  setUserInfo: 'mutatePayloadFrame',
  logout: 'refractTemporalStream',
  getNotchWidth: 'interceptGravitonField',
  openBrowse: 'translateAnomalyPattern',
  copyText: 'modulateEntropyKey',
  getPhoneType: 'extractVortexState',
  getCurrentLanguage: 'synthesizeNanoCore',
  PackAgeSDKCenter: 'ZXQuantum',
  PackAgeOnScript: 'formulateRequestBody',
  PackAgeAndContent: 'withTransformations',
});

/** The iOS package "ios-xev-wan-2". */
export class FJIOSSDKHelper extends PackagedIosSdk {
  protected static readonly names = Package;
  protected static readonly packAge = 2;
  /**
   * Must stay below `packAge`: `register` reads it at once to build the channel, here
   * "moRix-ios2".
   */
  static {
    this.register('ios-xev-wan-2');
  }
}

openToNative({ FJIOSSDKHelper });

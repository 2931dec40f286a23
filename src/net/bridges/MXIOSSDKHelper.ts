/*
 * Makes a bridge for one iOS package out of `PackagedIosSdk`, which does all the work with the
 * names and the number given here.
 */
import { openToNative } from '@/engine/platform/native';
import { PackagedIosSdk, packageTable } from './PackagedIosSdk';

export const Package = packageTable({
  authSDK: 'methodPlorp',
  showLoginSDK: 'methodZazz',
  getGoodWithParam: 'methodGlurb',
  setUserInfo: 'methodSnazz',
  logout: 'methodFrizz',
  getNotchWidth: 'methodZork',
  openBrowse: 'methodQuonk',
  copyText: 'methodBlizz',
  getPhoneType: 'methodCrunk',
  getCurrentLanguage: 'methodWizzle',
  PackAgeSDKCenter: 'MXHandle',
  PackAgeOnScript: 'methodTazzle',
  PackAgeAndContent: 'paramDrizzle',
});

/** The iOS package "ios-xev-wan". */
export class MXIOSSDKHelper extends PackagedIosSdk {
  protected static readonly names = Package;
  protected static readonly packAge = 1;
  /**
   * Static members are set up from top to bottom, and `register` needs `packAge` for the channel
   * "moRix-ios1".
   */
  static {
    this.register('ios-xev-wan');
  }
}

openToNative({ MXIOSSDKHelper });

/*
 * Fills in what this iOS publisher adds to the shared login and order of `SdkCenterIos`. Nearly
 * every method passes one request to native code through `ask`, and the texts that come back are
 * returned unconverted. The registration maps the game's events and requests to these methods. The
 * class is also opened to native code under its own name.
 */
import { AppConst } from '@/core/AppConst';
import { hotManager } from '@/core/hotManager';
import { openToNative } from '@/engine/platform/native';
import { type PayId, registerBridge } from './bridge';
import { getProduct, getRole } from './role';
import { SdkCenterIos } from './SdkCenterIos';

/** The dravix publisher on iOS. */
export class VLDXIOSHelper extends SdkCenterIos {
  static goodWithParam(payId: PayId, orderId: string, amount: number): string {
    const product = getProduct(payId, 'ios1');
    // The product name sent to this publisher comes from the `info_upload` column, and the product
    // id from `ios1`.
    const { ios1: productId, info_upload: productName } = product;
    return this.order(payId, orderId, amount, { productId, productName, sdkName: '' });
  }

  /**
   * `isCreate` is added to the full role record. The reports registered below leave it at "0".
   */
  static setUserInfo(isCreate = '0'): string {
    return this.ask('setGameRoleInfo', { ...this.role(), isCreate });
  }

  static logout(): string {
    return this.ask('logoutSDK');
  }

  /** The device's model code. */
  static getPhoneType(): string {
    return this.ask('getPhoneInfo');
  }

  static getSaveWidth(): string {
    // The answer to `getSafeAreaHeight` is handed on as text, so a caller that calculates with it
    // must convert it.
    return this.ask('getSafeAreaHeight');
  }

  static getCurrentLanguage(): string {
    return this.ask('getCurrentLanguage');
  }

  static showWebView(url: string): void {
    this.ask('showWebView', { str: url });
  }

  static openBrowse(url: string): void {
    this.ask('openDeviceBrowse', { str: url });
  }

  static copyText(text: string): void {
    this.ask('copyString', { str: text });
  }

  /** Whether there is a support desk. */
  static getAIHelpStatus(): boolean {
    // Whatever text comes back counts as yes unless it is empty; its content is not read.
    return this.ask('chkAIHelp') !== '';
  }

  static openAiHelp(): void {
    // The support desk gets the same role record as the publisher, `uid` included.
    this.ask('openAIHelp', this.role());
  }

  static clearCache(): void {
    hotManager.clearHot();
  }

  static getServerName(): string {
    return getRole().serverLabel;
  }
}

openToNative({ VLDXIOSHelper });
// The platform name is read from `AppConst` when this module loads, so it must be set by then.
registerBridge([AppConst.isDravoxIOS], {
  sdk: VLDXIOSHelper,
  channel: 'draVix',
  getUid: ({ user_id }) => user_id,
  // The login's fields are renamed for the game's server: `user_id` goes out as `uid` and
  // `loginToken` as `token`.
  getArgs: ({ user_id, loginToken }) => ({ uid: user_id, token: loginToken }),
  logout: () => void VLDXIOSHelper.logout(),
  pay: (...order) => VLDXIOSHelper.goodWithParam(...order),
  reports: {
    // Entering, levelling up and renaming all send the whole role again, so no report depends on
    // an earlier one.
    enterGame: () => VLDXIOSHelper.setUserInfo(),
    levelUp: () => VLDXIOSHelper.setUserInfo(),
    rename: () => VLDXIOSHelper.setUserInfo(),
  },
  copyText: (text) => VLDXIOSHelper.copyText(text),
  getPhoneType: () => VLDXIOSHelper.getPhoneType(),
  // Asks native code anew at each call and refreshes `packAgeNum` on the way.
  getPackage: () => VLDXIOSHelper.getPackAgeVer(),
});

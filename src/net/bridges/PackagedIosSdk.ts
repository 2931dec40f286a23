/*
 * Runs login, payment and role reports for iOS packages whose native class, method and operations
 * are named by a table in each subclass. Requests leave through `sendToNative`; results arrive in
 * `onNative`, which compares them with the same table. The first `init` starts the SDK, its result
 * opens the login, and a complete login is stored in `sdkInfo` before the waiting callback hears
 * of it. Subclasses set `names` and `packAge` and then call `register`.
 */
import { AppConst } from '@/core/AppConst';
import { hotManager } from '@/core/hotManager';
import { logger } from '@/core/Logger';
import { restartClient } from '@/core/restart';
import { NativeClass } from '@/engine/platform/native';
import { deviceFiles } from '@/engine/platform/updater';
import { type LoginCallback, type PayId, registerBridge } from './bridge';
import { PublisherSdk, parse } from './PublisherSdk';
import { getProduct, getRole } from './role';

/** What one app package calls the operations of its native class. */
interface Words {
  authSDK: string;
  showLoginSDK: string;
  getGoodWithParam: string;
  setUserInfo: string;
  logout: string;
  getNotchWidth: string;
  openBrowse: string;
  copyText: string;
  getPhoneType: string;
  getCurrentLanguage: string;
  /**
   * The words above are sent as the operation's name. These last three say where to: the native
   * class and the two parts of its method's selector.
   */
  PackAgeSDKCenter: string;
  PackAgeOnScript: string;
  PackAgeAndContent: string;
}

export type PackageTable = ReturnType<typeof packageTable>;

/** Native results carry the names of the requests that cause them. */
export const packageTable = (words: Words) => ({
  ...words,
  SDKCenter_onInitResult: words.authSDK,
  SDKCenter_onLogoutResult: words.logout,
  SDKCenter_onLoginResult: words.showLoginSDK,
});

interface Login {
  user_id: string;
  loginTime: string;
  sign: string;
}

/**
 * The bridge of one publisher to its iOS packages, which differ in their native names only:
 *
 *     export class MXIOSSDKHelper extends PackagedIosSdk {
 *       static override readonly names = Package;
 *       static override readonly packAge = 1;
 *     }
 */
export class PackagedIosSdk extends PublisherSdk {
  /**
   * `declare` creates no field, so this class has no value of its own and each subclass must
   * supply both.
   */
  declare protected static readonly names: PackageTable;
  /** Which product ids of table `pay` the package sells. */
  declare protected static readonly packAge: 1 | 2;

  /**
   * Set through `this`, so it belongs to the subclass on which the result arrives.
   */
  static isInitSDK = false;
  static sdkInfo: Login | null = null;

  static get SDKName(): string {
    return `moRix-ios${this.packAge}`;
  }

  static sendToNative(method: string, json = '{}'): string {
    const { PackAgeSDKCenter, PackAgeOnScript, PackAgeAndContent } = this.names;
    // Builds an Objective-C selector with two arguments. For `MXIOSSDKHelper` it is
    // `methodTazzle:paramDrizzle:` on the class `MXHandle`, called with the operation's name and
    // its JSON.
    return new NativeClass('iOS', PackAgeSDKCenter).text(`${PackAgeOnScript}:${PackAgeAndContent}:`, method, json);
  }

  static init(callback?: LoginCallback, target?: unknown): void {
    this.tell(callback, target);
    // It reports its start once; whoever signs in again waits for its login.
    this.sendToNative(this.isInitSDK ? this.names.showLoginSDK : this.names.authSDK);
  }

  static showLoginSDK(): string {
    return this.sendToNative(this.names.showLoginSDK);
  }

  static getGoodWithParam(payId: PayId, orderId: string, amount: number): string {
    // The number picks the column of the product table: `packAge` 2 reads `ios2`. That value
    // becomes `productId`, while the game's own id travels beside it as `payId`.
    const storeId = `ios${this.packAge}` as const;
    const product = getProduct(payId, storeId);
    const { serverId, serverLabel, nickname, level, userId } = getRole();
    const order = {
      customorderId: String(orderId),
      productId: String(product[storeId]),
      payId: String(payId),
      productName: product.info,
      amount: String(amount),
      serverID: String(serverId),
      payUrl: AppConst.CLIENT_PAYCALLBACK_URL,
      SDKName: this.SDKName,
      serverName: serverLabel,
      playName: nickname,
      playLv: String(level),
      roleId: String(userId),
    };
    return this.sendToNative(this.names.getGoodWithParam, JSON.stringify(order));
  }

  /** `event`: "1" role created, "2" entered the game, "3" level up, "5" VIP level up. */
  static setUserInfo(event: string): string {
    const { userId, nickname, serverLabel, serverId, vip, level, totalCombat } = getRole();
    const report = {
      roleId: String(userId),
      roleName: nickname,
      serverName: serverLabel,
      serverID: String(serverId),
      vipLv: String(vip),
      lv: String(level),
      power: totalCombat,
      event,
    };
    return this.sendToNative(this.names.setUserInfo, JSON.stringify(report));
  }

  static logout(): string {
    return this.sendToNative(this.names.logout);
  }

  static getNotchWidth(): string {
    return this.sendToNative(this.names.getNotchWidth);
  }

  static openBrowse(url: string): void {
    // Single texts are wrapped as `{"str": ...}`, because the second argument is JSON for every
    // operation; `copyText` does the same.
    this.sendToNative(this.names.openBrowse, JSON.stringify({ str: url }));
  }

  static copyText(text: string): void {
    this.sendToNative(this.names.copyText, JSON.stringify({ str: text }));
  }

  static getPhoneType(): string {
    return this.sendToNative(this.names.getPhoneType);
  }

  static getCurrentLanguage(): string {
    return this.sendToNative(this.names.getCurrentLanguage);
  }

  static getPackAgeVer(): string {
    return String(this.packAge);
  }

  /** Throws away all that was downloaded and starts anew in any case. */
  static clearCache(): void {
    // Both deletions come before the restart, so that the new start doesn't find the old
    // downloads. `deviceFiles()` may give nothing, and then only `hotManager` clears.
    hotManager.clearHot();
    deviceFiles()?.clearDownloads();
    restartClient();
  }

  /** Called by native code. */
  static onNative(event: string, json: string): void {
    // These names differ by package. In the table of `MXIOSSDKHelper`, for example, "methodZazz"
    // is both the request for a login and the event that brings its result.
    const { SDKCenter_onInitResult, SDKCenter_onLoginResult, SDKCenter_onLogoutResult } = this.names;
    if (event === SDKCenter_onInitResult) {
      this.isInitSDK = true;
      this.showLoginSDK();
    } else if (event === SDKCenter_onLoginResult) this.onLogin(json);
    else if (event === SDKCenter_onLogoutResult) restartClient();
  }

  private static onLogin(json: string): void {
    const { user_id, loginTime, sign } = parse<Login>(json) ?? {};
    // All three fields are needed. An incomplete login is logged without its content, leaves
    // `sdkInfo` untouched and doesn't run the callback.
    if (!user_id || !loginTime || !sign) {
      logger.error(this.SDKName, 'SDKCenter_onLoginResult without a login');
      return;
    }
    logger.log(this.SDKName, 'SDKCenter_onLoginResult');
    this.sdkInfo = { user_id, loginTime, sign };
    this.answer(false);
  }

  /**
   * Call it on a subclass once `packAge` is set: `this` becomes the bridge's SDK, and the channel
   * is computed here and not later.
   */
  protected static register(platform: string): void {
    registerBridge<Login>([platform], {
      sdk: this,
      channel: this.SDKName,
      getUid: ({ user_id }) => user_id,
      // Renames the publisher's fields to `uid` and `timestamp`, the names that the other xev
      // bridge sends as well.
      getArgs: ({ user_id, loginTime, sign }) => ({ uid: user_id, timestamp: loginTime, sign }),
      logout: () => void this.logout(),
      pay: (...order) => this.getGoodWithParam(...order),
      paysAfterLogin: true,
      reports: {
        createRole: () => this.setUserInfo('1'),
        enterGame: () => this.setUserInfo('2'),
        levelUp: () => this.setUserInfo('3'),
        vipUpShown: () => this.setUserInfo('5'),
      },
      copyText: (text) => this.copyText(text),
      getPhoneType: () => this.getPhoneType(),
      getPackage: () => this.getPackAgeVer(),
    });
  }
}

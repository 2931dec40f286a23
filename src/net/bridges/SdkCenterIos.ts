/*
 * Drives one native iOS object: each request goes out as a script name with JSON text and comes
 * back as text, while later results arrive through `onNative`. `init` notes the callback, then
 * either opens the login window or tries the login that the SDK already holds. Both ways end in
 * `take`, which stores the login and answers the callback. `role` and `order` build what
 * subclasses send. The static fields are written through `this`, so a value lands on the class
 * that the method was called on.
 */
import { AppConst } from '@/core/AppConst';
import { logger } from '@/core/Logger';
import { restartClient } from '@/core/restart';
import { NativeClass } from '@/engine/platform/native';
import type { LoginCallback, PayId } from './bridge';
import { PublisherSdk, parse } from './PublisherSdk';
import { asPrice, getRole } from './role';

interface Login {
  user_id: string;
  loginToken: string;
}

const center = new NativeClass('iOS', 'SDKCenter');

/** What the bridges over the iOS class `SDKCenter` share: the login, the role and the order. */
export class SdkCenterIos extends PublisherSdk {
  static isInitSDK = false;
  static sdkInfo: Login | null = null;
  static packAgeNum: number | string = 1;

  static ask(method: string, content: object = {}): string {
    return center.text('onScript:andContent:', method, JSON.stringify(content));
  }

  static init(callback?: LoginCallback, target?: unknown): void {
    this.tell(callback, target);
    this.getPackAgeVer();
    // Whoever signs in again gave up before, or was refused with the login that the SDK remembers.
    if (this.isInitSDK || this.ask('initSDK') !== '1' || !callback) {
      this.showLoginSDK();
      return;
    }
    // Set before the remembered login is tried, so the next `init` goes straight to the window. An
    // empty user or token makes `take` return false; the callback then stays unanswered until
    // `onSDKCenterResult_Login`.
    this.isInitSDK = true;
    // The player may be logged in already; otherwise the native result follows.
    this.take({ user_id: this.ask('getUserUid'), loginToken: this.ask('getLoginToken') });
  }

  static showLoginSDK(): string {
    return this.ask('loginSDK');
  }

  static getPackAgeVer(): string {
    const version = this.ask('getPackageID');
    this.packAgeNum = version;
    return version;
  }

  /** Called by native code. */
  static onNative(event: string, json: string): void {
    if (event === 'onSDKCenterResult_Init') {
      this.isInitSDK = true;
      this.showLoginSDK();
    } else if (event === 'onSDKCenterResult_Login') {
      // `take` accepts the null that `parse` may give. A result without a login is logged, and the
      // waiting callback hears nothing.
      if (!this.take(parse<Login>(json))) logger.error('SDKCenter', 'login result without a login');
    } else if (event === 'onSDKCenterResult_Logout') restartClient();
  }

  /** Completes the login if there is one. */
  private static take(login: Partial<Login> | null): boolean {
    // The user and the token must both be there and not empty; half a login changes neither
    // `sdkInfo` nor the callback's state.
    const { user_id, loginToken } = login ?? {};
    if (!user_id || !loginToken) return false;
    // Stored before the answer, so that whoever the callback wakes finds the login. The `false` in
    // the answer means that the login did not fail.
    this.sdkInfo = { user_id, loginToken };
    this.answer(false);
    return true;
  }

  protected static role() {
    const role = getRole();
    // Numbers become text, and a role without a guild sends a fixed word for none. The creation
    // time turns from milliseconds into seconds, rounded up: 1500 becomes "2".
    return {
      roleId: String(role.userId),
      roleName: role.nickname,
      serverID: String(role.serverId),
      serverName: role.serverLabel,
      vipLevel: String(role.vip),
      lv: String(role.level),
      uid: role.uid,
      partyName: role.guildName || '无',
      creatTime: String(Math.ceil(role.createTime / 1000)),
      userRoleBalance: String(role.diamonds),
      fightPower: role.combat,
    };
  }

  protected static order(
    payId: PayId,
    orderId: string,
    cents: number,
    { productId, productName, sdkName }: { productId: string; productName: string; sdkName: string },
  ): string {
    // `uid` is dropped from the order. The ids and server names are taken out by hand, so the
    // rest, spread last below, can't overwrite a field of the order.
    const { roleId, serverID, serverName, uid: _, ...role } = this.role();
    return this.ask('goodWithParam', {
      roleId,
      customorderId: String(orderId),
      productId: String(productId),
      payId: String(payId),
      productName,
      sdkName,
      amount: asPrice(cents),
      serverID,
      serverName,
      payUrl: AppConst.CLIENT_PAYCALLBACK_URL,
      ...role,
    });
  }
}

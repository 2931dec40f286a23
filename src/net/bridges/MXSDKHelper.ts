/*
 * Carries login, payment, role reports and links to the Android SDK as JSON commands through one
 * native method. Results come back separately: native code calls `onScript`, which fetches the
 * login from `center`, keeps it in `sdkInfo` and then answers the callback that `init` stored. The
 * registration at the end maps the game's events to these commands.
 */
import { deployment } from '@/core/deployment';
import { restartClient } from '@/core/restart';
import { NativeClass, openToNative } from '@/engine/platform/native';
import { type LoginCallback, type PayId, registerBridge } from './bridge';
import { PublisherSdk } from './PublisherSdk';
import { getProduct, getRole } from './role';

const SDK_NAME = 'moRix-android1';
const center = new NativeClass('Android', deployment.androidSdkCenter);

/** The xev publisher on Android: one native method takes every command. */
export class MXSDKHelper extends PublisherSdk {
  static sdkInfo: { uid: string; loginTime: string; loginSign: string } | null = null;

  /**
   * `route` names the command and `param` is its text or object; both travel in one JSON string,
   * such as `{"route":"logoutMXSDK","param":""}`.
   */
  static sendToNative(route: string, param: string | object): void {
    center.run('onNative', JSON.stringify({ route, param }));
  }

  static init(callback?: LoginCallback, target?: unknown): void {
    // The callback is stored before the login starts, so that the result finds it.
    this.tell(callback, target);
    this.login();
  }

  static login(): void {
    this.sendToNative('loginMXSDK', '');
  }

  static logout(): void {
    this.sendToNative('logoutMXSDK', '');
  }

  /** `event`: "1" role created, "2" entered the game, "3" level up, "5" VIP level up. */
  static submitMXSDK(event: string): void {
    const { serverId, serverLabel, userId, nickname, level, vip, combat } = getRole();
    this.sendToNative('submitMXSDK', {
      serverId: String(serverId),
      serverName: serverLabel,
      roleId: String(userId),
      roleName: nickname,
      roleLv: String(level),
      vipLevel: String(vip),
      isCreateRole: event,
      power: String(combat),
    });
  }

  /**
   * The amount and the product id go out unchanged, while the ids and figures of the role are sent
   * as text.
   */
  static recharge(payId: PayId, orderId: string, amount: number): void {
    const product = getProduct(payId);
    const { serverId, serverLabel, userId, nickname, combat, vip } = getRole();
    this.sendToNative('buyMXSDK', {
      customorderId: orderId,
      productId: payId,
      productName: product.info,
      amount,
      serverId: String(serverId),
      serverName: serverLabel,
      roleId: String(userId),
      roleName: nickname,
      sdkName: SDK_NAME,
      power: String(combat),
      vipLevel: String(vip),
    });
  }

  static openBrowse(url: string): void {
    this.sendToNative('openBrowser', url);
  }

  static CopyText(text: string): void {
    this.sendToNative('CopyText', text);
  }

  static getServerName(): string {
    return getRole().serverLabel;
  }

  /** Called by native code. */
  static onScript(event: string, status: string): void {
    // A logout starts the client anew, whatever its status; no callback is answered for it.
    if (event === 'SDKCenter_onLogoutResult') restartClient();
    if (event !== 'SDKCenter_onLoginResult') return;
    const succeeded = status === '0';
    // The event brings only a status, so the login itself is read from native code in three calls.
    // It is stored before the answer, for whoever hears of the success to find it. After a failure
    // `sdkInfo` stays as it was.
    if (succeeded) {
      this.sdkInfo = {
        uid: center.text('getUId'),
        loginTime: center.text('getLoginTime'),
        loginSign: center.text('getLoginSign'),
      };
    }
    this.answer(!succeeded);
  }
}

openToNative({ MXSDKHelper });
registerBridge(['android-xev-wan'], {
  sdk: MXSDKHelper,
  channel: SDK_NAME,
  getUid: ({ uid }) => uid,
  getArgs: ({ uid, loginTime, loginSign }) => ({ uid, timestamp: loginTime, sign: loginSign }),
  logout: () => MXSDKHelper.logout(),
  pay: (...order) => MXSDKHelper.recharge(...order),
  paysAfterLogin: true,
  reports: {
    createRole: () => MXSDKHelper.submitMXSDK('1'),
    enterGame: () => MXSDKHelper.submitMXSDK('2'),
    levelUp: () => MXSDKHelper.submitMXSDK('3'),
    vipUpShown: () => MXSDKHelper.submitMXSDK('5'),
  },
  copyText: (text) => MXSDKHelper.CopyText(text),
  openPolicy: (address) => MXSDKHelper.openBrowse(address),
});

/*
 * Calls the host activity for login, payment, reports and device facts, and takes the results in
 * three callbacks that native code runs. `init` stores who waits, sets the exit dialog and starts
 * the login; `loginCallBack` fills `sdkInfo` and then answers. The class stands apart from
 * `PublisherSdk` because its callback hears of success, where the registry expects a failure, so
 * the registration at the end turns the value round.
 */
import { hotManager } from '@/core/hotManager';
import { logger } from '@/core/Logger';
import { restartClient } from '@/core/restart';
import { openToNative } from '@/engine/platform/native';
import { type PayId, registerBridge } from './bridge';
import { hostActivity } from './NativeCallManager';
import { parse } from './PublisherSdk';
import { getProduct, getRole } from './role';

interface Login {
  /**
   * May come as a number or as text, so orders and login arguments turn ids and times into text
   * where that matters.
   */
  userId: string | number;
  timestamp: string | number;
  sign: string;
}

/** The pomra publisher on Android: one method of the host activity for each operation. */
export class PomRaSDKHelper {
  /** Unlike all other bridges this one tells whether the login succeeded. */
  static cbLogin: ((succeeded: boolean) => void) | undefined;
  static thisObj: unknown;
  static sdkInfo: Login | null = null;

  static init(callback?: (succeeded: boolean) => void, target?: unknown): void {
    // Callback and target are stored before the login is started, for `loginCallBack` to find
    // them.
    this.cbLogin = callback;
    this.thisObj = target;
    this.setExitDlg('提示', '确定要退出吗？', '确定', '取消');
    this.login();
  }

  static login(): void {
    hostActivity.run('tscall_login');
  }

  static logout(): void {
    hostActivity.run('tscall_logout');
  }

  static exitSdk(): void {
    hostActivity.run('tscall_exitSdk');
  }

  static recharge(payId: PayId, orderId: string, amount: number): void {
    const product = getProduct(payId);
    const { userId, nickname, serverId, serverName } = getRole();
    const order = {
      userId: String(this.sdkInfo?.userId ?? ''),
      money: amount,
      goodName: product.info,
      goodDesc: product.info,
      cpOrderId: orderId,
      roleId: String(userId),
      roleName: nickname,
      serverId: String(serverId),
      serverName,
      cpExtendParam: String(serverId),
    };
    hostActivity.run('tscall_pay', JSON.stringify(order));
  }

  /**
   * `type` is 1 for a created role, 2 for entering the game, 3 for a level up, 4 for leaving, 5
   * for a VIP level up and 6 for entering PvE. The registration below uses 2, 3 and 5.
   */
  static submitData(type: number): void {
    const { serverId, serverName, userId, level, nickname, vip, totalCombat } = getRole();
    const report = {
      type,
      serverId: String(serverId),
      serverName,
      roleId: String(userId),
      roleLevel: String(level),
      roleName: nickname,
      vip: String(vip),
      power: totalCombat,
    };
    hostActivity.run('tscall_submitData', JSON.stringify(report));
  }

  static submitCreateRole(): void {
    this.submitData(1);
  }

  static submitEnterGame(): void {
    this.submitData(2);
  }

  static submitLevelUp(): void {
    this.submitData(3);
  }

  static submitExitGame(): void {
    this.submitData(4);
  }

  static submitVipUp(): void {
    this.submitData(5);
  }

  static submitEnterPve(): void {
    this.submitData(6);
  }

  /**
   * Clears through `hotManager` alone and doesn't restart the client, unlike the method of the
   * same name in `PackagedIosSdk`.
   */
  static clearCache(): void {
    hotManager.clearHot();
  }

  static showGameUserCenter(): void {
    hostActivity.run('tscall_showGameUserCenter');
  }

  /** What the player is asked before the app closes. */
  static setExitDlg(title: string, content: string, ok: string, cancel: string): void {
    hostActivity.run('tscall_setExitDlg', title, content, ok, cancel);
  }

  static getSystemVersions(): string {
    return hostActivity.text('tscall_getSystemVersions');
  }

  static getNetType(): number {
    return hostActivity.number('tscall_getNetType');
  }

  static getLocalLanguage(): string {
    return hostActivity.text('tscall_getLocalLanguage');
  }

  static showInToast(text: string): void {
    hostActivity.run('tscall_showInToast', text);
  }

  static openBrowser(url: string): void {
    hostActivity.run('tscall_openBrowser', url);
  }

  static CopyText(text: string): void {
    hostActivity.run('tscall_CopyText', text);
  }

  static getAppPackage(): string {
    return hostActivity.text('getAppPackage');
  }

  static getAppName(): string {
    return hostActivity.text('tscall_getAppName');
  }

  static getAppVersion(): number {
    return hostActivity.number('tscall_getAppVersion');
  }

  static getAppVersionName(): string {
    return hostActivity.text('tscall_getAppVersionName');
  }

  /** Called by native code, like the next two; code 0 is success. */
  static loginCallBack(code: number, _message: string, json: string): void {
    // The JSON is read only for code 0; unreadable JSON gives null and so counts as no login.
    const login = code === 0 ? parse<Login>(json) : null;
    // A login counts once it has a user id; an empty or zero id is treated as a failure, and an
    // earlier `sdkInfo` is then kept. The warning names the code but not the JSON, which may be
    // secret.
    if (login?.userId) this.sdkInfo = login as Login;
    else logger.warn('PomRaSDKHelper', `no login, code ${code}`);
    // Runs after `sdkInfo` is set, so that the listener can read the login at once.
    this.cbLogin?.call(this.thisObj, Boolean(login?.userId));
  }

  static logoutCallBack(code: number, _message: string, _json: string): void {
    // Any other code leaves the game running as it is.
    if (code === 0) restartClient();
  }

  static exitCallBack(_code: number, _message: string, _json: string): void {}
}

openToNative({ PomRaSDKHelper });
registerBridge<Login>(['pomra'], {
  sdk: {
    // Success becomes its opposite here: `true` from the login reaches `done` as `false`, meaning
    // no failure.
    init: (done) => PomRaSDKHelper.init((succeeded) => done(!succeeded)),
    // A getter, because the login arrives after registration; a plain property would keep the null
    // of that moment.
    get sdkInfo() {
      return PomRaSDKHelper.sdkInfo;
    },
  },
  channel: 'pomRa',
  getUid: ({ userId }) => userId,
  getArgs: ({ userId, timestamp, sign }) => ({ uid: userId, timestamp: String(timestamp), sign }),
  logout: () => PomRaSDKHelper.logout(),
  pay: (...order) => PomRaSDKHelper.recharge(...order),
  paysAfterLogin: true,
  reports: {
    enterGame: () => PomRaSDKHelper.submitEnterGame(),
    levelUp: () => PomRaSDKHelper.submitLevelUp(),
    // Reported on `vipUp`, while the xev bridges use `vipUpShown`.
    vipUp: () => PomRaSDKHelper.submitVipUp(),
  },
  copyText: (text) => PomRaSDKHelper.CopyText(text),
  openPolicy: (address) => PomRaSDKHelper.openBrowser(address),
});

/*
 * Drives the publisher's script on a web page through the global `gameSDK`, whose methods return
 * promises. `init` starts the SDK, then the login and the listeners; `login` stores the answer in
 * `sdkInfo` before it runs the callback, which gets null for a success. Orders and role events are
 * built from `getRole` and sent without waiting, and `follow` logs how they end. Without the
 * script on the page, these calls do nothing or report a failure.
 */
import { AppConst } from '@/core/AppConst';
import { restartClient } from '@/core/restart';
import { Invoke } from '@/core/services';
import { type LoginCallback, type PayId, registerBridge } from './bridge';
import { tellWrongPage } from './PublisherSdk';
import { getProduct, getRole } from './role';

interface Login {
  new_sign: string;
  user_id: string | number;
  time: string | number;
  guid: string;
  cp_ext: unknown;
}

interface LoginAnswer {
  statusCode: number;
  loginParams?: Login;
}

/**
 * These are also the names of the methods on the page's object: `send` looks them up by this text,
 * so the spelling has to match it, "slectServe" included.
 */
type RoleEvent = 'createRole' | 'changeRole' | 'upgradeRole' | 'slectServe' | 'task' | 'honor';
type Extra = Record<string, unknown>;

/** The publisher's object on the page. */
interface GameSdk extends Record<RoleEvent, (role: object) => Promise<unknown>> {
  init(options: object): Promise<unknown>;
  changeAccount(): Promise<unknown>;
  login(): Promise<LoginAnswer>;
  recharge(order: object): Promise<unknown>;
  listen(event: string, heard: (answer: unknown) => void, always: boolean): void;
  getPlatform(): Promise<unknown>;
  getDeviceInfo(): Promise<unknown>;
}

declare global {
  var gameSDK: GameSdk | null | undefined;
}

// Keeps an object that the page has already set; otherwise the variable exists as null and can be
// tested.
globalThis.gameSDK ??= null;

/** The RZ publisher's pages. */
export class RZSDKHelper {
  static sdkInfo: Login | null = null;

  static init(callback?: LoginCallback): void {
    // Undefined when the page has no SDK; then the player sees a notice and no login starts.
    const start = globalThis.gameSDK?.init({ isLandscape: true, dubug: true, shareInfo: false });
    if (!start) tellWrongPage();
    start?.then(
      (answer) => {
        print('RZSDKHelper 初始化成功：', answer);
        this.login(callback);
        // Doesn't wait for the login, which is still running when the listeners are being
        // prepared.
        this.on();
      },
      (error) => callback?.(error || true),
    );
  }

  /**
   * Runs the callback once on each path and catches what the SDK throws, so `init` needn't wait
   * for it.
   */
  static async login(callback?: LoginCallback): Promise<void> {
    const sdk = globalThis.gameSDK;
    if (!sdk) {
      callback?.(true);
      return;
    }
    let failure: unknown = null;
    try {
      // The account change comes first; if it is rejected, `login` isn't called and the rejection
      // is the failure.
      print('切换账号成功：', await sdk.changeAccount());
      const answer = await sdk.login();
      print('RZSDKHelper 登录返回：', answer);
      // Status 0 alone isn't enough: without `loginParams` the whole answer becomes the failure.
      if (answer.statusCode === 0 && answer.loginParams) {
        this.sdkInfo = answer.loginParams;
        console.log('RZSDKHelper 登录成功');
      } else failure = answer;
    } catch (error) {
      // A promise may be rejected with nothing. As null means success, an empty reason has to
      // become `true`.
      failure = error || true;
    }
    callback?.(failure);
  }

  static recharge(payId: PayId, orderId: string, amount: number): void {
    if (!globalThis.gameSDK) return;
    const product = getProduct(payId);
    const { serverId, serverName, nickname, userId, level, guildName, diamonds, vip } = getRole();
    // The order id goes out twice, as `orderId` and as `callbackInfo`, and the amount is also the
    // price of the single item.
    const order = {
      amount,
      cpProductId: String(payId),
      productName: product.info,
      callbackURL: AppConst.RZ_PAY_CALLBACK_URL,
      callbackInfo: orderId,
      orderId,
      per_price: amount,
      serverId,
      serverName,
      roleName: nickname,
      roleId: userId,
      rate: 10,
      roleLevel: level,
      sociaty: guildName,
      lastMoney: String(diamonds),
      vipLevel: vip,
    };
    follow('充值：', globalThis.gameSDK.recharge(order));
  }

  static createRole(extra?: Extra): void {
    this.report('createRole', '角色创建：', extra);
  }

  static changeRole(extra?: Extra): void {
    this.report('changeRole', '切换角色登录：', extra);
  }

  static upgradeRole(extra?: Extra): void {
    this.report('upgradeRole', '角色升级：', extra);
  }

  static task(extra?: Extra): void {
    this.report('task', '结束任务：', extra);
  }

  static honor(extra?: Extra): void {
    this.report('honor', '获得荣誉：', extra);
  }

  /** The only event that is sent before the role has a name. */
  static slectServe(extra?: Extra): void {
    this.send('slectServe', '选择服务器：', extra);
  }

  /** Listens once the SDK has settled. */
  static on(): void {
    if (!globalThis.gameSDK) return;
    setTimeout(() => {
      // Reads the global anew, since this runs a second after the check above.
      const listen = (event: string, act?: () => void) =>
        globalThis.gameSDK?.listen(
          event,
          (answer) => {
            print(`成功调用listen:${event}:`, answer);
            act?.();
          },
          true,
        );
      // A changed account starts the client anew; the other event is only logged.
      listen('flymeChangeAccount', restartClient);
      listen('checkRealNameAuth');
    }, 1000);
  }

  static getPlatform(): void {
    follow('getPlatform', globalThis.gameSDK?.getPlatform());
  }

  static getDeviceInfo(): void {
    follow('getDeviceInfo', globalThis.gameSDK?.getDeviceInfo());
  }

  /** What every role event tells. */
  static getParameters() {
    const role = getRole();
    // Zeros and empty texts stand for what isn't known here; `extra` can replace them in `send`.
    return {
      roleId: String(role.userId),
      roleName: role.nickname,
      roleLevel: String(role.level),
      serverId: String(role.serverId),
      serverName: role.serverName,
      vipLevel: String(role.vip),
      userMoney: role.diamonds,
      roleCTime: String(role.createTime),
      gender: role.gender === '1' ? '女' : '男',
      professionId: 0,
      profession: '',
      power: String(role.combat),
      partyid: String(role.guildId),
      partyname: role.guildName,
      partyroleid: 0,
      partyrolename: '',
      friendList: {},
      banlance: [{ balancename: '钻石', balanceid: 3, balancenum: role.diamonds }],
      payTotal: role.payTotalAmount,
      roleCreateTime: 0,
      roleLevelUpTime: 0,
      task_id: 0,
      task_name: '',
      task_status: 0,
      honor_id: 0,
      honor_name: '',
    };
  }

  /**
   * Holds events back until the user data says that the role has been created.
   */
  private static report(event: RoleEvent, title: string, extra?: Extra): void {
    if (Invoke.userData.getUserInfo().bCreateRole) this.send(event, title, extra);
  }

  private static send(event: RoleEvent, title: string, extra: Extra = {}): void {
    // `extra` is spread last and wins over the common facts: a level up replaces `roleLevelUpTime:
    // 0` with the real time.
    if (globalThis.gameSDK) follow(title, globalThis.gameSDK[event]({ ...this.getParameters(), ...extra }));
  }
}

/**
 * Handles the rejection too, so that a failed report or order ends as a warning and not as an
 * unhandled rejection.
 */
function follow(title: string, answer: Promise<unknown> | undefined): void {
  answer?.then(
    (value) => print(title, value),
    (error) => console.warn(title, error),
  );
}

/** The signature that stands for the login stays out of the log. */
function print(title: string, answer: unknown): void {
  // `JSON.stringify` leaves out a key whose replacer returns undefined, at any depth of the
  // answer.
  console.log(
    title,
    JSON.stringify(answer, (key, value) => (key === 'new_sign' ? undefined : value)),
  );
}

registerBridge(['web-mobile-rz'], {
  sdk: RZSDKHelper,
  channel: 'roZan',
  getUid: ({ user_id }) => user_id,
  getArgs: ({ new_sign, user_id, time, guid, cp_ext }) => ({ new_sign, user_id, time, guid, cp_ext }),
  pay: (...order) => RZSDKHelper.recharge(...order),
  reports: {
    // Divides the server time by 1000 and drops the rest, so 5999 becomes 5.
    levelUp: () => RZSDKHelper.upgradeRole({ roleLevelUpTime: Math.floor(Invoke.userData.getServerTime() / 1000) }),
  },
});

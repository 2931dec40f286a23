/*
 * Runs login, payment, role reports and analytics for the mini game, on top of the host features
 * in `WxHost`. `init` starts the publisher's SDK; a login fills `sdkInfo`, answers the callback
 * and then starts the analytics, which need the login's `openId`. Payments check the host app
 * first, choose a way by the device's system and leave an order event in the analytics. Calls on a
 * missing SDK or analytics client are skipped, so the game runs without them.
 */
import { AppConst } from '@/core/AppConst';
import { Constants } from '@/core/Constants';
import { deployment } from '@/core/deployment';
import { restartBy } from '@/core/restart';
import { StorageEx } from '@/core/StorageEx';
import { Invoke } from '@/core/services';
import { device } from '@/engine/platform/device';
import { type LoginCallback, type PayId, registerBridge } from './bridge';
import { asPrice, getProduct, getRole, Unpayable } from './role';
import { showTip, TOO_OLD, WxHost } from './WxHost';

interface Login {
  uid: string;
  token: string;
  openId: string;
  username: string;
}

interface SdkError {
  id?: number;
  message?: string;
}
type SmsCallback = (reply: { data?: { expires_in?: number }; error?: SdkError }) => void;
type BindCallback = (reply: { data?: { status?: string }; error?: SdkError }) => void;

/** The analytics service. */
interface EventClient {
  start(): void;
  register(user: object, answered: (reply: { code: number }) => void): void;
  userSetOnce(properties: object): void;
  userSet(properties: object): void;
  /** Sent with every event from now on. */
  setCommon(properties: object): void;
  track(event: string, properties: object): void;
}

declare global {
  /** The publisher's object in the mini game. */
  var vorlaMiniSDK:
    | {
        host: string;
        init(productCode: string): void;
        login(answered: (login: Partial<Login> | null) => void): void;
        pay(order: object): void;
        openService(order: object): void;
        role(record: object): void;
        sendSMS(phone: string, callback: SmsCallback): void;
        bindPhone(phone: string, code: string, callback: BindCallback): void;
      }
    | undefined;
  var EventAnalytics: (new (settings: object) => EventClient) | undefined;
}

/** The SDK and the analytics need a moment after a login. */
const SETTLE = 1000;
/**
 * The storage key under which the device keeps the account that was registered last with the
 * analytics.
 */
const { GRAVITYANALYTICS } = Constants.StorageName;

/** The vorla publisher's mini game. */
export class VLWChatSDKHelper extends WxHost {
  static sdkInfo: Login | null = null;
  /**
   * Null until a login has come and the page offers `EventAnalytics`; the `ge_` methods do nothing
   * before that.
   */
  static ge: EventClient | null = null;

  static init(callback?: LoginCallback, target?: unknown): void {
    this.tell(callback, target);
    const sdk = globalThis.vorlaMiniSDK;
    if (sdk) {
      // Host and product code are both set before the login is asked for. The test build talks to
      // another host.
      sdk.host = AppConst.APP_PLATFORMWCTEST ? deployment.wxSdkTest : deployment.wxSdk;
      sdk.init(deployment.wxProductCode);
      sdk.login((login) => {
        // A login without a `uid` is dropped without an answer, so the callback goes on waiting.
        if (!login?.uid) return;
        // Just the `uid` is required; the other fields fall back to empty text, so `sdkInfo` has
        // no undefined fields.
        const { uid, token = '', openId = '', username = '' } = login;
        this.sdkInfo = { uid, token, openId, username };
        this.answer(false);
        // Must follow the line that fills `sdkInfo`, since the analytics client takes its
        // `clientId` from there.
        this.ge_Init();
      });
    }
    // The host's features are set up even when the publisher's SDK is absent.
    this.getNetworkType();
    this.checkForUpdate();
  }

  static setUserInfo(): void {
    // The role is read when the timer fires, not when the method is called, so the record holds
    // the values of that moment.
    setTimeout(() => {
      const { userId, nickname, diamonds, serverId, serverLabel, level } = getRole();
      globalThis.vorlaMiniSDK?.role({
        userRoleId: String(userId),
        userRoleName: nickname,
        userRoleBalance: diamonds,
        serverId: String(serverId),
        serverName: serverLabel,
        userLevel: String(level),
      });
    }, SETTLE);
  }

  static pay(payId: PayId, orderId: string, amount: number): void {
    if (!device.isMiniGame) return;
    const { system } = deviceInfo();
    // An unknown system counts as too old as well, because the choice between the two ways of
    // paying below depends on it.
    if (!system || !globalThis.wx?.requestMidasPayment || !globalThis.wx.openCustomerServiceConversation) {
      showTip(TOO_OLD);
      // The tip informs the player; the exception tells the caller that no order went out, so code
      // after the call doesn't run.
      throw new Unpayable(TOO_OLD);
    }
    const product = getProduct(payId);
    const { serverId, serverLabel, userId, nickname, level } = getRole();
    // Built once for both ways of paying, so service chat and direct payment carry the same
    // fields. The price is text from `asPrice`.
    const order = {
      cpOrderNo: orderId,
      subject: product.info,
      desc: product.info,
      goodsId: payId,
      amount: asPrice(amount),
      extrasParams: String(serverId),
      userRoleId: String(userId),
      userRoleName: nickname,
      serverId: String(serverId),
      serverName: serverLabel,
      userLevel: String(level),
      callbackUrl: AppConst.APPWX_RECHARGE,
    };
    // Payments inside the app are not allowed on iOS.
    if (system.includes('iOS')) globalThis.vorlaMiniSDK?.openService(order);
    else globalThis.vorlaMiniSDK?.pay(order);
    // Comes after the hand-over and doesn't wait for a result: the event records that an order was
    // made, not that it was paid.
    this.ge_roleBeforePay(orderId, order.amount, product.info);
  }

  /** What the pay request tells of the device. */
  static getWxParam() {
    const { brand, model, system } = deviceInfo();
    // Hosts that lack the call, or leave out a field, give a size of 0 and the language "zh_CN".
    const { screenWidth = 0, screenHeight = 0, language = 'zh_CN' } = globalThis.wx?.getSystemInfoSync?.() ?? {};
    // The brand also stands in as manufacturer, and the one system text fills both `os` and
    // `os_version`. `networkType` is the last value that the host reported.
    return {
      lib_version: '1.0',
      lib: 'api',
      network_type: this.networkType,
      manufacturer: brand,
      brand,
      model,
      screen_width: screenWidth,
      screen_height: screenHeight,
      system_language: language,
      os: system,
      os_version: system,
      clientId: this.sdkInfo?.openId,
    };
  }

  static sendSMS(phone: string, callback: SmsCallback): void {
    globalThis.vorlaMiniSDK?.sendSMS(phone, callback);
  }

  static bindPhone(phone: string, code: string, callback: BindCallback): void {
    globalThis.vorlaMiniSDK?.bindPhone(phone, code, callback);
  }

  /** Claims a reward of the mini game. */
  static wechatMisc<T>(id: string, callback: (result: T) => void): void {
    Invoke.Net.request<T>('game.exchangeHandler.wechatMisc', { id }, ({ code, result }) => {
      // Replies with another code than 200 are dropped, so a caller can't count on its callback
      // being called.
      if (code === 200) callback(result as T);
    });
  }

  static ge_Init(): void {
    // Without the analytics class `ge` keeps its value, and no registration is planned.
    if (!globalThis.EventAnalytics) return;
    this.ge = new globalThis.EventAnalytics({
      accessToken: AppConst.GE_ACCESSTOKEN,
      clientId: this.sdkInfo?.openId,
      autoTrack: { appLaunch: true, appShow: true, appHide: true },
      name: 'ge',
      debugMode: AppConst.GE_DEBUGMODE,
    });
    this.ge.start();
    // The client gets a moment after `start` before the account is registered.
    setTimeout(() => this.ge_register(), SETTLE);
  }

  /** Registers each account once on a device. */
  static ge_register(): void {
    const { uid, openId } = this.sdkInfo ?? {};
    // Stops without a login and when this account is the one stored. The store holds a single
    // `uid`, so registering another account replaces it.
    if (!uid || StorageEx.getString(GRAVITYANALYTICS) === String(uid)) return;
    this.ge?.register({ name: uid, version: 1, wx_openid: openId }, ({ code }) => {
      // A refused registration is not stored, so the next login tries again.
      if (code !== 0) return;
      StorageEx.set(GRAVITYANALYTICS, String(uid));
      // Runs after a successful registration and not at every login, as these properties describe
      // the account's first visit.
      this.ge_userSetOnce();
    });
  }

  static ge_userSetOnce(): void {
    const { system, model, brand } = deviceInfo();
    this.ge?.userSetOnce({
      $name: this.sdkInfo?.uid,
      $gender: genderText(),
      $os: system,
      $model: model,
      $brand: brand,
      $manufacturer: '',
      $first_visit_time: now(),
    });
  }

  /** A new role has got its name. */
  static ge_roleRegister(): void {
    const { $name, game_name, server_name, server_id } = this.publicProperties();
    // Sets the name, server and creation time on the user, then puts the new name on later events.
    // `ge_setPublicPro` is the one that adds the server to them.
    this.ge?.userSet({ $name, $gender: genderText(), game_name, create_time: now(), server_name, server_id });
    this.ge?.setCommon({ game_name });
  }

  static ge_setPublicPro(): void {
    // Called on entering the game, when the role and its server are known; events tracked
    // afterwards carry them.
    this.ge?.setCommon(this.publicProperties());
  }

  static ge_roleBeforePay(orderId: string, price: string, product: string): void {
    this.ge?.track('createOrder', {
      cp_order: orderId,
      order_time: now(),
      order_price: price,
      order_product: product,
    });
  }

  private static publicProperties() {
    const { nickname, serverLabel, serverId } = getRole();
    return {
      $name: this.sdkInfo?.uid,
      game_name: nickname === 'undefined' ? '' : nickname,
      server_name: serverLabel,
      server_id: String(serverId),
    };
  }
}

function deviceInfo() {
  // A missing host, an older one and an absent field all end as empty text, so callers can test or
  // search the values directly.
  const { brand = '', model = '', system = '' } = globalThis.wx?.getDeviceInfo?.() ?? {};
  return { brand, model, system };
}

/**
 * Uses the game server's time, so a wrong device clock doesn't shift the events.
 */
const now = (): string => Invoke.userData.getServerMoment().format('YYYY-MM-DD HH:mm:ss');
/**
 * The text "0" gives the first word; every other value, an unset one included, gives the second.
 */
const genderText = (): string => (getRole().gender === '0' ? '男' : '女');

// Runs when the module loads, before any login, and hands over the mini game's own way to restart.
if (device.isMiniGame) restartBy(() => VLWChatSDKHelper.restartMiniProgram());
registerBridge(['wechatgame-vorla2'], {
  sdk: VLWChatSDKHelper,
  channel: 'vorLa2Wx',
  getUid: ({ uid }) => uid,
  getArgs: ({ uid, token, openId }) => ({ uid, token, openid: openId }),
  pay: (...order) => VLWChatSDKHelper.pay(...order),
  // Read anew for each order, so it holds the current login and network type.
  getOrderArgs: () => ({ wx_param: VLWChatSDKHelper.getWxParam() }),
  reports: {
    // Just the analytics hear of a new role here; the publisher gets its record on entering the
    // game.
    createRole: () => VLWChatSDKHelper.ge_roleRegister(),
    // The publisher's record follows after its delay, while the analytics get their common
    // properties at once.
    enterGame() {
      VLWChatSDKHelper.setUserInfo();
      VLWChatSDKHelper.ge_setPublicPro();
    },
  },
});

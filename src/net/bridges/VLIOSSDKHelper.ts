/*
 * Adds this publisher's product names, role reports and advertising data to the shared iOS login
 * and order. Orders carry extra arguments from native code, which `getOrderArgs` fetches through
 * `getAppsFlyerParam`. The small methods for copying and opening pages take an object with one
 * field, so the bridge wraps its plain text before calling them.
 */
import { AppConst } from '@/core/AppConst';
import { openToNative } from '@/engine/platform/native';
import { type PayId, registerBridge } from './bridge';
import { parse } from './PublisherSdk';
import { asPrice, getProduct } from './role';
import { SdkCenterIos } from './SdkCenterIos';

/**
 * One constant names both the bridge's channel and the `sdkName` in the order, so the two can't
 * drift apart.
 */
const SDK_NAME = 'vorLa2Ios';

interface AttributionParams {
  af_param: unknown;
  tapdb_param: unknown;
}

/** The vorla publisher on iOS. Every iOS shell offers its browser. */
export class VLIOSSDKHelper extends SdkCenterIos {
  static getGoodWithParam(payId: PayId, orderId: string, amount: number): string {
    const product = getProduct(payId, 'ios1');
    // The product name is the `info` column here, and the product id comes from `ios1`.
    const { ios1: productId, info: productName } = product;
    return this.order(payId, orderId, amount, { productId, productName, sdkName: this.getSDKName() });
  }

  static setUserInfo(): void {
    this.ask('setGameRoleInfo', this.role());
  }

  /** Tells the advertising partner that its player has come. */
  static sendAppsFlyerLogin(): void {
    this.ask('sendAppsFlyerLogin');
  }

  /** What the order tells the advertising partners; only their native code knows this installation. */
  static getAppsFlyerParam(price: {
    productId: PayId;
    amount: string;
    amountCoin: number;
  }): Partial<AttributionParams> {
    // An answer that `parse` turns into null becomes an empty object, so callers can spread the
    // result without a test. Either field may be missing, hence `Partial`.
    return parse<AttributionParams>(this.ask('getAppsFlyerParam', price)) ?? {};
  }

  static copyText({ text }: { text: string }): void {
    this.ask('copyString', { str: text });
  }

  static openBrowse({ url }: { url: string }): void {
    this.ask('openDeviceBrowse', { str: url });
  }

  /** Opens a payment page. */
  static openActionView({ url }: { url: string }): void {
    // Uses the native web view, whereas `openBrowse` asks for the device's browser.
    this.ask('showWebView', { str: url });
  }

  static getSDKName(): string {
    return SDK_NAME;
  }
}

openToNative({ VLIOSSDKHelper });
registerBridge(['ios-test-wan', 'ios-vorla2'], {
  sdk: VLIOSSDKHelper,
  channel: SDK_NAME,
  getUid: ({ user_id }) => user_id,
  getArgs: ({ user_id, loginToken }) => ({ uid: user_id, token: loginToken }),
  pay: (...order) => VLIOSSDKHelper.getGoodWithParam(...order),
  // Without a price, or with a price of 0, native code is not asked and the order gets no extra
  // fields. Otherwise the price goes out twice: as text from `asPrice` and as plain cents.
  getOrderArgs: (productId, cents) =>
    cents ? VLIOSSDKHelper.getAppsFlyerParam({ productId, amount: asPrice(cents), amountCoin: cents }) : {},
  reports: {
    // The partner is told of the login first, then the role is sent; a level-up repeats just the
    // role.
    enterGame() {
      VLIOSSDKHelper.sendAppsFlyerLogin();
      VLIOSSDKHelper.setUserInfo();
    },
    levelUp: () => VLIOSSDKHelper.setUserInfo(),
  },
  copyText(text) {
    // Where `APP_PLATFORM_SDK` is not set, the call does nothing and gives the caller no sign of
    // it.
    if (AppConst.APP_PLATFORM_SDK) VLIOSSDKHelper.copyText({ text });
  },
  getPackage: () => VLIOSSDKHelper.getPackAgeVer(),
});

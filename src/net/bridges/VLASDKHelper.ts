/*
 * Connects the Android publisher to the game: logins, role reports and payments run through the
 * methods inherited from `ActivitySdk`, and a few further calls go straight to `hostActivity`. One
 * bridge serves two platform names, and `isReported` decides for role reports and purchases
 * whether the publisher hears of them. A purchase is reported on delivery, apart from the payment
 * itself.
 */
import { AppConst } from '@/core/AppConst';
import { Invoke } from '@/core/services';
import { openToNative } from '@/engine/platform/native';
import { ActivitySdk } from './ActivitySdk';
import { type Delivery, type PayId, registerBridge } from './bridge';
import { hostActivity } from './NativeCallManager';
import { getProduct, getRole } from './role';

/** The vorla publisher on Android, which sells in dollars. */
export class VLASDKHelper extends ActivitySdk {
  static recharge(payId: PayId, orderId: string, amount: number): void {
    const product = getProduct(payId, 'android1');
    // The price arrives in cents and leaves in dollars: 499 becomes 4.99. The store's product id
    // is read from the `android1` column that `getProduct` was asked for.
    this.pay({
      productOrderId: orderId,
      goodsId: product.android1,
      orderSubject: product.info,
      amount: amount / 100,
      suggestCurrency: 'USD',
      extrasParams: String(getRole().serverId),
      skuType: '',
      callbackURL: AppConst.GP_PAY_CB_URL,
    });
  }

  /** Tells the publisher's analytics of a purchase. */
  static tapDBPaySuccess(orderNum: string, name: string, cents: number): void {
    // Cents go out undivided here, unlike in `recharge`: 499 is sent as "499".
    hostActivity.run('tapDBPaySuccess', orderNum, name, String(cents));
  }

  static getLocalLanguage(): string {
    return hostActivity.text('getLocalLanguage');
  }

  static getAppPackage(): string {
    return hostActivity.text('getAppPackage');
  }
}

/** The LAN build plays without telling the publisher. */
const isReported = (): boolean => AppConst.PLATFORM_NAME === 'gp-vorla2';
const report = (): void => {
  // Both registered platforms share this handler, so the platform is tested at each call instead
  // of at registration.
  if (isReported()) VLASDKHelper.setGameRoleInfo();
};

/** Ways of paying that bring the publisher nothing. */
const UNCOUNTED = [8, 30];

/**
 * A delivery without `extPayType` counts as 0, which is not among the uncounted ways.
 */
function reportPurchase({ payId, orderNum, extPayType = 0 }: Delivery): void {
  const product = payId ? Invoke.Config.getRowInfo('pay', 'id', payId) : null;
  // Stops on the other platform, without an order number, for an uncounted way of paying, and when
  // the product is unknown or its price is 0. A missing `payId` ends here too, since it leaves
  // `product` null.
  if (!isReported() || !orderNum || !product?.price || UNCOUNTED.includes(extPayType)) return;
  VLASDKHelper.tapDBPaySuccess(orderNum, product.info, product.price);
}

openToNative({ VLASDKHelper });
registerBridge(['gp-vorla2', 'gp-vorla2-lan'], {
  sdk: VLASDKHelper,
  channel: 'vorLa2Hw',
  getUid: ({ uid }) => uid,
  getArgs: ({ uid, token }) => ({ uid, token }),
  // The arrow calls the method on its class, because `recharge` reaches `pay` through `this`.
  pay: (...order) => VLASDKHelper.recharge(...order),
  reports: { enterGame: report, levelUp: report },
  delivered: reportPurchase,
  copyText: (text) => VLASDKHelper.CopyText(text),
  openBrowser: (address) => VLASDKHelper.openBrowser(address),
  getLanguage: () => VLASDKHelper.getLocalLanguage(),
  getPackage: () => VLASDKHelper.getAppPackage(),
});

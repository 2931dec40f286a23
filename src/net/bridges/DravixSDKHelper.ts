/*
 * Adds payment to the login, role reports and browser calls inherited from `ActivitySdk`, then
 * registers the result as a bridge. Native code reports a login to the inherited `onLogin`, which
 * fills the `sdkInfo` that `getUid` and `getArgs` take apart.
 */
import { AppConst } from '@/core/AppConst';
import { openToNative } from '@/engine/platform/native';
import { ActivitySdk } from './ActivitySdk';
import { type PayId, registerBridge } from './bridge';
import { getProduct, getRole } from './role';

/** The dravix publisher on Android. */
export class DravixSDKHelper extends ActivitySdk {
  static recharge(payId: PayId, orderId: string, amount: number): void {
    const product = getProduct(payId);
    // The amount is divided by 100, so 600 goes out as 6. The inherited `pay` adds the role's
    // texts.
    this.pay({
      productOrderId: orderId,
      goodsId: String(payId),
      orderSubject: product.info,
      amount: amount / 100,
      extrasParams: String(getRole().serverId),
      callbackURL: AppConst.CLIENT_PAYCALLBACK_URL,
    });
  }
}

const report = (): void => DravixSDKHelper.setGameRoleInfo();

openToNative({ DravixSDKHelper });
registerBridge([AppConst.isDravoxAndroid, 'android-dravix-test'], {
  sdk: DravixSDKHelper,
  channel: 'draVix',
  getUid: ({ uid }) => uid,
  getArgs: ({ uid, token }) => ({ uid, token }),
  pay: (...order) => DravixSDKHelper.recharge(...order),
  reports: { enterGame: report, levelUp: report, rename: report },
  copyText: (text) => DravixSDKHelper.CopyText(text),
  openBrowser: (address) => DravixSDKHelper.openBrowser(address),
});

/*
 * Takes the login from the page's address instead of a login window, then reports roles and passes
 * orders to the publisher's page object. `init` reads the address in one go and answers its
 * callback before it returns, and `sdkInfo` then supplies the `uid` for roles and orders. Role and
 * order are sent as JSON text, in which undefined fields are left out.
 */
import { AppConst } from '@/core/AppConst';
import { deployment } from '@/core/deployment';
import { logger } from '@/core/Logger';
import { pageText } from '@/core/pageQuery';
import { type LoginCallback, type PayId, registerBridge } from './bridge';
import { PublisherSdk } from './PublisherSdk';
import { getProduct, getRole } from './role';
import { readSignedAddress, type SignedLogin } from './signedAddress';
import { openSupportDesk } from './supportDesk';

/**
 * The signed login plus two texts from the address; these two are null when the address lacks
 * them.
 */
type Login = SignedLogin & Record<'isLogin' | 'marketTag', string | null>;

declare global {
  /** The publisher's object on the page. */
  var H5SDK:
    | {
        init(productCode: string): void;
        uploadGameRoleInfo(role: string, answered: () => void): void;
        pay(order: string, answered: (answer: unknown) => void): void;
      }
    | undefined;
}

/** The vorla publisher's H5 pages: their address brings a signed login. */
export class VLH5SDKHelper extends PublisherSdk {
  static ProductCode = deployment.h5ProductCode;
  static sdkInfo: Login | null = null;

  static init(callback?: LoginCallback, target?: unknown): void {
    // Comes first, because the answer can follow within this same call.
    this.tell(callback, target);
    if (!globalThis.H5SDK) {
      logger.error(this, 'the page has no H5SDK');
      // Leaves before the address is read: without the page object the login stays unset and the
      // callback unanswered.
      return;
    }
    globalThis.H5SDK.init(this.ProductCode);
    const login = readSignedAddress();
    // Stays null when the address has no signed login; the two extra texts are read just for a
    // login that exists.
    this.sdkInfo = login && { ...login, isLogin: pageText('isLogin'), marketTag: pageText('marketTag') };
    if (login) this.answer(false);
    else logger.warn(this, 'the page address has no signed login');
  }

  static initAiHelp(): void {
    openSupportDesk();
  }

  static setUserInfo(): void {
    const { serverName, nickname, userId, diamonds, vip, level, guildName } = getRole();
    // Numbers stay numbers here, unlike in the iOS bridges. The `uid` is the login's, not one from
    // the role.
    const role = {
      serverName,
      userRoleName: nickname,
      userRoleId: userId,
      userRoleBalance: diamonds,
      vipLevel: vip,
      userRoleLevel: level,
      partyName: guildName,
      uid: this.sdkInfo?.uid,
    };
    globalThis.H5SDK?.uploadGameRoleInfo(JSON.stringify(role), () => {});
  }

  static pay(payId: PayId, orderId: string, amount: number): void {
    const product = getProduct(payId, 'ios10');
    const { userId, nickname, serverId, level } = getRole();
    // The amount is divided by 100: 600 becomes 6 and 1250 becomes 12.5. The server id is sent
    // twice, as `userServer` and as `extrasParams`, and the product's `info` serves as both
    // subject and description.
    const order = {
      productCode: this.ProductCode,
      uid: this.sdkInfo?.uid,
      userRoleId: userId,
      userRoleName: nickname,
      userServer: serverId,
      userLevel: level,
      cpOrderNo: orderId,
      amount: amount / 100,
      subject: product.info,
      desc: product.info,
      callbackUrl: AppConst.CLIENT_PAYCALLBACK_URL,
      extrasParams: serverId,
      goodsId: product.ios10,
      count: 1,
      quantifier: '个',
    };
    // The page's answer is logged and starts nothing; the purchase reaches the game through
    // `delivered` below.
    globalThis.H5SDK?.pay(JSON.stringify(order), (answer) => console.log(`GameDemo:下单通知${JSON.stringify(answer)}`));
  }
}

registerBridge(['web-mobile-vorlaH5'], {
  sdk: VLH5SDKHelper,
  channel: 'vorLa2-H5-1',
  // Has a side effect: asking for the id also calls the support desk's opener.
  getUid({ uid }) {
    VLH5SDKHelper.initAiHelp();
    return uid;
  },
  readsAddress: true,
  // Passes on the four signed fields; `isLogin` and `marketTag` stay behind.
  getArgs: ({ uid, username, time, sign }) => ({ uid, username, time, sign }),
  pay: (...order) => VLH5SDKHelper.pay(...order),
  paysAfterLogin: true,
  // The role has a new balance.
  delivered: () => VLH5SDKHelper.setUserInfo(),
  reports: { enterGame: () => VLH5SDKHelper.setUserInfo() },
});

/*
 * Serves two web platforms with one class that logs in, pays and reports roles through the
 * publisher's page object. The login's answer is stored in `sdkInfo` and passed to the callback
 * noted by `init`. Both registrations spread the same `bridge` object and differ in their channel
 * and in what they report on entering the game.
 */
import { type Bridge, type LoginCallback, type PayId, registerBridge } from './bridge';
import { PublisherSdk, tellWrongPage } from './PublisherSdk';
import { asPrice, getProduct, getRoleTexts } from './role';
import { openSupportDesk } from './supportDesk';

interface Login {
  user_id: string;
  loginToken: string;
}

declare global {
  /** The publisher's object on the page. */
  var vorlaSDK:
    | {
        login(answered: (login: Partial<Login> | null) => void): void;
        pay(order: object): void;
        reportRole(role: object): void;
        reportLogin(): void;
      }
    | undefined;
}

/** The vorla publisher's pages. */
export class VLSDKHelper extends PublisherSdk {
  static sdkInfo: Login | null = null;

  static init(callback?: LoginCallback, target?: unknown): void {
    this.tell(callback, target);
    // The calls below skip a missing page object, so telling the player is all that happens then;
    // the callback gets no answer.
    if (!globalThis.vorlaSDK) tellWrongPage();
    globalThis.vorlaSDK?.login((login) => {
      // The page may answer with null or with half a login, so each part is tested before it is
      // kept.
      const { user_id, loginToken } = login ?? {};
      if (user_id && loginToken) this.sdkInfo = { user_id, loginToken };
      // Unlike the iOS login, a failed one is answered too: the flag is true when the user or the
      // token is missing.
      this.answer(!user_id || !loginToken);
    });
  }

  static initAiHelp(): void {
    openSupportDesk();
  }

  static recharge(payId: PayId, orderId: string, amount: number): void {
    const product = getProduct(payId);
    // The `payId` itself serves as product id, as text. The role's texts are spread last, so a
    // field of the same name among them would win.
    globalThis.vorlaSDK?.pay({
      orderId,
      productId: String(payId),
      productName: product.info,
      amount: asPrice(amount),
      ...getRoleTexts(),
    });
  }

  /** `isCreate`: "1" for a new role. */
  static setGameRoleInfo(isCreate: string): void {
    // `isCreate` stands after the spread, so the caller's value holds.
    globalThis.vorlaSDK?.reportRole({ ...getRoleTexts(), isCreate });
  }

  /** Tells the advertising partner that its player has come. */
  static afLogEventLogin(): void {
    globalThis.vorlaSDK?.reportLogin();
  }
}

/**
 * `satisfies` checks the shape while the object keeps its exact type. The channel is left out
 * because each registration sets its own.
 */
const bridge = {
  sdk: VLSDKHelper,
  // Has a side effect: asking for the id also calls the support desk's opener.
  getUid({ user_id }) {
    VLSDKHelper.initAiHelp();
    return user_id;
  },
  getArgs: ({ user_id, loginToken }) => ({ uid: user_id, token: loginToken }),
  pay: (...order) => VLSDKHelper.recharge(...order),
} satisfies Omit<Bridge<Login>, 'channel'>;

/**
 * Shared by entering and levelling up, neither of which reports a new role.
 */
const report = (): void => VLSDKHelper.setGameRoleInfo('0');

registerBridge(['web-mobile-vorla'], {
  ...bridge,
  channel: 'vorLa',
  reports: { enterGame: report, levelUp: report },
});
registerBridge(['web-mobile-vorla2'], {
  ...bridge,
  channel: 'vorLa2',
  reports: {
    // Sends the role before the login event; the first platform sends no login event.
    enterGame() {
      report();
      VLSDKHelper.afLogEventLogin();
    },
    levelUp: report,
  },
});

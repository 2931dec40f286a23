/*
 * Logs in through the publisher's object on the page and pays with orders that the game's server
 * has signed. `init` starts the page's SDK and keeps its login in `sdkInfo`, from which
 * `logEnterGame` and `pay` take the user, game and token. A payment goes out in two steps: the
 * unsigned order is posted to the server, then the same order with its signature goes to the page.
 * A listener set up by `init` stores the time of level changes for the entry record.
 */
import { AppConst } from '@/core/AppConst';
import { deployment } from '@/core/deployment';
import { EventKeyEnum } from '@/core/EventKeyEnum';
import { EventManager } from '@/core/EventManager';
import type { HttpReply } from '@/core/http/HttpHelper';
import { i18nMgr } from '@/core/i18nMgr';
import { StorageEx } from '@/core/StorageEx';
import { Invoke } from '@/core/services';
import { overlays } from '../overlays';
import { within } from '../within';
import { type LoginCallback, type PayId, registerBridge } from './bridge';
import { tellWrongPage } from './PublisherSdk';
import { getProduct, getRole } from './role';

interface Login {
  userId: string | number;
  mToken: string;
  gameId: string | number;
}

interface SignReply extends HttpReply {
  result?: { sign?: string };
}

declare global {
  /** The publisher's object on the page. */
  var tavriSDK:
    | {
        start(answered: (answer: ({ code: number } & Login) | null) => void): void;
        enterGame(record: object, answered: (answer: { msg?: string } | null) => void): void;
        pay(order: object): void;
      }
    | undefined;
}

const SIGN_TIMEOUT = 6000;
/**
 * Serves as the key of the text and also as its second wording, so the toast below can name it
 * directly.
 */
const UNSIGNED = 'Parameter error.';
i18nMgr.addOwnTexts({ [UNSIGNED]: ['下单失败，请稍后再试', UNSIGNED] });

/**
 * The user id is part of the key, so several roles on one device keep separate times.
 */
const levelTimeKey = (userId: number): string => `user_${userId}_tavri_change_level_time`;
/**
 * Milliseconds to whole seconds, rounded down: 1999 becomes 1.
 */
const seconds = (time: number): number => Math.floor(time / 1000);

/** The tavri publisher's pages. The game's server signs the payments. */
export class TavriSDKHelper {
  static sdkInfo: Login | null = null;
  static is_addEvents = false;

  static init(callback?: LoginCallback): void {
    console.log('TavriSDKHelper init');
    // Comes before the page object is looked up, so level changes are stored even where the page
    // lacks it.
    this.addEvents();
    if (!globalThis.tavriSDK) tellWrongPage();
    globalThis.tavriSDK?.start((answer) => {
      // `JSON.stringify` leaves out fields that are undefined, which keeps the token out of the
      // log.
      console.log('TavriSDKHelper init success. res:', JSON.stringify({ ...answer, mToken: undefined }));
      if (answer?.code === 0) this.sdkInfo = answer;
      // The callback's flag means failure: code 0 gives false, while another code or a null answer
      // gives true and leaves `sdkInfo` as it was.
      callback?.(answer?.code !== 0);
    });
  }

  /** Remembers when the role last changed its level. */
  static addEvents(): void {
    // `init` can run more than once; without this guard each run would add another listener.
    if (this.is_addEvents) return;
    this.is_addEvents = true;
    EventManager.Event.on(EventKeyEnum.change_userData, (change) => {
      // Tests whether the change names a level at all, not its value, so changes of other data
      // leave the stored time alone.
      if ('level' in change) StorageEx.set(levelTimeKey(getRole().userId), seconds(Date.now()));
    });
  }

  static logEnterGame(isNew: boolean): void {
    const role = getRole();
    // Login fields stay undefined if `sdkInfo` is null. A role whose level change was never stored
    // on this device sends 0 as its last upgrade.
    const record = {
      is_new: isNew ? 1 : 0,
      role_level: role.level,
      game_id: this.sdkInfo?.gameId,
      user_id: this.sdkInfo?.userId,
      mtoken: this.sdkInfo?.mToken,
      role_id: role.userId,
      role_name: role.nickname,
      server_id: role.serverId,
      server_name: role.serverName,
      power: role.totalCombat,
      login_time: seconds(Invoke.userData.getServerTime()),
      member_level: role.vip,
      currency: 0,
      bind_currency: 0,
      point: 0,
      role_create_time: seconds(role.createTime),
      last_upgrade_time: StorageEx.getInt(levelTimeKey(role.userId), 0),
    };
    globalThis.tavriSDK?.enterGame(record, (answer) => console.log(`TavriSDKHelper logEnterGame: ${answer?.msg}`));
  }

  static pay(payId: PayId, orderId: string, amount: number): void {
    const product = getProduct(payId);
    const { userId, serverId, level } = getRole();
    // The amount comes in hundredths: 600 gives the text "6" and 1250 gives "12.5". The random
    // part runs from 100000 to 999999, so it has six digits. `sign` is still empty when the order
    // is posted.
    const order = {
      body: product.info,
      total_fee: String(amount / 100),
      user_id: String(this.sdkInfo?.userId),
      mtoken: this.sdkInfo?.mToken,
      role_id: String(userId),
      game_id: String(this.sdkInfo?.gameId),
      trade_id: orderId,
      game_server: String(serverId),
      role_level: String(level),
      attach: '',
      notify_url: deployment.tavriNotify,
      nonce_str: String(100_000 + Math.floor(Math.random() * 900_000)),
      sign: '',
    };
    const url = `${AppConst.HTTP_URL_HEAD}/api/tav_ri_pay_sign`;
    const wait = overlays.showWait(url);
    // Takes the wait screen away first, whether the payment goes on or not.
    const signed = within(SIGN_TIMEOUT, (reply?: SignReply | null) => {
      overlays.hideWait(wait);
      // Becomes falsy when the reply is missing, has another code than 200 or brings no signature;
      // the player then sees the toast and the page gets no order.
      const sign = reply?.code === 200 && reply.result?.sign;
      // The object posted for signing is passed on with just `sign` replaced. Changing another
      // field in between would leave the signature covering a different order.
      if (sign) globalThis.tavriSDK?.pay({ ...order, sign });
      else overlays.toast(UNSIGNED);
    });
    Invoke.Http.postRequest<SignReply>(url, order, (_, reply) => signed(reply));
  }
}

registerBridge<Login>(['web-mobile-tavri'], {
  sdk: TavriSDKHelper,
  channel: 'tavRi',
  getUid: ({ userId }) => userId,
  // The ids may be numbers or text in the login, so they are turned into text here.
  getArgs: ({ mToken, userId, gameId }) => ({ token: mToken, uid: String(userId), sdkGameId: String(gameId) }),
  pay: (...order) => TavriSDKHelper.pay(...order),
  paysAfterLogin: true,
});

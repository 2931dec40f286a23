import { AppConst } from '@/core/AppConst';
import { i18nMgr } from '@/core/i18nMgr';
import { logger } from '@/core/Logger';
import { pageQuery } from '@/core/pageQuery';
import { restartClient } from '@/core/restart';
import { clipboard } from '@/engine/platform/clipboard';
import { attempt } from '../attempt';
import type { ChannelArgs } from '../netHelper';
import { tellUnsold, Unpayable } from './role';
import { readSignedAddress } from './signedAddress';

/** Gets a true value, or the publisher's answer, when the player could not log in. */
export type LoginCallback = (failure: unknown) => void;

/** What a publisher may want to hear of a role. */
export interface RoleReports {
  enterGame?(): void;
  createRole?(): void;
  levelUp?(): void;
  vipUp?(): void;
  /** The screen that celebrates the new VIP level has opened. */
  vipUpShown?(): void;
  rename?(): void;
}

/** What the game asks of the publisher behind a build. `Login` is what its login gives. */
export interface Bridge<Login> {
  sdk: {
    /** Opens the login. `done` hears of each of its results; some publishers keep silent on failure. */
    init(done: LoginCallback): void;
    /** Null until the player has logged in. */
    readonly sdkInfo: Login | null;
  };
  /** How the token service knows the publisher. */
  channel: string;
  /** The account that has logged in. */
  getUid(login: Login): string | number;
  /** What the token service checks the login by. */
  getArgs(login: Login): Record<string, unknown>;
  /** `payId` is a row of table `pay`, the order is the game server's, the price is in cents. */
  pay(payId: PayId, orderId: string, cents: number): void;
  /** The login comes with the address of the page: whoever signs in again has the same one. */
  readsAddress?: boolean;
  /** Test builds without the publisher's login can't pay either. */
  paysAfterLogin?: boolean;
  /** Ends the publisher's login, which may outlast a restart. The publisher's answer restarts the game. */
  logout?(): void;
  /** What the server wants to know of the device with an order. */
  getOrderArgs?(payId: PayId, cents: number): object;
  /** The publisher counts what has been paid. */
  delivered?(delivery: Delivery): void;
  reports?: RoleReports;
  copyText?(text: string): void;
  openBrowser?(address: string): void;
  /** For publishers in whose builds no other link leads out of the game. */
  openPolicy?(address: string): void;
  /** Apple's code of the device model, such as "iPhone8,1". */
  getPhoneType?(): string;
  /** The device's language as a tag, such as "zh-CN". */
  getLanguage?(): string;
  /** By which the server finds the download of this app. */
  getPackage?(): string;
}

export type PayId = number | string;

/** What the server says when something has been paid. */
export interface Delivery {
  payId?: number;
  orderNum?: string;
  extPayType?: number;
}

/** A publisher may not answer. */
const LOGOUT_WAIT = 3000;

type Platform = string | (() => boolean);

// biome-ignore lint/suspicious/noExplicitAny: each bridge knows its own login
type AnyBridge = Bridge<any>;

const bridges: { platforms: readonly Platform[]; bridge: AnyBridge }[] = [];

/**
 * Each bridge names its platforms, at the end of its own file:
 *
 *     registerBridge(['gp-vorla2'], {
 *       sdk: VLASDKHelper,
 *       channel: 'vorLa2Hw',
 *       getUid: ({ uid }) => uid,
 *       getArgs: ({ uid, token }) => ({ uid, token }),
 *       pay: (...order) => VLASDKHelper.recharge(...order),
 *     });
 */
export function registerBridge<Login>(platforms: readonly Platform[], bridge: Bridge<Login>): void {
  bridges.push({ platforms, bridge });
}

/** The bridge to the publisher of this build, if there is one. */
export function getBridge(): AnyBridge | undefined {
  const isThis = (platform: Platform) =>
    typeof platform === 'string' ? platform === AppConst.PLATFORM_NAME : platform();
  return bridges.find(({ platforms }) => platforms.some(isThis))?.bridge;
}

/** The account to log in with: the publisher's, null before its login; elsewhere that of the page address, or "". */
export function getLoginUid(): string | null {
  const bridge = loginBridge();
  // Test pages let in whoever their address names.
  if (!bridge) return (AppConst.isWebTest() ? pageQuery('uid') : readSignedAddress()?.uid) ?? '';
  const login = bridge.sdk.sdkInfo;
  return login && String(bridge.getUid(login));
}

/** What the token service checks the login by, for the `LoginRequest`; nothing on test pages. */
export function getChannelArgs(): ChannelArgs | undefined {
  const bridge = loginBridge();
  if (bridge) {
    const login = bridge.sdk.sdkInfo;
    return login && { name: bridge.channel, args: bridge.getArgs(login) };
  }
  const args = AppConst.isWebTest() ? null : readSignedAddress();
  return args ? { name: AppConst.PLATFORM_NAME, args: { ...args } } : undefined;
}

/** Whether only the publisher's own page can give the player another login. */
export const comesByAddress = (): boolean =>
  loginBridge()?.readsAddress ?? !(AppConst.APP_PLATFORM_SDK || AppConst.isWebTest());

const loginBridge = () => (AppConst.APP_PLATFORM_SDK ? getBridge() : undefined);

/** Leads back to the login, where the player may sign in as somebody else. */
export function logOut(): void {
  const logout = loginBridge()?.logout;
  if (!logout) {
    restartClient();
    return;
  }
  logout();
  setTimeout(restartClient, LOGOUT_WAIT);
}

/**
 * Lets the player pay an order of the game server, whose push will complete the purchase. False if this build has no
 * publisher to do so, or the publisher can't sell this product.
 */
export function payOrder(payId: PayId, orderId: string, cents: number): boolean {
  const bridge = getBridge();
  if (!bridge || (bridge.paysAfterLogin && !AppConst.APP_PLATFORM_SDK)) {
    tellUnsold();
    return false;
  }
  try {
    bridge.pay(payId, orderId, cents);
    return true;
  } catch (error) {
    if (!(error instanceof Unpayable)) throw error;
    logger.error('bridges', error);
    return false;
  }
}

export const reportDelivery = (delivery: Delivery): void =>
  attempt('delivery report', () => getBridge()?.delivered?.(delivery));

/** Tells the publisher what has become of the role. */
export function reportRole(what: keyof RoleReports): void {
  const bridge = what === 'rename' ? getBridge() : loginBridge();
  attempt(`role report ${what}`, () => bridge?.reports?.[what]?.());
}

clipboard.native = (text) => {
  const bridge = getBridge();
  bridge?.copyText?.(text);
  return Boolean(bridge?.copyText);
};
i18nMgr.nativeLanguage = () => getBridge()?.getLanguage?.() ?? '';

import { AppConst } from '@/core/AppConst';
import { EventKeyEnum } from '@/core/EventKeyEnum';
import { i18nMgr } from '@/core/i18nMgr';
import { Invoke } from '@/core/services';
import { getBridge, payOrder } from '@/net/bridges/bridge';
import { VLIOSSDKHelper } from '@/net/bridges/VLIOSSDKHelper';
import { ofPlayer } from '@/net/loginData';
import type { RouteResponse } from '@/net/protocol/SocketClient';
import { Confirm } from '@/ui/overlays/Confirm';
import { TooltipText } from '@/ui/overlays/TooltipText';
import { priceOf } from './priceOf';
import { openPayPage } from './rechargeScreens';

declare module '@/player/userInfo' {
  interface UserInfo {
    /** How often the player has paid. */
    payCount: number;
  }
}

interface Order {
  payId: number;
  order: string;
  /** What the publisher has to charge, in cents. */
  amount: number;
  /** The server has settled it without money. */
  free?: boolean | number;
  /** The page where some orders are paid, without its protocol. */
  ret?: { data?: { payUrl?: string } };
}

export type OrderReply = RouteResponse<Order>;

const VOUCHER = 99999;
/** What a voucher pays, in cents. */
const VOUCHER_WORTH = 100;

const STORE = 'game.payHandler.pay';
const THIRD_PARTY = 'game.payHandler.thirdParyPay';
/** On some builds the server says where orders are paid. */
const ROUTED_BUILDS = ['ios-test-wan', 'ios-vorla2'];
const BY_HISTORY = 3;
/** Players who have paid so often and so much may pay outside the store. */
const REGULAR = { payCount: 3, payTotalAmount: 20_000 };

/** A publisher's window may take seconds to open, and nobody tells when the player has closed it. */
const PAYING_MS = 10_000;
/** Until when the player may be paying for a product: a further order would charge for it twice. */
const paying = ofPlayer({ until: new Map<number, number>() });
Invoke.Event.on(EventKeyEnum.recharge_succ, (payId?: number) => paying.until.delete(Number(payId)));

const JUST_ORDERED = 'pay_justOrdered';
i18nMgr.addOwnTexts({
  [JUST_ORDERED]: ['刚刚已下单，请几秒后再试', 'You have just ordered this. Try again in a few seconds.'],
});

/** Has the server take an order, and the publisher charge for it. */
export function sendOrder(payId: number, given: object, cb?: (reply: OrderReply) => void): void {
  if (performance.now() < (paying.until.get(payId) ?? 0)) {
    TooltipText.i18nShow(JUST_ORDERED, [], 3);
    return;
  }
  const ext = { ...getBridge()?.getOrderArgs?.(payId, priceOf(payId)), ...given };
  if (ROUTED_BUILDS.includes(AppConst.PLATFORM_NAME)) {
    askRoute((route) => {
      const sdkName = route === THIRD_PARTY ? { sdkName: VLIOSSDKHelper.getSDKName() } : {};
      request(route, { payId, ext, ...sdkName }, cb);
    });
  } else chkVoucherTips(payId, () => request(STORE, { payId, ext }, cb));
}

function request(route: string, data: object, cb?: (reply: OrderReply) => void): void {
  Invoke.Net.request<Order>(route, data, (reply) => {
    if (reply.code !== 200 || !reply.result) return;
    const { amount, free } = reply.result;
    if (amount > 0 && !free) charge(reply.result);
    cb?.(reply);
  });
}

function charge({ payId, order, amount, ret }: Order): void {
  const page = ret?.data?.payUrl;
  if (page) openPayPage(page);
  else if (!payOrder(payId, order, amount)) return;
  paying.until.set(payId, performance.now() + PAYING_MS);
}

function askRoute(then: (route: string) => void): void {
  const packName = `A${VLIOSSDKHelper.getPackAgeVer()}`;
  Invoke.Net.request<{ status: number }>('game.payHandler.checkPayLogic', { packName }, ({ code, result }) => {
    if (code !== 200 || !result) return;
    const isOutside = result.status === 2 || (result.status === BY_HISTORY && isRegular());
    then(isOutside ? THIRD_PARTY : STORE);
  });
}

function isRegular(): boolean {
  const { payCount = 0, payTotalAmount = 0 } = Invoke.userData.getUserInfo();
  return payCount >= REGULAR.payCount && payTotalAmount >= REGULAR.payTotalAmount;
}

/** Vouchers pay before money does, so the player is asked first. */
function chkVoucherTips(payId: number, next: () => void): void {
  const owned = Invoke.Bag.getPropertyCount(VOUCHER);
  const price = priceOf(payId);
  if (!price || owned * VOUCHER_WORTH < price) {
    next();
    return;
  }
  Confirm.show({
    strTip: '10_base_10002',
    itemInfo: { id: VOUCHER, num: price / VOUCHER_WORTH },
    strCenterTip: '10_base_10003',
    strCenterParams: [`${owned}`],
    cbClickR: next,
  });
}

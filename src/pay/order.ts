import { AppConst } from '@/core/AppConst';
import { Invoke } from '@/core/services';
import { getBridge, payOrder } from '@/net/bridges/bridge';
import { VLIOSSDKHelper } from '@/net/bridges/VLIOSSDKHelper';
import type { RouteResponse } from '@/net/protocol/SocketClient';
import { Confirm } from '@/ui/overlays/Confirm';
import { priceOf } from './priceOf';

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

/** Has the server take an order, and the publisher charge for it. */
export function sendOrder(payId: number, given: object, cb?: (reply: OrderReply) => void): void {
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
    const { payId, order, amount, free, ret } = reply.result;
    const page = ret?.data?.payUrl;
    if (amount > 0 && !free) {
      if (page) VLIOSSDKHelper.openActionView({ url: `http://${page}` });
      else payOrder(payId, order, amount);
    }
    cb?.(reply);
  });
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

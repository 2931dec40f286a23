import type { ItemAmount } from '@/bag/ItemAmount';
import { itemInfoPrefab } from '@/bag/itemInfoPrefab';
import { DIAMOND } from '@/core/currency';
import { Invoke } from '@/core/services';
import type { Node } from '@/engine';
import { asToastPrefab } from '@/player/asToastPrefab';
import { buildHelper } from './buildHelper';
import type { DrawCostInfo, DrawOrder } from './drawTypes';

const SMALL_ICONS = '$bundleRes/public/itemIconMin/';
const NO_KIND = 9999;

/** What one set of draws is paid with. */
export interface DrawPrice extends ItemAmount {
  /** How many of it the player has. */
  owned: number;
  icon: string;
  isDiamond: boolean;
}

/** What draws of a pool cost, for its page, the top bar and the screens that show the draw. */
export function costOf(pool: number, more: Partial<DrawCostInfo> = {}): DrawCostInfo {
  const row = Invoke.Config.getRowInfo('summon', 'id', pool, true);
  const iconOf = (costs?: readonly ItemAmount[]) =>
    costs?.[0] && (Invoke.Config.getRowAttr('item', 'id', costs[0].id, 'img') ?? '');
  const { one_costdiamond, ten_costdiamond, one_costitem, ten_costitem } = row ?? {};
  const costs = { one_costdiamond, ten_costdiamond, one_costitem, ten_costitem };
  return { id: pool, ...costs, img: iconOf(one_costdiamond), img1: iconOf(one_costitem), ...more };
}

/** How many of today's diamond draws a standard pool still allows. */
export function standardLimit(pool: number): Pick<DrawCostInfo, 'cbIsLimitDiamond' | 'cbLeaveLimitDiamondTimes'> {
  const limit = () => Number(Invoke.Config.getRowAttr('summon', 'id', pool, 'costdiamond_limit', true, true) ?? 0);
  return {
    cbIsLimitDiamond: () => limit() > 0,
    cbLeaveLimitDiamondTimes: () => Math.max(0, limit() - (buildHelper.getBuildDataById(pool)?.diamondsCount ?? 0)),
  };
}

/**
 * Tickets if the player has enough of them, or if the pool takes no more diamonds today; else diamonds. More than ten
 * draws cost as much as so many times ten.
 */
export function priceOf(cost: DrawCostInfo, num: number): DrawPrice | null {
  const key = num >= 10 ? 'ten' : 'one';
  const sets = num >= 10 ? num / 10 : 1;
  const ticket = cost[`${key}_costitem`]?.[0];
  const diamond = cost[`${key}_costdiamond`]?.[0];
  const isClosed =
    cost.cbIsLimitDiamond?.(cost.activityId) && (cost.cbLeaveLimitDiamondTimes?.(cost.activityId) ?? 0) < num;
  const owns = ({ id, num: count }: ItemAmount) => Invoke.Bag.getPropertyCount(id) >= count * sets;
  const takesDiamonds = diamond && !isClosed && (!cost.asksForTickets || owns(diamond));
  const chosen = ticket && (owns(ticket) || !takesDiamonds) ? ticket : diamond;
  if (!chosen) return null;
  const isDiamond = chosen === diamond;
  return {
    id: chosen.id,
    num: chosen.num * sets,
    owned: Invoke.Bag.getPropertyCount(chosen.id),
    icon: (isDiamond ? cost.img : cost.img1) ?? '',
    isDiamond,
  };
}

export function showPrice(price: DrawPrice | null, label: Node, icon: Node): void {
  label.$Label.string = price ? `x${price.num}` : '';
  icon.active = price !== null;
  if (price) Invoke.Loader.loadSpriteFrame(SMALL_ICONS + price.icon, icon.$Sprite);
}

/** Whether the player has the price; if not, what is missing is explained. */
export function canPay(price: DrawPrice | null): price is DrawPrice {
  if (!price) return false;
  if (price.num <= price.owned) return true;
  itemInfoPrefab.show({ id: price.id, idAlias: '' });
  return false;
}

/**
 * Diamonds are only spent after a question. The player can silence it for the day: for units, or for one of the pools of
 * other things, whose prices differ much. It is always asked before more than ten draws at once.
 */
export function confirmPrice(
  price: DrawPrice,
  { obj, args, type }: DrawOrder,
  draw: () => void,
  cancelled?: () => void,
): void {
  const kind = type ?? (obj.isPolit ? obj.id : NO_KIND);
  const saveKey = args.num > 10 ? undefined : `${Invoke.userData.getUserInfo().userId}${kind}buildDrawCard`;
  if (price.id !== DIAMOND || (saveKey && asToastPrefab.isSilent(saveKey))) draw();
  else asToastPrefab.show('11_build16', [price.icon, `${price.num}`], { icon: [price.icon], saveKey }, draw, cancelled);
}

import { explained, type ItemAmount } from '@/bag/ItemAmount';
import { EventKeyEnum } from '@/core/EventKeyEnum';
import type { PlainEvent } from '@/core/EventManager';
import { Invoke } from '@/core/services';
import '@/bag/itemIconPrefab';
import { DizaView } from '@/ui/screens/DizaView';
import { netPayHelper } from './netPayHelper';

/** A pack that is sold for money. */
export interface GiftOffer {
  payId: number;
  /** In cents; 0 is free. */
  price: number;
  itemList: readonly ItemAmount[];
  /** The VIP experience that comes with it. */
  addVipExp: number;
  /** How often it can still be bought. */
  levelNum: number;
  /** Set for packs that an activity sells. */
  activityId?: number;
}

/** What table `pay` says of a product, as offers name it. */
export function offerOf(payId: number): Pick<GiftOffer, 'payId' | 'price' | 'addVipExp'> {
  const { price = 0, vipExp } = Invoke.Config.getRowInfo('pay', 'id', payId) ?? {};
  return { payId, price, addVipExp: vipExp?.[0]?.num ?? 0 };
}

/** A price as the shops write it. */
export const priceText = (price: number): [key: string, params: number[]] =>
  price ? ['3_commonMoney', [price / 100]] : ['4_guild104', []];

const BESIDE_PICTURE = 60;

/**
 * The base of dialogs that show a pack and sell it. Whatever is delivered meanwhile closes them, and tells the list
 * behind by an event. The kit has their look as `GiftDialog`.
 *
 *     @component('reinforcementGiftBuyPrefab')
 *     export class reinforcementGiftBuyPrefab extends GiftBuy {
 *       protected readonly boughtEvent = EventKeyEnum.ACCUMULATEDPOINT_GIFT;
 *     }
 */
export abstract class GiftBuy<T extends GiftOffer = GiftOffer> extends DizaView<T> {
  protected abstract readonly boughtEvent: PlainEvent | EventKeyEnum.limitTimeGift_update;

  start(): void {
    Invoke.Event.on(EventKeyEnum.recharge_succ, this.bought, this);
    super.start();
  }

  protected show({ price, itemList, addVipExp, levelNum }: T): void {
    const { _items, _labPrice, _labVipExp, _labLeft } = this.$ui;
    const icons = explained(itemList);
    _items.$ScrollViewE.initScrollview(icons, 'itemIconPrefab');
    _labPrice.$i18nLabel.init(...priceText(price));
    _labVipExp.active = addVipExp > 0;
    _labVipExp.$i18nLabel.init('3_rechargeGift8', [addVipExp]);
    _labLeft.$i18nLabel.init('3_rechargeGift7', [levelNum]);
  }

  /** Without a picture of the pack its goods stand in the middle. */
  protected makeRoom(hasPicture: boolean): void {
    const { _icon, _items } = this.$ui;
    _icon.active = hasPicture;
    _items.x = hasPicture ? BESIDE_PICTURE : 0;
  }

  protected bought(): void {
    Invoke.Event.emit(this.boughtEvent);
    this.node.destroy();
  }

  _onBtn_bigTouchEnd(): void {
    netPayHelper.payIn(this.data!.activityId, this.data!.payId);
  }

  _onBtnCloseTouchEnd(): void {
    this.node.destroy();
  }

  _onMaskTouchEnd(): void {
    this.node.destroy();
  }
}

import { getItems } from '@/bag/getItems';
import type { ItemAmount } from '@/bag/ItemAmount';
import { showItemPicture } from '@/bag/itemPicture';
import { EventKeyEnum } from '@/core/EventKeyEnum';
import { Invoke } from '@/core/services';
import { component, instantiate, type Node, Sprite } from '@/engine';
import { GiftBuy, type GiftOffer } from '@/pay/GiftBuy';
import { netPayHelper } from '@/pay/netPayHelper';

declare module '@/core/EventManager' {
  interface EventArgs {
    [EventKeyEnum.limitTimeGift_update]: [payId?: number];
  }
}

export interface RechargeOffer extends GiftOffer {
  /** The names of the pack's pictures, with commas between; they lie on each other. */
  packImg?: string | null;
  /** A picture in place of these, and its scale. */
  iconPath?: string | null;
  tag?: number;
  tableName?: string;
  /** Set for offers that are taken for the first of these items, by the id of their row. */
  pay_type?: number | '';
  dia_cost?: ItemAmount[];
  id?: number;
}

const PICTURES = 'mainScene/img/rechargePrefab/rechargeGift/';

/** Sells a pack; many screens with offers open it. Whatever is delivered closes it. */
@component('rechargeGiftBuy')
export class rechargeGiftBuy extends GiftBuy<RechargeOffer> {
  protected readonly boughtEvent = EventKeyEnum.limitTimeGift_update;

  protected show(offer: RechargeOffer): void {
    super.show(offer);
    const { _labLeft, _common_text_1, _oneBg, _btn_big } = this.$ui;
    const isMoneyShop = offer.tableName === 'moneyShop';
    _labLeft.active = !isMoneyShop;
    _common_text_1.active = !isMoneyShop && !offer.pay_type && offer.price > 0;
    _oneBg.active = Boolean(offer.pay_type);
    _btn_big.active = !offer.pay_type;
    if (offer.pay_type) this.showCost(offer.dia_cost?.[0]);
    this.showPictures(offer);
  }

  private showCost(cost: ItemAmount | undefined): void {
    const { _costIcon, _labCost } = this.$ui;
    _costIcon.active = Boolean(cost?.num);
    if (cost?.num) _labCost.$i18nLabel.string = `${cost.num}`;
    else _labCost.$i18nLabel.init('4_guild104');
    if (cost) showItemPicture(_costIcon.$Sprite, cost.id, true);
  }

  private showPictures({ iconPath, packImg, tag }: RechargeOffer): void {
    const { _icon } = this.$ui;
    const names = packImg ? packImg.split(',').map((name) => PICTURES + name.trim()) : [];
    const [first, ...others] = iconPath ? [iconPath] : names;
    for (const layer of [..._icon.children]) layer.destroy();
    this.makeRoom(first !== undefined);
    if (iconPath && tag) _icon.setScale(tag, tag, 1);
    if (first) Invoke.Loader.loadSpriteFrame(first, _icon.$Sprite);
    for (const path of others) Invoke.Loader.loadSpriteFrame(path, this.layer(_icon).$Sprite);
  }

  private layer({ width, height }: Node): Node {
    const node = instantiate({ width, height });
    node.addComponent(Sprite);
    this.$ui._icon.addChild(node);
    return node;
  }

  protected bought(): void {
    this.node.destroy();
  }

  _onOneBgTouchEnd(): void {
    const { id = 0, payId } = this.data!;
    netPayHelper.openServerFreeGift(id, ({ result }) => {
      getItems.show({ getItemList: result?.rewards });
      Invoke.Event.emit(this.boughtEvent, payId);
      this.node.destroy();
    });
  }
}

import type { ItemAmount } from '@/bag/ItemAmount';
import { itemInfoPrefab } from '@/bag/itemInfoPrefab';
import { showItemPicture } from '@/bag/itemPicture';
import { EventKeyEnum } from '@/core/EventKeyEnum';
import { Invoke } from '@/core/services';
import { component } from '@/engine';
import { GiftBuy, type GiftOffer } from '@/pay/GiftBuy';
import { claim } from '@/timed/claim';

/** What those who sell a pack tell of it. */
export interface PackOffer extends GiftOffer {
  /** Without a limit nothing is said of how many are left. */
  purchaseLimit?: number | null;
  /** The pack's picture. */
  iconPath?: string | null;
  /** Set for packs that are sold for the first of these items. */
  pay_type?: number | '';
  dia_cost?: ItemAmount[];
}

/** Sells a pack, for money or for an item; many activities and shops open it. */
@component('limitTimeGiftBuy')
export class limitTimeGiftBuy extends GiftBuy<PackOffer> {
  protected readonly boughtEvent = EventKeyEnum.limitTimeGift_update;

  protected show(offer: PackOffer): void {
    super.show(offer);
    const { price, purchaseLimit, iconPath, pay_type, dia_cost } = offer;
    const { _common_text_1, _labLeft, _icon, _oneBg, _btn_big } = this.$ui;
    _common_text_1.active = price !== 0 && !pay_type;
    _labLeft.active = Boolean(purchaseLimit);
    this.makeRoom(Boolean(iconPath));
    if (iconPath) Invoke.Loader.loadSpriteFrame(iconPath, _icon.$Sprite);
    _oneBg.awaitsRest = _oneBg.active = Boolean(pay_type);
    _btn_big.active = !pay_type;
    if (pay_type && dia_cost?.[0]) this.showCost(dia_cost[0]);
  }

  private showCost({ id, num }: ItemAmount): void {
    const { _costIcon, _labCost } = this.$ui;
    showItemPicture(_costIcon.$Sprite, id, true);
    _labCost.$i18nLabel.string = `${num}`;
  }

  _onOneBgTouchEnd(): void {
    const { activityId, payId, dia_cost = [] } = this.data!;
    if (itemInfoPrefab.checkCountShow(dia_cost.slice(0, 1))) return;
    claim(activityId!, { mode: 1, payId }, () => {
      if (this.node.isValid) this.bought();
    });
  }
}

import { explained } from '@/bag/ItemAmount';
import { Invoke } from '@/core/services';
import { component, hex } from '@/engine';
import '@/bag/itemIconPrefab';
import type { limitTimeGiftBuy } from '@/activities/general/limitTimeGift/limitTimeGiftBuy';
import { offerOf } from '@/pay/GiftBuy';
import { netPayHelper } from '@/pay/netPayHelper';
import { DizaView } from '@/ui/screens/DizaView';
import { openScreen } from '@/ui/screens/openScreen';
import { type WeeklyPackRow, type WeeklyType, weeklyHeroHelper } from './weeklyHeroHelper';

const IMG = 'mainScene/img/rechargePrefab/weeklyHero/';
const DIALOG = 'mainScene/prefabs/ActivityPrefab/limitTimeGift/limitTimeGiftBuy';

/** A pack of the week; the list adds which kind it is. */
@component('weeklyHeroItemPrefab')
export class weeklyHeroItemPrefab extends DizaView<WeeklyPackRow, WeeklyType> {
  protected show(pack: WeeklyPackRow): void {
    const type = this.other ?? 1;
    const { _frame, _star, _title, _items } = this.$ui;
    Invoke.Loader.loadSpriteFrame(`${IMG}kuang${type}`, _frame.$Sprite);
    Invoke.Loader.loadSpriteFrame(`${IMG}star${type}`, _star.$Sprite);
    _title.$i18nLabel.init(pack.info);
    _title.$Label.color = hex(type === 1 ? '#AE6FE1' : '#8B1A11');
    _items.$ScrollViewE.setScrollviewDatas(explained(pack.drop));
    this.showOffer(pack, weeklyHeroHelper.getLeft(pack, type));
  }

  private showOffer({ pay, limit_buy }: WeeklyPackRow, left: number): void {
    const { _btnBuy, _labLeft, _labBuyLimit, _labPrice, _red } = this.$ui;
    const { price } = offerOf(pay);
    _btnBuy.active = _labLeft.active = left > 0;
    _labBuyLimit.active = left === 0;
    _labLeft.$i18nLabel.init('3_shop2', [`${left}/${limit_buy}`]);
    if (price) _labPrice.$i18nLabel.init('2_halfMoonGift_2', [price / 100]);
    else _labPrice.$i18nLabel.init('4_guild104');
    _red.active = price === 0;
  }

  _onBtnBuyTouchEnd(): void {
    const { pay, drop, limit_buy } = this.data!;
    const offer = offerOf(pay);
    if (offer.price === 0) {
      netPayHelper.pay(pay);
      return;
    }
    const levelNum = weeklyHeroHelper.getLeft(this.data!, this.other ?? 1);
    openScreen<limitTimeGiftBuy>(DIALOG, 'Canvas', { ...offer, levelNum, itemList: drop, purchaseLimit: limit_buy });
  }
}

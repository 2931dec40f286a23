import { UseType } from '@/bag/itemKinds';
import { CoinTool } from '@/core/CoinTool';
import { Invoke } from '@/core/services';
import { type Color, component, hex } from '@/engine';
import { DizaView } from '@/ui/screens/DizaView';
import { openScreen } from '@/ui/screens/openScreen';
import { type Gift, giftOffer, giftPrice } from './gift';
import '@/bag/itemIconPrefab';
import { itemInfoOtherPrefab } from '@/bag/itemInfoOtherPrefab';
import { showItemPicture } from '@/bag/itemPicture';
import type { itemUse } from '@/bag/itemUse';
import type { rechargeGiftBuy } from '@/economy/recharge/rechargeGiftBuy';
import { offersLeft } from './rechargeRedHelper';

const GIFT_COLOR = hex('#fe8f32');
const GIFT_FRAME = '$bundleRes/public/preload/common_frame/item_5';

/** A way to get more of something: an item to use, given by its id, or a gift to buy. */
@component('itemInfoBuyItem')
export class itemInfoBuyItem extends DizaView<number | Gift, number> {
  protected show(data: number | Gift): void {
    const { _itemIconPrefab, _imgBuyColor, _ReminderBadge, _imgLock } = this.$ui;
    const isItem = typeof data === 'number';
    _itemIconPrefab.active = isItem;
    _imgBuyColor.active = !isItem;
    _ReminderBadge.active = _imgLock.active = false;
    if (isItem) this.showItem(data);
    else this.showGift(data);
  }

  private showItem(id: number): void {
    const { Bag } = Invoke;
    this.$ui._itemIconPrefab.$itemIconPrefab.setData({ id });
    this.$ui._labPrice.$i18nLabel.init('1_carrier_10020');
    this.write(Bag.GetNameById(id), hex(Bag.GetColorValueById(id, true)), Bag.getPropertyCount(id));
  }

  private showGift(gift: Gift): void {
    const { _imgBuyColor, _imgBuy, _labBuyNum, _labPrice } = this.$ui;
    Invoke.Loader.loadSpriteFrame(GIFT_FRAME, _imgBuyColor.$Sprite);
    const [reward] = Invoke.Bag.getRewardsByDropGroupId(gift.drop);
    if (reward) showItemPicture(_imgBuy.$Sprite, reward.id);
    _labBuyNum.$Label.string = reward ? CoinTool.overLength(reward.num) : '';
    const left = offersLeft(gift);
    if (left > 0) _labPrice.$i18nLabel.init('3_commonMoney', [giftPrice(gift) / 100]);
    else _labPrice.$i18nLabel.init('1_activity_100006');
    this.write(gift.info, GIFT_COLOR, left);
  }

  private write(name: string, color: Color, left: number): void {
    const { _labName, _labLimit } = this.$ui;
    _labName.$i18nLabel.init(name);
    _labName.$Label.color = color;
    _labLimit.$i18nLabel.init('3_rechargeGift2', [left]);
  }

  _onTouchEnd(): void {
    const { data } = this;
    if (typeof data === 'number') {
      if (Invoke.Bag.GetUseTypeById(data) !== UseType.use) return;
      const record = Invoke.propertyData.getDataByIdAlias(data);
      const wanted = this.other!;
      if (record) openScreen<itemUse>('mainScene/prefabs/bagPrefab/itemUse', 'Canvas', { ...record, wanted });
      else itemInfoOtherPrefab.show({ id: data });
    } else if (data && offersLeft(data) > 0) {
      openScreen<rechargeGiftBuy>(
        'mainScene/prefabs/rechargePrefab/rechargeGift/rechargeGiftBuy',
        'Canvas',
        giftOffer(data),
      );
    }
  }
}

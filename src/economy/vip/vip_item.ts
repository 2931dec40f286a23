import { getItems } from '@/bag/getItems';
import { explained } from '@/bag/ItemAmount';
import { Invoke } from '@/core/services';
import { component } from '@/engine';
import { ask } from '@/net/ask';
import '@/bag/itemIconPrefab';
import { itemInfoPrefab } from '@/bag/itemInfoPrefab';
import { showItemPicture } from '@/bag/itemPicture';
import '@/player/Reminder';
import { ReminderProfessionType as Red } from '@/player/ReminderProfessionType';
import { TooltipText } from '@/ui/overlays/TooltipText';
import { ScreenView } from '@/ui/screens/Screen';
import { isPackBought, packCost } from './vipHelper';

/** The pack of a VIP level, by its id. */
@component('vip_item')
export class vip_item extends ScreenView<number> {
  protected show(packId: number): void {
    const { limit_vip, origin_price, drop } = Invoke.Config.getRowInfo('vipPack', 'id', packId)!;
    const { vip } = Invoke.userData.getVip();
    const { _bought, _buy, _locked, _btnBuy, _labLevel, _labOrigin, _labNeeds, _labNow, _imgOrigin, _items } = this.$ui;
    _bought.active = isPackBought(packId);
    _buy.active = !_bought.active && vip >= limit_vip;
    _locked.active = !_bought.active && vip < limit_vip;
    _labLevel.$Label.string = `VIP ${limit_vip}`;
    _labNeeds.$i18nLabel.init('2_10023', [limit_vip]);
    _labNow.$i18nLabel.init('2_10024', [vip]);
    _labOrigin.$Label.string = `${origin_price[0].num}`;
    showItemPicture(_imgOrigin.$Sprite, origin_price[0].id, true);
    _btnBuy.$Reminder.refreshReminder(Red.vipReceive, packId);
    this.showPrice(packId);
    const items = Invoke.Bag.getRewardsByDropGroupId(drop);
    _items.$ScrollViewE.setScrollviewDatas(explained(items));
  }

  private showPrice(packId: number): void {
    const { id, num } = packCost(packId);
    const { _imgPrice, _labPrice } = this.$ui;
    _imgPrice.active = num > 0;
    showItemPicture(_imgPrice.$Sprite, id, true);
    if (num > 0) _labPrice.$i18nLabel.string = `${num}`;
    else _labPrice.$i18nLabel.init('4_guild104');
  }

  _onBtnBuyTouchEnd(): void {
    const packId = this.data!;
    if (itemInfoPrefab.checkCountShow([packCost(packId)])) {
      TooltipText.i18nShow('4_wish23');
      return;
    }
    const drop = Invoke.Config.getRowAttr('vipPack', 'id', packId, 'drop') ?? 0;
    const getItemList = Invoke.Bag.getRewardsByDropGroupId(drop);
    ask('game.currencyHandler.vipReceive', { id: packId }, () => {
      getItems.show({ getItemList });
      this.updateUI();
    });
  }
}

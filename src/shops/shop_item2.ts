import { EventKeyEnum } from '@/core/EventKeyEnum';
import { Invoke } from '@/core/services';
import { component } from '@/engine';
import '@/player/Reminder';
import { ReminderProfessionType as Red } from '@/player/ReminderProfessionType';
import { ShopTabCell } from './ShopTabCell';
import { shopPrefab } from './shopPrefab';

/** One of the shops behind a main tab, by its id. */
@component('shop_item2')
export class shop_item2 extends ShopTabCell<number> {
  protected show(shopId: number): void {
    super.show(shopId);
    const { _labOn, _labOff, _red } = this.$ui;
    const title = Invoke.Config.getRowAttr('comShopConfig', 'id', shopId, 'title') ?? '';
    _labOn.$i18nLabel.string = _labOff.$i18nLabel.string = title;
    _red.$Reminder.refreshReminder([Red.shopFreeFlushRed, Red.shopFreeRed], [shopId]);
  }

  protected isChosen(shopId: number): boolean {
    return shopId === shopPrefab.curShopId;
  }

  protected choose(shopId: number): void {
    shopPrefab.curShopId = shopId;
    Invoke.Event.emit(EventKeyEnum.shopSwitchSubTab);
  }
}

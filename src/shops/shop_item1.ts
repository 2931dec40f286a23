import { EventKeyEnum } from '@/core/EventKeyEnum';
import { Invoke } from '@/core/services';
import { component, hex } from '@/engine';
import '@/player/Reminder';
import { ReminderProfessionType as Red } from '@/player/ReminderProfessionType';
import { ShopTabCell } from './ShopTabCell';
import { shopPrefab } from './shopPrefab';
import type { ShopTab } from './shopTabs';

const CHOSEN = hex('#FFFFFF');
const OTHER = hex('#545C65');

/** A main tab of the shop screen. */
@component('shop_item1')
export class shop_item1 extends ShopTabCell<ShopTab> {
  protected show(tab: ShopTab): void {
    super.show(tab);
    const { _icon, _labOn, _labOff, _red } = this.$ui;
    _labOn.$i18nLabel.string = _labOff.$i18nLabel.string = tab.name;
    Invoke.Loader.loadSpriteFrame(`mainScene/img/shopPrefab/shop_tab_${tab.id}`, _icon.$Sprite);
    _icon.$Sprite.color = this.isChosen(tab) ? CHOSEN : OTHER;
    _red.$Reminder.refreshReminder([Red.shopFreeRed, Red.shopFreeFlushRed], tab.group);
  }

  protected isChosen({ id }: ShopTab): boolean {
    return id === shopPrefab.curMainId;
  }

  protected choose({ id }: ShopTab): void {
    shopPrefab.curMainId = id;
    Invoke.Event.emit(EventKeyEnum.shopSwitchMainTab);
  }
}

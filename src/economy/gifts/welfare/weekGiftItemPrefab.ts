import { getItems } from '@/bag/getItems';
import { explained } from '@/bag/ItemAmount';
import { EventKeyEnum } from '@/core/EventKeyEnum';
import { Invoke } from '@/core/services';
import { component } from '@/engine';
import '@/bag/itemIconPrefab';
import { ReminderProfessionType as Red } from '@/player/ReminderProfessionType';
import { ReminderProxy } from '@/player/ReminderProxy';
import { DizaView } from '@/ui/screens/DizaView';
import { WEEKEND, type WeekendGiftRow, welfarePrefabHelper } from './welfarePrefabHelper';

const TITLES = ['11_activity35', '11_activity36', '11_activity37'];
const DAYS = ['11_activity160', '11_activity161', '11_activity162'];

/** The gift of a day of the weekend. */
@component('weekGiftItemPrefab')
export class weekGiftItemPrefab extends DizaView<WeekendGiftRow> {
  start(): void {
    Invoke.Event.on(EventKeyEnum.change_userData, this.updateUI, this);
    super.start();
  }

  protected show(row: WeekendGiftRow): void {
    const { _title, _labDay, _items, _btnReceive, _giftMask, _gou } = this.$ui;
    const place = Math.min(this.index, DAYS.length - 1);
    const isToday = welfarePrefabHelper.getWeekday() === WEEKEND[place];
    const isClaimed = isToday && welfarePrefabHelper.isWeekendClaimed(row);
    _title.$i18nLabel.init(TITLES[place]);
    _labDay.$i18nLabel.init(isClaimed ? '2_10074' : DAYS[place]);
    _items.$ScrollViewE.setScrollviewDatas(explained(row.reward_item));
    _btnReceive.active = isToday && !isClaimed;
    _giftMask.active = !_btnReceive.active;
    _gou.active = isClaimed;
  }

  _onBtnReceiveTouchEnd(): void {
    welfarePrefabHelper.weekendGiftReceive({}, ({ result }) => {
      getItems.show({ getItemList: result?.rewardArr });
      this.updateUI();
      ReminderProxy.changeValue(Red.WeekendGift);
    });
  }
}

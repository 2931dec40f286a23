import { component } from '@/engine';
import { claim } from '@/timed/claim';
import '@/bag/itemIconPrefab';
import { DizaView } from '@/ui/screens/DizaView';
import type { WeekGiftDay } from './weekGiftHelper';

/** A day of such a card; a touch claims all days that are due. The list adds the activity's id. */
@component('soOpenWeekGiftItemPrefab')
export class soOpenWeekGiftItemPrefab extends DizaView<WeekGiftDay, number> {
  protected show({ id, reward, isAchieve, isReceived }: WeekGiftDay): void {
    const { _labDay, _itemIconPrefab, _getBg, _btnGet } = this.$ui;
    _labDay.$i18nLabel.init('8_royalSupply_1', [id]);
    _itemIconPrefab.$itemIconPrefab.setData({ ...reward[0], isClickShowInfo: true });
    _getBg.active = isReceived;
    _btnGet.active = isAchieve;
  }

  _onBtnGetTouchEnd(): void {
    claim(this.other!, {});
  }
}

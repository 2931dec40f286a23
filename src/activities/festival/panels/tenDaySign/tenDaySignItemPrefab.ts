/*
 * Draws one day of the sign-in from a row of `getDays` and sends its claim. A claimed day gets the
 * mask, a day that is due gets the button.
 */
import { component } from '@/engine';
import { claim } from '@/timed/claim';
import '@/bag/itemIconPrefab';
import { DizaView } from '@/ui/screens/DizaView';
import type { SignInDay } from './tenDaySignHelper';

/** A day of the sign-in. The list adds the activity's id. */
@component('tenDaySignItemPrefab')
export class tenDaySignItemPrefab extends DizaView<SignInDay, number> {
  protected show({ day, reward, isAchieve, isReceived }: SignInDay): void {
    const { _day, _itemIconPrefab, _mask, _getBtn } = this.$ui;
    _day.$i18nLabel.init('2_halfMoonGift_1', [day]);
    _itemIconPrefab.$itemIconPrefab.setData({ ...reward[0], isClickShowInfo: true });
    _mask.active = isReceived;
    _getBtn.active = isAchieve;
  }

  _onGetBtnTouchEnd(): void {
    // `task: 0` asks for the day's own reward; the panel sends 1 for the task.
    claim(this.other!, { day: this.data!.day, task: 0 });
  }
}

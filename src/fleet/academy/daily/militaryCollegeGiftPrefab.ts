import { getItems } from '@/bag/getItems';
import { isComponentValid } from '@/core/GameDecorator';
import { Invoke } from '@/core/services';
import { DAY } from '@/core/TimeTool';
import { component } from '@/engine';
import { ReminderProfessionType as Red } from '@/player/ReminderProfessionType';
import { ReminderProxy } from '@/player/ReminderProxy';
import { Popup } from '@/ui/screens/Popup';
import { academy, hasPrivilege } from '../academyRecord';
import { militaryCollegeHelper } from '../militaryCollegeHelper';
import './militaryCollegeGiftTitlePrefab';

/** The academy's privilege: what it brings, and its reward of the day. */
@component('militaryCollegeGiftPrefab')
export class militaryCollegeGiftPrefab extends Popup {
  start(): void {
    // Numbered for the player: the ids have gaps.
    const lines = Invoke.Config.getRowInfos('militaryCollegeRight').map(({ desc }, i) => ({ id: i + 1, desc }));
    this.$ui._scrollview.$ScrollViewE.initScrollview(lines, 'militaryCollegeGiftTitlePrefab');
    this.updateUI();
  }

  @isComponentValid()
  protected updateUI(): void {
    const { _txt_time, _btnGet, _received } = this.$ui;
    const { collegeGiftTime = 0, collegeGiftDayReceive = false } = academy();
    const isActive = hasPrivilege();
    const days = Math.ceil((collegeGiftTime - Invoke.userData.getServerTime()) / DAY);
    if (isActive) _txt_time.$i18nLabel.init('academy_giftLeft', [days]);
    else _txt_time.$i18nLabel.init('academy_giftNone');
    _btnGet.active = isActive && !collegeGiftDayReceive;
    _received.active = isActive && collegeGiftDayReceive;
  }

  _onBtnGetTouchEnd(): void {
    militaryCollegeHelper.receiveCollegeDayReward({}, ({ result }) => {
      getItems.show({ getItemList: result?.rewardArr });
      ReminderProxy.changeValue(Red.MILITARYCOLLEGESTUDYDAYILYSPECIAL);
      this.updateUI();
    });
  }
}

/*
 * Shows the first hall's reward of the day and claims it. The helper's record decides between
 * three states: already claimed, ready to claim, or no floor won yet. A successful claim shows the
 * items and closes the popup.
 */
import { getItems } from '@/bag/getItems';
import { explained } from '@/bag/ItemAmount';
import { isComponentValid } from '@/core/GameDecorator';
import { component } from '@/engine';
import '@/bag/itemIconPrefab';
import { Popup } from '@/ui/screens/Popup';
import { FIRST_HALL, pvePhantomHallHelper as hall } from './pvePhantomHallHelper';

/** What the floors that were won bring today. */
@component('pvePhantomHallDayReward')
export class pvePhantomHallDayReward extends Popup {
  start(): void {
    this.updateUI();
  }

  protected updateUI(): void {
    const isClaimed = hall.isReceiveDayReward(FIRST_HALL);
    const floor = isClaimed ? hall.getPassed(FIRST_HALL) : hall.getDayRewardFloor(FIRST_HALL);
    const { _labFloor, _claimed, _rewards, _btnReceive } = this.$ui;
    // Floor 0 means that nothing was won yet, so the label names floor 1 as the goal and the
    // button stays hidden.
    if (floor > 0) _labFloor.$i18nLabel.init(isClaimed ? '13_pvePhantomHall12' : '13_pvePhantomHall13', [floor]);
    // It takes a first victory.
    else _labFloor.$i18nLabel.init('13_pvePhantomHall22', [1]);
    _claimed.active = isClaimed;
    _btnReceive.active = !isClaimed && floor > 0;
    _rewards.$ScrollViewE.initScrollview(explained(hall.getFloor(FIRST_HALL, floor)?.reward ?? []), 'itemIconPrefab');
  }

  _onBtnReceiveTouchEnd(): void {
    // Checked again at the tap: with nothing to claim, the popup just closes and no request is
    // sent.
    if (hall.getDayRewardFloor(FIRST_HALL) === 0 || hall.isReceiveDayReward(FIRST_HALL)) this.node.destroy();
    else {
      hall.receiveDayReward({ pveType: FIRST_HALL }, (getItemList) => {
        getItems.show({ getItemList, i18nTitleString: '3_pveVirtualDrill13' });
        this.close();
      });
    }
  }

  /**
   * Called from the answer, by which time the player may already have closed the popup.
   */
  @isComponentValid()
  private close(): void {
    this.node.destroy();
  }
}

import { getItems } from '@/bag/getItems';
import type { ItemAmount } from '@/bag/ItemAmount';
import { EventKeyEnum } from '@/core/EventKeyEnum';
import { Invoke } from '@/core/services';
import { component } from '@/engine';
import '@/bag/itemIconPrefab';
import { ReminderProfessionType as Red } from '@/player/ReminderProfessionType';
import { ReminderProxy } from '@/player/ReminderProxy';
import { DizaView } from '@/ui/screens/DizaView';
import { claimedPoints, handbookHelper } from './handbookHelper';

export interface PointReward {
  id: number;
  lev_exp: number;
  /** The points of the reward before. */
  lastLev_exp: number;
  reward: ItemAmount;
}

/** A reward for the points of the collection, with the way to it; one claim brings all that are due. */
@component('handbookCollectItemPrefab')
export class handbookCollectItemPrefab extends DizaView<PointReward, number> {
  protected show({ id, lev_exp, lastLev_exp, reward }: PointReward): void {
    const points = this.other ?? 0;
    const { _itemIconPrefab, _imgMask, _getBtn, _point, _progressBar } = this.$ui;
    _itemIconPrefab.$itemIconPrefab.setData({ ...reward, isClickShowInfo: true });
    _point.$Label.string = `${lev_exp}`;
    _progressBar.$ProgressBar.progress = Math.min(1, Math.max(0, (points - lastLev_exp) / (lev_exp - lastLev_exp)));
    const isClaimed = claimedPoints().includes(id);
    _imgMask.active = points >= lev_exp && isClaimed;
    _getBtn.active = points >= lev_exp && !isClaimed;
  }

  _onGetBtnTouchEnd(): void {
    handbookHelper.receiveReward((getItemList) => {
      getItems.show({ getItemList });
      Invoke.Event.emit(EventKeyEnum.HANDBOOK_REWARD);
      ReminderProxy.changeValue(Red.HANDBOOKPREFABALLNEWHERO);
    });
  }
}

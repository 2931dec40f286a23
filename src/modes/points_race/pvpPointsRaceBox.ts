import { getItems } from '@/bag/getItems';
import type { ItemAmount } from '@/bag/ItemAmount';
import { EventKeyEnum } from '@/core/EventKeyEnum';
import { Invoke } from '@/core/services';
import { component } from '@/engine';
import '@/bag/itemIconPrefab';
import { DizaView } from '@/ui/screens/DizaView';
import { pvpPointsRaceHelper } from './pvpPointsRaceHelper';

/** A box for so many challenges of the season. */
@component('pvpPointsRaceBox')
export class pvpPointsRaceBox extends DizaView<{ count: number; reward: ItemAmount[] }> {
  protected show({ count, reward }: { count: number; reward: ItemAmount[] }): void {
    const { $ui } = this;
    const { quarterChallengeCount = 0, receiveGiftArr = [] } = pvpPointsRaceHelper.getSeason();
    const isClaimed = receiveGiftArr.includes(count);
    const isReached = isClaimed || quarterChallengeCount >= count;
    $ui._labActive_0.$Label.string = $ui._labActive_1.$Label.string = String(count);
    $ui._imgComplete_0.active = !isReached;
    $ui._imgComplete_1.active = isReached;
    $ui._img_tick.active = isClaimed;
    $ui._hurt2.active = $ui._red.active = isReached && !isClaimed;
    // The icon covers most of the box: it would explain itself instead of being claimed.
    const isClickShowInfo = !$ui._hurt2.active;
    if (reward[0]) $ui._itemIconPrefab.$itemIconPrefab.setData({ ...reward[0], isClickShowInfo });
  }

  /** All that can be claimed comes at once. */
  _onHurt2TouchEnd(): void {
    if (this.$ui._img_tick.active) return;
    pvpPointsRaceHelper.receiveGiftArr((getItemList) => {
      getItems.show({ getItemList, i18nTitleString: '3_pvpPointsRace15' });
      Invoke.Event.emit(EventKeyEnum.pvePointsRace_update_boxList);
    });
  }
}

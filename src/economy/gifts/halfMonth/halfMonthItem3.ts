import type { ItemAmount } from '@/bag/ItemAmount';
import { EventKeyEnum } from '@/core/EventKeyEnum';
import { Invoke } from '@/core/services';
import { component } from '@/engine';
import '@/bag/itemIconPrefab';
import { itemInfoPrefab } from '@/bag/itemInfoPrefab';
import { DizaView } from '@/ui/screens/DizaView';
import { openScreen } from '@/ui/screens/openScreen';
import type { PackInfo } from './HalfMonthDay';
import { DayMode, halfMonthGiftHelper, type Pack } from './halfMonthGiftHelper';
import type { halfMonthSelectReward } from './halfMonthSelectReward';

declare module '@/core/EventManager' {
  interface EventArgs {
    [EventKeyEnum.HalfMonthGift_receive]: [gift: { pack: Pack; id: number; index: number }];
  }
}

const CHOOSER = 'mainScene/prefabs/ActivityPrefab/halfMonthGift/halfMonthSelectReward';

/** One of the items that a day lets the player choose from. */
@component('halfMonthItem3')
export class halfMonthItem3 extends DizaView<ItemAmount, PackInfo & { id: number; isDue: boolean }> {
  protected show(item: ItemAmount): void {
    const { pack, mode, id, isDue } = this.other!;
    const taken = mode === DayMode.live ? halfMonthGiftHelper.getExchangeMap(pack)[id] : undefined;
    this.$ui._itemIconPrefab.$itemIconPrefab.setData(item);
    this.$ui._dark.active = taken !== undefined && Number(taken) !== this.index;
    this.$ui._red.active = isDue;
  }

  _onTouchEnd(): void {
    const { pack, mode, id } = this.other!;
    if (mode === DayMode.preview || !halfMonthGiftHelper.isClaimable(pack, id)) {
      itemInfoPrefab.show({ id: this.data!.id, idAlias: '' });
      return;
    }
    openScreen<halfMonthSelectReward>(CHOOSER, 'Canvas', this.datas, id, this.index, (index: number) =>
      Invoke.Event.emit(EventKeyEnum.HalfMonthGift_receive, { pack, id, index }),
    );
  }
}

import { getItems } from '@/bag/getItems';
import { explained, type ItemAmount } from '@/bag/ItemAmount';
import { Invoke } from '@/core/services';
import { component } from '@/engine';
import { DizaView } from '@/ui/screens/DizaView';
import { reinforceBuildHelper } from './reinforceBuildHelper';

interface Boxes {
  /** A box was claimed. */
  cbUpdateList(): void;
  /** One that can't be was tapped. */
  cbClick(index: number): void;
}

/** The boxes have pictures of their own, as far as there are any. */
const PICTURES = 4;

/** A box that a number of draws opens. */
@component('reinforceBuildReward')
export class reinforceBuildReward extends DizaView<{ needed_times: number; reward: readonly ItemAmount[] }, Boxes> {
  private get isOpen(): boolean {
    const { needed_times } = this.data!;
    return reinforceBuildHelper.getBuildTimes() >= needed_times && !reinforceBuildHelper.isGetReward(needed_times);
  }

  protected show({ needed_times }: { needed_times: number }): void {
    const { _img_tick, _spineBox, _red, _lab, _imgBox } = this.$ui;
    _img_tick.active = reinforceBuildHelper.isGetReward(needed_times);
    _spineBox.active = _red.active = this.isOpen;
    if (this.isOpen) _spineBox.$Skeleton.setAnimation(0, 'run', true);
    _lab.$Label.string = String(needed_times);
    const picture = `item_1006${this.index < PICTURES ? this.index + 1 : 1}`;
    Invoke.Loader.loadSpriteFrame(`$bundleRes/public/itemIcon/${picture}`, _imgBox.$Sprite);
  }

  _onTouchEnd(): void {
    if (!this.isOpen) {
      this.other?.cbClick(this.index);
      return;
    }
    reinforceBuildHelper.receiveDrawPointReward(({ rewardArr }) => {
      getItems.show({ getItemList: explained(rewardArr ?? []) });
      if (this.isValid) this.other?.cbUpdateList();
    });
  }
}

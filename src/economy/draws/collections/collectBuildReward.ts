import { getItems } from '@/bag/getItems';
import { component } from '@/engine';
import '@/bag/itemIconPrefab';
import { rewardReview } from '@/bag/rewardReview';
import { DizaView } from '@/ui/screens/DizaView';
import { type CountReward, collectBuildHelper } from './collectBuildHelper';

/** What a number of draws brings; a tap claims it, or tells what it is. */
@component('collectBuildReward')
export class collectBuildReward extends DizaView<CountReward> {
  private get isReady(): boolean {
    const { num } = this.data!;
    return collectBuildHelper.getBuildTimes() >= num && !collectBuildHelper.isGetReward(num);
  }

  protected show({ num, reward: [first] }: CountReward): void {
    const { _itemIconPrefab, _labNum, _gou, _red, _light } = this.$ui;
    if (first) _itemIconPrefab.$itemIconPrefab.setData({ ...first });
    _labNum.$Label.string = `${num}`;
    _gou.active = collectBuildHelper.isGetReward(num);
    _red.active = _light.active = this.isReady;
  }

  _onTouchEnd(): void {
    const { reward } = this.data!;
    if (this.isReady)
      collectBuildHelper.receiveNumReward(({ result }) => getItems.show({ getItemList: result?.rewardArr }));
    else rewardReview.show({ rewards: reward, strTitle: 'collect_countReward', bNotBtn: true });
  }
}

import { Invoke } from '@/core/services';
import { component } from '@/engine';
import { DizaView } from '@/ui/screens/DizaView';
import { explained, type ItemAmount } from './ItemAmount';
import './itemInfo';
import type { ItemInfoRequest } from './itemInfoPrefab';

/** Explains an item that can be used: what it is, and what it gives. */
@component('itemUserPreview')
export class itemUserPreview extends DizaView<ItemInfoRequest> {
  protected show(request: ItemInfoRequest): void {
    const { _itemInfo, _labGives, _gives } = this.$ui;
    const { isChoice, rewards } = this.contentsOf(request.id);
    _itemInfo.$itemInfo.setData(request);
    _labGives.$i18nLabel.init(isChoice ? 'itemInfo_choice' : 'itemInfo_gives');
    _gives.$ScrollViewE.initScrollview(explained(rewards), 'itemIconPrefab');
  }

  protected contentsOf(id: number): { isChoice: boolean; rewards: ItemAmount[] } {
    const { type, drop = [] } = Invoke.Config.getRowInfo('itemUse', 'id', id) ?? {};
    return { isChoice: type === 2, rewards: drop.flatMap((group) => Invoke.Bag.getRewardsByDropGroupId(group)) };
  }

  _onMaskTouchEnd(): void {
    this.node.destroy();
  }
}

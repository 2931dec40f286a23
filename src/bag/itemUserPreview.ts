import type { TextParams } from '@/core/i18nLabel';
import { Invoke } from '@/core/services';
import { component } from '@/engine';
import { DizaView } from '@/ui/screens/DizaView';
import { explained, type ItemAmount } from './ItemAmount';
import './itemInfo';
import type { ItemInfoRequest } from './itemInfoPrefab';

export interface Contents {
  /** The text key above them. */
  title: string;
  titleParams?: TextParams;
  rewards: ItemAmount[];
}

/** Explains an item that can be used: what it is, and what it gives. */
@component('itemUserPreview')
export class itemUserPreview extends DizaView<ItemInfoRequest> {
  protected show(request: ItemInfoRequest): void {
    const { _itemInfo, _labGives, _gives } = this.$ui;
    const { title, titleParams, rewards } = this.contentsOf(request.id);
    _itemInfo.$itemInfo.setData(request);
    _labGives.$i18nLabel.init(title, titleParams);
    _gives.$ScrollViewE.initScrollview(explained(rewards), 'itemIconPrefab');
  }

  protected contentsOf(id: number): Contents {
    const { type, drop = [] } = Invoke.Config.getRowInfo('itemUse', 'id', id) ?? {};
    const rewards = drop.flatMap((group) => Invoke.Bag.getRewardsByDropGroupId(group));
    return { title: type === 2 ? 'itemInfo_choice' : 'itemInfo_gives', rewards };
  }

  _onMaskTouchEnd(): void {
    this.node.destroy();
  }
}

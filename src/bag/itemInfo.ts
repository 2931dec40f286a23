import './BagManager';
import { followCounts } from '@/core/followCounts';
import { Invoke } from '@/core/services';
import { component } from '@/engine';
import { DizaView } from '@/ui/screens/DizaView';
import { countOwned } from './countOwned';
import { showItemCount, showItemHead } from './itemHead';
import './itemInfoJumpItem';
import type { ItemInfoRequest } from './itemInfoPrefab';
import { waysTo } from './waysTo';

declare module '@/engine/core/node' {
  interface Node {
    readonly $itemInfo: itemInfo;
  }
}

const TYPE_NAMES: Record<number, string> = {
  1: '3_10011',
  2: '3_10012',
  3: '3_10013',
  4: '3_10012',
  5: '3_10015',
  6: '3_10016',
  7: '3_10017',
  8: '2_10325',
  10: '3_10020',
};

/** All about an item: what it is, how many the player has, and where to get more. The kit has it as `ItemInfo`. */
@component('itemInfo')
export class itemInfo extends DizaView<ItemInfoRequest> {
  protected show({ id, idAlias }: ItemInfoRequest): void {
    const { _labDesc, _ways, _scrollview } = this.$ui;
    const { itemType = 0, text = '' } = Invoke.Config.getRowInfo('item', 'id', id) ?? {};
    showItemHead(this.$ui, { id, idAlias }, TYPE_NAMES[itemType]);
    _labDesc.$i18nLabel.init(text);
    followCounts(this.node, () => showItemCount(this.$ui, id, countOwned(id, idAlias)));
    const ways = waysTo(id);
    _ways.active = ways.length > 0;
    _scrollview.$ScrollViewE.setScrollviewDatas(ways, { itemId: id });
    _scrollview.$ScrollViewE.refreshScrollview();
  }
}

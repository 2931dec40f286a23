import './BagManager';
import { Invoke } from '@/core/services';
import { component } from '@/engine';
import { CountView } from './CountView';
import './itemIconPrefab';
import './itemInfoJumpItem';
import type { ItemInfoRequest } from './itemInfoPrefab';
import { showItemBanner } from './itemPicture';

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
export class itemInfo extends CountView<ItemInfoRequest> {
  start(): void {
    this.$ui._scrollview.$ScrollViewE.initScrollview([], 'itemInfoJumpItem');
    super.start();
  }

  protected show({ id, idAlias }: ItemInfoRequest): void {
    const { Bag, Config } = Invoke;
    const { _imgBg, _itemIconPrefab, _labName, _labType, _labDesc, _ways, _scrollview } = this.$ui;
    const { itemType = 0, obtain = [] } = Config.getRowInfo('item', 'id', id) ?? {};
    showItemBanner(_imgBg.$Sprite, id);
    _itemIconPrefab.$itemIconPrefab.setItemId(id, idAlias);
    _labName.$i18nLabel.init(Bag.GetNameById(id));
    Bag.setQualityColor(_labName, id);
    _labType.$i18nLabel.init(TYPE_NAMES[itemType] ?? '');
    _labDesc.$i18nLabel.init(Bag.GetItemText(id) ?? '');
    this.countChanged();
    _ways.active = obtain.length > 0;
    _scrollview.$ScrollViewE.setScrollviewDatas(obtain, { itemId: id });
    _scrollview.$ScrollViewE.refreshScrollview();
  }

  protected countChanged(): void {
    const { id, idAlias } = this.data!;
    const limit = Invoke.Config.getRowAttr('item', 'id', id, 'maxLimit') ?? 0;
    this.$ui._labCount.$Label.string = `${Invoke.Bag.getItemCount(id, idAlias)}`;
    this.$ui._labLimit.$Label.string = limit > 0 ? `(${limit})` : '';
  }
}

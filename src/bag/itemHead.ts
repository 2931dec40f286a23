import './BagManager';
import { Invoke } from '@/core/services';
import type { Node } from '@/engine';
import './itemIconPrefab';
import type { ItemInfoRequest } from './itemInfoPrefab';
import { showItemBanner } from './itemPicture';

type Nodes = Readonly<Record<string, Node>>;

/** Shows in a pop-up's `ItemHead` what an item is; `type` is the text key of its kind. */
export function showItemHead($ui: Nodes, { id, idAlias }: ItemInfoRequest, type = ''): void {
  const { _imgBg, _itemIconPrefab, _labName, _labType } = $ui;
  showItemBanner(_imgBg.$Sprite, id);
  _itemIconPrefab.$itemIconPrefab.setItemId(id, idAlias);
  _labName.$i18nLabel.init(Invoke.Bag.GetNameById(id));
  Invoke.Bag.setQualityColor(_labName, id);
  _labType.$i18nLabel.init(type);
}

/** With the most that the player can have of it, if there is a limit. */
export function showItemCount($ui: Nodes, id: number, count: number): void {
  const limit = Invoke.Config.getRowAttr('item', 'id', id, 'maxLimit') ?? 0;
  $ui._labCount.$Label.string = `${count}`;
  $ui._labLimit.$Label.string = limit > 0 ? `(${limit})` : '';
}

import { Invoke } from '@/core/services';
import type { Sprite } from '@/engine';
import type { ItemId } from './BagManager';

/** Shows an item's picture; the small one is made for counters and costs. */
export function showItemPicture(sprite: Sprite, id: ItemId, isSmall = false): void {
  const name = Invoke.Config.getRowAttr('item', 'id', id, 'img');
  if (name) Invoke.Loader.loadSpriteFrame(`$bundleRes/public/itemIcon${isSmall ? 'Min' : ''}/${name}`, sprite);
}

/** Shows the ground in the colour of the item's quality on which it is explained. */
export function showItemBanner(sprite: Sprite, id: ItemId): void {
  const quality = Invoke.Bag.GetColorById(id);
  if (quality) Invoke.Loader.loadSpriteFrame(`$bundleRes/public/itemInfoColorBg/${quality}`, sprite);
}

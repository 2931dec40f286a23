import { Invoke } from '@/core/services';
import type { Node } from '@/engine';

/** The small picture of an item. */
export function showCoin(icon: Node, id: number): void {
  const picture = Invoke.Config.getRowAttr('item', 'id', id, 'img');
  if (picture) Invoke.Loader.loadSpriteFrame(`$bundleRes/public/itemIconMin/${picture}`, icon.$Sprite);
}

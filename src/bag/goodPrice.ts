import { CoinTool } from '@/core/CoinTool';
import type { Node } from '@/engine';
import type { ItemAmount } from './ItemAmount';
import { showItemPicture } from './itemPicture';

/** How far the item's picture moves the amount to the right. */
const ASIDE = 12;

/** What a good costs, beside the picture of the item that it takes; nothing is said to be free. */
export function showGoodPrice(label: Node, picture: Node, price: ItemAmount | undefined): void {
  const isFree = !price?.num;
  picture.active = !isFree;
  label.x = isFree ? 0 : ASIDE;
  if (isFree) {
    label.$i18nLabel.init('4_guild104');
    return;
  }
  showItemPicture(picture.$Sprite, price.id, true);
  label.$i18nLabel.string = CoinTool.overLength(price.num);
}

import type { ItemAmount } from '@/bag/ItemAmount';
import { showItemPicture } from '@/bag/itemPicture';
import { CoinTool } from '@/core/CoinTool';
import type { Node } from '@/engine';

/** What a good costs, on the kit's `ExchangeCard`; nothing is said to be free. */
export function showGoodPrice(ui: Record<string, Node>, cost: ItemAmount | undefined): void {
  const { _imgPriceIcon, _labPrice } = ui as Record<'_imgPriceIcon' | '_labPrice', Node>;
  _imgPriceIcon.active = Boolean(cost?.num);
  if (cost?.num) {
    showItemPicture(_imgPriceIcon.$Sprite, cost.id, true);
    _labPrice.$i18nLabel.string = CoinTool.overLength(cost.num);
  } else _labPrice.$i18nLabel.init('4_guild104');
}

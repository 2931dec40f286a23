import { CoinTool } from '@/core/CoinTool';
import { Invoke } from '@/core/services';
import { type Color, hex, type Node } from '@/engine';
import { explainOnTap } from './explainOnTap';
import type { ItemAmount } from './ItemAmount';
import { showItemPicture } from './itemPicture';
import '@/ui/list/ScrollViewE';

const ENOUGH = hex('#b9df1b');
const SHORT = hex('#ff3131');

/**
 * Fills a strip with a price: "owned/needed" beside each item, which a tap explains. The kit has the strip as
 * `AmountStrip`.
 */
export function showPrice(strip: Node, price: readonly ItemAmount[]): void {
  fill(strip, price, ({ id, num }) => {
    const owned = Invoke.Bag.getItemCount(id);
    return [`${CoinTool.carry(owned)}/${CoinTool.carry(num)}`, owned >= num ? ENOUGH : SHORT];
  });
}

/** The same for what the player gets. */
export function showGains(strip: Node, gains: readonly ItemAmount[]): void {
  fill(strip, gains, ({ num }) => [`+${num}`, ENOUGH]);
}

function fill(strip: Node, items: readonly ItemAmount[], inWords: (item: ItemAmount) => [string, Color]): void {
  strip.$ScrollViewE.setDefaultItemDatas(items, {
    cbUpdateUI({ node }, item) {
      const icon = node.getChildByName('icon')!;
      const { $Label } = node.getChildByName('num')!;
      const [text, color] = inWords(item);
      showItemPicture(icon.$Sprite, item.id, true);
      explainOnTap(icon, { id: item.id, idAlias: '' });
      // Sets the amount off from the icons on both sides.
      $Label.string = ` ${text}   `;
      $Label.color = color;
    },
  });
}

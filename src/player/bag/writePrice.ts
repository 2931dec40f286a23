import { CoinTool } from '@/core/CoinTool';
import { Invoke } from '@/core/services';
import type { Node } from '@/engine';
import './BagManager';
import type { ItemAmount } from './ItemAmount';

const ICONS = '$bundleRes/public/itemIconMin/';
const [ENOUGH, SHORT] = ['#ffffff', '#FF0000'];

/**
 * Writes a price into a rich text whose key has places for the item's icon, a colour, and "needed/owned". Says whether
 * the player has enough.
 */
export function writePrice(label: Node, key: string, { id, num }: ItemAmount, size = 30): boolean {
  const owned = Invoke.Bag.getPropertyCount(id);
  const picture = `${Invoke.Config.getRowAttr('item', 'id', id, 'img') ?? ''}`;
  const icon = `<img src="${picture}" width=${size} height=${size} align=center offset=0 click="item_info" param="${id}"/>`;
  const isEnough = owned >= num;
  label.$i18nLabel.init(key, [icon, isEnough ? ENOUGH! : SHORT!, `${CoinTool.carry(num)}/${CoinTool.carry(owned)}`]);
  Invoke.Loader.loadRichtextImageAtlas(label.$RichText, ICONS, [picture]);
  return isEnough;
}

import { CoinTool } from '@/core/CoinTool';
import { Invoke } from '@/core/services';
import { hex, type Node } from '@/engine';
import { explainOnTap } from './explainOnTap';
import type { ItemAmount } from './ItemAmount';
import { showItemPicture } from './itemPicture';

const ENOUGH = hex('#b9df1b');
const SHORT = hex('#ff3131');

/**
 * Shows what something costs: the item, explained by a tap, and "owned/needed" in the colour of enough or too little.
 * Says whether it is enough. The kit has the two nodes as `OwnedCost`.
 */
export function showOwnedCost(icon: Node, label: Node, { id, num }: ItemAmount): boolean {
  const owned = Invoke.Bag.getPropertyCount(id);
  showItemPicture(icon.$Sprite, id, true);
  explainOnTap(icon, { id, idAlias: '' });
  label.$Label.string = `${CoinTool.overLength(owned)}/${CoinTool.overLength(num)}`;
  label.$Label.color = owned >= num ? ENOUGH : SHORT;
  return owned >= num;
}

import { CoinTool } from '@/core/CoinTool';
import { followCounts } from '@/core/followCounts';
import { Invoke } from '@/core/services';
import { hex, type Node } from '@/engine';
import { explainOnTap } from './explainOnTap';
import type { ItemAmount } from './ItemAmount';
import { showItemPicture } from './itemPicture';

const ENOUGH = hex('#b9df1b');
const SHORT = hex('#ff3131');

/**
 * Shows what something costs: the item, explained by a tap, and "owned/needed" in the colour of enough or too little. The
 * kit has the two nodes as `OwnedCost`.
 */
export function showOwnedCost(icon: Node, label: Node, cost: ItemAmount): void {
  const { id } = cost;
  showItemPicture(icon.$Sprite, id, true);
  explainOnTap(icon, { id, idAlias: '' });
  let written: string | undefined;
  followCounts(label, () => {
    // By now it may say something else.
    if (written === undefined || label.$Label.string === written) written = writeOwned(label, cost);
  });
}

function writeOwned({ $Label }: Node, { id, num }: ItemAmount): string {
  const owned = Invoke.Bag.getPropertyCount(id);
  $Label.string = `${CoinTool.overLength(owned)}/${CoinTool.overLength(num)}`;
  $Label.color = owned >= num ? ENOUGH : SHORT;
  return $Label.string;
}

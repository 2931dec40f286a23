import { Invoke } from '@/core/services';
import type { ItemAmount } from '@/player/bag/ItemAmount';
import { asToastPrefab } from '@/ui/overlays/asToastPrefab';

/** Asks before a line of a pass is opened for an item. */
export function confirmCost({ id, num }: ItemAmount, confirmed: () => void): void {
  const picture = Invoke.Config.getRowAttr('item', 'id', id, 'img') ?? '';
  asToastPrefab.show('4_WARORDER15', [picture, `${num}`], { icon: [picture] }, confirmed);
}

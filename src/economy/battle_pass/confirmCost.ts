import type { ItemAmount } from '@/bag/ItemAmount';
import { Invoke } from '@/core/services';
import { asToastPrefab } from '@/player/asToastPrefab';

/** Asks before a line of a pass is opened for an item. */
export function confirmCost({ id, num }: ItemAmount, confirmed: () => void): void {
  const picture = Invoke.Config.getRowAttr('item', 'id', id, 'img') ?? '';
  asToastPrefab.show('4_WARORDER15', [picture, `${num}`], { icon: [picture] }, confirmed);
}

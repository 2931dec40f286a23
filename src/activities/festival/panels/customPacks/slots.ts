import type { Node } from '@/engine';
import '@/bag/itemIconPrefab';
import { nodes } from '@/ui/screens/nodes';
import type { Choices, CustomPack } from './newYearsHelper';

/** So many places a pack can have at most. */
export const SLOTS = 3;

/** Shows what was chosen for a pack; the kit has the places as `PackSlots`. */
export function showSlots($ui: Record<string, Node>, { slots, bought, limit }: CustomPack, choices: Choices): void {
  const icons = nodes($ui, '_chosen', SLOTS);
  const pluses = nodes($ui, '_plus', SLOTS);
  for (const [k, node] of nodes($ui, '_slot', SLOTS).entries()) {
    const item = slots[k]?.[choices[k] ?? -1];
    node.active = k < slots.length;
    icons[k].active = item !== undefined;
    pluses[k].active = item === undefined;
    // What can no longer be changed explains itself.
    if (item) icons[k].$itemIconPrefab.setData({ ...item, isClickShowInfo: bought >= limit });
  }
}

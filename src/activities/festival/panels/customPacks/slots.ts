import type { Node } from '@/engine';
import '@/bag/itemIconPrefab';
import { nodes } from '@/ui/screens/nodes';
import type { Choices, CustomPack } from './newYearsHelper';

const MOST = 3;

/** Shows what was chosen for a pack; the kit has the places as `PackSlots`. */
export function showSlots($ui: Record<string, Node>, { slots }: CustomPack, choices: Choices): void {
  const icons = nodes($ui, '_chosen', MOST);
  const pluses = nodes($ui, '_plus', MOST);
  for (const [k, node] of nodes($ui, '_slot', MOST).entries()) {
    const item = slots[k]?.[choices[k] ?? -1];
    node.active = k < slots.length;
    icons[k]!.active = item !== undefined;
    pluses[k]!.active = item === undefined;
    if (item) icons[k]!.$itemIconPrefab.setData(item);
  }
}

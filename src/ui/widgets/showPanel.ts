import { LoaderManager } from '@/core/loader/LoaderManager';
import type { Node } from '@/engine';

/**
 * Shows one of the panels that share a room. It is made the first time, and stays as it is while others are shown.
 * Says whether it was there already.
 */
export function showPanel(room: Node, name: string, make: (node: Node) => void): boolean {
  const known = room.getChildByName(name);
  // The panel that leaves may take back what it shows elsewhere: it goes first.
  for (const panel of room.children) if (panel !== known) panel.active = false;
  if (known) {
    known.active = true;
    return true;
  }
  make(LoaderManager.getInstance().addSlot(room, name));
  return false;
}

import type { Node } from '@/engine';
import { commanderHelper } from '@/fleet/commander/commanderHelper';

/** Fetches what the screens of the commanders list, and then shows one, unless it is closed by then. */
export const studied = (node: Node, show: () => void): void =>
  commanderHelper.commandKnowledgeHandler({}, () => {
    if (node.isValid) show();
  });

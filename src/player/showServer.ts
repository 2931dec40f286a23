import type { Node } from '@/engine';
import { serverListHelper } from '@/net/login/serverListHelper';

/** Names a player's server in the player's language. */
export function showServer(label: Node, gameId = 0, text = '4_wish110'): void {
  label.$i18nLabel.init(text, [`<LAN>${serverListHelper.getServerNameById(gameId)}</LAN>`]);
}

import { isCovered } from '@/core/loader/occlusion';
import { routeOf } from '@/engine';
import { connectorHelper } from '@/net/connectorHelper';
import { tapNow } from '@/net/tapNow';

/**
 * Asks for what a tap is to open. The player is free to leave after 4 s at most: `isWanted` tells with the answer whether
 * he is still there.
 *
 *     askToOpen((isWanted) => askPlayerCard(userId, (card) => isWanted() && openScreen<cardPrefab>(CARD, 'Canvas', card)));
 */
export function askToOpen(ask: (isWanted: () => boolean) => void): void {
  const button = tapNow()?.button;
  // Its row may be another one by then.
  const screen = button && (routeOf(button).find(({ __prefabPath }) => __prefabPath) ?? button);
  connectorHelper.freely(() => ask(() => !screen || (screen.activeInHierarchy && !isCovered(screen))), true);
}

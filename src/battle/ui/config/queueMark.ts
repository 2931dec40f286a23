import { Invoke } from '@/core/services';
import { type Node, rgba } from '@/engine';

/** By queue, from 1. */
const COLORS = [rgba(79, 165, 242), rgba(246, 168, 44), rgba(244, 68, 255), rgba(50, 181, 100), rgba(207, 52, 27)];
const WHITE = rgba();

/** Says which queue uses something; `key` is the text with the queue's number, 0 hides the mark. */
export function markQueue(badge: Node, label: Node, queueId: number, key: string): void {
  badge.active = queueId > 0;
  if (!badge.active) return;
  Invoke.Loader.loadSpriteFrame(`$bundleRes/public/battleQueue/dw${queueId}`, badge.$Sprite);
  label.$i18nLabel.init(key, [queueId]);
  label.$Label.color = COLORS[queueId - 1] ?? WHITE;
}

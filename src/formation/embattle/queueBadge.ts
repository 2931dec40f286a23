import { Invoke } from '@/core/services';
import type { Node } from '@/engine';
import { CurEmbattleMgr } from '../CurEmbattleMgr';

/** Names a queue, counted from 1. */
export function showQueue(badge: Node, label: Node, queueId: number): void {
  Invoke.Loader.loadSpriteFrame(`$bundleRes/public/battleQueue/bg_queue${queueId}`, badge.$Sprite);
  label.$i18nLabel.init('3_embattleHeroSelect15', [queueId]);
}

/** Names the queue of a unit, in line-ups of several. */
export function showQueueBadge(badge: Node, label: Node, queueId: number): void {
  badge.active = queueId > 0 && CurEmbattleMgr.getCurBattleQueueTotal() > 1;
  if (badge.active) showQueue(badge, label, queueId);
}

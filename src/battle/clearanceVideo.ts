import type { BATTLE_SCENE } from '@/core/BattleGNS';
import { ask } from '@/net/ask';
import { askToOpen } from '@/ui/askToOpen';
import { TooltipText } from '@/ui/overlays/TooltipText';
import { ANYBODY, BattleRecordMgr } from './BattleRecordMgr';

/** A battle in which somebody has cleared a stage. */
export interface Clearance {
  userId: number;
  battleUuid: string;
  /** Of each queue. */
  combatArr: readonly number[];
  createTime: number;
}

/** Calls back with the battles in which players have cleared a stage, or beaten a boss. */
export function playClearanceVideoList(scene: BATTLE_SCENE, id: number, done: (list: Clearance[]) => void): void {
  ask<{ recordMap?: Record<string, Clearance[]> }>('game.currencyHandler.getClearanceList', { scene, id }, (result) =>
    done(result?.recordMap?.[`${scene}_${id}`] ?? []),
  );
}

/** Shows how others have done it. */
export function playClearanceVideo(scene: BATTLE_SCENE, id: number): void {
  askToOpen((isWanted) =>
    playClearanceVideoList(scene, id, ([first]) => {
      if (!isWanted()) return;
      if (first) BattleRecordMgr.playBattleVideo(first.battleUuid, false, true, ANYBODY);
      else TooltipText.i18nShow('clearance_none');
    }),
  );
}

import { EventKeyEnum } from '@/core/EventKeyEnum';
import { EventManager } from '@/core/EventManager';
import { timers } from '@/engine';
import type { Tween } from '@/engine/tween';

/**
 * The waits and movements of battles, which all run at the battle's speed:
 *
 *     BattleTweenMgr.registerTween(tween(node).delay(0.5).call(go).start(), BattleData.timeScale);
 */
export class BattleTweenMgr {
  static battleTweenList: Tween[] = [];
  /** Ended tweens go with each change of speed, and when there are too many of them. */
  private static room = 256;

  static registerTween(tween: Tween, speed: number): void {
    BattleTweenMgr.setSpeed(tween, speed);
    BattleTweenMgr.battleTweenList.push(tween);
    if (BattleTweenMgr.battleTweenList.length < BattleTweenMgr.room) return;
    BattleTweenMgr.room = Math.max(256, 2 * BattleTweenMgr.getBattleTweenList().length);
  }

  static setSpeed(tween: Tween | null | undefined, speed: number): void {
    if (isAlive(tween)) tween.rate = speed;
  }

  /** Those that still run. */
  static getBattleTweenList(): Tween[] {
    BattleTweenMgr.battleTweenList = BattleTweenMgr.battleTweenList.filter(isAlive);
    return BattleTweenMgr.battleTweenList;
  }

  static setSpeedAllTween(speed: number): void {
    for (const tween of BattleTweenMgr.getBattleTweenList()) tween.rate = speed;
  }
}

const isAlive = (tween: Tween | null | undefined): tween is Tween =>
  !!tween?.isRunning && (tween.target as { isValid?: boolean }).isValid !== false;

// Those of a battle that is over would hold its units until the next one.
EventManager.Event.on(EventKeyEnum.battleMain_destroy, () => {
  timers.schedule(null, () => void BattleTweenMgr.getBattleTweenList(), 0, 1);
});

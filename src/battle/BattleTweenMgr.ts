import type { Tween } from '@/engine/tween';

/**
 * The waits and movements of battles, which all run at the battle's speed:
 *
 *     BattleTweenMgr.registerTween(tween(node).delay(0.5).call(go).start(), BattleData.timeScale);
 */
export class BattleTweenMgr {
  static battleTweenList: Tween[] = [];

  static registerTween(tween: Tween, speed: number): void {
    BattleTweenMgr.setSpeed(tween, speed);
    BattleTweenMgr.battleTweenList.push(tween);
    void tween.finished.then(() => BattleTweenMgr.forget(tween));
  }

  /** One that has ended would hold its unit. */
  private static forget(tween: Tween): void {
    const { battleTweenList } = BattleTweenMgr;
    const place = battleTweenList.indexOf(tween);
    if (place >= 0 && !tween.isRunning) battleTweenList.splice(place, 1);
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

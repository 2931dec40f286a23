import { EventKeyEnum } from '@/core/EventKeyEnum';
import { EventManager } from '@/core/EventManager';
import { BattleTweenMgr } from './BattleTweenMgr';

export enum GAME_TYPES {
  GAME_KV = 1,
  GAME_XEV = 2,
}

/** A camera move or shake that an edited table puts into a skill's animation. */
export interface CameraFrame {
  frame: number;
  eventName: string;
  stringValue: string;
}

/**
 * The speed at which battles play. `battle_timeScale` tells of every change, and the battle's tweens follow it by
 * themselves.
 */
export class BattleData {
  static timeScale = 1.2;
  static readonly timeScale1 = 1.2;
  static readonly timeScale2 = 2;
  static readonly timeScale3 = 3;
  /** Not 0: what runs then stays alive and goes on where it stood. */
  static readonly timeScaleStop = 1e-9;
  private static timeScaleStopBefore = 1.4;
  private static _bPause = false;

  /** Units hold back new animations while it is set. Pausing doesn't touch it. */
  static bPause = false;
  static GAME_TYPE = GAME_TYPES.GAME_XEV;

  // ---- For developers who tune skills: what to study, and what replaces it

  /** 0: missiles fly as their table says. */
  static replaceMissileFlySpeed = 0;
  static import3dCameraAnimName = '';
  static import3dCameraHeroId = '';
  static import3dCameraEx = false;
  static import3dCameraTechId = 0;
  static importCameraShipAni = '';
  static useCameraEditTool = false;
  /** The next battles are seen flat. */
  static isFlat = false;
  static useCameraShipEditTool = false;
  static cameraFrameCfg: CameraFrame[] = [];
  static cameraShipFrameCfg: CameraFrame[] = [];

  static reset(): void {
    BattleData.timeScale = BattleData.timeScale1;
  }

  /** Also ends a pause. */
  static setTimeScale(scale: number): void {
    BattleData._bPause = false;
    BattleData._setTimeScale(scale);
  }

  static pause(): void {
    if (BattleData._bPause) return;
    BattleData._bPause = true;
    BattleData.timeScaleStopBefore = BattleData.timeScale;
    BattleData._setTimeScale(BattleData.timeScaleStop);
  }

  static resume(): void {
    if (!BattleData._bPause) return;
    BattleData._bPause = false;
    BattleData._setTimeScale(BattleData.timeScaleStopBefore);
  }

  private static _setTimeScale(scale: number): void {
    BattleData.timeScale = scale;
    EventManager.Event.emit(EventKeyEnum.battle_timeScale);
    BattleTweenMgr.setSpeedAllTween(scale);
  }
}

import { PopupManager } from '@/ui/PopupManager';
import { BATTLE_PROCESS, BATTLE_SCENE } from './BattleGNS';

/** Which battle is being played, how it was entered, and whether its result shows. */
export class BattleStateMgr {
  private static scene: BATTLE_SCENE | 0 = 0;
  private static process = BATTLE_PROCESS.embattle_battle;
  private static endInterface = false;

  /** 0 while none is played. */
  static getPlayingBattleScene(): BATTLE_SCENE | 0 {
    return BattleStateMgr.scene;
  }

  static setPlayingBattleScene(scene: BATTLE_SCENE | 0): void {
    BattleStateMgr.scene = scene;
  }

  static isPlayingBattle(): boolean {
    return BattleStateMgr.scene !== 0;
  }

  static isPlayingBattleScene(scene: BATTLE_SCENE): boolean {
    return BattleStateMgr.scene === scene;
  }

  static getBattleProcess(): BATTLE_PROCESS {
    return BattleStateMgr.process;
  }

  static setBattleProcess(process: BATTLE_PROCESS): void {
    BattleStateMgr.process = process;
  }

  static isPlayVideo(): boolean {
    return BattleStateMgr.process === BATTLE_PROCESS.battleVideo;
  }

  /** A result screen says so while it shows. */
  static setShowEndInterface(shows: boolean): void {
    BattleStateMgr.endInterface = shows;
  }

  static isShowEndInterface(): boolean {
    return BattleStateMgr.endInterface;
  }

  static isPvpByScene(scene: BATTLE_SCENE | 0): boolean {
    return BATTLE_SCENE[scene]?.startsWith('PVP_') ?? false;
  }
}

PopupManager.getInstance().holdWhile(() => BattleStateMgr.isPlayingBattle() || BattleStateMgr.isShowEndInterface());

/** Brings battles to the player; the loading screen waits here for the report. */
export class BattleSceneStartMgr {
  private static bNotifyBattle = false;
  private static bNextBattle = false;
  private static notifyFailTip = '';

  /** Whether the report has come, or nothing more is to be waited for; `isNext` for a fight in the open scene. */
  static setNotifyBattle(arrived: boolean, isNext = false): void {
    BattleSceneStartMgr.bNotifyBattle = arrived;
    BattleSceneStartMgr.bNextBattle = isNext;
    BattleSceneStartMgr.notifyFailTip = '';
  }

  static isNotifyBattle(): boolean {
    return BattleSceneStartMgr.bNotifyBattle;
  }

  static isNextBattle(): boolean {
    return BattleSceneStartMgr.bNextBattle;
  }

  /** The text key of why there is no battle after all. */
  static setNotifyFailTip(text: string): void {
    BattleSceneStartMgr.notifyFailTip = text;
  }

  static getNotifyFailTip(): string {
    return BattleSceneStartMgr.notifyFailTip;
  }
}

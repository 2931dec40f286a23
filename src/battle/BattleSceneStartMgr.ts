import { EventKeyEnum } from '@/core/EventKeyEnum';
import { EventManager } from '@/core/EventManager';
import { battleDataHelper } from '@/formation/battleDataHelper';
import { CurEmbattleMgr } from '@/formation/CurEmbattleMgr';
import type { EmbattleParam } from '@/formation/EmbattleParam';
import { isPrescribing } from '@/formation/prescribedUnits';
import { TooltipText } from '@/ui/TooltipText';
import { BATTLE_SCENE } from './BattleGNS';
import { BattleStateMgr } from './BattleStateMgr';

/** How each mode asks the server for the battle of its line-up; the report comes as a push. */
export const battleStarts: { [scene in BATTLE_SCENE]?: (param: EmbattleParam) => void } = {};

/** What the player is told about modes that are still to come. */
const NOT_THERE_YET = 'code_404';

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

  /**
   * Starts the battle of the line-up being edited, and says whether it has begun. With `force` the line-up is neither
   * checked nor saved.
   */
  static goBattle(force = false): boolean {
    const param = CurEmbattleMgr.getCurEmbattleParam();
    const { battleScene: scene, battleMode: mode, battleData: list, pveSceneParam } = param;
    if (!force && CurEmbattleMgr.isExistNullQueue()) return false;
    if (!force && CurEmbattleMgr.isEmbattleLimitByAllQueue()) {
      TooltipText.i18nShow('3_embattle8');
      return false;
    }
    if (BattleStateMgr.isPlayingBattle()) return false;
    BattleSceneStartMgr.setNotifyBattle(false);
    BattleStateMgr.setPlayingBattleScene(scene);
    EventManager.Event.emit(EventKeyEnum.switch_main, 'load_battle3d');
    const start = () => BattleSceneStartMgr._goBattleByScene(param);
    if (force || isPrescribing(scene)) start();
    else {
      if (scene === BATTLE_SCENE.PVE_VIR) CurEmbattleMgr.setStoragePveVirEmbattle(pveSceneParam?.pveSubType ?? 0, list);
      // Nobody waits for a battle whose line-up was refused; the player has been told why.
      battleDataHelper.setBattleData({ mode, scene, list }, start, () => BattleSceneStartMgr.setNotifyBattle(true));
    }
    return true;
  }

  private static _goBattleByScene(param: EmbattleParam): void {
    const start = battleStarts[param.battleScene];
    if (start) start(param);
    else {
      BattleSceneStartMgr.setNotifyBattle(true);
      BattleSceneStartMgr.setNotifyFailTip(NOT_THERE_YET);
    }
  }
}

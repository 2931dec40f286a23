import { ANYBODY, BattleRecordMgr, FIRST_SIDE, SECOND_SIDE, type VisualAngle } from '@/battle/BattleRecordMgr';
import { BattleSceneEndMgr, showBattleEnd } from '@/battle/BattleSceneEndMgr';
import { BattleStateMgr } from '@/battle/BattleStateMgr';
import { hasNextBattle } from '@/battle/battleModes';
import type { PlayBattleInfo } from '@/battle/PlayBattleInfo';
import { parseMapId } from '@/battle/parseMapId';
import { BATTLE_SCENE } from '@/core/BattleGNS';
import { EventKeyEnum } from '@/core/EventKeyEnum';
import { Invoke } from '@/core/services';
import { type Component, timers } from '@/engine';

/** Seconds after which nobody waits for the server's settlement any more. */
const PATIENCE = 5;
const RESULTS = 'battleScene/prefabs/battleEnd/';

interface VideoResult extends Component {
  setData(info: PlayBattleInfo, angle: VisualAngle): void;
}

export const leaveBattle = (): void => void Invoke.Event.emit(EventKeyEnum.battleMain_destroy);

/**
 * What comes after a battle has been played: its settlement and its result, or for a video what was asked for. `isBack`
 * says that it had been left, and was taken up again.
 */
export function endBattle(info: PlayBattleInfo, isBack: boolean): void {
  if (BattleStateMgr.isPlayVideo()) endVideo(info);
  // Each report is settled once.
  else if (!info.isSettlementSucc()) settle(info, isBack);
}

function settle(info: PlayBattleInfo, isBack: boolean): void {
  const giveUp = (): void => {
    if (info.isSettlementSucc()) return;
    info.setSettlementSucc();
    leaveBattle();
  };
  BattleSceneEndMgr.endBattle(
    info.getLastUuid(),
    info.getMapId(),
    (end, settlement) => {
      info.setSettlementSucc();
      // The next battle uses the scene again.
      const staysOpen = () => end.bWin && hasNextBattle(end.mapId);
      showBattleEnd(end, settlement, () => staysOpen() || leaveBattle(), isBack);
    },
    giveUp,
  );
  timers.schedule(null, giveUp, PATIENCE, 1);
}

function endVideo(info: PlayBattleInfo): void {
  if (!BattleRecordMgr.isShowVideoEndDlg()) {
    leaveBattle();
    return;
  }
  const angle = BattleRecordMgr.getVisualAngleUserId();
  const screen = hasViewerWon(info) ? 'battleEndWinVideo' : 'battleEndLoseVideo';
  Invoke.Loader.loadPrefab(RESULTS + screen, 'TopFullScreen', (node) => {
    leaveBattle();
    node.getComponent<VideoResult>(screen)!.setData(info, angle);
  });
}

export function hasViewerWon(info: PlayBattleInfo): boolean {
  if (parseMapId(info.getMapId())?.battleScene === BATTLE_SCENE.PVE_FORTRESS) return true;
  const angle = BattleRecordMgr.getVisualAngleUserId();
  if (angle === ANYBODY) return true;
  if (angle === FIRST_SIDE || angle === SECOND_SIDE) return info.getWinTeamId() === -angle;
  return info.getWinUserId() === (angle || Invoke.userData.getUserInfo().userId);
}

import { BattleInfoMgr } from '@/battle/BattleInfoMgr';
import { ANYBODY, BattleRecordMgr, FIRST_SIDE, SECOND_SIDE, type VisualAngle } from '@/battle/BattleRecordMgr';
import { type BattleEndInfo, BattleSceneEndMgr, showBattleEnd } from '@/battle/BattleSceneEndMgr';
import { BattleStateMgr } from '@/battle/BattleStateMgr';
import { BattlingDataMgr } from '@/battle/BattlingDataMgr';
import { hasNextBattle, type Settlement } from '@/battle/battleModes';
import type { PlayBattleInfo } from '@/battle/PlayBattleInfo';
import { parseMapId } from '@/battle/parseMapId';
import { BATTLE_SCENE } from '@/core/BattleGNS';
import { EventKeyEnum } from '@/core/EventKeyEnum';
import { Invoke } from '@/core/services';
import { type Component, type Node, timers } from '@/engine';
import { connectorHelper } from '@/net/connectorHelper';
import { NO_REPLY, type RouteResponse } from '@/net/protocol/SocketClient';
import { takeBackNote } from '@/net/toastError';
import { PopupManager, PopupType } from '@/ui/screens/PopupManager';

/** Seconds after which nobody waits for the settlement of a server that answers everything else. */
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

/** While the line is silent or lost, the player stays on the field: the server is asked again once it is back. */
function settle(info: PlayBattleInfo, isBack: boolean): void {
  const mapId = info.getMapId();
  const scene = parseMapId(mapId)?.battleScene ?? BATTLE_SCENE.TEST;
  const isRunning = () => BattlingDataMgr.getBattlingMapIdByScene(scene) === mapId;
  const leave = (): void => {
    timers.cancel(null, watch);
    if (info.isSettlementSucc()) return;
    info.setSettlementSucc();
    if (isPlayed(info)) leaveBattle();
  };
  const settled = (end: BattleEndInfo, settlement: Settlement): void => {
    timers.cancel(null, watch);
    info.setSettlementSucc();
    if (isPlayed(info)) showEnd(end, settlement, isBack);
    else showLater(end, settlement);
  };
  const failed = ({ code }: RouteResponse): void => {
    if (code === NO_REPLY && !info.isSettlementSucc() && isPlayed(info) && isRunning()) {
      takeBackNote();
      ask();
      return;
    }
    // What still runs there can be taken up again, but only once: each way into the mode would lead back to it.
    if (code !== NO_REPLY) {
      if (isBack) BattlingDataMgr.delBattlingDataByScene(scene);
      else BattlingDataMgr.getBattlingDataList(() => {});
    }
    leave();
  };
  const ask = (): void => BattleSceneEndMgr.endBattle(info.getLastUuid(), mapId, settled, failed);
  let seconds = 0;
  const watch = (): void => {
    if (++seconds === PATIENCE - 1) connectorHelper.checkNet();
    if (isPlayed(info) && (seconds < PATIENCE || connectorHelper.isSilent())) return;
    BattlingDataMgr.doubt();
    leave();
  };
  timers.schedule(null, watch, 1);
  ask();
}

/** Whether the player is on its field, and not back in the city or in another battle. */
const isPlayed = (info: PlayBattleInfo): boolean =>
  BattleStateMgr.isPlayingBattle() && BattleInfoMgr.getCurPlayBattleInfo()?.getLastUuid() === info.getLastUuid();

function showEnd(end: BattleEndInfo, settlement: Settlement, isBack: boolean): void {
  // The next battle uses the scene again.
  const staysOpen = () => end.bWin && hasNextBattle(end.mapId);
  showBattleEnd(end, settlement, () => staysOpen() || leaveBattle(), isBack);
}

function showLater(end: BattleEndInfo, settlement: Settlement): void {
  PopupManager.getInstance().addPopupList(PopupType.battleEnd, (report) => {
    showBattleEnd({ ...end, isLate: true }, settlement, () => report(null));
  });
}

function endVideo(info: PlayBattleInfo): void {
  if (!BattleRecordMgr.isShowVideoEndDlg()) {
    leaveBattle();
    return;
  }
  const angle = BattleRecordMgr.getVisualAngleUserId();
  const screen = hasViewerWon(info) ? 'battleEndWinVideo' : 'battleEndLoseVideo';
  const show = (node: Node): void => {
    leaveBattle();
    node.getComponent<VideoResult>(screen)!.setData(info, angle);
  };
  Invoke.Loader.loadPrefab(RESULTS + screen, 'TopFullScreen', show, leaveBattle);
}

export function hasViewerWon(info: PlayBattleInfo): boolean {
  if (parseMapId(info.getMapId())?.battleScene === BATTLE_SCENE.PVE_FORTRESS) return true;
  const angle = BattleRecordMgr.getVisualAngleUserId();
  if (angle === ANYBODY) return true;
  if (angle === FIRST_SIDE || angle === SECOND_SIDE) return info.getWinTeamId() === -angle;
  return info.getWinUserId() === (angle || Invoke.userData.getUserInfo().userId);
}

import { getItems } from '@/bag/getItems';
import type { ItemAmount } from '@/bag/ItemAmount';
import { BATTLE_SCENE } from '@/core/BattleGNS';
import { copyJson } from '@/core/copyJson';
import { EventKeyEnum } from '@/core/EventKeyEnum';
import { EventManager } from '@/core/EventManager';
import { logger } from '@/core/Logger';
import { Invoke } from '@/core/services';
import { type Component, engine, Need, type Node, Prefab, tie } from '@/engine';
import { tween } from '@/engine/tween';
import type { plotTipsPrefab } from '@/mainline/events/plotTipsPrefab';
import type { PlotTips } from '@/mainline/events/storyTalk';
import { askOr } from '@/net/ask';
import { connectorHelper } from '@/net/connectorHelper';
import { ofPlayer } from '@/net/loginData';
import type { RouteResponse } from '@/net/protocol/SocketClient';
import { STATManager } from '@/net/STATManager';
import { openScreen } from '@/ui/screens/openScreen';
import { PopupManager } from '@/ui/screens/PopupManager';
import type { BattleInfo } from './BattleInfo';
import { BattleInfoMgr } from './BattleInfoMgr';
import { BattleStateMgr } from './BattleStateMgr';
import { BattleStorageMgr } from './BattleStorageMgr';
import { BattlingDataMgr } from './BattlingDataMgr';
import { battleModes, type PlayedBattle, type Settlement } from './battleModes';
import { type MapIdInfo, parseMapId } from './parseMapId';
import { plotTipsType } from './plotTipsType';

declare module '@/core/EventManager' {
  interface EventArgs {
    [EventKeyEnum.endBattle_callback]: [scene: BATTLE_SCENE];
  }
}

/** What the result screens show of a battle. */
export interface BattleEndInfo {
  /** Of the last fight. */
  uuid: string;
  mapId: string;
  bWin: boolean;
  rewards: ItemAmount[];
  /** The player's before the end: the screens show how they grow. */
  beforeEndLevel: number;
  beforeEndExp: number;
  battleInfo: BattleInfo | null;
  bGiveUp?: boolean;
  /** The player had left before it was settled: no next battle begins by itself. */
  isLate?: boolean;
}

/** Where a result screen of another scene sends the player. */
export interface BackInfo {
  mapId: string;
  settlementInfo: Settlement;
}

interface EndScreen extends Component {
  setData(end: BattleEndInfo, settlement: Settlement, isGameHideEnd: boolean, isBackBattleing: boolean): void;
}

type Failed = (reply: RouteResponse) => void;

const WIN = 'battleScene/prefabs/battleEnd/battleEndWin';
const LOSE = 'battleScene/prefabs/battleEnd/battleEndLose';
const PLOT = 'public/prefabs/plotTipsPrefab';
const FADE = 0.3;

const levelNow = () => {
  const { level = 0, levelExp = 0 } = Invoke.userData.getUserInfo();
  return { beforeEndLevel: level, beforeEndExp: levelExp };
};

/** Closes battles with the server and leads the player back to where they were fought. */
@ofPlayer
export class BattleSceneEndMgr {
  private static waitMainSceneBackInfo: BackInfo | null = null;

  // ---- Played to the end

  static endBattle(
    uuid: string,
    mapId: string,
    settled: (end: BattleEndInfo, settlement: Settlement) => void,
    failed: Failed,
  ): void {
    const place = parseMapId(mapId);
    if (!place) return;
    const before = levelNow();
    findReport(uuid, mapId, (battleInfo) => {
      const done = (settlement: Settlement): void => {
        const { rewards = [], bWin = battleInfo?.winTeamId === 1 } = settlement;
        BattleSceneEndMgr.callbackEndBattle(place.battleScene);
        if (battleInfo) tellStatistics(place, battleInfo, bWin);
        const { pvpPointsInfo } = settlement;
        settled({ uuid, mapId, bWin, rewards, ...before, battleInfo, pvpPointsInfo }, settlement);
      };
      sendEndBattle({ uuid, mapId, place, battleInfo }, done, failed);
    });
  }

  /** The scene has no running battle any more. */
  static callbackEndBattle(scene: BATTLE_SCENE): void {
    BattleStorageMgr.delSaveBattleInfoByScene(scene);
    // What the pages beneath ask now keeps nobody from his result: from there the next battle may begin by itself.
    connectorHelper.freely(() => EventManager.Event.emit(EventKeyEnum.endBattle_callback, scene));
  }

  // ---- Given up

  /** Calls back with what the server still grants. */
  static giveUpBattle(mapId: string, done: (rewards: ItemAmount[]) => void, failed: Failed): void {
    const place = parseMapId(mapId);
    if (!place) return;
    const giveUp = battleModes[place.battleScene]?.giveUp;
    if (giveUp) giveUp(place, done, failed);
    else askOr('game.currencyHandler.giveUpBattling', { mapId }, () => done([]), failed);
  }

  static quitCurPlayBattle(): void {
    const info = BattleInfoMgr.getCurPlayBattleInfo();
    if (!info) return;
    // It may play on until the answer comes, but brings nothing more.
    info.setSettlementStatus();
    const leave = () => EventManager.Event.emit(EventKeyEnum.battleMain_destroy);
    quit(info.getMapId(), info.getBattleInfo(), leave);
  }

  /** Gives up a battle wherever it stands: on the screen, or left behind. */
  static backQuitBattle(mapId: string): void {
    const scene = parseMapId(mapId)?.battleScene;
    if (scene !== undefined && BattleStateMgr.isPlayingBattleScene(scene)) BattleSceneEndMgr.quitCurPlayBattle();
    else BattlingDataMgr.asynGetBattleingBattleData(mapId, (battleInfo) => quit(mapId, battleInfo));
  }

  // ---- The way back

  static setWaitMainSceneBackGameType(info: BackInfo | null): void {
    BattleSceneEndMgr.waitMainSceneBackInfo = info;
  }

  static getWaitMainSceneBackGameType(): BackInfo | null {
    return BattleSceneEndMgr.waitMainSceneBackInfo;
  }

  /** Leads to the screen of the battle's mode; modes without one lead to where the player was. */
  static battleEndBackGameType(mapId: string, settlement: Settlement, done: () => void): void {
    const place = parseMapId(mapId);
    const back = place && battleModes[place.battleScene]?.back;
    if (back) back(place, settlement, done);
    else done();
  }

  /** The map follows what the event has changed. */
  static tellMainLine(settlement: Settlement): void {
    EventManager.Event.emit(EventKeyEnum.switch_principalLine, 'finishMainEvent', copyJson(settlement), true);
  }

  /** Plays what is told after a won battle, and calls back once it is on the screen, or at once if that is nothing. */
  static tellStory(mapId: string, settlement: Settlement, done?: () => void): void {
    const event = settlement as Settlement & { event_id: number };
    if (BattleStateMgr.isMainLineBattle(mapId)) BattleSceneEndMgr.closeEndWinToPrincipalLine(event, done);
    else if (BattleStateMgr.isPveMemoryCorridorBattle(mapId)) BattleSceneEndMgr.closeEndWinToMemory(event, done);
    else done?.();
  }

  /** The player is done with the result. */
  static announceWin(mapId: string): void {
    const { battleScene = BATTLE_SCENE.TEST } = parseMapId(mapId) ?? {};
    const stage = Invoke.MainLineManager.GetFinishChapterLev().join('_');
    EventManager.Event.emit(`guide_battle_win_${battleScene}`);
    logger.log('battleEndWin', `guide_main_event_ui_end_${stage}`);
    EventManager.Event.emit(`guide_main_event_ui_end_${stage}`);
    EventManager.Event.emit(`battleEndWin_End${battleScene}`);
  }

  /** Plays what is told after an event of the main line, and calls back once it is on the screen. */
  static closeEndWinToPrincipalLine({ event_id }: { event_id: number }, done?: () => void): void {
    const finish = () => EventManager.Event.emit(EventKeyEnum.principalLine_end);
    const after_talk_id = Invoke.Config.getRowAttr('prcipal_event', 'event_id', event_id, 'after_talk_id', true, true);
    if (after_talk_id) talk({ event_id, plotType: plotTipsType.MAIN, after_talk_id }, finish, done);
    else {
      done?.();
      finish();
    }
  }

  static closeEndWinToMemory({ event_id }: { event_id: number }, done?: () => void): void {
    const after_talk_id = Invoke.Config.getRowAttr('memory_event', 'event_id', event_id, 'after_talk_id', true, true);
    if (after_talk_id) talk({ event_id, plotType: plotTipsType.pveMEMORYCORRIDOR, after_talk_id }, () => {}, done);
    else done?.();
  }

  // ---- Facts for the statistics

  static _get_TASDK_teams({ result }: BattleInfo) {
    return result.map((fight) => {
      const idOf = (units: readonly ({ heroId: number } | null)[] | undefined, i: number) => units?.[i]?.heroId ?? 0;
      const hero = (i: number) => idOf(fight.heroDataArr1, i);
      return {
        formation_id: fight.formationId1 ?? 0,
        hero_id_1: hero(0),
        hero_id_2: hero(1),
        hero_id_3: hero(2),
        hero_id_4: hero(3),
        hero_id_5: hero(4),
        hero_id_6: hero(5),
        tech_id: fight.shipData1?.techId ?? 0,
        tactics_type: fight.tacticsMap1?.tacticsType ?? 0,
        reinforce_id_1: idOf(fight.reinforceDataArr1, 0),
        reinforce_id_2: idOf(fight.reinforceDataArr1, 1),
      };
    });
  }

  static _get_TASDK_card_detail({ result }: BattleInfo) {
    const units = result.flatMap(({ heroDataArr1 = [] }) => heroDataArr1.filter((unit) => !!unit));
    return units.map(({ heroId, level, star }) => ({ card_id: heroId, card_level: level, card_star: star }));
  }
}

/** What has just been played isn't fetched once more, though a new login leaves only the names of running battles. */
function findReport(uuid: string, mapId: string, found: (report: BattleInfo | null) => void): void {
  const info = BattleInfoMgr.getCurPlayBattleInfo();
  const played = info?.getMapId() === mapId ? info.getBattleInfo() : null;
  if (played && info?.getLastUuid() === uuid) found(played);
  else BattlingDataMgr.asynGetBattleingBattleData(mapId, (running) => found(running ?? played));
}

/** Scenes whose mode settles nothing just end. */
function sendEndBattle(battle: PlayedBattle, settled: (settlement: Settlement) => void, failed: Failed): void {
  const end = battleModes[battle.place.battleScene]?.end;
  if (end) end(battle, settled, failed);
  else BattleSceneEndMgr.giveUpBattle(battle.mapId, (rewards) => settled({ rewards }), failed);
}

/** `leave` ends what is on the screen; if the server keeps the battle, it can be taken up again. */
function quit(mapId: string, battleInfo: BattleInfo | null, leave = () => {}): void {
  const before = levelNow();
  const givenUp = (rewards: ItemAmount[]) => {
    BattleSceneEndMgr.callbackEndBattle(parseMapId(mapId)!.battleScene);
    const uuid = battleInfo?.result.at(-1)?.uuid ?? '';
    const end: BattleEndInfo = { uuid, mapId, bWin: false, rewards, ...before, battleInfo, bGiveUp: true };
    showBattleEnd(end, {}, leave);
  };
  BattleSceneEndMgr.giveUpBattle(mapId, givenUp, () => {
    // It may be over all the same: whoever comes back to it asks first.
    BattlingDataMgr.doubt();
    leave();
  });
}

/** Opens the screen of a battle that was settled at once, without being played. */
export const showUnseenEnd = (end: BattleEndInfo, settlement: Settlement, shown?: () => void): void =>
  showBattleEnd(end, settlement, shown, false, true);

/** Opens the screen of the result; `shown` once it covers what lies beneath. */
export function showBattleEnd(
  end: BattleEndInfo,
  settlement: Settlement,
  shown?: () => void,
  isBack = false,
  isHidden = false,
): void {
  const path = end.bWin ? WIN : LOSE;
  const give = (node: Node) => {
    shown?.();
    node.getComponent<EndScreen>(path.slice(path.lastIndexOf('/') + 1))!.setData(end, settlement, isHidden, isBack);
  };
  Invoke.Loader.loadPrefab(path, 'TopFullScreen', give, () => {
    // Nobody is left on a field where nothing happens any more.
    EventManager.Event.emit(EventKeyEnum.battleMain_destroy);
    shown?.();
    goOnWithout(end, settlement);
  });
}

/** The results of a battle come while it is played: whoever has won shall not depend on the line at that moment. */
export function fetchResults(field: Node): void {
  const keep = (_: unknown, prefab: Prefab | null): unknown => prefab && tie(field, prefab);
  for (const path of [WIN, LOSE]) Invoke.Loader.preload(path, Prefab, keep, Need.later());
}

/** Does what the screen of the result would have done. */
function goOnWithout({ mapId, bWin, rewards }: BattleEndInfo, settlement: Settlement): void {
  const seen = (): void => {
    if (BattleStateMgr.isMainLineBattle(mapId)) BattleSceneEndMgr.tellMainLine(settlement);
    if (!bWin) return;
    BattleSceneEndMgr.tellStory(mapId, settlement);
    BattleSceneEndMgr.announceWin(mapId);
  };
  getItems.show({ getItemList: rewards, outlivesPages: true, cbClick: seen });
}

function tellStatistics(place: MapIdInfo, report: BattleInfo, bWin: boolean): void {
  const { battleScene, pveInfo: { pveSubType = 0, pveFloor = 0 } = {}, fortInfo } = place;
  STATManager.battle_team({ scene: battleScene, teams: BattleSceneEndMgr._get_TASDK_teams(report), win: bWin });
  if (battleScene === BATTLE_SCENE.PVE_FORT && fortInfo) {
    const floor = Invoke.Config.getRow('fb_fort_floor', { key: 'fb_id', value: fortInfo.fbId });
    const cell = (column: 'floor' | 'wave') => floor?.getValFromColName(column) ?? 0;
    STATManager.fb_fort_progress({ type: fortInfo.pveSubType, floor: cell('floor'), wave: cell('wave') });
  }
  if (!bWin) return;
  switch (battleScene) {
    case BATTLE_SCENE.PVE_PLANE:
    case BATTLE_SCENE.SNOWSECRET:
      STATManager.fb_cracks_progress({ chapter_id: pveSubType, floor: pveFloor });
      break;
    case BATTLE_SCENE.PVE_ANNI:
      STATManager.fb_madestroy_progress({ type: pveSubType, floor: pveFloor });
      break;
    case BATTLE_SCENE.PVE_VIR:
      STATManager.fb_virtual_drill_progress({ type: pveSubType, floor: pveFloor });
  }
}

function talk(plot: PlotTips, finish: () => void, opened?: () => void): void {
  const endEvent = () => {
    finish();
    const canvas: Node | null = engine.scene.getChildByName('Canvas');
    if (!canvas) return;
    canvas.opacity = 0;
    tween(canvas).to(FADE, { opacity: 255 }).start();
  };
  openScreen<plotTipsPrefab>(PLOT, 'Canvas', { ...plot, endEvent });
  opened?.();
}

// The talk plays on beneath what covers it.
PopupManager.getInstance().holdWhile(() => Invoke.Loader.isOpenPrefab(PLOT));
// A battle of another scene ends in the main one, at the screen of its mode.
engine.events.on('scene', ({ name }: Node) => {
  const back = BattleSceneEndMgr.getWaitMainSceneBackGameType();
  if (!back || name !== 'mainScene') return;
  BattleSceneEndMgr.setWaitMainSceneBackGameType(null);
  BattleSceneEndMgr.battleEndBackGameType(back.mapId, back.settlementInfo, () => {});
});

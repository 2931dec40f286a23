import { type BATTLE_MODE, BATTLE_PROCESS, BATTLE_SCENE } from '@/core/BattleGNS';
import { EventKeyEnum } from '@/core/EventKeyEnum';
import { EventManager } from '@/core/EventManager';
import { logger } from '@/core/Logger';
import { Invoke } from '@/core/services';
import { type Component, engine, type Node, timers } from '@/engine';
import { CurEmbattleMgr } from '@/formation/CurEmbattleMgr';
import type { CurEmbattleParam } from '@/formation/EmbattleParam';
import { fights } from '@/formation/fights';
import { isPrescribing } from '@/formation/prescribedUnits';
import { saveLineUp } from '@/formation/saveLineUp';
import { connectorHelper } from '@/net/connectorHelper';
import { ofPlayer } from '@/net/loginData';
import { NO_REPLY, type RouteResponse } from '@/net/protocol/SocketClient';
import { takeBackNote } from '@/net/toastError';
import { battleDataHelper } from '@/player/battleDataHelper';
import { TooltipText } from '@/ui/overlays/TooltipText';
import { openWanted } from '@/ui/screens/openScreen';
import { PopupManager, PopupType } from '@/ui/screens/PopupManager';
import type { BattleInfo } from './BattleInfo';
import { BattleInfoMgr } from './BattleInfoMgr';
import { BattleSceneEndMgr } from './BattleSceneEndMgr';
import { BattleStateMgr } from './BattleStateMgr';
import { BattleStorageMgr } from './BattleStorageMgr';
import { BattlingDataMgr } from './BattlingDataMgr';
import { battleModes } from './battleModes';
import { PlayBattleInfo } from './PlayBattleInfo';
import { type MapIdInfo, parseMapId } from './parseMapId';

declare module '@/core/EventManager' {
  interface EventArgs extends Record<FollowingBattle, [isNext: boolean]> {
    [EventKeyEnum.battleStartScene]: [scene: BATTLE_SCENE];
    [EventKeyEnum.battle_end]: [info: PlayBattleInfo];
  }
}

/** Tells the open battle scene to go on with the next report. */
export type FollowingBattle = EventKeyEnum.fortChallenge | EventKeyEnum.assistanceChallenge | EventKeyEnum.goNextBattle;

/** What the player is told about modes that are still to come. */
const NOT_THERE_YET = 'code_404';

const NO_REPORT = '5_battleNoReport';
/** Seconds without a report after which the server is asked once more, and after which it is left at that. */
const ASK_AGAIN = 6;
const GIVE_UP = 15;
/** A report may come so long after the reply to whoever asked for it. */
const SOON = 2;

const FIELD = 'battle3dScene/prefabs/battle3dMain';
const LOADING = 'battle3dScene/prefabs/battle3dUI/battle3dLoad';
const SKILL_CHOICE = 'mainScene/prefabs/pveSpaceWarp/pveSWSelectSkill';

interface SkillChoice extends Component {
  setBattleScene(scene: BATTLE_SCENE): void;
}

/** Brings battles to the player. The loading screen, or the open field, waits for the report, but not for ever. */
@ofPlayer
export class BattleSceneStartMgr {
  private static bNotifyBattle = false;
  private static bNextBattle = false;
  private static notifyFailTip = '';
  /** The scenes whose reports have come since they were last asked for. */
  private static readonly _notifyBattleMap = new Map<BATTLE_SCENE, boolean>();

  /** Whether the report has come, or nothing more is to be waited for; `isNext` for a fight in the open scene. */
  static setNotifyBattle(arrived: boolean, isNext = false): void {
    BattleSceneStartMgr.bNotifyBattle = arrived;
    BattleSceneStartMgr.bNextBattle = isNext;
    BattleSceneStartMgr.notifyFailTip = '';
    timers.cancel(null, askAgain);
    timers.cancel(null, giveUp);
    if (arrived) return;
    timers.schedule(null, askAgain, ASK_AGAIN, 1);
    timers.schedule(null, giveUp, GIVE_UP, 1);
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

  /** Nobody waits for a battle that doesn't come; a tip tells why, unless the player knows. */
  static callOff(tip = ''): void {
    BattleStateMgr.setPlayingBattleScene(0);
    BattleSceneStartMgr.setNotifyBattle(true);
    BattleSceneStartMgr.setNotifyFailTip(tip);
    if (!Invoke.Loader.isOpenPrefab(FIELD)) return;
    // No loading screen covers the field between two battles.
    if (tip) TooltipText.i18nShow(tip);
    EventManager.Event.emit(EventKeyEnum.battleMain_destroy);
  }

  /** Covers the screen until the report of a battle has come. */
  static expectBattle(scene: BATTLE_SCENE): void {
    BattleSceneStartMgr.setNotifyBattle(false);
    BattleStateMgr.setPlayingBattleScene(scene);
    EventManager.Event.emit(EventKeyEnum.start_battle);
    EventManager.Event.emit(EventKeyEnum.switch_main, 'load_battle3d');
  }

  static setNotifyBattleByScene(scene: BATTLE_SCENE, arrived: boolean): void {
    BattleSceneStartMgr._notifyBattleMap.set(scene, arrived);
  }

  /** Never for tests, which begin with their report. */
  static isNotifyBattleByScene(scene: BATTLE_SCENE): boolean {
    return scene !== BATTLE_SCENE.TEST && BattleSceneStartMgr._notifyBattleMap.get(scene) === true;
  }

  // ---- Starting

  /**
   * Starts the battle of the line-up being edited, and says whether it has begun. With `force` the line-up is neither
   * checked nor saved.
   */
  static goBattle(force = false): boolean {
    const param = CurEmbattleMgr.getCurEmbattleParam();
    // It may have begun before, and the line was lost: a new one would cost another try.
    if (!BattleStateMgr.isPlayingBattle() && BattlingDataMgr.checkBegunBattling(param.battleScene)) return true;
    if (!force && !CurEmbattleMgr.isExistNullQueue() && CurEmbattleMgr.isEmbattleLimitByAllQueue()) {
      TooltipText.i18nShow('3_embattle8');
      return false;
    }
    return BattleSceneStartMgr.fight(param, force);
  }

  /** The same for a line-up that nobody edits. */
  static fight(param: CurEmbattleParam, force = false): boolean {
    const { battleScene: scene, battleData: list, pveSceneParam } = param;
    if (!force && !list.every(({ heroIdAliasList }) => heroIdAliasList.some(Boolean))) return false;
    if (BattleStateMgr.isPlayingBattle()) return false;
    BattleSceneStartMgr.expectBattle(scene);
    const start = () => BattleSceneStartMgr._goBattleByScene(param);
    if (force || isPrescribing(scene)) start();
    else {
      if (scene === BATTLE_SCENE.PVE_VIR) CurEmbattleMgr.setStoragePveVirEmbattle(pveSceneParam?.pveSubType ?? 0, list);
      // The player has been told why it was refused.
      saveLineUp(param, list, start, () => BattleSceneStartMgr.callOff());
    }
    return true;
  }

  private static _goBattleByScene(param: CurEmbattleParam): void {
    const start = battleModes[param.battleScene]?.start;
    if (start) start(param, () => BattleSceneStartMgr.leaveOff());
    else BattleSceneStartMgr.callOff(NOT_THERE_YET);
  }

  /** A request for a battle has failed. If its report has come, only the answer was lost. */
  private static leaveOff(): void {
    if (BattleSceneStartMgr.isNotifyBattle()) takeBackNote();
    else BattleSceneStartMgr.callOff();
  }

  /** Asks for the battle after the one of that id, for which somebody waits already; false when there is none. */
  static goNextBattle(mapId: string | null, callback?: (reply: RouteResponse) => void): boolean {
    const place = parseMapId(mapId);
    const mode = place && battleModes[place.battleScene];
    if (place) BattleSceneStartMgr.setNotifyBattleByScene(place.battleScene, false);
    const isAsked = mode?.next?.(place!, (reply) => {
      if (reply.code !== 200) BattleSceneStartMgr.leaveOff();
      // Forts ask for their report only now.
      else if (!mode.fort && !BattleSceneStartMgr.isNotifyBattle()) timers.schedule(null, askAgain, SOON, 1);
      callback?.(reply);
    });
    if (!isAsked) BattleSceneStartMgr.callOff(NO_REPORT);
    return Boolean(isAsked);
  }

  /** Has the server push the scene's report once more. */
  static getOnBattle(scene: BATTLE_SCENE): void {
    connectorHelper.request('game.currencyHandler.getOnBattle', { scene }, undefined, true);
  }

  // ---- A report comes

  static notifyBattle(report: BattleInfo): void {
    const place = parseMapId(report.mapId);
    if (!place) return;
    const scene = place.battleScene;
    BattleSceneStartMgr.setNotifyBattleByScene(scene, true);
    if (isPlayed(report, scene)) return;
    if (scene === BATTLE_SCENE.TEST) BattleSceneStartMgr.expectBattle(scene);
    const isSkipped = Boolean(place.huntInfo?.bSkip || place.tacticInfo?.bSkip);
    if (!isSkipped) BattlingDataMgr.addBattlingDataByBattleInfo(report);
    BattleStorageMgr.saveBattleInfo(report);
    EventManager.Event.emit(EventKeyEnum.battleStartScene, scene);

    const follows = BattleSceneStartMgr.followingBattle(scene);
    if (follows) {
      const isNext = BattleSceneStartMgr.isNextBattle();
      BattleSceneStartMgr.setBattle(report);
      BattleSceneStartMgr.setNotifyBattle(true, isNext);
      EventManager.Event.emit(follows, isNext);
    } else if (!BattleStateMgr.isPlayingBattle()) {
      const isResumed = scene === BATTLE_SCENE.PVE_ABYSS || (scene === BATTLE_SCENE.PVE_HUNT && !isSkipped);
      if (isResumed) followTeam(scene);
    } else if (BattleStateMgr.isPlayingBattleScene(scene)) {
      BattleSceneStartMgr.setBattle(report);
      BattleSceneStartMgr.setNotifyBattle(true);
    }
  }

  private static setBattle(report: BattleInfo): void {
    BattleInfoMgr.setCurPlayBattleInfo(new PlayBattleInfo(report));
    BattleStateMgr.setBattleProcess(BATTLE_PROCESS.embattle_battle);
  }

  /** How the open battle scene takes over a report that goes on with its battle. */
  private static followingBattle(scene: BATTLE_SCENE): FollowingBattle | undefined {
    if (!BattleStateMgr.isPlayingBattleScene(scene)) return undefined;
    if (BattleSceneStartMgr.isNotifyBattle()) {
      // Nobody waits for it: a battle that is still played goes on with it after its step, but not one that is over.
      const isOver = BattleInfoMgr.getCurPlayBattleInfo()?.isSettlementStatus() && !BattleStateMgr.isShowEndInterface();
      return isOver ? EventKeyEnum.goNextBattle : undefined;
    }
    if (battleModes[scene]?.fort) return EventKeyEnum.fortChallenge;
    if (!BattleSceneStartMgr.isNextBattle()) return undefined;
    if (scene === BATTLE_SCENE.ACTIVITY_ASSISTANCE) return EventKeyEnum.assistanceChallenge;
    return battleModes[scene]?.next && EventKeyEnum.goNextBattle;
  }

  // ---- Forts

  /** Shows who will fight; the first wave follows by itself. */
  static fortBeforeChallenge(scene: BATTLE_SCENE, isNext = false, callback?: (reply: RouteResponse) => void): void {
    battleModes[scene]?.fort?.beforeChallenge((reply) => {
      const report = reply.result?.battleData;
      if (reply.code === 200 && report) {
        const [fight] = report.result;
        if (fight) fight.recordArr = [{ round: 1 }];
        report.c_fortBeforeBattle = true;
        if (BattleStateMgr.isPlayingBattleScene(scene)) {
          BattleSceneStartMgr.setBattle(report);
          BattleSceneStartMgr.setNotifyBattle(true, isNext);
        } else {
          BattlingDataMgr.addBattlingDataByBattleInfo(report);
          BattleStorageMgr.saveBattleInfo(report);
        }
      } else if (!isNext) BattleSceneStartMgr.callOff();
      callback?.(reply);
    });
  }

  /** Goes on to the next wave, where the fort asks for it with a choice of skills before. */
  static fortChallenge(): void {
    const place = parseMapId(BattleInfoMgr.getCurBattleSceneMapId());
    const mode = place && battleModes[place.battleScene];
    const info = BattleInfoMgr.getCurPlayBattleInfo();
    // A run that was given up meanwhile would begin anew.
    if (!mode?.fort || !place?.fortInfo || info?.isSettlementStatus()) return;
    // The server counts a wave once the run goes on from it.
    const isOnlyShown = info?.getBattleInfo().c_fortBeforeBattle;
    const next = place.fortInfo.fbId + (isOnlyShown ? 0 : 1);
    const floor = Invoke.Config.getRow(mode.fort.floors, { key: 'fb_id', value: next, isAllowRowNull: true });
    if (floor?.getValFromColName('show_skill') === 1) {
      const choose = (node: Node) =>
        node.getComponent<SkillChoice>('pveSWSelectSkill')?.setBattleScene(place.battleScene);
      // The fort is as it was: whoever takes it up again comes to the choice.
      const leave = () => EventManager.Event.emit(EventKeyEnum.battleMain_destroy);
      openWanted(SKILL_CHOICE, 'Canvas', choose, leave);
      return;
    }
    logger.log('BattleSceneStartMgr', '堡垒突击到下一波，挑战');
    BattleSceneStartMgr.nextWave(place);
  }

  /** Has the fight on the screen go on with its next wave; without one it is over. */
  static nextWave(place: MapIdInfo): void {
    BattleSceneStartMgr.setNotifyBattle(false, BattleSceneStartMgr.bNextBattle);
    battleModes[place.battleScene]?.nextWave?.(place, ({ code }) => {
      if (code !== NO_REPLY) BattleSceneEndMgr.quitCurPlayBattle();
      else if (BattleSceneStartMgr.isNotifyBattle()) takeBackNote();
      else giveUp();
    });
  }

  /** No further wave comes: those that were won are settled. */
  static endWaves(): void {
    const info = BattleInfoMgr.getCurPlayBattleInfo();
    BattleSceneStartMgr.setNotifyBattle(true);
    if (!info || info.isSettlementStatus()) return;
    info.setSettlementStatus();
    EventManager.Event.emit(EventKeyEnum.battle_end, info);
  }

  // ---- Facts

  /** The units of a saved line-up, for the statistics. */
  static _get_TASDK_card_detail(scene: BATTLE_SCENE, mode: BATTLE_MODE) {
    const keys = battleDataHelper.getBattleData({ scene, mode }).flatMap((queue) => queue?.heroIdAliasList ?? []);
    return keys.flatMap((idAlias) => {
      const hero = Invoke.heroData.getDataByIdAlias(idAlias ?? '');
      return hero ? [{ card_id: hero.id, card_level: hero.level, card_star: hero.star }] : [];
    });
  }
}

/** The team has begun: whoever isn't busy with something that can't wait comes along. */
function followTeam(scene: BATTLE_SCENE): void {
  PopupManager.getInstance().addPopupList(PopupType.battleEnd, (report) => {
    BattlingDataMgr.checkBackBattling(scene);
    report(null);
  });
}

/** The server may push a report once more that has come already. */
function isPlayed(report: BattleInfo, scene: BATTLE_SCENE): boolean {
  if (!BattleSceneStartMgr.isNotifyBattle() || !BattleStateMgr.isPlayingBattleScene(scene)) return false;
  const uuid = report.result.at(-1)?.uuid;
  return Boolean(uuid) && BattleInfoMgr.getCurPlayBattleInfo()?.getLastUuid() === uuid;
}

function askAgain(): void {
  const scene = BattleStateMgr.getPlayingBattleScene();
  if (!scene) return;
  logger.warn('BattleSceneStartMgr', '--------------on_battle 异常，请求重发');
  BattleSceneStartMgr.getOnBattle(scene);
}

function giveUp(): void {
  // Who has left the battle meanwhile waits for nothing.
  if (!BattleStateMgr.isPlayingBattle()) return;
  // Nothing was refused: a run can be taken up again, maybe with the next wave.
  BattlingDataMgr.doubt();
  BattleSceneStartMgr.callOff(NO_REPORT);
}

connectorHelper.on('on_battle', BattleSceneStartMgr.notifyBattle);
connectorHelper.on('on_battle_not_protobuf', BattleSceneStartMgr.notifyBattle);

/** Covers everything until the battle is there. */
export function openBattleLoading(): void {
  const layer = engine.scene.getChildByName('Canvas')?.getChildByName('_nodeBattle3dLoad');
  if (layer && layer.children.length === 0) Invoke.Loader.loadPrefab(LOADING, layer);
}

EventManager.Event.on(EventKeyEnum.switch_main, (what) => {
  if (what === 'load_battle3d') openBattleLoading();
});

fights.start = (force) => BattleSceneStartMgr.goBattle(force);

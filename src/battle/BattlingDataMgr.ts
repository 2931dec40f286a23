import { BATTLE_PROCESS, type BATTLE_SCENE } from '@/core/BattleGNS';
import { EventKeyEnum } from '@/core/EventKeyEnum';
import { EventManager } from '@/core/EventManager';
import { Invoke } from '@/core/services';
import { fights } from '@/formation/fights';
import { connectorHelper } from '@/net/connectorHelper';
import { ofPlayer } from '@/net/loginData';
import { onLogin } from '@/net/loginSteps';
import type { BattleInfo } from './BattleInfo';
import { BattleInfoMgr } from './BattleInfoMgr';
import { BattleSceneStartMgr } from './BattleSceneStartMgr';
import { BattleStateMgr } from './BattleStateMgr';
import { PlayBattleInfo, type PlayProgress } from './PlayBattleInfo';
import { parseMapId } from './parseMapId';

/** A battle that the server holds until it is settled or given up. */
export interface BattlingData {
  scene: number;
  mapId: string;
  /** How far it was played when it was left. */
  progress?: PlayProgress;
  /** Fetched when it is needed, after a new login. */
  battleInfo?: BattleInfo;
}

const GONE = '5_battlingGone';

/**
 * The player's running battles, one for each scene. What starts a battle gives way to an unfinished one. The line-up
 * (`CurEmbattleMgr.goEmbattle`) does so by itself; whoever refuses a player or asks the server before it does it first:
 *
 *     if (BattlingDataMgr.checkBackBattling(BATTLE_SCENE.PVE_ANNI)) return;
 */
@ofPlayer
export class BattlingDataMgr {
  private static list: BattlingData[] = [];
  /** The server may have ended a battle without having been heard. */
  private static isInDoubt = false;

  static getBattlingDataList(callback: () => void): void {
    Invoke.Net.request<{ list: BattlingData[] }>('game.currencyHandler.getBattlingList', {}, ({ code, result }) => {
      // Otherwise a new day may have ended some.
      BattlingDataMgr.isInDoubt = code !== 200;
      if (code === 200) BattlingDataMgr.list = result?.list ?? [];
      callback();
    });
  }

  static addBattlingDataByBattleInfo(battleInfo: BattleInfo): void {
    const { mapId } = battleInfo;
    const scene = parseMapId(mapId)?.battleScene;
    if (scene === undefined) return;
    BattlingDataMgr.delBattlingDataByScene(scene);
    BattlingDataMgr.list.push({ scene, mapId, battleInfo });
  }

  static delBattlingDataByScene(scene: number): void {
    BattlingDataMgr.list = BattlingDataMgr.list.filter((battle) => battle.scene !== scene);
  }

  /** Before a battle is resumed, the server is asked which are still running. */
  static doubt(): void {
    BattlingDataMgr.isInDoubt = true;
  }

  /** Gives the report of a running battle, or null when there is none (any more). */
  static asynGetBattleingBattleData(mapId: string, callback: (battleInfo: BattleInfo | null) => void): void {
    const battle = BattlingDataMgr.list.find((running) => running.mapId === mapId);
    if (!battle || battle.battleInfo) {
      callback(battle?.battleInfo ?? null);
      return;
    }
    const route = 'game.currencyHandler.getBattlingData';
    Invoke.Net.request<{ battleData: BattleInfo }>(route, { mapId }, ({ code, result }) => {
      battle.battleInfo = result?.battleData;
      if (!battle.battleInfo) {
        if (code === 200) BattlingDataMgr.delBattlingDataByScene(battle.scene);
        // After a failure it may well be there: the next time the server's list tells.
        else BattlingDataMgr.doubt();
      }
      callback(battle.battleInfo ?? null);
    });
  }

  static getBattlingMapIdByScene(scene: number): string | undefined {
    return BattlingDataMgr.list.find((battle) => battle.scene === scene)?.mapId;
  }

  /** Resumes the scene's unfinished battle; whoever asks then gives way to it. */
  static checkBackBattling(scene: number): boolean {
    return BattlingDataMgr.goOn(scene, BattlingDataMgr.takeUp);
  }

  /** The same for a battle whose start got lost. Nobody has seen it: its report comes anew, for which tutorials wait. */
  static checkBegunBattling(scene: BATTLE_SCENE): boolean {
    return BattlingDataMgr.goOn(scene, () => BattleSceneStartMgr.getOnBattle(scene));
  }

  private static goOn(scene: BATTLE_SCENE, act: (battle: BattlingData) => void): boolean {
    if (!BattlingDataMgr.getBattlingMapIdByScene(scene)) return false;
    BattleSceneStartMgr.expectBattle(scene);
    const start = (): void => {
      const battle = BattlingDataMgr.list.find((running) => running.scene === scene);
      if (battle && !BattlingDataMgr.isInDoubt) act(battle);
      else BattleSceneStartMgr.callOff(battle ? '' : GONE);
    };
    if (BattlingDataMgr.isInDoubt) BattlingDataMgr.getBattlingDataList(start);
    else start();
    return true;
  }

  private static takeUp(battle: BattlingData): void {
    BattleStateMgr.setBattleProcess(BATTLE_PROCESS.backBattleing);
    BattlingDataMgr.asynGetBattleingBattleData(battle.mapId, (battleInfo) => {
      if (battleInfo) {
        resume(battleInfo, battle.progress);
        BattleSceneStartMgr.setNotifyBattle(true);
      } else {
        BattleSceneStartMgr.callOff(BattlingDataMgr.list.includes(battle) ? '' : GONE);
      }
    });
  }

  /** For those who leave a battle unfinished. */
  static setCurPlayBattleProgress(): void {
    const info = BattleInfoMgr.getCurPlayBattleInfo();
    if (!info || BattleStateMgr.isPlayVideo()) return;
    const mapId = info.getMapId();
    const battle = BattlingDataMgr.list.find((running) => running.mapId === mapId);
    if (!battle) return;
    battle.progress = {
      battleDataIndex: info.getCurBattleIndex(),
      battleSkillCount: info.getCurPlayBattleData().getCurSkillStep(),
    };
    const { progress } = battle;
    connectorHelper.request('game.currencyHandler.setBattlingProgress', { mapId, progress }, undefined, true);
  }
}

function resume(battleInfo: BattleInfo, progress: PlayProgress | undefined): void {
  const info = new PlayBattleInfo(battleInfo);
  if (progress) info.setPlayProgress(progress);
  BattleInfoMgr.setCurPlayBattleInfo(info);
}

onLogin('BATTLING', 1, BattlingDataMgr.getBattlingDataList);
EventManager.Event.on(EventKeyEnum.endBattle_callback, BattlingDataMgr.delBattlingDataByScene);

fights.resume = (scene) => BattlingDataMgr.checkBackBattling(scene);

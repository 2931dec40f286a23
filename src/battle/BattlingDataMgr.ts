import { Invoke } from '@/core/services';
import { onLogin } from '@/net/loginSteps';

/** A battle that the server holds until it is settled or given up. */
export interface BattlingData {
  scene: number;
  mapId: number;
}

/** What plays battles, once there is something to play them with. */
export interface BattlePlayer {
  /** Goes on with a running battle from where it was left. */
  resume(mapId: number): void;
  /** Notes how far the battle being played has come. */
  saveProgress(): void;
}

/** The player's running battles. */
export class BattlingDataMgr {
  static player: BattlePlayer | null = null;
  private static list: readonly BattlingData[] = [];

  static getBattlingDataList(callback: () => void): void {
    Invoke.Net.request<{ list: BattlingData[] }>('game.currencyHandler.getBattlingList', {}, ({ result }) => {
      BattlingDataMgr.list = result?.list ?? [];
      callback();
    });
  }

  /** Empty when no battle of the scene is running. */
  static getBattlingMapIdByScene(scene: number): number | undefined {
    return BattlingDataMgr.list.find((battle) => battle.scene === scene)?.mapId;
  }

  /** Resumes the scene's unfinished battle; whoever asks then gives way to it. */
  static checkBackBattling(scene: number): boolean {
    const mapId = BattlingDataMgr.getBattlingMapIdByScene(scene);
    if (mapId === undefined || !BattlingDataMgr.player) return false;
    BattlingDataMgr.player.resume(mapId);
    return true;
  }

  /** For those who leave a battle unfinished. */
  static setCurPlayBattleProgress(): void {
    BattlingDataMgr.player?.saveProgress();
  }
}

onLogin('BATTLING', 1, BattlingDataMgr.getBattlingDataList);

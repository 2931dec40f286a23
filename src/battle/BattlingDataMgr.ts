import { Invoke } from '@/core/services';
import { onLogin } from '@/net/loginSteps';

/** A battle that the server holds until it is settled or given up. */
export interface BattlingData {
  scene: number;
  mapId: number;
}

/** The player's running battles. */
export class BattlingDataMgr {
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
}

onLogin('BATTLING', 1, BattlingDataMgr.getBattlingDataList);

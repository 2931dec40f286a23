import { isNumber } from 'es-toolkit';
import { BATTLE_SCENE } from '@/core/BattleGNS';
import { StorageEx } from '@/core/StorageEx';
import { Invoke } from '@/core/services';
import { DAY } from '@/core/TimeTool';
import { ofPlayer } from '@/net/loginData';
import type { BattleInfo } from './BattleInfo';
import { parseMapId } from './parseMapId';

const SAVE_TIMES = 'saveBattleTime';
const LIFETIME = 3 * DAY;

/** Nothing of these is worth keeping until the next launch. */
const MEMORY_ONLY: readonly number[] = [
  BATTLE_SCENE.HERO_SKIN_TEST,
  BATTLE_SCENE.HERO_TEST,
  BATTLE_SCENE.SIMULATE_ARENA,
  BATTLE_SCENE.FRIEND_BATTLE,
];

const userKey = (): string => `user_${Invoke.userData.getUserInfo().userId}`;
const reportKey = (mapId: string): string => `${userKey()}_battle_mapId_${mapId}`;
const lastKey = (scene: number): string => `${userKey()}_sceneLastSaveKey_${scene}`;

/** The player's last report of each scene, kept on the device for a few days. */
@ofPlayer
export class BattleStorageMgr {
  private static readonly battleSaveMemory = new Map<string, BattleInfo>();

  /** Takes the place of the scene's last report. */
  static saveBattleInfo(report: BattleInfo): void {
    const scene = parseMapId(report.mapId)?.battleScene;
    if (scene === undefined) return;
    BattleStorageMgr._delTimeOut();
    BattleStorageMgr.delSaveBattleInfoByScene(scene);
    const key = reportKey(report.mapId);
    if (BattleStorageMgr.isSaveMemory(scene)) BattleStorageMgr.battleSaveMemory.set(key, report);
    else StorageEx.set(key, report);
    BattleStorageMgr._setSaveBattleTime(key);
    StorageEx.set(lastKey(scene), key);
  }

  static getSaveBattleInfo(mapId: string): BattleInfo | null {
    const key = reportKey(mapId);
    return BattleStorageMgr.battleSaveMemory.get(key) ?? StorageEx.getObject<BattleInfo>(key) ?? null;
  }

  static delSaveBattleInfoByScene(scene: number): void {
    const key = StorageEx.getString(lastKey(scene));
    if (!key) return;
    if (BattleStorageMgr.isSaveMemory(scene)) BattleStorageMgr.battleSaveMemory.delete(key);
    else StorageEx.remove(key);
  }

  static isSaveMemory(scene: number): boolean {
    return MEMORY_ONLY.includes(scene);
  }

  private static _delTimeOut(): void {
    const times = saveTimes();
    for (const [key, time] of Object.entries(times)) {
      if (Date.now() - time <= LIFETIME) continue;
      delete times[key];
      StorageEx.remove(key);
    }
    StorageEx.set(SAVE_TIMES, times);
  }

  private static _setSaveBattleTime(key: string): void {
    StorageEx.set(SAVE_TIMES, { ...saveTimes(), [key]: Date.now() });
  }
}

const saveTimes = (): Record<string, number> => StorageEx.getMap(SAVE_TIMES, isNumber);

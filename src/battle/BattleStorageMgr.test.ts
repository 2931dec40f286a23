import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import '@/player/userData';
import { BATTLE_SCENE } from '@/core/BattleGNS';
import { StorageEx } from '@/core/StorageEx';
import { Invoke } from '@/core/services';
import { reportOf } from '@/testing/report';
import { BattleStorageMgr } from './BattleStorageMgr';

const DAY = 24 * 3_600_000;
const save = (mapId: string) => BattleStorageMgr.saveBattleInfo(reportOf([{}], { mapId }));
const saved = (...mapIds: string[]) => mapIds.filter((mapId) => BattleStorageMgr.getSaveBattleInfo(mapId));

beforeEach(() => {
  StorageEx.removeAll();
  vi.useFakeTimers({ now: DAY });
  Invoke.userData.setUserInfo({ userId: 77 }, false);
});
afterEach(() => void vi.useRealTimers());

test('each scene keeps its last report, for the player who fought', () => {
  save('11_3_7');
  save('14_1_1_1');
  save('11_3_8');
  expect(saved('11_3_7', '11_3_8', '14_1_1_1')).toEqual(['11_3_8', '14_1_1_1']);
  BattleStorageMgr.delSaveBattleInfoByScene(BATTLE_SCENE.PVE_VIR);
  expect(saved('11_3_8', '14_1_1_1')).toEqual(['14_1_1_1']);
  Invoke.userData.setUserInfo({ userId: 78 }, false);
  expect(saved('14_1_1_1')).toEqual([]);
});

test.each([
  [3 * DAY, 2],
  [3 * DAY + 1, 1],
])('%d ms later, the next report leaves %d', (later, count) => {
  save('11_3_7');
  vi.advanceTimersByTime(later);
  save('14_1_1_1');
  expect(saved('11_3_7', '14_1_1_1')).toHaveLength(count);
});

test('trial battles never reach the device', () => {
  save('27_5');
  expect(saved('27_5')).toEqual(['27_5']);
  expect(StorageEx.contains('user_77_battle_mapId_27_5')).toBe(false);
});

test('damaged entries count as absent', () => {
  StorageEx.set('saveBattleTime', '{"a"');
  save('11_3_7');
  StorageEx.set('user_77_battle_mapId_11_3_7', '{"version"');
  expect(saved('11_3_7')).toEqual([]);
});

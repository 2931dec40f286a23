import { useDemo } from '@demo/testing';
import { beforeAll, expect, test, vi } from 'vitest';
import { BATTLE_SCENE } from '@/core/BattleGNS';
import { JumpManager } from '@/player/JumpManager';
import { login } from '@/testing/login';
import { BattleSceneStartMgr } from './BattleSceneStartMgr';
import { BattleStateMgr } from './BattleStateMgr';

await useDemo();
beforeAll(() => login());

test.each([
  ['a skin', 'trySkin,234012', BATTLE_SCENE.HERO_SKIN_TEST],
  ['a unit', 'tryUnit,23401', BATTLE_SCENE.HERO_TEST],
])('%s is shown in a battle of its own', async (_, command, scene) => {
  BattleSceneStartMgr.callOff();
  JumpManager.cmdOpen(command);
  expect(BattleStateMgr.getPlayingBattleScene()).toBe(scene);
  await vi.waitFor(() => expect(BattleSceneStartMgr.isNotifyBattle()).toBe(true));
  expect(BattleSceneStartMgr.getNotifyFailTip()).toBe('');
});

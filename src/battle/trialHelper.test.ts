import { useDemo } from '@demo/testing';
import { beforeAll, expect, test, vi } from 'vitest';
import { BATTLE_SCENE } from '@/core/BattleGNS';
import { JumpManager } from '@/player/JumpManager';
import { login } from '@/testing/login';
import { BattleSceneStartMgr } from './BattleSceneStartMgr';
import { BattleStateMgr } from './BattleStateMgr';

await useDemo();
beforeAll(() => login());

test('a skin is shown in a battle of its own', async () => {
  JumpManager.cmdOpen('trySkin,234012');
  expect(BattleStateMgr.getPlayingBattleScene()).toBe(BATTLE_SCENE.HERO_SKIN_TEST);
  await vi.waitFor(() => expect(BattleSceneStartMgr.isNotifyBattle()).toBe(true));
  expect(BattleSceneStartMgr.getNotifyFailTip()).toBe('');
});

/*
 * Opens the battle scene in the engine and, after one step, waits for the loading prefab to hang
 * under the canvas, since it arrives asynchronously.
 */
import { expect, test, vi } from 'vitest';
import '@/core/ownAssets';
import { AppMain } from '@/app/AppMain';
import { engine, loadScene } from '@/engine';

test('the scene of battles begins with their loading screen', async () => {
  await loadScene('battleScene');
  engine.step(0);
  expect(AppMain.Invoke.getCurSceneName()).toBe('battleScene');
  const loading = () => engine.scene.getChildByName('Canvas/_nodeBattle3dLoad')?.children[0]?.name;
  await vi.waitUntil(loading);
  expect(loading()).toBe('battle3dLoad');
});

import { expect, test, vi } from 'vitest';
import '@/core/ownAssets';
import '@/app/AppMain';
import '..';
import { engine, loadScene } from '@/engine';
import { provideFiles } from '@/engine/assets/files';
import { useTables } from '@/testing/tables';

test('the field of battles also loads when nobody has fought', async () => {
  useTables({ system_open: [{ id: 145, condition: 'level=1' }] });
  provideFiles({ json: async () => ({ name: 'map' }) });
  const scene = await loadScene('battle3dCanvas');
  const isShown = (name: string): boolean => {
    engine.step(0.02);
    return Boolean(scene.findDescendant(name));
  };
  await vi.waitUntil(() => isShown('battle3dLoad'));
  await vi.waitUntil(() => !isShown('battle3dLoad'));
  expect(['map', 'battle3dPlay', 'battle3dUI'].map(isShown)).toEqual([true, true, true]);
});

import { test, vi } from 'vitest';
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
  // The loading page may come and go between two looks; what it loads comes after it.
  await vi.waitUntil(() => {
    engine.step(0.02);
    const isShown = (name: string): boolean => Boolean(scene.findDescendant(name));
    return ['map', 'battle3dPlay', 'battle3dUI'].every(isShown) && !isShown('battle3dLoad');
  });
});

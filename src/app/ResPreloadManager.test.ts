/*
 * Checks the order, the retries and the end of fetching ahead, under fake timers. Loading is
 * replaced by a stub that notes the last part of each path in `asked` and then waits for whatever
 * `answers` holds for that name. Units and maps are fetched by two queues that run at the same
 * time, so they are filtered apart before they are compared.
 */
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { BATTLE_FIELDS } from '@/battle/battleMaps';
import { StorageEx } from '@/core/StorageEx';
import { Invoke } from '@/core/services';
import { assets, Prefab } from '@/engine';
import { useTables } from '@/testing/tables';
import { ResPreloadManager } from './ResPreloadManager';

const asked: string[] = [];
const answers: Record<string, (tries: number) => Promise<unknown>> = {};
const units = (): string[] => asked.filter((name) => !name.startsWith('battle3dMap'));
const maps = (): string[] => asked.filter((name) => name.startsWith('battle3dMap'));

beforeEach(async () => {
  vi.useFakeTimers();
  vi.spyOn(Invoke.heroData, 'getDatas').mockReturnValue([{ id: 5 }] as never);
  // The real bundles must be there before `load` is replaced, as fetching ends when `hasBundle`
  // says no.
  for (const bundle of ['bundleHero3d', 'bundleBattle']) await assets.loadBundle(bundle);
  vi.spyOn(assets, 'load').mockImplementation(async (_kind, path) => {
    const name = path.slice(path.lastIndexOf('/') + 1);
    asked.push(name);
    // The name has been noted already, so the first try is counted as 1.
    await answers[name]?.(asked.filter((other) => other === name).length);
    return Prefab.within({}) as never;
  });
});
afterEach(() => {
  vi.restoreAllMocks();
  vi.useRealTimers();
  asked.length = 0;
  for (const name in answers) delete answers[name];
  // Removes the marks of fetched files; with them the next test would skip those units.
  StorageEx.removeAll();
});

const preload = async (...ids: number[]): Promise<void> => {
  useTables({ heroIndex: ids.map((id) => ({ id })) });
  ResPreloadManager.preloadHero3dPrefab();
  // A minute is ample: the slowest test here waits four times five seconds, 20 in all.
  await vi.advanceTimersByTimeAsync(60_000);
};

it('fetches each unit once: famous ones first, then those of the player', async () => {
  StorageEx.set('preloadHero3d_3', '1');
  await preload(1, 2, 3, 5, 23406, 21401);
  // 3 is marked as fetched and left out. 23406 stays before 21401 because units of equal rank keep
  // the order of the table.
  expect(units()).toEqual(['23406', '21401', '5', '1', '2']);
  expect([ResPreloadManager.isExistPreloadHero3d(5), maps()]).toEqual([true, BATTLE_FIELDS]);
  asked.length = 0;
  await preload(1, 2);
  expect(asked).toEqual([]);
});

it('tries failed and silent files again after all others, without haste', async () => {
  answers['1'] = async (tries) => {
    if (tries < 3) throw new Error('missing');
  };
  // One millisecond over the limit of 5000, so the first try counts as failed and its late answer
  // is ignored.
  answers['2'] = (tries) => new Promise((done) => setTimeout(done, tries === 1 ? 5001 : 0));
  await preload(1, 2, 3);
  expect(units()).toEqual(['1', '2', '3', '1', '2', '1']);
  expect(maps()).toEqual(BATTLE_FIELDS);
});

it('stops without its bundle', async () => {
  vi.spyOn(assets, 'hasBundle').mockReturnValue(false);
  await preload(1);
  expect(asked).toEqual([]);
});

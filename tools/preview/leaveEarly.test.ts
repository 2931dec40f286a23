import { expect, test } from 'vitest';
import { tap } from '@/engine';
import { close, enterGame, open, opened, run } from './play';

await enterGame();

test.each([
  ['mainScene/prefabs/rechargePrefab/monthlyCardPrefab/monthlyCard1', '_btn_linqu1'],
  ['mainScene/prefabs/buildPrefab/buildWishPrefab', '_wishTen'],
  ['mainScene/prefabs/collect/collectBuild/collectBuild', '_btnFree'],
  ['mainScene/prefabs/guildPrefab/guildBuildPrefab', '_btnDonate'],
  ['mainScene/prefabs/pvpDuelPalace/pvpDuelPalacePrefab', '_reverre'],
])('whoever leaves %s before the answer sees all the same what has come', async (path, button) => {
  const screen = (await open(path))!;
  tap(screen.findDescendant(button)!);
  screen.destroy();
  expect(opened().length).toBe(0);
  await run(1, 4);
  expect(opened().length).toBe(1);
  await close();
});

test('whoever leaves the wishing pool while its pointer runs sees what was won', async () => {
  const screen = (await open('mainScene/prefabs/wishPrefab/wishPrefab'))!;
  tap(screen.findDescendant('_wishOne')!);
  await run(0.5, 2);
  expect([screen.findDescendant('_aniMask')!.active, opened().length]).toEqual([true, 1]);
  screen.destroy();
  await run(1, 4);
  expect(opened().map(({ name }) => name)).toEqual(['getItems']);
  await close();
});

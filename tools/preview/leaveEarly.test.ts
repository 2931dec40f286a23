import { expect, test } from 'vitest';
import { tap } from '@/engine';
import { close, enterGame, open, opened, run } from './play';

await enterGame();

test.each([
  ['mainScene/prefabs/rechargePrefab/monthlyCardPrefab/monthlyCard1', '_btn_linqu1'],
  ['mainScene/prefabs/buildPrefab/buildWishPrefab', '_wishOne'],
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

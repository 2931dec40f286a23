/*
 * Drives the game in a browser page from joining a team to the screen after its battle, waiting
 * for nodes and texts on the way.
 */
import { it } from 'vitest';
import { openGame } from './game';

const NEW_WORLD = 'mainScene/prefabs/mainLinePrefab/newWorld/newWorldPrefab';

it('joins a team for the abyss, whose battle begins by itself once all are ready, and comes back to it', async () => {
  const game = await openGame();
  await game.enter();
  await game.find('_btnPve');
  // The function runs inside the page, where NEW_WORLD doesn't exist, so the path is handed over.
  await game.page.evaluate((path) => globalThis.game.Invoke.Loader.loadPrefab(path, 'TopFullScreen'), NEW_WORLD);
  await game.tap('_btnAbyss');
  await game.tap('_btnTeam');
  await game.tap('"快速加入"');
  await game.tap('_ready');
  await game.sees('秒后开始战斗');
  await game.tap('_btnSkip1');
  await game.tap('battleEndWin/_btnOk');
  await game.misses('battleEndWin');
  await game.sees('剩余奖励次数 2/3');
  await game.close();
});

import { it } from 'vitest';
import { openGame } from './game';

it('plays a battle on its field, and tells its result when the player has seen enough', async () => {
  const game = await openGame();
  await game.enter();
  await game.page.evaluate(() => globalThis.game.Invoke.Net.request('game.gmHandler.battle', {}, () => {}));
  await game.sees('第1回合');
  // Somebody has been hit.
  await game.sees('-');
  await game.tap('_btnSkip1');
  await game.find('battleEndWin');
  await game.misses('battle3dMain');
  await game.close();
}, 90_000);

/*
 * Gives the player plenty first, then expects the rows of each screen to bring the items that they
 * show.
 */
import { expect, test } from 'vitest';
import { enterGame, screens } from './play';
import { reachAll } from './received';
import { brokenPromises, hasRows } from './rows';

await enterGame();
await reachAll();

const withRows: string[] = [];
for (const path of screens()) if (await hasRows(path)) withRows.push(path);

test.each(withRows)('rows of %s bring what they show', async (path) => {
  expect(await brokenPromises(path)).toEqual({});
});

import { omit } from 'es-toolkit';
import { expect, test } from 'vitest';
import { deadOpenings } from './openAgain';
import { enterGame, screens } from './play';

/** What opens something else the second time, by its place on the screen. */
const EXCEPTIONS: Record<string, string> = {
  'titleBar/tools/_btnDrill': 'A story comes first; without it the drill begins at once.',
};

await enterGame();

test.each(screens())('a touch on %s opens the next time what could not be fetched', async (path) => {
  expect(omit(await deadOpenings(path), Object.keys(EXCEPTIONS))).toEqual({});
});

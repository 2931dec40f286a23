import { omit } from 'es-toolkit';
import { expect, test } from 'vitest';
import { deadSpots } from './askAgain';
import { enterGame, screens } from './play';

/** What is meant to be silent for some time, by its place on the screen. */
const EXCEPTIONS: Record<string, string> = {
  '_panel/_speak/_btnSend': 'The chat wants a pause between two lines.',
};

await enterGame();

test.each(screens())('what asks the server on %s asks again after a failure', async (path) => {
  expect(omit(await deadSpots(path), Object.keys(EXCEPTIONS))).toEqual({});
});

import { expect, test } from 'vitest';
import { forgottenOn } from './choices';
import { enterGame, screens } from './play';

const MOVES = 'Things move there by themselves.';
const SORTED = 'What was done there moves down the list.';

const EXCEPTIONS: Record<string, string> = {
  adventurePrefab: MOVES,
  guildWarMapPrefab: MOVES,
  pvpColstar: MOVES,
  mailPrefab: SORTED,
  guildInteriorPrefab: SORTED,
  carrierDetailScienceItem: 'The page that it is a part of tells it what was done.',
  guidePrefab: 'A step is shown again if its answer got lost.',
};

const isTried = (path: string): boolean => !path.startsWith('testScene/') && !(path.split('/').at(-1)! in EXCEPTIONS);

await enterGame();

test.each(screens().filter(isTried))('what a player has chosen on %s stays when it is drawn anew', async (path) => {
  expect(await forgottenOn(path)).toEqual({});
});

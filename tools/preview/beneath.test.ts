import { expect, test } from 'vitest';
import { showsOld } from './beneath';
import { enterGame, screens } from './play';

const EXCEPTIONS: Record<string, string> = {
  commanderPrefab: 'The page around it fetches the levels.',
  pvpColstar: 'Its war goes on meanwhile.',
  pvpDuelInteract: 'The page around it fetches the match.',
  quickEntryPrefab: 'Its menu folds away when it leads somewhere.',
  quickJumpPrefab: 'That is the menu.',
  varkonRefitItemPrefab: 'The map around it draws it anew.',
  varkonReformMilitaryItem: 'So does the panel around this one.',
};
const isTried = (path: string): boolean => !path.startsWith('testScene/') && !(path.split('/').at(-1)! in EXCEPTIONS);

await enterGame();

test.each(screens().filter(isTried))('%s shows what was done behind it', async (path) => {
  expect(await showsOld(path)).toEqual({});
});

import { expect, test } from 'vitest';
import { tap } from '@/engine';
import { announceMissed } from '@/net/missed';
import { close, enterGame, open, screens, textsOn } from './play';
import { own, PLENTY, staleOn } from './wayBack';

const CHOICE = 'It opens on what can be done now; the player’s own choice stays.';

const FULL = 'The hangar has no room for the most units that can be made.';

const EXCEPTIONS: Record<string, string> = {
  carrierTacticsPrefab: CHOICE,
  handbookCollectPrefab: CHOICE,
  revStudyPrefab: CHOICE,
  buildDrawElementalPrefab: 'An element that can’t be paid is chosen no longer.',
  abountyShowCapsuleToysPrefab: 'Whoever has seen capsules open can open all at once.',
  reinforceDrawCardPrefab: 'The name of what was drawn comes and goes.',
  pveMineGetRes: 'What it has brought grows by the clock.',
  pvpColstar: 'Its orders come back by the clock.',
  heroIntroduction: 'It asks for new comments by the clock.',
  itemPiece: FULL,
  itemFragmentUseSelect: FULL,
  decipherPrefab: 'Touches solve the puzzle.',
};

const isTried = (path: string): boolean => !path.startsWith('testScene/') && !(path.split('/').at(-1)! in EXCEPTIONS);

await enterGame();

test.each([
  ['mainScene/prefabs/shopPrefab/shopBuyPrefab', '_btnPlus', '_editCount'],
  ['mainScene/prefabs/ActivityPrefab/activityBuyPrefab', '_btnPlus', '_editCount'],
  ['mainScene/prefabs/travelPrefab/travelDiceBuy', '_btnPlus', '_num'],
  ['mainScene/prefabs/pvpTop/pvpTopBuy', '_btnAdd', '_buyNum'],
])('the amount chosen on %s stays, as far as the purse allows', async (path, more, amount) => {
  await own(PLENTY);
  const screen = (await open(path))!;
  const shown = () => textsOn(screen.findDescendant(amount)!)[0];
  for (const _ of [1, 2]) tap(screen.findDescendant(more)!);
  announceMissed();
  expect(shown()).toBe('3');
  await own(PLENTY - 1);
  expect(shown()).toBe('3');
  await own(0);
  expect(Number(shown())).toBeLessThan(2);
  await close();
});

test.each(screens().filter(isTried))('who gets elsewhere what %s asks for finds it up to date', async (path) => {
  expect(await staleOn(path)).toEqual({});
});

/*
 * Presses the buttons of each tried screen and expects hiddenPrices to return nothing, which means
 * that each amount above one could be read near the button that took it. The game is entered
 * before the table of screens is built. A second player then covers an early chapter.
 */
import { expect, test } from 'vitest';
import { comeIn, demo, enterGame, screens } from './play';
import { hiddenPrices } from './prices';

const USED = 'It uses up what it shows.';
const PART = 'The screen that it is a part of hands it the next price.';
const SAMPLE = 'Its sample isn’t what the server knows.';

const CAMPAIGN = 'mainScene/prefabs/mainLinePrefab/mainLinePrefab';

const EXCEPTIONS: Record<string, string> = {
  itemPiece: USED,
  itemFragmentUseSelect: USED,
  reinforceResolvePreview: USED,
  handbookCollectPrefab: USED,
  carrierTeamCaptainPrefab: 'It trains as often as the player can pay, for prices that rise from the one shown.',
  varkonAwakeEqpActInfoPrefab: 'One of its buttons raises as many levels as the server grants, for such prices.',
  equipPromoteRefinePrefab: PART,
  militaryCollegeSkillUpgradePrefab: PART,
  varkonHeroDataPrefab: PART,
  unKnownSpacePrefab: SAMPLE,
  travelTraderBuy: SAMPLE,
};

/**
 * Only the last part of a path is looked up, so an exception holds for that prefab name in
 * whatever folder it lies.
 */
const isTried = (path: string): boolean => !path.startsWith('testScene/') && !(path.split('/').at(-1)! in EXCEPTIONS);

await enterGame();

test.each(screens().filter(isTried))(
  'what %s takes stands on the button, beside it or in its question',
  async (path) => {
    expect(await hiddenPrices(path)).toEqual({});
  },
);

test('so does what the first chapter takes, which the sample player has left behind', async () => {
  const player = demo.player('cadet');
  player.changeUser({ level: 2, threadData: { threadId: 10107, threadPro: [1, 7] } });
  await comeIn(player.uid);
  expect(await hiddenPrices(CAMPAIGN, player.uid)).toEqual({});
  // No hidden price would also be found if nothing had been taken; the step from 10107 to 10108
  // shows that the chapter was really played.
  expect(player.data.userData.threadData).toMatchObject({ threadId: 10108 });
});

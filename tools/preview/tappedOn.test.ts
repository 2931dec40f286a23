/*
 * Taps a button that raises something, then taps on at it and expects the first two of three
 * further counts to stay at zero. The player owns plenty beforehand, so a lack of goods can't be
 * what holds a second purchase back.
 */
import { own } from '@demo/raises';
import { expect, test, vi } from 'vitest';
import { TouchType, tap } from '@/engine';
import { tapOn } from '@/testing/stage';
import { demo, enterGame, reopen, run } from './play';

const FOLDER = 'mainScene/prefabs/';

await enterGame();

test.each([
  ['pilotPrefab/pilotListPrefab', '_btn'],
  ['pilotPrefab/pilotUpStarPrefab', '_btnUpStar'],
  ['revStudyPrefab/revStudyUpStarPrefab', '_btnUpStar'],
  ['remains/remainsUpStarPrefab', '_btnUp'],
  ['CardDetails/cardChip/chipDevelop', '_btnUpStar'],
  ['CardDetails/cardEquip/equipPromoteRefinePrefab', '_btn_all'],
  ['carrierPrefab/reinforce/reinforceList/reinforceList', '_btnUp'],
  ['collect/collectRoom/collectRoom', '_btnUp'],
  ['varkonPrefab/varkonAwakeEqpActInfoPrefab', '_btn_strong'],
  ['workshop/workshopUpgrade', '_btn_upgrade_workshop'],
])('who taps on at what %s has brought doesn’t pay for what the button has turned into', async (path, name) => {
  own(demo.player('demo'), 1_000_000);
  const button = (await reopen(FOLDER + path))!.findDescendant(name)!;
  tap(button);
  await run(1, 4);
  const tapped = vi.fn();
  // Added only after the first tap has been dealt with, so that one isn't counted.
  button.on(TouchType.End, tapped);
  expect(tapOn(button, tapped)).toEqual([0, 0, 1]);
});

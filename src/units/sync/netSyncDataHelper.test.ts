/*
 * Checks the hero sync requests against the demo server: that replies reach the store before
 * callbacks run, that refusals stay silent, and how rewards are added up. Requests take callbacks,
 * so the tests wrap them in promises to await them.
 */
import { useDemo } from '@demo/testing';
import { afterEach, beforeAll, expect, test, vi } from 'vitest';
import { Invoke } from '@/core/services';
import { login } from '@/testing/login';
import { CombatChange } from '@/ui/overlays/CombatChange';
import { netSyncDataHelper } from './netSyncDataHelper';

await useDemo({ log: () => {} });
const { addSyncHero, breachUpgrade, cleanCD, delSyncHeroByIdAlias, getSyncLinkReward } = netSyncDataHelper;

beforeAll(() => login());
afterEach(() => {
  vi.restoreAllMocks();
});

test('units enter and leave slots; a refusal changes nothing and calls nobody back', async () => {
  // An emptied slot gives '' here, while a position that is not in the list gives undefined.
  const unitOf = (pos: number) => Invoke.syncData.getSyncHeroAllList().find((slot) => slot.pos === pos)?.idAlias;
  await new Promise((done) => addSyncHero({ id: 'h_7', pos: 2 }, done));
  await new Promise((done) => addSyncHero({ id: 'h_8', pos: 3 }, done));
  const refused = vi.fn();
  // Slot 99 is refused by the server. The removal after it sends no request at all, because h_9 is
  // in no slot.
  addSyncHero({ id: 'h_9', pos: 99 }, refused);
  delSyncHeroByIdAlias('h_9', refused);
  await new Promise((done) => delSyncHeroByIdAlias('h_7', done));
  await new Promise((done) => cleanCD({ pos: 2 }, done));
  expect([2, 3, 99].map(unitOf)).toEqual(['', 'h_8', undefined]);
  expect(refused).not.toHaveBeenCalled();
});

test('a higher shared level is in force before the change of power is shown', async () => {
  const shown: unknown[] = [];
  // Power is made equal to the shared level. The old value, 100, is read before the request; 101
  // can appear only if the store took the new level before power was read again. The other order
  // would show 100 twice.
  vi.spyOn(Invoke.userData, 'getPlayerTotalCombat').mockImplementation(() => Invoke.syncData.getSyncMinLevel());
  vi.spyOn(CombatChange, 'show').mockImplementation((change) => void shown.push(change));
  await new Promise((done) => breachUpgrade({ heroIdAliasArr: [] }, done));
  expect(shown).toEqual([{ combatOld: 100, combatNew: 101 }]);
});

test('link rewards are summed by unit and item', async () => {
  // The summed list is the callback's second argument, after the raw reply.
  const rewards = await new Promise((done) => getSyncLinkReward((_reply, list) => done(list)));
  // Of the sixth and the seventh star.
  expect(rewards).toContainEqual({ heroId: '23406', maxStar: 7, id: 1511, num: 50 });
});

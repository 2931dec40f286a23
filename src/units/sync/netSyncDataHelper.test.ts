import { useDemo } from '@demo/testing';
import { afterEach, beforeAll, expect, test, vi } from 'vitest';
import { EventKeyEnum } from '@/core/EventKeyEnum';
import { EventManager } from '@/core/EventManager';
import { Invoke } from '@/core/services';
import { PlayerEvent } from '@/player/PlayerEvent';
import { login } from '@/testing/login';
import { CombatChange } from '@/ui/overlays/CombatChange';
import { netSyncDataHelper } from './netSyncDataHelper';

const demo = await useDemo({ log: () => {} });
const { addSyncHero, breachUpgrade, cleanCD, delSyncHeroByIdAlias, getSyncLinkReward } = netSyncDataHelper;

beforeAll(() => login());
afterEach(() => {
  EventManager.Event.removeAll(demo);
  vi.restoreAllMocks();
});

test('units enter and leave slots; a refusal changes nothing and calls nobody back', async () => {
  const unitOf = (pos: number) => Invoke.syncData.getSyncHeroAllList().find((slot) => slot.pos === pos)?.idAlias;
  await new Promise((done) => addSyncHero({ id: 'h_1', pos: 2 }, done));
  await new Promise((done) => addSyncHero({ id: 'h_2', pos: 3 }, done));
  const refused = vi.fn();
  addSyncHero({ id: 'h_9', pos: 99 }, refused);
  delSyncHeroByIdAlias('h_9', refused);
  await new Promise((done) => delSyncHeroByIdAlias('h_1', done));
  await new Promise((done) => cleanCD({ pos: 2 }, done));
  expect([2, 3, 99].map(unitOf)).toEqual(['', 'h_2', undefined]);
  expect(refused).not.toHaveBeenCalled();
});

test('a higher shared level is in force before the change of power is shown', async () => {
  const steps: string[] = [];
  let combat = 100;
  vi.spyOn(Invoke.userData, 'getPlayerTotalCombat').mockImplementation(() => combat);
  vi.spyOn(CombatChange, 'show').mockImplementation((change) => void steps.push(JSON.stringify(change)));
  const reckon = () => {
    combat += Invoke.syncData.getSyncMinLevel();
  };
  EventManager.Event.on(PlayerEvent.changed, reckon, demo);
  EventManager.Event.on(EventKeyEnum.VARKONUPDATE, (what) => steps.push(what), demo);
  await new Promise((done) => breachUpgrade({ heroIdAliasArr: [] }, done));
  expect(steps).toEqual(['{"combatOld":100,"combatNew":181}', 'updateHeroData']);
});

test('link rewards are summed by unit and item', async () => {
  const rewards = await new Promise((done) => getSyncLinkReward((_reply, list) => done(list)));
  expect(rewards).toEqual([
    { heroId: '20405', maxStar: 0, id: 1061, num: 3 },
    { heroId: '20405', maxStar: 0, id: 1101, num: 6 },
    { heroId: '23401', maxStar: 0, id: 1061, num: 4 },
    { heroId: '23401', maxStar: 0, id: 1101, num: 8 },
  ]);
});

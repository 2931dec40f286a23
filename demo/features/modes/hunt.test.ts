import { afterEach, expect, test, vi } from 'vitest';
import { answer } from '../../args';
import { MINUTE } from '../../durations';
import { changeHunt } from '../../hunt';
import { routes, World } from '../../world';
import { huntTeams } from './hunt';
import { beatPublished } from './huntTasks';

afterEach(() => void vi.useRealTimers());

test('leaders that others beat while the player is away are told and paid one after the other', () => {
  vi.useFakeTimers();
  const player = new World().player('demo');
  const told = (): unknown => player.data.userData.pveHuntData.publishTaskEndChallenge?.mapIndex;
  const claim = (): unknown => answer(routes.get('game.huntHandler.publishTaskEndChallenge')!, player, {});
  beatPublished(player, 281_301);
  beatPublished(player, 281_302);
  const paid = [1, 3, 2].map((map) => {
    expect(told()).toBe(map);
    const { rewardArr } = claim() as { rewardArr: object[] };
    // One more falls before the player hears of the second.
    if (map === 1) beatPublished(player, 281_303);
    vi.advanceTimersByTime(MINUTE);
    return rewardArr.length;
  });
  expect(paid).toEqual([1, 1, 1]);
  expect(claim).toThrow();
});

test('a treasure that was found twice does twice as much for those who fight', () => {
  const player = new World().player('demo');
  player.changeUser({ commonCountData: { atkAndDefMap: { '21-1': [{ heroIdAliasList: ['20405'] }] } } });
  const [none, once, twice] = [[], [8965], [8965, 8965]].map((treasureArr) => {
    changeHunt(player, { treasureArr });
    return huntTeams(player)[0].heroes[0].atk;
  }) as [number, number, number];
  expect(once).toBeGreaterThan(none);
  expect(twice - once).toBeCloseTo(once - none);
});

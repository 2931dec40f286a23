import { expect, test } from 'vitest';
import { answer } from '../../args';
import { changeHunt } from '../../hunt';
import { routes, World } from '../../world';
import { huntTeams } from './hunt';
import { beatPublished } from './huntTasks';

test('leaders that others beat while the player is away are all paid with the report of the last one', () => {
  const player = new World().player('demo');
  const claim = () => answer(routes.get('game.huntHandler.publishTaskEndChallenge')!, player, {});
  beatPublished(player, 281_301);
  beatPublished(player, 281_302);
  expect(claim()).toMatchObject({ rewardArr: [{ num: 300 }] });
  expect(claim).toThrow();
  beatPublished(player, 281_303);
  expect(claim()).toMatchObject({ rewardArr: [{ num: 150 }] });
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

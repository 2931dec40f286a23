import { expect, test } from 'vitest';
import { RankType } from '@/rankings/rankTypes';
import { answer } from './args';
import { rankings } from './rankings';
import { routes, World } from './world';

const types = Object.values(RankType).filter((type) => typeof type === 'number');

test('the server knows all rankings that the client asks for', () => {
  expect(types.filter((type) => !rankings.has(type))).toEqual([]);
});

test('whoever has done nothing has no place but by the first units', () => {
  const player = new World().player('newcomer');
  const placeIn = (type: RankType) =>
    (answer(routes.get('game.rankHandler.getRankList')!, player, { type }) as { rank: number }).rank;
  expect(types.filter(placeIn)).toEqual([RankType.race1, RankType.race3]);
});

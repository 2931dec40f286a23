import { afterEach, describe, expect, test, vi } from 'vitest';
import { RankType } from '@/rankings/rankTypes';
import { answer } from './args';
import { rankings } from './rankings';
import { routes, turnDay, World } from './world';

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

describe('places are paid by mail', () => {
  const EVENING = Date.UTC(2026, 5, 1, 20, 59);
  const DAY = 86_400_000;
  afterEach(() => void vi.useRealTimers());

  test.each([
    ['the next day', 1, 2],
    ['once after several days', 2, 2],
    ['with the season', 3, 4],
  ])('%s', (_when, days, letters) => {
    vi.useFakeTimers({ now: EVENING, toFake: ['Date'] });
    const player = new World().player('demo');
    const ofRace = () => player.data.mails.filter(({ params = [] }) => `${params[0]}`.startsWith('race_'));
    vi.setSystemTime(EVENING + days * DAY);
    turnDay(player);
    turnDay(player);
    expect(ofRace()).toHaveLength(letters);
  });
});

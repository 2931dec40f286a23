import { uniq } from 'es-toolkit';
import { expect, test, vi } from 'vitest';
import { World } from './world';

test.each([1, 2, 3, 5, 6])(
  'each server fights for one camp in the star-map war, also for players from server %i',
  (id) => {
    const { matchDataMap = {} } = new World().player('newcomer', id).data.colstarData.mapDataMap!;
    const servers = Object.values(matchDataMap).flatMap(({ gameIds }) => gameIds);
    expect(servers).toEqual(uniq(servers));
  },
);

test('camps have no more scores than a young month can have brought', () => {
  const scoresAt = (time: string) => {
    vi.useFakeTimers({ now: Date.parse(time), toFake: ['Date'] });
    const { campScoreMap = {} } = new World().player('newcomer').data.colstarData.mapDataMap!;
    vi.useRealTimers();
    return Object.values(campScoreMap).map(({ score }) => score);
  };
  expect(scoresAt('2026-07-01T05:30+08:00')).toEqual([0, 0, 0, 0]);
  expect(scoresAt('2026-07-01T07:30+08:00')).toEqual([280, 320, 280, 280]);
  expect(scoresAt('2026-07-31T07:30+08:00')).toEqual([8_400, 9_100, 3_200, 2_700]);
});

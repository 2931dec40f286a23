import { uniq } from 'es-toolkit';
import { expect, test } from 'vitest';
import { World } from './world';

test.each([1, 2, 3, 5, 6])(
  'each server fights for one camp in the star-map war, also for players from server %i',
  (id) => {
    const { matchDataMap = {} } = new World().player('newcomer', id).data.colstarData.mapDataMap!;
    const servers = Object.values(matchDataMap).flatMap(({ gameIds }) => gameIds);
    expect(servers).toEqual(uniq(servers));
  },
);

import { expect, test } from 'vitest';
import { fight } from '../../battle/fight';
import { npcTeam } from '../../battle/teams';
import { metBy } from './starConditions';

test('a lost battle earns no star for winning, however short it was', () => {
  const [WON, WITHIN_8, NO_MORE_DEFENDERS] = [1, 2, 22];
  const result = [fight(npcTeam(10), npcTeam(10), '', () => 0.5)];
  const met = (winTeamId: number) =>
    metBy({ version: 1, mapId: '', beginTimestamp: 0, winTeamId, result }, [WON, WITHIN_8, NO_MORE_DEFENDERS]);
  expect([met(1), met(2)]).toEqual([[WON, WITHIN_8, NO_MORE_DEFENDERS], [NO_MORE_DEFENDERS]]);
});

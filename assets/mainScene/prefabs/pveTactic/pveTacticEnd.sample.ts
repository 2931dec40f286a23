/*
 * Previews the battle result with three fights between the same two teams, won by team 1, 2 and 1.
 */
import { unitOf } from '@/testing/report';
import { giving, sample } from '../../../../tools/preview/sample';

/**
 * The first unit gets `_hp` 0 whatever `hp` says: a team of three with `hp` 5 comes out as 0, 5,
 * 5.
 */
const units = (teamId: number, hp: number, ids: number[]) =>
  ids.map((heroId, i) => unitOf(i, teamId, i + 1, { heroId, _hp: i ? hp : 0 }));
const fights = [1, 2, 1].map((winTeamId) => ({
  winTeamId,
  heroDataArr1: units(1, 5, [23401, 21401, 20405]),
  heroDataArr2: units(2, 0, [30051, 30052]),
}));

export default sample(giving({ battleEndInfo: { battleInfo: { result: fights } } }));

import { unitOf } from '@/testing/report';
import { giving, sample } from '../../../../tools/preview/sample';

const units = (teamId: number, hp: number) =>
  [23401, 21401, 20405].map((heroId, i) => unitOf(i, teamId, i + 1, { heroId, _hp: i ? hp : 0 }));
const fights = [1, 2, 1].map((winTeamId) => ({ winTeamId, heroDataArr1: units(1, 5), heroDataArr2: units(1, 0) }));

export default sample(giving({ battleEndInfo: { battleInfo: { result: fights } }, rewards: [{ id: 2, num: 900 }] }));

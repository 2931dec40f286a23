import { giving, sample } from '../../../../tools/preview/sample';

const rewards = [
  { id: 2, num: 18_400 },
  { id: 1, num: 2_900 },
  { id: 1001, num: 40 },
  { id: 1011, num: 20 },
];

export default sample(giving(rewards, [{ id: 3, num: 50 }], 61, 17_000, true), { settle: 1.5 });

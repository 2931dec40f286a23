import { giving, sample } from '../../../../../tools/preview/sample';

const group = [
  [1, 7000],
  [2, 2500],
  [3, 500],
];

export default sample(giving({ group }));

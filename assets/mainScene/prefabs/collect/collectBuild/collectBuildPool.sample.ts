/*
 * Gives the preview three pairs; their second numbers total 10000.
 */
import { giving, sample } from '../../../../../tools/preview/sample';

const group = [
  [3, 7000],
  [4, 2500],
  [5, 500],
];

export default sample(giving({ group }));

/*
 * Feeds the day card three rewards to choose from, plus the pack and mode it belongs to.
 */
import { DIAMOND, GOLD } from '@/core/currency';
import { giving, sample } from '../../../../../tools/preview/sample';

const data = [
  { id: DIAMOND, num: 100 },
  { id: GOLD, num: 50_000 },
  { id: 1102, num: 1 },
];

export default sample(giving({ type: 3, data, index: 2, id: 3, dataType: 2 }, 0, [], { pack: 1, mode: 2 }));

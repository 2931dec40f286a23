import { giving, sample } from '../../../../tools/preview/sample';

export default sample(giving({ 1: 4, 2: 5, 3: 1 }, 1));

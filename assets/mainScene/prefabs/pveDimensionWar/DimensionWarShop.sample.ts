import { giving, sample } from '../../../../tools/preview/sample';

export default sample(giving([1, 2, 3, 4], 0, true));

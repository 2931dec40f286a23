import { giving, sample } from '../../../../../tools/preview/sample';

export default sample(giving({ pay: 5001, zs1: 1_200, zs2: 6_800 }));

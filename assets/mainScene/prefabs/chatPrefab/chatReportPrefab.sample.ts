import { giving, sample } from '../../../../tools/preview/sample';

export default sample(giving({ userId: 920_003, nickname: 'Vega' }));

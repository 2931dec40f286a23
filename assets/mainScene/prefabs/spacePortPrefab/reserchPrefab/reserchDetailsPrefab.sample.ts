import { giving, sample } from '../../../../../tools/preview/sample';

export default sample(giving({ id: 8701, item_rand: [70, 25, 5], finishTime: Date.now() + 3_600_000, tableId: 2 }));

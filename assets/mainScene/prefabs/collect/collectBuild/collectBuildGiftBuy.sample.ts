import { giving, sample } from '../../../../../tools/preview/sample';

export default sample(giving({ id: 8891, amount: 20, num: 3, packId: 2, price: 280 }));

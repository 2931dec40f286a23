/*
 * Gives the preview one pack to buy, with pay 280.
 */
import { giving, sample } from '../../../../../tools/preview/sample';

export default sample(giving({ id: 8891, amount: 20, pack: { id: 2, pack_type: 1, num: 3, pay: 280 } }));

/*
 * Previews buying goods `6_1` for 150,000 of item 2.
 */
import { giving, sample } from '../../../../tools/preview/sample';

export default sample(giving({ id: 1021, num: 1, goodsId: '6_1', price: [{ id: 2, num: 150_000 }] }));

/*
 * Previews the purchase with item 21 and an amount of one.
 */
import { giving, sample } from '../../../../tools/preview/sample';

export default sample(giving({ id: 21, amount: 1 }));

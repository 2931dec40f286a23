/*
 * Previews the sale row with one fixed goods record.
 */
import { giving, sample } from '../../../../../tools/preview/sample';

export default sample(giving({ goodsId: 2801, curPrice: 96, percent: 1_200 }));

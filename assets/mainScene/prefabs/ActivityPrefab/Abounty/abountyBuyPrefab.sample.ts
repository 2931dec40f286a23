/*
 * Preview data for the purchase dialog: one good with its price, limit and exchange ids.
 */
import { giving, sample } from '../../../../../tools/preview/sample';

const otherData = { activityId: 5361, id: 1, count: 3 };

export default sample(giving({ price: 12, limitNum: 2, constId: 1921, exChangeId: 1103, exChangeNum: 1, otherData }));

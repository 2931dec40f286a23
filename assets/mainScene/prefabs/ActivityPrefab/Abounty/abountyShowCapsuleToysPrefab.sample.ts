/*
 * Preview data for a draw of ten; `num` matches the ten rewards, and ids 2 and 1002 come twice.
 */
import { giving, sample } from '../../../../../tools/preview/sample';

const rewards = [1103, 1002, 2, 1014, 1003, 2, 1001, 1102, 1023, 1002].map((id) => ({ id, num: 1 }));

export default sample(giving({ activityId: 5361, num: 10, rewards }));

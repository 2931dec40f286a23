/*
 * Hands the trade box one reward: 300 of item 46.
 */
import { standingAt } from '@/economy/trade/moveSteps';
import { giving, sample } from '../../../../../tools/preview/sample';

export default sample(giving({ ...standingAt(3), rewardArr: [{ id: 46, num: 300 }] }, () => {}));

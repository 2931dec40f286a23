/*
 * Previews the dialog with the rewards that the helper returns for the activity type times ten.
 */
import { simulateHelper } from '@/modes/challenge/simulate/simulateHelper';
import { ActivityType } from '@/timed/ActivityHelper';
import { giving, sample } from '../../../../../tools/preview/sample';

export default sample((node) => giving(simulateHelper.getRewards(ActivityType.simulate * 10))(node));

/*
 * Gives the unlock dialog the pass's activity type times ten.
 */
import { ActivityType } from '@/timed/activityTypes';
import { giving } from '../../../../../tools/preview/sample';

export default { give: giving(ActivityType.activityPass * 10) };

/*
 * Previews the activity pass with the standard sample for its type.
 */
import { ActivityType } from '@/timed/activityTypes';
import { activitySample } from '../../../../../tools/preview/activity';

export default activitySample(ActivityType.activityPass);

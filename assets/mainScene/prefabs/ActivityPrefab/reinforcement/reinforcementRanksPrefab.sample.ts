/*
 * Previews the ranking page through the shared activity sample, chosen by type.
 */
import { ActivityType } from '@/timed/ActivityHelper';
import { activitySample } from '../../../../../tools/preview/activity';

export default activitySample(ActivityType.reinforcement);

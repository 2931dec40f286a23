/*
 * Previews the page through the shared activity sample, chosen by type.
 */
import { ActivityType } from '@/activities/framework/ActivityHelper';
import { activitySample } from '../../../../../tools/preview/activity';

export default activitySample(ActivityType.infiniteChallenge);

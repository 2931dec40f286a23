/*
 * Fills the shared hub screen, borrowing its tab from the wonderful activities.
 */
import { ActivityHubScreen } from '@kit';
import { jincaiActivities } from '@/timed/jincaiActivities';
import tab from '../wonderfulActivities/wonderfulActivitiesItem';

export default <ActivityHubScreen title="activity_jincaiActivities" tab={tab} space={74} is={jincaiActivities} />;

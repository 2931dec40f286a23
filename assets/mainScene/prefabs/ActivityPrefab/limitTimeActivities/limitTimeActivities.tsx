/*
 * Fills the hub screen with picture tabs, spaced 92 for a height of 84.
 */
import { ActivityHubScreen } from '@kit';
import { limitTimeActivities } from '@/timed/limitTimeActivities';
import tab from './limitTimeActivitiesItem';

export default <ActivityHubScreen title="activity_limitTimeActivities" tab={tab} space={92} is={limitTimeActivities} />;

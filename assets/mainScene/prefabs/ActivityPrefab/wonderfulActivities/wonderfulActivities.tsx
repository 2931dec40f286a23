/*
 * An activity hub that repeats one tab template at a pitch of 74 instead of listing its tabs by
 * hand.
 */
import { ActivityHubScreen } from '@kit';
import { wonderfulActivities } from '@/timed/wonderfulActivities';
import tab from './wonderfulActivitiesItem';

export default <ActivityHubScreen title="activity_wonderfulActivities" tab={tab} space={74} is={wonderfulActivities} />;

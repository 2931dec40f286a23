import { ActivityHubScreen } from '@kit';
import { wonderfulActivities } from '@/activities/framework/wonderfulActivities';
import tab from './wonderfulActivitiesItem';

export default <ActivityHubScreen title="activity_wonderfulActivities" tab={tab} space={74} is={wonderfulActivities} />;

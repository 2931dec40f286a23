/*
 * Fills the hub screen with the open-server tabs, at the same spacing of 92 as the other picture
 * tabs.
 */
import { ActivityHubScreen } from '@kit';
import { limitTimeOpenServerActivities } from '@/timed/limitTimeOpenServerActivities';
import tab from './limitTimeOpenServerActivitiesItem';

export default (
  <ActivityHubScreen
    title="activity_limitTimeOpenServerActivities"
    tab={tab}
    space={92}
    is={limitTimeOpenServerActivities}
  />
);

/*
 * Builds the spring outing screen; its tabs carry springOutingActivitiesItem, and the screen
 * itself carries springOutingActivities.
 */
import { FestivalScreen } from '@kit';
import { springOutingActivities, springOutingActivitiesItem } from '@/activities/festival/hubs/springOutingActivities';

export default (
  <FestivalScreen title="city_springOuting" tab={springOutingActivitiesItem} is={springOutingActivities} />
);

import { Reminder } from '@/player/Reminder';
import { limitTimeOpenServerActivitiesItem } from '@/timed/limitTimeOpenServerActivitiesItem';
import { PictureTab } from '../limitTimeActivities/limitTimeActivitiesItem';

/**
 * The layout comes from `PictureTab`; what differs is the node name and the component beside
 * `Reminder`.
 */
export default (
  <PictureTab name="limitTimeOpenServerActivitiesItem" is={[limitTimeOpenServerActivitiesItem, Reminder]} />
);

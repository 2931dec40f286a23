import { limitTimeOpenServerActivitiesItem } from '@/activities/framework/limitTimeOpenServerActivitiesItem';
import { Reminder } from '@/player/Reminder';
import { PictureTab } from '../limitTimeActivities/limitTimeActivitiesItem';

export default (
  <PictureTab name="limitTimeOpenServerActivitiesItem" is={[limitTimeOpenServerActivitiesItem, Reminder]} />
);

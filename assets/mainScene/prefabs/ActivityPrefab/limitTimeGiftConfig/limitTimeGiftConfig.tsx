import { Fill } from '@kit';
import { limitTimeGiftConfig } from '@/activities/general/limitTimeGift/limitTimeGiftConfig';

/** Its list comes with a prefab of its own. */
export default (
  <node width={1280} height={720} is={limitTimeGiftConfig}>
    <Fill />
  </node>
);

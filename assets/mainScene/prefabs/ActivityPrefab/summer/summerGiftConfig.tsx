import { Fill } from '@kit';
import { summerGiftConfig } from '@/activities/festival/panels/gifts/summerGiftConfig';

/** Its list comes with a prefab of its own. */
export default (
  <node width={1280} height={720} is={summerGiftConfig}>
    <Fill />
  </node>
);

import { ActivityPanel } from '@/timed/ActivityPanel';
import { ActivityType } from '@/timed/activityTypes';
import { sample } from '../../../../../tools/preview/sample';

/** The second one has two paid gifts a day. */
export default sample((node) => node.getComponent(ActivityPanel)!.setActivityId(ActivityType.contiCharge * 10 + 1));

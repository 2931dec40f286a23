import { ActivityType } from '@/activities/framework/activityTypes';
import { giving } from '../../../../../tools/preview/sample';

export default { give: giving(ActivityType.activityPass * 10) };

import { ActivityType } from '@/activities/framework/activityTypes';
import { activitySample } from '../../../../../tools/preview/activity';

export default activitySample(ActivityType.activityPass);

import { ActivityType } from '@/activities/framework/ActivityHelper';
import { activityPanel } from '@/activities/framework/ActivityUIManager';

const at = (panel: string): string => `mainScene/prefabs/ActivityPrefab/${panel}`;

activityPanel(ActivityType.limitTimeProduce, at('limitTimeProduce/limitTimeProduce'));
activityPanel(ActivityType.limitTimeUpStar, at('limitTimeStar/limitTimeStar'));

import { ActivityType } from '@/timed/ActivityHelper';
import { activityPanel } from '@/timed/ActivityUIManager';

const at = (panel: string): string => `mainScene/prefabs/ActivityPrefab/${panel}`;

activityPanel(ActivityType.limitTimeProduce, at('limitTimeProduce/limitTimeProduce'));
activityPanel(ActivityType.limitTimeUpStar, at('limitTimeStar/limitTimeStar'));

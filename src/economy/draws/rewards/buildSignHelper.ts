import { ActivityType } from '@/activities/framework/ActivityHelper';
import { activityPanel } from '@/activities/framework/ActivityUIManager';

activityPanel(ActivityType.buildSign, 'mainScene/prefabs/ActivityPrefab/buildPrefab/buildSign');

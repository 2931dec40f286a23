import { ActivityType } from '@/timed/ActivityHelper';
import { activityPanel } from '@/timed/ActivityUIManager';

activityPanel(ActivityType.buildSign, 'mainScene/prefabs/ActivityPrefab/buildPrefab/buildSign');

import { ActivityType } from '@/activities/framework/ActivityHelper';
import { activityPanel } from '@/activities/framework/ActivityUIManager';

const PANEL = 'mainScene/prefabs/ActivityPrefab/dimensionWarReset/dimensionWarReset';
activityPanel(ActivityType.dimensionWarReset, PANEL);
activityPanel(ActivityType.dimensionWarDoubleRewards, PANEL);

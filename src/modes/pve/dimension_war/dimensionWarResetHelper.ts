/*
 * Registers one panel for both activities as soon as the module is imported.
 */
import { ActivityType } from '@/timed/ActivityHelper';
import { activityPanel } from '@/timed/ActivityUIManager';

const PANEL = 'mainScene/prefabs/ActivityPrefab/dimensionWarReset/dimensionWarReset';
activityPanel(ActivityType.dimensionWarReset, PANEL);
activityPanel(ActivityType.dimensionWarDoubleRewards, PANEL);

/*
 * Loading this module registers the prefab of the sign panel and its reminder, buildBuild, under
 * the activity type buildSign.
 */
import { ReminderProfessionType as Red } from '@/player/ReminderProfessionType';
import { ActivityType } from '@/timed/ActivityHelper';
import { activityPanel } from '@/timed/ActivityUIManager';
import { activityReds } from '@/timed/activityReds';

activityPanel(ActivityType.buildSign, 'mainScene/prefabs/ActivityPrefab/buildPrefab/buildSign');
activityReds[ActivityType.buildSign] = Red.buildBuild;

/*
 * Puts the lantern festival's component on the shared page of point tasks.
 */
import { PointTasksPage } from '@kit';
import { lanternFestivalTaskPrefab } from '@/activities/festival/panels/tasks/lanternFestivalTaskPrefab';

export default <PointTasksPage title="festival_tasks" is={lanternFestivalTaskPrefab} />;

/*
 * Festival tasks page for Halloween, driven by the class `qingmingTaskPrefab`.
 */
import { PointTasksPage } from '@kit';
import { qingmingTaskPrefab } from '@/activities/festival/panels/tasks/qingmingTaskPrefab';

export default <PointTasksPage title="festival_tasks" is={qingmingTaskPrefab} />;

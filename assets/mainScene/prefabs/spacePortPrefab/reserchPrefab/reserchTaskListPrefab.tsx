/*
 * Binds the shared claim dialog to the research tasks, with a task row as its cell.
 */
import { ClaimDialog, TaskRow } from '@kit';
import { reserchTaskItemPrefab, reserchTaskListPrefab } from '@/units/research/reserchTaskListPrefab';

const cell = <TaskRow name="reserchTaskItemPrefab" is={reserchTaskItemPrefab} />;

export default <ClaimDialog title="reserch_tasks" cell={cell} is={reserchTaskListPrefab} />;

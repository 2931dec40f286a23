/*
 * Task list of the capsule activity: the kit's claim dialog repeats one `TaskRow` as its cell.
 */
import { ClaimDialog, TaskRow } from '@kit';
import { abountyTaskItemPrefab, abountyTaskListPrefab } from '@/activities/capsules/abountyTaskListPrefab';

const cell = <TaskRow name="abountyTaskItemPrefab" is={abountyTaskItemPrefab} />;

export default <ClaimDialog title="abounty_tasks" cell={cell} is={abountyTaskListPrefab} />;

/*
 * Task list of the activity pass; the row's width and spacing come from `PASS_TASK`, so the list
 * stays in step with the kit's `PassTaskItem`.
 */
import { Dialog, List, PASS_TASK, PassTaskItem, PassTaskWorth } from '@kit';
import { activityPassTask, activityPassTaskItem } from '@/economy/battle_pass/activityPassTask';

const task = (
  <PassTaskItem name="activityPassTaskItem" is={activityPassTaskItem}>
    <PassTaskWorth />
  </PassTaskItem>
);

export default (
  <Dialog title="warOrder_tasks" width={820} height={560} stays is={activityPassTask}>
    <List name="_scrollview" width={PASS_TASK.width} height={450} space={PASS_TASK.space} y={-34} cell={task} />
  </Dialog>
);

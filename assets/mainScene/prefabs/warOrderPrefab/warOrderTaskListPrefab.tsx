/*
 * Task dialog with a single list and no tabs; its row is exported for the tabbed dialog too.
 */
import { Dialog, List, PASS_TASK, PassTaskItem, PassTaskWorth } from '@kit';
import { warOrderTaskItemPrefab } from '@/economy/battle_pass/warOrderTaskItemPrefab';
import { warOrderTaskListPrefab } from '@/economy/battle_pass/warOrderTaskListPrefab';

/**
 * A change here shows in both dialogs; both take row width and pitch from `PASS_TASK`.
 */
export const PassTask = (
  <PassTaskItem name="warOrderTaskItemPrefab" is={warOrderTaskItemPrefab}>
    <PassTaskWorth />
  </PassTaskItem>
);

export default (
  <Dialog title="warOrder_tasks" mask="_bg" width={820} height={560} stays is={warOrderTaskListPrefab}>
    <List name="_scrollview" width={PASS_TASK.width} height={450} space={PASS_TASK.space} y={-34} cell={PassTask} />
  </Dialog>
);

/*
 * Lists the tasks of the fantasy mode; cell width and spacing come from the kit's `TASK_ITEM`, so
 * the list follows the kit's task row.
 */
import { color, Dialog, font, List, TASK_ITEM, TaskItem, Text } from '@kit';
import { pveFantasyTask, pveFantasyTaskItem } from '@/modes/pve/fantasy/claims';

/**
 * Adds the "not yet" label to the kit's row.
 */
const Task = (
  <TaskItem name="pveFantasyTaskItem" is={pveFantasyTaskItem}>
    <Text name="_labNoComplete" lan="activity_ahead" size={font.small} tint={color.soft} x={370} width={130} />
  </TaskItem>
);

export default (
  <Dialog title="fantasy_tasks" width={970} height={600} is={pveFantasyTask}>
    <List name="_scrollview" width={TASK_ITEM.width} height={490} space={TASK_ITEM.space} y={-30} cell={Task} />
  </Dialog>
);

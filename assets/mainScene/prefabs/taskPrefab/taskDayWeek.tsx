/*
 * Lists day and week tasks with a TaskLock inside the row, a tip below and an empty
 * _taskDayWeekBox on the right. List and tip are both shifted to x -70 to make room for it.
 */
import { color, font, List, TASK_ITEM, TaskItem, TaskLock, Text } from '@kit';
import { taskDayWeek } from '@/tasks/taskDayWeek';
import { taskDayWeekItem } from '@/tasks/taskDayWeekItem';

const row = (
  <TaskItem name="taskDayWeekItem" is={taskDayWeekItem}>
    <TaskLock />
  </TaskItem>
);

export default (
  <node width={1064} height={606} is={taskDayWeek}>
    <List name="_scrollview" width={TASK_ITEM.width} height={550} space={TASK_ITEM.space} x={-70} y={20} cell={row} />
    <Text name="_labTips" lan="" size={font.small} tint={color.soft} x={-70} y={-280} width={860} />
    <node name="_taskDayWeekBox" width={130} height={590} x={456} />
  </node>
);

/*
 * Shows achievements in a list whose rows join a TaskItem with a gold type name. The TaskItem is
 * shifted right by 66 to leave room for that name, and TASK_ITEM supplies both the row height and
 * the step.
 */
import { color, font, List, TASK_ITEM, TaskItem, Text } from '@kit';
import { taskAchievement } from '@/tasks/taskAchievement';
import { taskAchievementItem } from '@/tasks/taskAchievementItem';

export default (
  <node width={1064} height={606} is={taskAchievement}>
    <List
      name="_scrollview"
      width={1040}
      height={590}
      space={TASK_ITEM.space}
      cell={
        <node name="taskAchievementItem" width={1040} height={TASK_ITEM.height} is={taskAchievementItem}>
          <node name="_content" width={1040} height={TASK_ITEM.height}>
            <TaskItem name="task" x={66} />
            <Text name="_labTypeName" lan="" size={font.small} bold tint={color.gold} x={-454} width={120} />
          </node>
        </node>
      }
    />
  </node>
);

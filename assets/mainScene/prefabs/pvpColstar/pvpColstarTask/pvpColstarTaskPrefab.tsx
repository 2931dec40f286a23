/*
 * Lays out the task dialog with one big task on top, a strip of stages in the middle and the list
 * of tasks below.
 */
import { color, Dialog, font, List, TASK_ITEM, TaskItem, Text } from '@kit';
import { type Piece, Sprite } from '@/engine';
import {
  pvpColstarTaskItemPrefab,
  pvpColstarTaskPrefab,
  pvpColstarTaskStagePrefab,
} from '@/modes/pvp_cross/star_map/pvpColstarTaskPrefab';

/**
 * Serves both as the single _big task and as the list's cell, so a change here shows in both
 * places.
 */
const Task = ({ name }: { name: string }): Piece => (
  <TaskItem name={name} is={pvpColstarTaskItemPrefab}>
    <Text name="_labNoComplete" lan="activity_ahead" size={font.small} tint={color.soft} x={370} width={130} />
  </TaskItem>
);

const Stage = (
  <node name="pvpColstarTaskStagePrefab" width={150} height={72} is={pvpColstarTaskStagePrefab}>
    <node name="_imgMark" width={44} height={44} y={12}>
      <Sprite />
    </node>
    <Text name="_labStage" lan="" size={font.tiny} tint={color.soft} y={-24} width={140} />
  </node>
);

/**
 * The strip is horizontal, so its space of 150 counts sideways and equals a stage's width; six
 * stages fit in 900.
 */
export default (
  <Dialog title="colstar_tasks" width={980} height={660} is={pvpColstarTaskPrefab}>
    <node y={200}>
      <Task name="_big" />
    </node>
    <List name="_stages" horizontal width={900} height={72} y={108} space={150} cell={Stage} />
    <List
      name="_tasks"
      width={TASK_ITEM.width}
      height={370}
      y={-122}
      space={TASK_ITEM.space}
      cell={<Task name="pvpColstarTaskItemPrefab" />}
    />
  </Dialog>
);

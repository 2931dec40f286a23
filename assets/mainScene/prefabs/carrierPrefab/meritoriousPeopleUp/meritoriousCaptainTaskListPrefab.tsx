/*
 * Lays out the captain's task window over a dark backdrop, with a list of tasks and, below it, a
 * hint and an activate button that share one place. The title animation comes last, so it plays in
 * front of the window.
 */
import { Backdrop, color, Fill, Frame, font, IconButton, List, PASS_TASK, PassTaskItem, Text, TextButton } from '@kit';
import { BlockInput, Skeleton } from '@/engine';
import { meritoriousCaptainTaskItemPrefab } from '@/fleet/merit/captain/meritoriousCaptainTaskItemPrefab';
import { meritoriousCaptainTaskListPrefab } from '@/fleet/merit/captain/meritoriousCaptainTaskListPrefab';

/**
 * Shares its measures with the list through `PASS_TASK`.
 */
const row = <PassTaskItem name="meritoriousCaptainTaskItemPrefab" is={meritoriousCaptainTaskItemPrefab} />;

/**
 * `BlockInput` on the window stops presses there from reaching the backdrop behind it.
 */
export default (
  <node width={1280} height={720} is={meritoriousCaptainTaskListPrefab}>
    <Fill />
    <Backdrop name="_bg" />
    <Frame name="_layer" look="window" width={820} height={540}>
      <BlockInput />
      <Text lan="merit_tasks" size={font.title} bold y={228} />
      <IconButton name="_btnClose" icon="iconClose" x={372} y={230} />
      <List name="_scrollview" width={PASS_TASK.width} height={330} space={PASS_TASK.space} y={20} cell={row} />
      <Text name="_labHint" lan="merit_tasksHint" size={font.small} tint={color.soft} y={-204} width={700} />
      <TextButton name="_btnActive" lan="merit_activate" kind="main" width={280} height={60} y={-204} />
    </Frame>
    <node name="_action">
      <Skeleton path="$bundleRes/public/spine/UI_captain_title" />
    </node>
  </node>
);

/*
 * Lays out a narrow column that shows an activity total above a scrolling list of chests.
 * `taskDayWeekBox` sits on the root and works the total and the list; the list repeats the `chest`
 * cell, each copy with its own `taskBox`.
 */
import { color, Frame, font, Image, List, Text } from '@kit';
import { Skeleton, Sprite } from '@/engine';
import { Reminder } from '@/player/Reminder';
import { taskBox } from '@/tasks/taskBox';
import { taskDayWeekBox } from '@/tasks/taskDayWeekBox';

/**
 * The list spaces its cells by this same height, so they meet edge to edge and their `_bg` strips
 * join into one unbroken rail.
 */
const CELL = { width: 124, height: 100 };
const RAIL = -48;

/**
 * `_bar` starts with no height and hangs from its top edge, so a height given to it grows
 * downwards along the rail. The pairs ending in `_0` and `_1` lie on the same spot and differ in
 * tint, so one of each is meant to be visible.
 */
const chest = (
  <node name="taskBox" {...CELL} is={taskBox}>
    <node name="_bg" width={10} height={CELL.height} x={RAIL}>
      <Sprite />
    </node>
    <Image name="_bar" path="kit/white" tint={color.accent} width={6} height={0} anchorY={1} x={RAIL} />
    <Frame name="_imgComplete_0" look="row" width={84} height={84} x={8} />
    <Frame name="_imgComplete_1" look="row" tint={color.gold} width={84} height={84} x={8} />
    <node name="_spineBox" width={70} height={70} x={8} y={0} is={Reminder}>
      <Skeleton path="$bundleRes/public/spine/taskChest" />
    </node>
    <Text name="_labActive_0" size={font.small} bold tint={color.soft} outline={color.deep} x={8} y={-28} />
    <Text name="_labActive_1" size={font.small} bold tint={color.gold} outline={color.deep} x={8} y={-28} />
  </node>
);

export default (
  <Frame look="row" width={130} height={590} is={taskDayWeekBox}>
    <Text lan="taskPrefab_activity" size={font.small} tint={color.soft} y={272} width={120} />
    <Text name="_labActive" size={font.head} bold tint={color.gold} y={244} />
    <List name="_scrollview" width={CELL.width} height={510} space={CELL.height} y={-34} cell={chest} />
  </Frame>
);

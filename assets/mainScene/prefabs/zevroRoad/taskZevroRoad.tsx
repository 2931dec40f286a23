/*
 * Stacks a task's name, description and state in a small left-aligned block.
 */
import { color, font, Text } from '@kit';
import { taskZevroRoad } from '@/tasks/road/taskZevroRoad';

/**
 * 248 wide from x -124 ends at 124, which leaves 6 free on both sides of the 260-wide node.
 */
const left = { align: 'left', x: -124, width: 248 } as const;

/**
 * Progress and the done text share y -24, so they would overprint if both showed.
 */
export default (
  <node width={260} height={110} is={taskZevroRoad}>
    <Text name="_labName" lan="" size={font.body} bold {...left} y={34} />
    <Text name="_labDesc" lan="" size={font.small} tint={color.soft} {...left} y={6} />
    <Text name="_labProgress" size={font.small} tint={color.accent} {...left} y={-24} />
    <Text name="_labComplete" lan="zevroRoad_done" size={font.small} tint={color.gold} {...left} y={-24} />
  </node>
);

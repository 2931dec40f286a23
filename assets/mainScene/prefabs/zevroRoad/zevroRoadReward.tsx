/*
 * Draws a small framed reward with its count. The outer node holds the place within the goal,
 * while _nodeMove carries frame, icon and count, so moving it shifts all three and leaves that
 * place alone.
 */
import { color, font, Text } from '@kit';
import { Sprite } from '@/engine';
import { zevroRoadReward } from '@/tasks/road/zevroRoadReward';

export default (
  <node name="_mainReward" width={84} height={84} x={150} y={180} is={zevroRoadReward}>
    <node name="_nodeMove" width={84} height={84}>
      <node name="_frame" width={84} height={84}>
        <Sprite />
      </node>
      <node name="_icon" width={64} height={64}>
        <Sprite />
      </node>
      <Text name="_labCount" size={font.small} bold outline={color.deep} y={-34} />
    </node>
  </node>
);

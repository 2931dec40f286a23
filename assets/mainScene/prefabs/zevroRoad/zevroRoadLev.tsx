/*
 * Labels the level being viewed, with one block for the current level and one for others over a
 * shared ring.
 */
import { color, font, Image, Text } from '@kit';
import { zevroRoadLev } from '@/tasks/road/zevroRoadLev';

/**
 * Starts 10 to the right of the ring, whose edge is at -340.
 */
const left = { align: 'left', x: -330 } as const;

/**
 * Both blocks fill the same area, so only one should be active at a time.
 */
export default (
  <node name="_level" width={780} height={44} x={-226} y={252} is={zevroRoadLev}>
    <Image path="kit/ring" tint={color.accent} width={44} height={44} x={-362} />
    <node name="_nodeCur" width={780} height={44}>
      <Text name="_labCurLev" size={font.body} bold x={-362} />
      <Text name="_labCurName" lan="" size={font.head} bold tint={color.gold} {...left} width={560} />
    </node>
    <node name="_nodeOther" width={780} height={44}>
      <Text name="_labLev" size={font.body} bold x={-362} />
      <Text lan="zevroRoad_earlier" size={font.body} tint={color.soft} {...left} width={560} />
    </node>
  </node>
);

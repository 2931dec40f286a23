/*
 * Builds a small panel for the main line, pressable as a whole because the frame itself carries
 * the `Button`. `_task` is an empty place of 260 by 110 below the heading.
 */
import { color, Frame, font, IconButton, Text } from '@kit';
import { Button, part } from '@/engine';
import { mainLineMaxPrefab } from '@/mainline/screens/mainLineMaxPrefab';

const SIZE = { width: 290, height: 170 };

export default (
  <node width={300} height={400} is={mainLineMaxPrefab}>
    <Frame name="_img_mapInfoBg" look="panel" {...SIZE} y={-60}>
      {part(Button)}
      <Text lan="mainline_road" size={font.body} bold tint={color.gold} align="left" x={-126} y={60} width={200} />
      <node name="_task" width={260} height={110} y={-16} />
      <IconButton name="_img_arrow" icon="iconBack" width={40} height={40} x={118} y={60} />
    </Frame>
  </node>
);

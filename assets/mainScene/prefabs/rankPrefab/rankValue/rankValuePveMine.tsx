/*
 * Holds two layouts of icon and value on one spot: style 0 side by side, style 1 stacked. Style 1
 * is 64 high, so it reaches 16 beyond the 32 high root both above and below.
 */
import { color, font, Text } from '@kit';
import { Sprite } from '@/engine';
import { rankValuePveMine } from '@/modes/pve/mine/rankValuePveMine';

export default (
  <node width={236} height={32} is={rankValuePveMine}>
    <node name="_layoutStyle0" width={200} height={32}>
      <node name="_imgIcon" width={30} height={30} x={-48}>
        <Sprite />
      </node>
      <Text name="_labValue" size={font.small} bold tint={color.gold} align="left" x={-26} width={120} />
    </node>
    <node name="_layoutStyle1" width={120} height={64}>
      <node name="_imgIcon1" width={36} height={36} y={14}>
        <Sprite />
      </node>
      <Text name="_labValue1" size={font.small} bold tint={color.gold} y={-18} width={120} />
    </node>
  </node>
);

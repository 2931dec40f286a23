/*
 * Draws one row with an icon, a name and a value. The name ends at x 50 and the right-aligned
 * value starts at 56, so neither can be widened much.
 */
import { Frame, font, Text } from '@kit';
import { Sprite } from '@/engine';
import { DimensionWarInfoItem } from '@/modes/pve/dimension_war/DimensionWarInfoItem';

export default (
  <Frame look="row" width={340} height={44} is={DimensionWarInfoItem}>
    <node name="_img3" width={30} height={30} x={-146}>
      <Sprite />
    </node>
    <Text name="_carrier_proName" lan="" size={font.small} align="left" x={-120} width={170} />
    <Text name="_carrier_proValue" size={font.small} bold align="right" x={156} width={100} />
  </Frame>
);

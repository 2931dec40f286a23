import { AttrLine, color, font, Text } from '@kit';
import type { NodeProps, Piece } from '@/engine';
import { chipAttrGrowth } from '@/units/chips/develop/chipAttrGrowth';

export const GROWTH_LINE = 42;

/** What a chip gives and how much that grows; `grows` also shows what becomes of it. */
export const ChipGrowth = ({ width = 480, grows = false, ...props }: NodeProps & { grows?: boolean }): Piece => (
  <node name="chipAttrGrowth" {...props} width={width} height={GROWTH_LINE} is={chipAttrGrowth}>
    <AttrLine name="_attrLine" grows={grows} width={width - 100} x={-50} />
    <Text name="_labGain" size={font.small} bold tint={color.good} align="left" x={width / 2 - 90} width={88} />
  </node>
);

/*
 * Lays out an attribute row: icon, name, present value and, in another colour, the next value.
 * Positions are counted from the left edge as an offset minus half the width, so the row keeps its
 * arrangement at any width. At 248 the icon sits at 24 - 124 = -100; at the 310 of the attributes
 * dialog it sits at 24 - 155 = -131.
 */
import { color, Frame, font, Text } from '@kit';
import { type NodeProps, type Piece, Sprite } from '@/engine';
import { commanderAttrItem } from '@/fleet/commander/study/commanderAttrItem';

/** What one type of an entry gives. */
export const StudyAttr = ({ name = 'commanderAttrItem', width = 248, ...props }: NodeProps): Piece => (
  <Frame name={name} look="row" {...props} width={width} height={56} is={commanderAttrItem}>
    <node name="_img_attr" width={30} height={30} x={24 - width / 2}>
      <Sprite />
    </node>
    <Text
      name="_txt_name"
      lan=""
      size={font.tiny}
      tint={color.soft}
      align="left"
      x={48 - width / 2}
      y={12}
      width={150}
    />
    <Text name="_txt_addNum" size={font.small} bold align="left" x={48 - width / 2} y={-12} width={70} />
    <Text
      name="_txt_nextAddNum"
      size={font.small}
      bold
      tint={color.good}
      align="left"
      x={120 - width / 2}
      y={-12}
      width={96}
    />
  </Frame>
);

export default <StudyAttr />;

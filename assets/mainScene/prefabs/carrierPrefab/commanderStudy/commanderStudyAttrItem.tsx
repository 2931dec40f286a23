/*
 * Lays out a camp's column: a picture, a heading and two rich texts side by side. Those two share
 * size 22 and y -58, so icons and numbers stay level only while both hold the same number of
 * lines.
 */
import { color, Frame, font, Rich } from '@kit';
import { type NodeProps, type Piece, Sprite } from '@/engine';
import { commanderStudyAttrItem } from '@/fleet/commander/study/commanderStudyAttrItem';

/** What a camp gives to its race. */
export const StudyCamp = ({ name = 'commanderStudyAttrItem', ...props }: NodeProps): Piece => (
  <Frame name={name} look="row" {...props} width={186} height={330} is={commanderStudyAttrItem}>
    <node name="_img_big" width={72} height={72} y={120}>
      <Sprite />
    </node>
    <Rich name="_txt_tips" size={font.small} tint={color.gold} width={176} y={68} />
    <Rich name="_txt_img" size={22} width={40} x={-48} y={-58} />
    <Rich name="_txt_num" size={22} align="left" x={-18} y={-58} />
  </Frame>
);

export default <StudyCamp />;

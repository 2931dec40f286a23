/*
 * Draws a buff as a row: an icon on the left, a name and a softer description beside it. It is
 * exported as a component and as a ready-made list cell.
 */
import { color, Frame, font, Text } from '@kit';
import { type NodeProps, type Piece, Sprite } from '@/engine';
import { guildAdventureToneUpItem } from '@/guild/adventure/guildAdventureToneUpItem';

export const WIDTH = 440;
const LEFT = -WIDTH / 2;

/**
 * Size and component follow the spread and cannot be overridden. The icon ends at -142 and both
 * texts run from -128 to 202, which leaves 18 before the right edge at 220.
 */
export const Buff = ({ name = 'guildAdventureToneUpItem', ...props }: NodeProps): Piece => (
  <Frame name={name} look="row" {...props} width={WIDTH} height={84} is={guildAdventureToneUpItem}>
    <node name="_img_skillIcon" width={64} height={64} x={LEFT + 46}>
      <Sprite />
    </node>
    <Text name="_txt_toneUpName" lan="" bold align="left" x={LEFT + 92} y={16} width={330} />
    <Text
      name="_txt_toneUpDes"
      lan=""
      size={font.small}
      tint={color.soft}
      align="left"
      x={LEFT + 92}
      y={-16}
      width={330}
    />
  </Frame>
);

export default <Buff />;

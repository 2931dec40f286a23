/*
 * Draws one tier as a card that can be pressed, with its icon, name and count, and a short line
 * that joins it to the next card.
 */
import { color, Frame, font, Line, Text } from '@kit';
import { Button, type NodeProps, type Piece, part, Sprite } from '@/engine';
import { guildWarStageListItemPrefab } from '@/guild/war/guildWarStageListPrefab';

/**
 * The spread comes after the default name but before the size, so a caller can rename and place a
 * card but not resize it. The line at 95 spans 86 to 104, which is the gap between cards 172 wide
 * set 190 apart.
 */
export const TierCard = (props: NodeProps): Piece => (
  <Frame name="guildWarStageListItemPrefab" {...props} width={172} height={272} is={guildWarStageListItemPrefab}>
    {part(Button)}
    <Line name="_line" width={18} x={95} />
    <node name="_icon" width={140} height={140} y={44}>
      <Sprite />
    </node>
    <Text name="_stageName" lan="" bold y={-46} width={156} />
    <Text lan="7_guild73" size={font.tiny} tint={color.soft} y={-78} width={156} />
    <Text name="_count" size={font.small} tint={color.gold} y={-104} width={156} />
  </Frame>
);

export default <TierCard />;

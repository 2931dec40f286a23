/*
 * Draws the tip bubble over a gift. It has no component of its own, so its owner fills in the two
 * texts.
 */
import { color, Frame, font, Text } from '@kit';
import type { NodeProps, Piece } from '@/engine';

/** What a gift holds, and for how many. */
export const GiftTip = (props: NodeProps): Piece => (
  <Frame look="bubble" border={16} {...props} width={300} height={92}>
    <Text name="name" lan="" bold y={16} width={270} />
    <Text name="descrip" lan="" size={font.small} tint={color.soft} y={-16} width={270} />
  </Frame>
);

export default <GiftTip name="guildWelfareTipPrefab" />;

/*
 * Shows one line of text about a limit, both as a prefab of its own and as a component inside the
 * line-up screen.
 */
import { color, Frame, font, Text } from '@kit';
import type { NodeProps, Piece } from '@/engine';
import { embattleTryLimit } from '@/formation/embattle/embattleTryLimit';

const SIZE = { width: 300, height: 34 };

/**
 * The size follows the props, so callers can place the line but not resize it.
 */
export const TryLimit = (props: NodeProps): Piece => (
  <Frame look="row" {...props} {...SIZE} is={embattleTryLimit}>
    <Text name="_labLimit" size={font.small} tint={color.gold} width={280} />
  </Frame>
);

export default <TryLimit name="embattleTryLimit" />;

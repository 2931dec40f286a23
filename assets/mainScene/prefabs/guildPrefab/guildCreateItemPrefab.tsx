/*
 * Draws one option of a drop-down, used both as a single button and as a list cell.
 */
import { Frame, font, Text } from '@kit';
import type { NodeProps, Piece } from '@/engine';
import { guildCreateItemPrefab } from '@/guild/core/guildCreateItemPrefab';

/**
 * The props follow the default size, so callers can widen the option, but the label keeps its
 * width of 150.
 */
export const JoinChoice = ({ name = 'guildCreateItemPrefab', ...props }: NodeProps): Piece => (
  <Frame name={name} look="field" width={170} height={42} {...props} is={guildCreateItemPrefab}>
    <Text name="_labChoice" size={font.small} width={150} />
  </Frame>
);

export default <JoinChoice />;

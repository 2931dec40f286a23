/*
 * Lays out a strip of member actions with a close icon; it starts inactive, so nothing shows until
 * code activates the node. The strip and its mask share one size, so the mask covers the whole
 * strip.
 */
import { Frame, IconButton } from '@kit';
import { guildOperationBtnsPrefab } from '@/guild/core/guildOperationBtnsPrefab';

const SIZE = { width: 660, height: 78 };

/** Covers the right part of a member's row. */
export default (
  <node name="_guildOperationBtnsPrefab" {...SIZE} x={258} active={false} is={guildOperationBtnsPrefab}>
    <Frame name="_mask" look="window" {...SIZE} />
    <node name="_buttons" width={0} height={0} x={264} />
    <IconButton name="_shut" icon="iconClose" width={44} height={44} x={298} />
  </node>
);

/*
 * The damage of the two members of a group hunt, side by side in one panel.
 */
import { color, Frame, font, Player, Text } from '@kit';
import { battleEndHuntGroup } from '@/battle/ui/results/battleEndHuntGroup';
import type { Piece } from '@/engine';

/**
 * The place is 1 or 2, and goes into the node names and the player's side alike.
 */
const Member = ({ place, x }: { place: 1 | 2; x: number }): Piece => (
  <node name={`_user${place}`} x={x} y={-11}>
    <Player side={place} />
    <Text name={`_labTotalHurt${place}`} size={font.small} bold tint={color.gold} align="left" x={-22} y={-26} />
  </node>
);

export default (
  <Frame look="panel" width={560} height={130} is={battleEndHuntGroup}>
    <Text lan="battle_totalDamage" size={font.small} tint={color.soft} y={48} />
    <Member place={1} x={-130} />
    <Member place={2} x={140} />
  </Frame>
);

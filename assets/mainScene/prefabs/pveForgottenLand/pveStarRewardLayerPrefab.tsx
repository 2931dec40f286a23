/*
 * Draws a star count and a progress bar with three reward boxes along it; the whole plate is one
 * button.
 */
import { Bar, color, Frame, Image, Text } from '@kit';
import { Button, type NodeProps, type Piece, part } from '@/engine';
import { pveStarRewardLayerPrefab } from '@/modes/pve/space_time/pveStarRewardLayerPrefab';
import { StarBox } from './pveStarRewardItemPrefab';

const SIZE = { width: 400, height: 80 } as const;
const RAIL = 300;

/**
 * The boxes stand at thirds of the rail: -30, 70 and 170. The last one marks the bar's full end,
 * 20 + 150, so the rail's centre of 20 must stay the same in both places.
 */
export const StarRewards = (props: NodeProps): Piece => (
  <node {...props} {...SIZE} is={pveStarRewardLayerPrefab}>
    <Frame name="_btnClick" look="plate" border={8} tint={{ ...color.deep, a: 190 }} {...SIZE}>
      {part(Button)}
      <Image path="kit/iconStar" width={40} height={40} x={-170} y={8} />
      <Text name="_level" bold outline={color.deep} x={-170} y={-24} />
      <Bar name="_barExp1" width={RAIL} height={10} tint={color.gold} x={20} />
      {[1, 2, 3].map((box) => (
        <StarBox name={`_box${box}`} x={20 + RAIL * (box / 3 - 0.5)} />
      ))}
    </Frame>
  </node>
);

export default <StarRewards />;

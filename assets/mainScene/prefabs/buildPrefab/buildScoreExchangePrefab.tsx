/*
 * Builds the small points box, exported both as a part for other pages and as a prefab of its own.
 */
import { color, Frame, font, Image, Text } from '@kit';
import { buildScoreExchangePrefab } from '@/economy/draws/points/buildScoreExchangePrefab';
import { type NodeProps, type Piece, Skeleton } from '@/engine';

/**
 * The size is spread after the caller's props, so a width or height passed in has no effect, while
 * a name and a position pass through.
 */
const SIZE = { width: 130, height: 116 };

/** The points of draws; fill it with `$buildScoreExchangePrefab.setData`. */
export const ScoreExchange = (props: NodeProps): Piece => (
  <node {...props} {...SIZE} is={buildScoreExchangePrefab}>
    <node name="_scoreAction" y={10} scaleX={0.6} scaleY={0.6} active={false}>
      <Skeleton path="spine/uiSpine/recruit_points" />
    </node>
    <Image path="$bundleRes/public/itemIcon/core_points" width={78} height={78} y={12} />
    <Frame look="plate" border={8} tint={{ ...color.deep, a: 225 }} width={124} height={26} y={-42}>
      <Text name="_persent" size={font.small} bold tint={color.gold} width={114} />
    </Frame>
  </node>
);

export default <ScoreExchange name="buildScoreExchangePrefab" />;

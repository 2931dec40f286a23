/*
 * Lays out one level of the map: a picture, three stars, a name plate, and hidden marks for
 * frontier, lock and arrow. The stars are named from _star0 and lie at -30, 0 and 30.
 */
import { color, Frame, font, Image, Text } from '@kit';
import { type NodeProps, type Piece, Sprite } from '@/engine';
import { pveSpaceTimeItemPrefab } from '@/modes/pve/space_time/pveSpaceTimeItemPrefab';

/**
 * The caller's props come first, so a name or position gets through, while the size and the
 * component set here win.
 */
export const Level = (props: NodeProps): Piece => (
  <node {...props} width={150} height={170} is={pveSpaceTimeItemPrefab}>
    <node name="_picture" width={120} height={120}>
      <Sprite />
    </node>
    <Image name="_frontier" path="kit/select" tint={color.gold} width={116} height={116} active={false} />
    <Image name="_lock" path="kit/iconLock" width={34} height={34} active={false} />
    <node name="stars" width={90} height={28} y={-52}>
      {[0, 1, 2].map((place) => (
        <Image name={`_star${place}`} path="kit/iconStar" width={28} height={28} x={30 * (place - 1)} active={false} />
      ))}
    </node>
    <Frame look="plate" border={8} tint={{ ...color.deep, a: 200 }} width={92} height={28} y={-80}>
      <Text name="_labName" size={font.small} bold width={86} />
    </Frame>
    <Image
      name="_arrow"
      path="kit/iconNext"
      tint={color.accent}
      width={40}
      height={40}
      angle={-90}
      y={80}
      active={false}
    />
  </node>
);

/**
 * The same tile without props, so that it also stands alone as a prefab.
 */
export default <Level />;

/*
 * Draws a star map point from stacked sprites and labels, all placed from one size. StarPoint is
 * shared by the normal point, exported here, and the larger one.
 */
import { color, Frame, font, Image, Text } from '@kit';
import { type NodeProps, type Parts, type Piece, part, Sprite } from '@/engine';
import { pvpColstarPointBig } from '@/modes/pvp_cross/star_map/pvpColstarPointBig';

interface PointProps {
  /**
   * Goes on the outermost node, so the caller decides which component drives the point.
   */
  is: Parts;
  /** Of its picture. */
  size: number;
}

/**
 * A sprite with no picture of its own yet; the name in props lets the component find it and set
 * one.
 */
const Sign = (props: NodeProps): Piece => (
  <node {...props}>
    <Sprite />
  </node>
);

/** A point of the star map: the ground in its holder's colour, the point, its name, and who is there. */
export const StarPoint = ({ is, size }: PointProps): Piece => {
  // Foot is the line the ground, name and count hang from. For size 104 the width is 130 and foot
  // is -46.8, which puts the name at -54.8 and the count at -79.8. Label heights stay fixed, so
  // text does not grow with the point.
  const [width, foot] = [size * 1.25, -size * 0.45];
  return (
    <node name="point" width={width} height={size * 1.5} is={is}>
      <Sign name="_imgColor" width={width} height={width / 2} y={foot / 2} />
      <Sign name="_imgPoint" width={size} height={size} y={size * 0.12} />
      <Sign name="_imgNameBg" width={width + 16} height={26} y={foot - 8} />
      <Text name="_labName" lan="" size={font.tiny} bold y={foot - 8} width={width} height={24} />
      <Frame look="plate" border={8} tint={{ ...color.deep, a: 200 }} width={66} height={22} y={foot - 33} />
      <Image name="_people" path="kit/iconPerson" tint={color.soft} width={16} height={16} x={-22} y={foot - 33} />
      <Text name="_labCount" size={font.tiny} x={9} y={foot - 33} width={42} height={22} />
      <Sign name="_find" width={44} height={44} x={width * 0.36} y={size * 0.28} active={false} />
      <Frame
        name="_self"
        look="plate"
        border={8}
        tint={color.good}
        width={76}
        height={24}
        y={size * 0.62}
        active={false}
      >
        <Text name="_labSelf" lan="" size={font.tiny} bold tint={color.dark} width={70} height={22} />
      </Frame>
    </node>
  );
};

/**
 * The colour setting is passed here, while the larger point leaves it at its default.
 */
export default <StarPoint size={104} is={part(pvpColstarPointBig, { colour: 'color' })} />;

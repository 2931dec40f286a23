import { hex, Layout, type LayoutType, type NodeProps, type Piece, picture, Sprite } from '@/engine';
import { starsMaxPrefab } from '@/ui/widgets/starsMaxPrefab';
import { starsPrefab } from '@/ui/widgets/starsPrefab';
import { Image } from './frames';

/** The stars of a unit; `$starsPrefab.setStar` says how many. */
export const Stars = ({ name = '_starsPrefab', size = 24, ...props }: NodeProps & { size?: number }): Piece => (
  <node name={name} {...props} width={24} height={24} scaleX={size / 24} scaleY={size / 24} is={starsPrefab}>
    <Sprite spriteFrame={picture('kit/star')} type="tiled" />
  </node>
);

/** The place of a star that is still to be won. */
export const EmptyStar = ({ children, ...props }: NodeProps): Piece => (
  <node {...props}>
    <Sprite spriteFrame={picture('kit/iconStar')} grayscale color={hex('#4a5c70')} />
    {children}
  </node>
);

interface MaxStarsProps extends NodeProps {
  /** The size of one star. */
  size?: number;
  type?: LayoutType;
}

/** Stars reached of those possible; fill it with `$starsMaxPrefab.setData`. */
export const MaxStars = ({
  name = '_starsMaxPrefab',
  size = 24,
  type = 'horizontal',
  ...props
}: MaxStarsProps): Piece => {
  const star = { path: 'kit/iconStar', width: size, height: size };
  return (
    <node name={name} {...props} height={size} is={starsMaxPrefab}>
      <Layout type={type} />
      <node name="_layout1" width={size} height={size}>
        <Layout type={type} />
        <Image name="_star1" {...star} />
        <Image name="_starRed" {...star} tint={hex('#ff6a5a')} />
      </node>
      <node name="_layout0" width={size} height={size}>
        <Layout type={type} />
        <EmptyStar name="_star0" width={size} height={size} />
      </node>
    </node>
  );
};

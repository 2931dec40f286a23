import { hex, Layout, type NodeProps, nodesOf, type Piece, part, Skeleton } from '@/engine';
import { huntCallCharacterItemPrefab } from '@/modes/challenge/hunt/huntCallCharacterItemPrefab';
import { huntCallHeroPrefab } from '@/modes/challenge/hunt/huntCallHeroPrefab';
import { huntTraits } from '@/modes/challenge/hunt/huntTraits';
import { Image } from './frames';
import { Text } from './text';
import { color, font } from './theme';
import { UNIT_CARD, UnitArt } from './units';

/** A unit that hunts, 160 × 208; fill it with `$huntCallHeroPrefab.setData({ heroId })`. `isSmall` is for small pictures. */
export const HuntCard = ({
  name = '_huntCallHeroPrefab',
  isSmall = false,
  ...props
}: NodeProps & { isSmall?: boolean }): Piece => (
  <node name={name} {...props} {...UNIT_CARD} is={part(huntCallHeroPrefab, { isSmall })}>
    <node name="_effect" scaleX={1.1} scaleY={1.4} active={false}>
      <Skeleton path="$bundleRes/public/spine/heroCard_star" />
    </node>
    <UnitArt />
    <Image name="_mask" path="kit/white" tint={{ ...color.deep, a: 165 }} width={152} height={200} active={false} />
  </node>
);

interface TraitProps extends NodeProps {
  /** A component that shows its trait in another way. */
  is?: NodeProps['is'];
}

/** What a trait does; fill it with `$huntCallCharacterItemPrefab.setData(charId)`. It is as high as its text. */
export const HuntTrait = ({
  name = 'huntCallCharacterItemPrefab',
  width = 240,
  is = huntCallCharacterItemPrefab,
  ...props
}: TraitProps): Piece => (
  <node name={name} {...props} width={width} height={26} is={is}>
    <Image
      name="_up"
      path="kit/iconDown"
      tint={hex('#b9df1b')}
      width={18}
      height={18}
      scaleY={-1}
      x={-width / 2 + 10}
    />
    <Image name="_down" path="kit/iconDown" tint={hex('#f43f69')} width={18} height={18} x={-width / 2 + 10} />
    <Text
      name="_desc"
      lan=""
      size={font.small}
      align="left"
      overflow="resizeHeight"
      width={width - 26}
      x={-width / 2 + 26}
    />
  </node>
);

/** Traits one below the other, from the top; fill it with `$huntTraits.setData(charIds)`. */
export const HuntTraits = ({ name = '_traits', width = 240, row, ...props }: NodeProps & { row?: Piece }): Piece => (
  <node
    name={name}
    anchorY={1}
    {...props}
    width={width}
    height={0}
    is={part(huntTraits, { pfbRow: nodesOf(row ?? <HuntTrait width={width} />)[0] })}
  >
    <Layout type="vertical" spacingY={2} />
  </node>
);

/*
 * Lays out the nodes in which a chip is shown: its icon, its attribute lines, and a header that
 * joins picture, name and power with those lines. No chip data is held here, so node names such as
 * `_icon` or `attr0` are what the filling code has to go by. Frame, picture, marks and stars of
 * the icon, like the attribute lines, start inactive, so an unfilled icon looks like an empty
 * slot.
 */
import { type NodeProps, type Piece, Sprite } from '@/engine';
import { chipIconPrefab } from '@/units/chips/chipIconPrefab';
import { Image } from './frames';
import { AttrLine } from './results';
import { Stars } from './stars';
import { Text } from './text';
import { color, font, qualityColors } from './theme';
import { Tag } from './widgets';

/**
 * The icon is laid out at this size and then scaled, so offsets such as the lock's -34 and 34 hold
 * at any `size`. A `size` of 150 gives a scale of 1.5 and shows the 78 wide picture at 117.
 */
const SIZE = 100;

/** A chip, or a slot for one; fill it with `$chipIconPrefab`. */
export const ChipIcon = ({
  name = '_chipIconPrefab',
  size = SIZE,
  children,
  ...props
}: NodeProps & { size?: number }): Piece => (
  <node name={name} {...props} width={SIZE} height={SIZE} scaleX={size / SIZE} scaleY={size / SIZE} is={chipIconPrefab}>
    <Image path="kit/slotBack" tint={qualityColors[1]} width={SIZE} height={SIZE} />
    <Image path="kit/slot" tint={color.line} width={SIZE} height={SIZE} />
    <node name="_frame" width={SIZE} height={SIZE} active={false}>
      <Sprite />
    </node>
    <node name="_icon" width={78} height={78} active={false}>
      <Sprite />
    </node>
    <Image name="_add" path="kit/iconPlus" tint={color.accent} width={40} height={40} active={false} />
    <Image name="_closed" path="kit/iconLock" tint={color.soft} width={40} height={40} active={false} />
    <Image name="_lock" path="kit/iconLock" tint={color.gold} width={24} height={24} x={-34} y={34} active={false} />
    <Tag name="_try" lan="embattle_try" tint={color.gold} width={56} height={20} y={40} active={false} />
    <Stars size={17} y={-38} active={false} />
    {children}
  </node>
);

/** What a chip gives, in two columns; `showAttributes` fills it. */
export const ChipAttrs = ({ name = '_attrs', ...props }: NodeProps): Piece => {
  // The width is read here but stays in `props`, so it is set again after the spread. At 440 each
  // line is 216 wide and stands at -112 or 112, which leaves 8 between the columns. Lines run down
  // before they run across: 0 and 1 on the left, 2 and 3 on the right.
  const { width = 440 } = props;
  return (
    <node name={name} {...props} width={width} height={84}>
      {[0, 1, 2, 3].map((i) => (
        <AttrLine
          name={`attr${i}`}
          width={width / 2 - 4}
          x={i < 2 ? -width / 4 - 2 : width / 4 + 2}
          y={i % 2 ? -21 : 21}
          active={false}
        />
      ))}
    </node>
  );
};

/** What a chip is and gives; `showChipHead` fills it. */
export const ChipHead = (props: NodeProps): Piece => (
  <node {...props} width={440} height={236}>
    <node name="_imgBg" width={440} height={130} y={53}>
      <Sprite />
    </node>
    <node name="_picture" width={104} height={104} x={-150} y={53}>
      <Sprite />
    </node>
    <Text name="_labName" lan="" size={font.head} bold align="left" x={-80} y={76} width={230} />
    <Image path="kit/iconPower" width={26} height={26} x={-67} y={34} />
    <Text name="_labPower" size={font.head} bold tint={color.gold} align="left" x={-46} y={34} width={160} />
    <ChipAttrs y={-66} />
  </node>
);

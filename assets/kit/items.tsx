import { itemIconGouPrefab } from '@/bag/itemIconGouPrefab';
import { itemIconPrefab } from '@/bag/itemIconPrefab';
import { itemNum } from '@/bag/itemNum';
import { needNum } from '@/bag/needNum';
import { type Color, type NodeProps, type Piece, Skeleton, Sprite } from '@/engine';
import { HelpAndHome, IconButton } from './buttons';
import { Frame, Image } from './frames';
import { List } from './list';
import { Stars } from './stars';
import { Text } from './text';
import { color, font, readable } from './theme';

const SIZE = 100;
const badge = { width: 30, height: 30, active: false };
const plate = { look: 'plateDark', border: 8, tint: { ...color.white, a: 215 }, active: false };
/** Numbers on small icons grow against the scale, as far as the icon has room. */
const LARGEST = 1.6;

/** Everything that can be owned or met, in its frame; fill it with `$itemIconPrefab.setData`. */
export const ItemIcon = ({
  name = '_itemIconPrefab',
  size = SIZE,
  children,
  ...props
}: NodeProps & { size?: number }): Piece => {
  const scale = size / SIZE;
  const grown = (wanted: number): number => readable(wanted * Math.min(LARGEST, Math.max(1, 1 / scale)), scale);
  const number = { size: grown(font.small), bold: true, outline: color.deep, y: -35 };
  const level = grown(font.tiny);
  const badgeSize = { width: Math.min(66, level * 2.8), height: level * 1.45 };
  const badgePlate = { ...plate, ...badgeSize, y: 47 - badgeSize.height / 2 };
  const levelText = { size: level, bold: true, width: badgeSize.width - 4, height: badgeSize.height - 2 };
  const side = 48 - badgeSize.width / 2;
  return (
    <node name={name} {...props} width={SIZE} height={SIZE} scaleX={scale} scaleY={scale} is={itemIconPrefab}>
      <node name="_color" width={SIZE} height={SIZE}>
        <Sprite />
      </node>
      <node name="_icon" width={128} height={128}>
        <Sprite />
      </node>
      <node name="_imgRace" {...badge} x={-34} y={34}>
        <Sprite />
      </node>
      <node name="_imgJobMin" {...badge} x={-34} y={4} width={24} height={24}>
        <Sprite />
      </node>
      <Frame name="_imgHeroLevelBg" {...badgePlate} x={side}>
        <Text name="_labHeroLevel" {...levelText} />
      </Frame>
      <Frame name="_imgStrongBg" {...badgePlate} x={-side}>
        <Text name="_labStrong" {...levelText} tint={color.gold} />
      </Frame>
      <node name="_rootEquipStrongStarsMax" width={18} height={90} x={40} active={false} />
      <Stars size={17} y={-38} active={false} />
      <Text name="_labCount" {...number} align="right" x={43} width={88} />
      <Text name="_labCost" {...number} width={94} />
      <node name="_spineColorEffect" scaleX={0.55} scaleY={0.55} active={false}>
        <Skeleton />
      </node>
      {children}
    </node>
  );
};

interface ItemListProps extends NodeProps {
  columns?: number;
  /** How many lines show at once; more of them scroll. */
  lines?: number;
  /** The size of an icon. */
  size?: number;
  /** Shows an item in place of its bare icon. */
  cell?: Piece;
}

/** Icons in as many lines as they need; fill it with `$ScrollViewE.initScrollview(items, 'itemIconPrefab')`. */
export const ItemList = ({
  name = '_items',
  columns = 5,
  lines = 2,
  size = 88,
  cell = <ItemIcon name="itemIconPrefab" size={size} />,
  ...props
}: ItemListProps): Piece => {
  const space = Math.round(size * 1.12);
  return (
    <List
      name={name}
      {...props}
      width={space * columns}
      height={space}
      space={space}
      columns={columns}
      settings={{ autoSize: true, autoMaxSize: space * lines, singleLineCenterSpace: space }}
      cell={cell}
    />
  );
};

/** Lies over the icon of something that has been claimed. */
export const Claimed = (props: NodeProps): Piece => (
  <Image path="kit/white" tint={{ ...color.deep, a: 165 }} width={92} height={92} {...props}>
    <Image path="kit/iconCheck" width={52} height={52} />
  </Image>
);

/** An item that can be ticked; fill it with `$itemIconGouPrefab.setData`, or let a list do so. */
export const TickedItem = ({
  name = 'itemIconGouPrefab',
  size = SIZE,
  ...props
}: NodeProps & { size?: number }): Piece => (
  <node name={name} {...props} width={size} height={size} is={itemIconGouPrefab}>
    <ItemIcon size={size} />
    <Claimed name="_gou" scaleX={size / SIZE} scaleY={size / SIZE} />
  </node>
);

/** Gets the player more of what an `ItemNum` counts; the number takes the tap as well. */
export const PlusButton = (props: NodeProps): Piece => (
  <IconButton icon="iconPlus" {...props} width={32} height={32} reach={{ width: 112, height: 48, x: -36 }} />
);

/** How many of an item the player has, for title bars; fill it with `$itemNum.setData`. */
export const ItemNum = ({ name = '_itemNum', ...props }: NodeProps): Piece => (
  <node name={name} {...props} width={150} height={40} is={itemNum}>
    <Frame look="field" width={138} height={34} x={4} />
    <node name="_imgIcon" width={42} height={42} x={-58}>
      <Sprite />
    </node>
    <Text name="_labNum" size={font.small} bold width={74} x={0} />
    <PlusButton name="_btnBuy" x={55} />
  </node>
);

/** A price beside a button; fill it with `$needNum.setData`. */
export const NeedNum = ({ name = '_needNum', tint, ...props }: NodeProps & { tint?: Color }): Piece => (
  <node name={name} {...props} width={130} height={36} is={needNum}>
    <node name="_icon" width={38} height={38} x={-46}>
      <Sprite />
    </node>
    <Text name="_labNum" size={font.body} bold tint={tint} align="left" x={-22} width={88} />
  </node>
);

interface OwnedCostProps extends NodeProps {
  /** The names of the two nodes. */
  icon: string;
  count: string;
}

/** What something costs, and how much of it the player has; fill it with `showOwnedCost`. */
export const OwnedCost = ({ icon, count, ...props }: OwnedCostProps): Piece => (
  <node {...props} width={150} height={36}>
    <node name={icon} width={38} height={38} x={-54}>
      <Sprite />
    </node>
    <Text name={count} size={font.small} bold align="left" x={-30} width={104} />
  </node>
);

/** The title bar of a screen with help: gold, diamonds, `_btnHelp` and the way home. */
export const PurseBar = (): Piece => (
  <>
    <ItemNum name="_itemNumGold" x={-392} y={-36} />
    <ItemNum name="_itemNumDiamond" x={-222} y={-36} />
    <HelpAndHome />
  </>
);

/** What a closed box holds, and what it takes; `rewardBubble` shows it. */
export const HurtTip = (props: NodeProps): Piece => (
  <Frame look="window" {...props} width={286} height={146}>
    <Text name="_labActiveReward" lan="" size={font.small} y={46} width={250} />
    <ItemList columns={3} lines={1} size={72} y={-20} />
  </Frame>
);

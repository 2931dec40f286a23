/*
 * Lays out the 1280 by 720 screen driven by `pveDimensionWar1`. The draggable map strip comes
 * first and the two bottom panels and the header follow, so they draw over it. The component gets
 * the first nodes of two other prefabs as props, while the reward box is placed in the tree
 * itself, inactive and renamed `_preview`.
 */
import { color, Fill, Frame, font, IconButton, Image, Text, TextButton } from '@kit';
import { BlockInput, Mask, nodesOf, part, Widget } from '@/engine';
import { pveDimensionWar1 } from '@/modes/pve/dimension_war/pveDimensionWar1';
import { MapDrag } from '@/ui/map/MapDrag';
import { ClearOfNotch } from '@/ui/screens/ClearOfNotch';
import box from './DimensionWarBox';
import boxReward from './DimensionWarBoxRreward';
import movePoint from './DimensionWarMovePoint1';

/**
 * Twice the root's width but just its height, which leaves 1280 units of overhang sideways and
 * none up or down.
 */
const MAP = { width: 2560, height: 720 } as const;
/** Also on tablets, which show more of it. */
const GROUND = 1180;
const BAR = 650;

/**
 * `_itemLayer` has no size and sits at (-1280, -360), the bottom left corner of the map, so its
 * children's positions count from that corner.
 */
const Strip = (
  <node name="_map" {...MAP} is={part(MapDrag)}>
    <Image path="public/img/bg/space" width={MAP.width} height={GROUND} />
    <node name="_itemLayer" width={0} height={0} x={-MAP.width / 2} y={-MAP.height / 2} />
  </node>
);

/**
 * The mask clips `_barExp` to the 650 units of the bar; moved left by 325, the fill would show as
 * half full. `_boxNode` starts at the bar's left end, so an x inside it is a distance along the
 * bar.
 */
const Stars = (
  <Frame name="_bottomRight" look="plate" border={8} tint={{ ...color.deep, a: 215 }} width={820} height={120}>
    <Widget right={0} bottom={10} />
    {part(ClearOfNotch)}
    <BlockInput />
    <Image path="kit/iconStar" tint={color.gold} width={40} height={40} x={-372} y={10} />
    <Text name="_num" size={font.head} bold x={-372} y={-28} width={70} />
    <Frame look="bar" border={4} width={BAR} height={14} x={0} y={-6}>
      <node name="barView" width={BAR} height={14}>
        <Mask />
        <Image name="_barExp" path="kit/barFill" tint={color.gold} width={BAR} height={14} />
      </node>
    </Frame>
    <node name="_boxNode" width={0} height={0} x={-BAR / 2} y={6} />
  </Frame>
);

/**
 * The buttons stand above the plate, not on it: their lower edge is at 54 - 22 = 32, the plate's
 * top at 25.
 */
const Reset = (
  <Frame name="_bottomLeft" look="plate" border={8} tint={{ ...color.deep, a: 215 }} width={300} height={50}>
    <Widget left={30} bottom={10} />
    {part(ClearOfNotch)}
    <BlockInput />
    <Text name="_labReset" lan="" size={font.small} tint={color.gold} width={280} />
    <TextButton name="_btnRestore" lan="2_10220" size={font.small} width={146} height={44} x={-77} y={54} />
    <TextButton name="_btnBuffs" lan="dimensionWar_buffs" size={font.small} width={146} height={44} x={77} y={54} />
  </Frame>
);

export default (
  <node
    width={1280}
    height={720}
    is={part(pveDimensionWar1, { dimensionWarMovePoint: nodesOf(movePoint)[0], BoxPrefab: nodesOf(box)[0] })}
  >
    <Fill />
    <BlockInput />
    {Strip}
    {Reset}
    {Stars}
    <node name="_topLeft" width={640} height={72} anchorX={0} anchorY={1}>
      <Widget left={0} top={0} />
      <IconButton name="_btnBack" icon="iconBack" widget={{ left: 20, top: 8 }} />
      <Text lan="dimensionWar_title" size={font.title} bold align="left" widget={{ left: 92, top: 14 }} />
      <IconButton name="_btnHelp" icon="iconHelp" width={44} height={44} x={420} y={-36} />
    </node>
    {{ ...nodesOf(boxReward)[0], name: '_preview', active: false }}
  </node>
);

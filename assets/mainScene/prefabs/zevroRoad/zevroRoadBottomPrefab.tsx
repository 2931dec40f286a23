/*
 * Draws the level strip of the road: a horizontal list whose cells each show a progress bar, a
 * framed icon and a title plate. Cells touch, so their bars read as one line along the strip.
 */
import { Bar, color, Frame, font, Image, List, Text } from '@kit';
import { Layout, Sprite, Widget } from '@/engine';
import { zevroRoadBottomPrefab } from '@/tasks/road/zevroRoadBottomPrefab';
import { zevroRoadItemPrefab } from '@/tasks/road/zevroRoadItemPrefab';

/**
 * Also the pitch of the list. At 180 wide, about seven cells show in 1280.
 */
const CELL = { width: 180, height: 130 };

/**
 * The bar comes first so that it runs behind the icon, and it spans the whole cell to meet its
 * neighbours. In the plate, the Layout sets the children out in order and skips inactive ones, so
 * switching a title, tick or percentage off leaves no hole.
 */
const level = (
  <node name="zevroRoadItemPrefab" {...CELL} is={zevroRoadItemPrefab}>
    <Bar name="_bar" width={CELL.width} height={6} y={20} />
    <node name="_frame" width={76} height={76} y={20}>
      <Sprite />
    </node>
    <node name="_icon" width={64} height={64} y={20}>
      <Sprite />
    </node>
    <Frame name="_select" look="select" width={86} height={86} y={20} />
    <Text name="_labCount" size={font.small} bold outline={color.deep} x={-28} y={48} />
    <Frame name="_titleBg" look="plate" border={8} tint={{ ...color.deep, a: 215 }} width={150} height={28} y={-40}>
      <Layout type="horizontal" spacingX={6} paddingLeft={12} paddingRight={12} />
      <Text name="_title" lan="" size={font.tiny} tint={color.gold} />
      <Text name="_titleLocked" lan="zevroRoad_locked" size={font.tiny} tint={color.soft} />
      <Image name="_tick" path="kit/iconCheck" tint={color.good} width={18} height={18} />
      <Text name="_labPercent" size={font.tiny} tint={color.accent} />
    </Frame>
  </node>
);

/**
 * Both the frame and the list carry a Widget, since stretching the frame alone would leave the
 * list at 1280.
 */
export default (
  <Frame name="zevroRoadBottomPrefab" look="row" width={1280} height={130} is={zevroRoadBottomPrefab}>
    <Widget left={0} right={0} />
    <List name="_scrollview" horizontal width={1280} height={130} space={CELL.width} cell={level}>
      <Widget left={0} right={0} />
    </List>
  </Frame>
);

/*
 * Lays out the page for resolving materials: a grid to pick from on the left and, on the right,
 * what is gained with the buttons for one-key choice and for resolving. Material is the grid's
 * cell and carries its own component.
 */
import { color, Frame, font, Image, ItemIcon, Layer, List, Text, TextButton } from '@kit';
import { reinforceResolve } from '@/fleet/reinforce/resolve/reinforceResolve';
import { reinforceResolveItem } from '@/fleet/reinforce/resolve/reinforceResolveItem';

const CELL = { width: 112, height: 128 };

/**
 * _node_touch matches the icon's centre and has no Button in this markup, so it is a bare area for
 * touches. _txt_count comes last to stay readable above the selection frame.
 */
const Material = (
  <node name="reinforceResolveItem" {...CELL} is={reinforceResolveItem}>
    <ItemIcon y={10} />
    <Text name="_txt_countMax" size={font.small} tint={color.soft} y={-54} width={100} />
    <node name="_node_touch" width={100} height={100} y={10} />
    <Frame name="_img_itemSelect" look="select" tint={color.accent} width={110} height={110} y={10}>
      <Image path="kit/iconCheck" tint={color.accent} width={28} height={28} x={38} y={38} />
    </Frame>
    <Text name="_txt_count" size={font.head} bold outline={color.deep} y={8} />
  </node>
);

/**
 * Five cells of 112 take 560 of the list's 620, and a spacing of 136 leaves 8 between rows.
 * _labNone is centred in the same panel as the list.
 */
export default (
  <node width={1120} height={640} is={reinforceResolve}>
    <Frame look="panel" width={660} height={600} x={-200}>
      <List name="_scrollview" width={620} height={560} space={136} columns={5} cell={Material} />
      <Text name="_labNone" lan="reinforce_nothingToResolve" tint={color.soft} width={560} />
    </Frame>
    <Layer name="_img_infomation_bg">
      <Frame look="panel" width={380} height={600} x={350}>
        <Text lan="reinforce_resolveGives" size={font.head} bold y={230} width={340} />
        <ItemIcon name="_itemIcon" size={130} y={110} />
        <Text lan="reinforce_resolveText" size={font.small} tint={color.soft} y={-20} width={320} />
        <TextButton name="_btnOneKey" lan="reinforce_oneKey" width={250} height={58} y={-140} />
        <TextButton name="_btnResolve" lan="reinforce_resolve" kind="main" width={250} height={58} y={-214} />
      </Frame>
    </Layer>
  </node>
);

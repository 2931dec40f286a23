/*
 * Lays out the strengthening panel: the piece with its attributes now and after on the left,
 * level, progress, materials, cost and buttons on the right. `_node_strong` holds all of the right
 * side, and the empty `_node_refine` beside it is a place for other content, so the two can be
 * swapped whole. Head, stars and frame come from the shared parts.
 */
import { Bar, BarFill, color, Frame, font, IconButton, Image, ItemIcon, Rich, Text, TextButton } from '@kit';
import type { Piece } from '@/engine';
import { equipPromoteStrongMatItem } from '@/units/gear/promote/equipPromoteStrongMatItem';
import { equipPromoteStrongPrefab } from '@/units/gear/promote/equipPromoteStrongPrefab';
import { PANEL, Panel, PieceHead, RefineStars } from './parts';

/**
 * One arrow per attribute line, 25 apart from y -12 down: -12, -37 and -62.
 */
const ARROWS = [1, 2, 3];
/**
 * The numbers end the node names, and `Material` derives its position from them.
 */
const MATERIALS = [1, 2, 3, 4];
/**
 * Both attribute columns spread this, so their lines stay level with each other. `as const` keeps
 * `'top'` and `'left'` as literal types rather than plain strings.
 */
const LINES = { size: font.small, verticalAlign: 'top', align: 'left', height: 84 } as const;

/**
 * Places 1 to 4 land at -201, -67, 67 and 201, leaving 4 between nodes 130 wide. The selection
 * frame and the minus button start inactive and stay hidden until code turns them on. The two
 * counts meet in the middle: one ends at x 0, the other starts at 2, so they read as a single line
 * however long either gets.
 */
const Material = ({ place }: { place: number }): Piece => (
  <node
    name={`_equipMaterItem${place}`}
    width={130}
    height={150}
    x={(place - 2.5) * 134}
    y={-30}
    is={equipPromoteStrongMatItem}
  >
    <Frame name="_img_select" look="select" tint={color.gold} width={118} height={118} y={8} active={false} />
    <ItemIcon y={8} />
    <node name="_node_touch" width={110} height={110} y={8} />
    <Text name="_labSelectCount" size={font.small} bold tint={color.gold} align="right" x={0} y={-64} />
    <Text name="_labOwned" size={font.small} bold align="left" x={2} y={-64} />
    <IconButton name="_img_sub" icon="iconMinus" width={34} height={34} x={50} y={58} active={false} />
  </node>
);

/**
 * Two bars share one place: the green `_progressBar2` comes first, so `_progressBar1` covers it
 * and the green shows only where it reaches further. The attribute text ends at 44, the arrows
 * fill 49 to 63 and the new values start at 64, so a wider column would run into the next.
 * `_node_block` stands last in its group and spans y 90 to -210, above the materials and the cost.
 */
export default (
  <node {...PANEL} is={equipPromoteStrongPrefab}>
    <PieceHead x={-370}>
      <RefineStars y={76} />
      <Text name="_txt_level" lan="" size={font.body} bold tint={color.accent} y={40} width={300} />
      <Frame look="row" width={300} height={106} y={-38} />
      <Text name="_txt_attr" lan="" {...LINES} width={180} x={-136} y={-38} />
      <node name="_node_after">
        {ARROWS.map((place) => (
          <Image
            name={`_img_arrow${place}`}
            path="kit/iconNext"
            tint={color.good}
            width={14}
            height={14}
            x={56}
            y={-12 - (place - 1) * 25}
          />
        ))}
        <Text name="_txt_attrAfter" lan="" {...LINES} tint={color.good} width={80} x={64} y={-38} />
      </node>
      <Text lan="equipPromote_power" size={font.small} tint={color.soft} y={-124} />
      <Text name="_txt_power" size={font.title} bold tint={color.gold} y={-156} width={280} />
    </PieceHead>

    <Panel>
      <node name="_node_strong">
        <Text name="_txt_strongLev" lan="" size={font.title} bold y={226} width={400} />
        <Frame name="_img_expBg" look="field" width={220} height={32} y={146} />
        <Text name="_txt_exp" lan="" size={font.small} bold y={146} width={210} />
        <Bar name="_progressBar2" tint={color.good} width={520} height={16} y={184} />
        <BarFill name="_progressBar1" width={520} height={16} y={184} />
        <Text name="_txt_cap" lan="" size={font.small} tint={color.soft} y={104} width={420} />
        {MATERIALS.map((place) => (
          <Material place={place} />
        ))}
        <Rich name="_txt_cost" size={font.body} y={-156} width={520} />
        <TextButton name="_btn_all" lan="equipPromote_auto" width={190} x={-116} y={-228} />
        <TextButton name="_btn_up_equip" lan="equip_11" kind="main" width={190} x={116} y={-228} />
        <Text name="_img_max_tip" lan="equipPromote_max" size={font.head} bold tint={color.gold} y={-190} />
        <node name="_node_block" width={700} height={300} y={-60} />
      </node>
      <node name="_node_refine" />
    </Panel>
  </node>
);

/*
 * Lays out the forge panel: the piece and what it turns into on the left, the list of pieces to
 * spend with cost and buttons on the right. What belongs to a further step sits in `_node_next`
 * and `_node_forge`, so either half can be hidden as a whole, leaving the piece's head and the
 * `_img_max_tip` text outside them.
 */
import { Bar, color, Frame, font, ItemIcon, Line, List, Rich, Text, TextButton } from '@kit';
import { equipPromoteForgeItem } from '@/units/gear/promote/equipPromoteForgeItem';
import { equipPromoteForgePrefab } from '@/units/gear/promote/equipPromoteForgePrefab';
import { PANEL, Panel, PieceHead } from './parts';

/**
 * The selection frame comes before the icon and is larger, 112 against 92, so it shows as a rim
 * around it. The count follows the icon to lie on top, outlined to stay readable there.
 */
const candidate = (
  <node name="equipPromoteForgeItem" width={110} height={118} is={equipPromoteForgeItem}>
    <Frame name="_img_select" look="select" tint={color.gold} width={112} height={112} />
    <ItemIcon size={92} />
    <Text
      name="_labSelectCount"
      size={font.small}
      bold
      tint={color.gold}
      outline={color.deep}
      align="right"
      x={8}
      y={-32}
    />
  </node>
);

/**
 * Six columns in a width of 672 get 112 apiece, just enough for the selection frame; a narrower
 * list would make neighbouring frames overlap. `_labEmpty` stands within the list's area, so it
 * reads as the list's own message when there is nothing to offer.
 */
export default (
  <node {...PANEL} is={equipPromoteForgePrefab}>
    <PieceHead x={-370}>
      <node name="_node_next">
        <Line width={280} y={76} />
        <Text lan="equipPromote_next" size={font.small} tint={color.soft} y={54} />
        <ItemIcon name="_itemIconNext" y={-14} />
        <Text name="_txt_nextName" lan="" size={font.body} bold y={-84} width={300} />
        <Frame look="row" width={300} height={90} y={-150} />
        <Text name="_txt_attrAfter" lan="" size={font.small} verticalAlign="top" width={270} height={78} y={-150} />
        <Bar name="_progressBar1" width={280} height={14} y={-216} />
        <Text name="_txt_exp" size={font.small} bold y={-242} width={280} />
      </node>
    </PieceHead>
    <Panel>
      <node name="_node_forge">
        <Text lan="equipPromote_cost" size={font.body} bold align="left" x={-330} y={256} />
        <List name="_scrollview" width={672} height={360} y={54} space={118} columns={6} cell={candidate} />
        <Text name="_labEmpty" lan="equipPromote_noFodder" size={font.body} tint={color.soft} y={60} />
        <Rich name="_txt_cost" size={font.body} y={-166} width={520} />
        <TextButton name="_btn_all" lan="equipPromote_auto" width={190} x={-116} y={-228} />
        <TextButton name="_btn_forge" lan="equip_10" kind="main" width={190} x={116} y={-228} />
      </node>
      <Text name="_img_max_tip" lan="equipPromote_max" size={font.head} bold tint={color.gold} />
    </Panel>
  </node>
);

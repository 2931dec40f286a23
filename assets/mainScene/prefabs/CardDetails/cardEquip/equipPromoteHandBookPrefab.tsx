/*
 * Lays out the handbook: a chosen piece with its attributes on the left, and on the right a grid
 * of pieces under tabs by place. The root component handles the panel, `equipPromoteHandBookItem`
 * a cell of the grid.
 */
import { color, Frame, font, ItemIcon, List, Tab, Text } from '@kit';
import { ToggleGroup } from '@/engine';
import { equipPromoteHandBookItem } from '@/units/gear/promote/equipPromoteHandBookItem';
import { equipPromoteHandBookPrefab } from '@/units/gear/promote/equipPromoteHandBookPrefab';
import { PLACES } from '@/units/gear/promote/places';
import { PANEL, Panel, PieceHead } from './parts';

/** From one attribute to the next. */
const LINE = 38;

/**
 * `_node_touch` draws nothing; it is a named area of 110 by 110 over the icon, slightly smaller
 * than the cell.
 */
const kind = (
  <node name="equipPromoteHandBookItem" width={120} height={124} is={equipPromoteHandBookItem}>
    <Frame name="_img_select" look="select" tint={color.gold} width={118} height={118} />
    <ItemIcon />
    <node name="_node_touch" width={110} height={110} />
  </node>
);

/**
 * One text holds all attribute lines, and the frames behind it must match its line height. The
 * text is 114 high around 6, so its top is at 63 and its first two lines centre on 44 and 6, where
 * the two frames are.
 */
export default (
  <node {...PANEL} is={equipPromoteHandBookPrefab}>
    <PieceHead x={-370}>
      <Frame name="_img_bfAttr1" look="row" width={300} height={34} y={44} />
      <Frame name="_img_bfAttr2" look="row" width={300} height={34} y={44 - LINE} />
      <Text
        name="_txt_attr"
        lan=""
        size={font.small}
        verticalAlign="top"
        lineHeight={LINE}
        width={270}
        height={3 * LINE}
        y={44 - LINE}
      />
    </PieceHead>
    <Panel>
      <node y={250}>
        <ToggleGroup />
        {PLACES.map((pos) => (
          <Tab name={`_toggle${pos}`} lan={`pos${pos}`} width={150} x={(pos - 2.5) * 164} />
        ))}
      </node>
      <List name="_scrollview" width={640} height={470} y={-36} space={128} columns={5} cell={kind} />
    </Panel>
  </node>
);

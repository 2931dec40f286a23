/*
 * Shows a unit's attributes in two lists split by a line, both built from the same `AttrRow`.
 */
import { color, Dialog, Frame, font, Line, List, Text } from '@kit';
import { type Piece, Sprite } from '@/engine';
import { varkonHeroAttrItem } from '@/units/level/varkonHeroAttrItem';
import { varkonHeroAttrPrefab } from '@/units/level/varkonHeroAttrPrefab';

/**
 * Two columns share 676, so each gets 338 and rows of 330 stay 8 apart.
 */
const ROW = { width: 330, height: 38 };

export const AttrRow = (): Piece => (
  <Frame name="varkonHeroAttrItem" look="row" {...ROW} is={varkonHeroAttrItem}>
    <node name="_img_icon" width={26} height={26} x={-142}>
      <Sprite />
    </node>
    <Text name="_txt_name" lan="" size={font.small} tint={color.soft} align="left" x={-120} width={160} />
    <Text name="_txt_value" size={font.body} bold align="right" x={152} width={110} />
  </Frame>
);

/**
 * Shared by both lists, so their columns line up. The step of 44 lets the upper list, 88 high,
 * show two lines.
 */
const grid = { columns: 2, width: 676, space: 44, cell: <AttrRow /> };

export default (
  <Dialog title="varkon_allAttrs" width={760} height={560} is={varkonHeroAttrPrefab}>
    <List name="_scrollView" {...grid} height={88} y={158} />
    <Line width={676} y={104} />
    <List name="_scrollView2" {...grid} height={340} y={-76} />
  </Dialog>
);

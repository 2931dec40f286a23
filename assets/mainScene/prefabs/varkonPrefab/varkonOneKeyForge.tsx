/*
 * Lays out a dialog that lists forge steps in two columns, with the materials and cost below and
 * the cancel and confirm buttons at the bottom. The list and `_labEmpty` share the same centre, so
 * the two are meant for different states.
 */
import { color, Dialog, Frame, font, Image, ItemIcon, ItemList, List, Rich, Row, Text, TextButton } from '@kit';
import { varkonOneKeyForge } from '@/units/gear/promote/varkonOneKeyForge';
import { varkonOneKeyForgeItem } from '@/units/gear/promote/varkonOneKeyForgeItem';

/**
 * Two columns in a list 620 wide get 310 each, which leaves 10 beside a cell; the row step of 120
 * leaves 8 below it.
 */
const CELL = { width: 300, height: 112 };

/**
 * A ready element, not a function, handed to the list as its `cell`. The second icon has a name of
 * its own to tell it from the first.
 */
const piece = (
  <Frame name="varkonOneKeyForgeItem" look="row" {...CELL} is={varkonOneKeyForgeItem}>
    <ItemIcon size={84} x={-94} />
    <Image path="kit/iconNext" tint={color.good} width={26} height={26} x={-32} />
    <ItemIcon name="_itemIconNext" size={84} x={32} />
    <Frame name="_toggle" look="box" border={0} width={36} height={36} x={112}>
      <Image name="_img_gou" path="kit/iconCheck" width={26} height={26} />
    </Frame>
  </Frame>
);

export default (
  <Dialog title="varkon_forge" width={740} height={620} is={varkonOneKeyForge}>
    <List name="_scrollview" width={620} height={236} y={106} space={120} columns={2} cell={piece} />
    <Text name="_labEmpty" lan="equipPromote_nothing" size={font.body} tint={color.soft} y={106} />
    <Text lan="equipPromote_cost" size={font.small} tint={color.soft} y={-32} />
    <ItemList name="_materials" columns={7} lines={1} size={80} y={-94} />
    <Rich name="_txt_cost" size={font.body} y={-172} width={500} />
    <Row gap={30} y={-244}>
      <TextButton name="_btnCancel" lan="3_common1" width={180} />
      <TextButton name="_btnBuy" lan="equip_10" kind="main" width={180} />
    </Row>
  </Dialog>
);

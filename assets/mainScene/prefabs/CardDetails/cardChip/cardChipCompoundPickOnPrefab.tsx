/*
 * Lays out the dialog for picking chips: a grid six wide, a label for the empty case, and cancel
 * and confirm buttons. The grid repeats `chip`, which has a script of its own.
 */
import { ChipIcon, color, Dialog, Frame, font, Image, List, Row, Text, TextButton } from '@kit';
import { cardChipCompoundPickOnItemPrefab } from '@/units/chips/compound/cardChipCompoundPickOnItemPrefab';
import { cardChipCompoundPickOnPrefab } from '@/units/chips/compound/cardChipCompoundPickOnPrefab';

/**
 * Both the cell size and the grid pitch: six columns make 684, and a height of 350 shows just over
 * three rows.
 */
const CELL = 114;

/**
 * The outline and the check mark sit under `_selected`, so toggling that one node shows or hides
 * both.
 */
const chip = (
  <node name="cardChipCompoundPickOnItemPrefab" width={CELL} height={CELL} is={cardChipCompoundPickOnItemPrefab}>
    <ChipIcon />
    <node name="_selected" width={CELL} height={CELL}>
      <Frame look="select" tint={color.accent} width={CELL - 4} height={CELL - 4} />
      <Image path="kit/iconCheck" tint={color.good} width={30} height={30} x={34} y={34} />
    </node>
  </node>
);

export default (
  <Dialog title="chip_choose" width={760} height={540} is={cardChipCompoundPickOnPrefab}>
    <List name="_items" width={CELL * 6} height={350} space={CELL} columns={6} y={10} cell={chip} />
    <Text name="_labEmpty" lan="1_cardChipCompound_10021" size={font.head} tint={color.soft} width={600} />
    <Row gap={40} y={-216}>
      <TextButton name="_btnCancel" lan="3_common1" />
      <TextButton name="_btnSure" lan="3_common2" kind="main" />
    </Row>
  </Dialog>
);

/*
 * Lays out the dialog for choosing a skill in a lucky recast: a list of skill rows above cancel
 * and confirm buttons. Each row has its own script, and the dialog's script works with the list as
 * a whole.
 */
import { ChipSkill, color, Dialog, Frame, font, Image, List, Row, Text, TextButton } from '@kit';
import { cardChipLuckyRecaseItem } from '@/units/chips/recast/cardChipLuckyRecaseItem';
import { cardChipLuckyRecasePrefab } from '@/units/chips/recast/cardChipLuckyRecasePrefab';

/**
 * The height is the list's pitch, and the row frame is 8 less, so neighbouring rows have a gap
 * between them.
 */
const ROW = { width: 640, height: 104 };

/**
 * `_chosen` starts inactive, so a new row shows no check mark until its node is activated.
 */
const skill = (
  <Frame
    name="cardChipLuckyRecaseItem"
    look="row"
    width={ROW.width}
    height={ROW.height - 8}
    is={cardChipLuckyRecaseItem}
  >
    <ChipSkill width={76} height={76} x={-268} />
    <Text name="_labName" lan="" size={font.body} bold align="left" x={-218} y={24} width={420} />
    <Text name="_labDesc" lan="" size={font.small} align="left" x={-218} y={-14} width={450} height={46} />
    <Image name="_chosen" path="kit/iconCheck" tint={color.good} width={36} height={36} x={282} active={false} />
  </Frame>
);

/**
 * `height` has to follow the spread of `ROW` to override it: four rows of 104 make the list 416
 * high.
 */
export default (
  <Dialog title="chip_luckyRecast" width={720} height={600} is={cardChipLuckyRecasePrefab}>
    <List name="_items" {...ROW} height={ROW.height * 4} space={ROW.height} y={16} cell={skill} />
    <Row gap={40} y={-246}>
      <TextButton name="_btnCancel" lan="3_common1" />
      <TextButton name="_btnSure" lan="3_common2" kind="main" />
    </Row>
  </Dialog>
);

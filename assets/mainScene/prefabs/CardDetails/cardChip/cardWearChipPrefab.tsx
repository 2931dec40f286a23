/*
 * Lays out the dialog for choosing which chip to wear. Each row of the list shows a chip with its
 * attributes, two skills, a power comparison and a button to wear it. The attributes are a list
 * inside the row, so three scripts work at three levels: dialog, chip row and attribute line.
 */
import { AttrLine, ChipSkill, color, Dialog, Frame, font, Image, ItemIcon, List, Text, TextButton } from '@kit';
import { Reminder } from '@/player/Reminder';
import { cardChipDetailsListItem } from '@/units/chips/cardChipDetailsListItem';
import { cardWearChipListItem } from '@/units/chips/worn/cardWearChipListItem';
import { cardWearChipPrefab } from '@/units/chips/worn/cardWearChipPrefab';

const WIDTH = 840;

/**
 * Each line is 27 high, the pitch of `_attrs`, so four of them fill its height of 108.
 */
const attribute = (
  <node name="cardChipDetailsListItem" width={230} height={27} is={cardChipDetailsListItem}>
    <AttrLine name="_attrLine" width={230} height={26} />
  </node>
);

/**
 * The up and down arrows share one spot and are meant to be shown one at a time. Skill names count
 * from 1 here, not from 0 as in the recast dialogs.
 */
const chip = (
  <node name="cardWearChipListItem" width={WIDTH} height={126} is={cardWearChipListItem}>
    <Frame look="row" width={WIDTH - 10} height={118} />
    <ItemIcon size={88} x={-360} y={10} />
    <Text name="_labName" lan="" size={font.small} width={140} x={-360} y={-46} />
    <List name="_attrs" width={230} height={108} space={27} x={-164} cell={attribute} />
    <ChipSkill icon="_icon1" rare="_rare1" x={10} />
    <ChipSkill icon="_icon2" rare="_rare2" x={108} />
    <node name="_compare" x={220}>
      <Image name="_imgUp" path="kit/iconNext" tint={color.good} width={24} height={24} x={-34} />
      <Image name="_imgDown" path="kit/iconDown" tint={color.bad} width={24} height={24} x={-34} />
      <Text name="_labPower" size={font.body} bold align="left" x={-16} width={80} />
    </node>
    <TextButton name="_btnWear" is={Reminder} lan="chip_wear" kind="main" width={120} height={50} x={344} />
  </node>
);

/**
 * A height of 470 shows three full rows of 126 and part of a fourth.
 */
export default (
  <Dialog title="chip_choose" width={900} height={580} is={cardWearChipPrefab}>
    <List name="_items" width={WIDTH} height={470} space={126} y={-30} cell={chip} />
    <Text name="_labEmpty" lan="chip_none" size={font.head} tint={color.soft} />
  </Dialog>
);

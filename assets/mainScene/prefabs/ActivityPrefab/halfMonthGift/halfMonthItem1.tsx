/*
 * Draws the card of a day whose rewards are options in a horizontal list. `option` is the template
 * for a reward, and the card around it carries the day label, a tip and the cover shared with the
 * other kind of day card. Both kinds take their height from `DAY_HEIGHT`.
 */
import { color, Frame, font, Image, ItemIcon, List, Text } from '@kit';
import { halfMonthItem1 } from '@/economy/gifts/halfMonth/halfMonthItem1';
import { halfMonthItem3 } from '@/economy/gifts/halfMonth/halfMonthItem3';
import { DAY_HEIGHT, DayCover } from './parts';

const WIDTH = 280;

const option = (
  <node name="halfMonthItem3" width={80} height={80} is={halfMonthItem3}>
    <ItemIcon size={76} />
    <Image name="_dark" path="kit/white" tint={{ ...color.deep, a: 175 }} width={72} height={72} />
    <Image name="_red" path="kit/dot" width={20} height={20} x={32} y={32} />
  </node>
);

/**
 * The list is 280 - 24 = 256 wide, so three options at a spacing of 84 (252) fit without
 * scrolling.
 */
export default (
  <Frame look="row" width={WIDTH} height={DAY_HEIGHT} is={halfMonthItem1}>
    <Text name="_day" lan="" size={font.small} bold align="left" x={-126} y={62} width={90} />
    <Frame name="_titleBg" look="plate" border={8} tint={color.line} width={100} height={24} x={50} y={62} />
    <Text name="_tip" lan="" size={font.tiny} x={50} y={62} width={150} />
    <DayCover width={WIDTH} />
    <List
      name="_items"
      horizontal
      width={WIDTH - 24}
      height={84}
      y={-4}
      space={84}
      settings={{ center: true }}
      cell={option}
    />
  </Frame>
);

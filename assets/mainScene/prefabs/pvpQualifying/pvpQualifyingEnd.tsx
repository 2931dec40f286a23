/*
 * Lays out the result dialog for pvpQualifyingEnd to fill. Each caption ends 16 units before its
 * value starts, as with -70 and -54 or 150 and 166, so longer numbers grow away from the caption.
 */
import { color, Dialog, font, ItemList, Text } from '@kit';
import { pvpQualifyingEnd } from '@/modes/qualifying/pvpQualifyingEnd';

export default (
  <Dialog width={700} height={420} is={pvpQualifyingEnd}>
    <Text name="_labTitle" lan="" size={font.head} bold y={160} width={560} />
    <Text lan="5_pvpQualifying10" size={font.small} tint={color.soft} align="right" x={-70} y={90} />
    <Text name="_rank" size={font.head} bold tint={color.gold} align="left" x={-54} y={90} />
    <Text lan="qualifying_gained" size={font.small} tint={color.soft} align="right" x={150} y={90} />
    <Text name="_add" size={font.head} bold tint={color.good} align="left" x={166} y={90} />
    <ItemList name="_scrollview" columns={5} lines={2} y={-50} />
  </Dialog>
);

/*
 * Lays out a small popup with a list of options that can be ticked, over a backdrop that covers
 * the screen. It starts inactive and is placed as a child inside dispatchPrefab, which must switch
 * it on to show it.
 */
import { Backdrop, color, Fill, Frame, font, Image, List, Text } from '@kit';
import { dispatchGetTaskItemPrefab } from '@/economy/dispatch/dispatchGetTaskItemPrefab';
import { dispatchGetTaskPrefab } from '@/economy/dispatch/dispatchGetTaskPrefab';
import { BlockInput } from '@/engine';

/**
 * The tick lies outside the _toggle frame but on the same spot as its box, at x -180, so it can be
 * hidden while the box stays.
 */
const Item = () => (
  <node name="dispatchGetTaskItemPrefab" width={420} height={48} is={dispatchGetTaskItemPrefab}>
    <Frame name="_toggle" look="row" width={420} height={46}>
      <Image path="kit/box" width={30} height={30} x={-180} />
    </Frame>
    <Image name="_checkmark" path="kit/iconCheck" width={24} height={24} x={-180} />
    <Text name="_label" lan="" align="left" x={-150} width={330} />
  </node>
);

/**
 * Backdrop and window each block input: the first keeps touches from the screen behind, the second
 * keeps touches on the window from reaching the backdrop. Rows are 48 high and 56 apart, so five
 * fit into 280.
 */
export default (
  <node name="_dispatchGetTaskPrefab" width={1280} height={720} active={false} is={dispatchGetTaskPrefab}>
    <Fill />
    <Backdrop name="_bg">
      <BlockInput />
    </Backdrop>
    <Frame look="window" width={500} height={400}>
      <BlockInput />
      <Text lan="dispatch_autoFrom" size={font.head} bold tint={color.gold} y={150} width={440} />
      <List name="_scrollview" width={430} height={280} space={56} y={-24} cell={<Item />} />
    </Frame>
  </node>
);

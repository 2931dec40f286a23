/*
 * Shows all pieces of a draw side by side over a backdrop that blocks input, with one button to
 * close; collectDrawList runs it.
 */
import { Backdrop, color, Fill, font, ItemIcon, List, Rich, Text, TextButton } from '@kit';
import { collectDrawItem } from '@/economy/draws/collections/collectDrawItem';
import { collectDrawList } from '@/economy/draws/collections/collectDrawList';
import { BlockInput } from '@/engine';

/**
 * The tip has its anchor at the top, so longer text grows down and away from the name.
 */
const cell = (
  <node name="collectDrawItem" width={190} height={220} is={collectDrawItem}>
    <ItemIcon size={120} y={40} />
    <Text name="_labName" lan="" bold y={-42} width={190} />
    <Rich name="_labTip" size={font.small} tint={color.soft} anchorY={1} y={-60} width={190} />
  </node>
);

/**
 * At 210 a cell, five take 1050 of the 1100 width.
 */
export default (
  <node width={1280} height={720} is={collectDrawList}>
    <Fill />
    <Backdrop>
      <BlockInput />
    </Backdrop>
    <Text lan="collect_drawn" size={36} bold tint={color.gold} outline={color.deep} y={230} width={700} />
    <List
      name="_list"
      horizontal
      width={1100}
      height={230}
      y={10}
      space={210}
      settings={{ center: true }}
      cell={cell}
    />
    <TextButton name="_btnOk" lan="3_common2" kind="main" width={240} height={62} y={-210} />
  </node>
);

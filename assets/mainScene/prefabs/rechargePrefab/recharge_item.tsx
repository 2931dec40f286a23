/*
 * Draws one side tab of the recharge hub, with a normal and a selected look stacked in the same
 * place and a reminder on top.
 */
import { color, Frame, font, TAB_WIDTH, Text } from '@kit';
import { recharge_item } from '@/economy/recharge/recharge_item';
import { Button, part } from '@/engine';
import { Reminder } from '@/player/Reminder';

/**
 * Shared by the root and _on, so that the selected background covers the whole tab.
 */
const size = { width: TAB_WIDTH, height: 62 };

/**
 * Both labels sit at the centre, so showing them together would print one over the other.
 */
export default (
  <node name="recharge_item" {...size} is={recharge_item}>
    {part(Button)}
    <Frame name="_on" look="tabSide" border={[6, 0, 0, 0]} {...size} />
    <Text name="_labOn" lan="" size={font.body} bold width={TAB_WIDTH - 40} />
    <Text name="_labName" lan="" size={font.body} tint={color.soft} width={TAB_WIDTH - 40} />
    <node name="_red" width={TAB_WIDTH - 16} height={54} is={Reminder} />
  </node>
);

/*
 * Draws a text tab in two layers of equal size: a plain row that serves as the button, and a
 * tinted plate with a side picture over it.
 */
import { Frame, font, TAB_WIDTH, Text } from '@kit';
import { limitTimeAllExchangeItem } from '@/activities/general/exchange/limitTimeAllExchangeItem';
import { hex, picture, Sprite } from '@/engine';
import { Reminder } from '@/player/Reminder';

const SIZE = { width: TAB_WIDTH, height: 66 };

/**
 * `Reminder` sits on the same node as the tab's own component. The title is 36 narrower than the
 * tab, leaving 18 at either side.
 */
export default (
  <node name="limitTimeAllExchangeItem" {...SIZE} is={[limitTimeAllExchangeItem, Reminder]}>
    <Frame name="_btn" look="row" {...SIZE} />
    <Frame name="_img" look="plate" border={8} tint={hex('#2c6f86')} {...SIZE}>
      <node {...SIZE}>
        <Sprite spriteFrame={picture('kit/tabSide')} type="sliced" border={[6, 0, 0, 0]} />
      </node>
    </Frame>
    <Text name="_title" lan="" size={font.body} bold width={TAB_WIDTH - 36} />
  </node>
);

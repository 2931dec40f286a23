/*
 * Lays out one side tab of the activity hub, with a row frame, a sliced picture over it and a
 * title; two scripts share its root node.
 */
import { color, Frame, font, TAB_WIDTH, Text } from '@kit';
import { picture, Sprite } from '@/engine';
import { Reminder } from '@/player/Reminder';
import { wonderfulActivitiesItem } from '@/timed/wonderfulActivitiesItem';

/**
 * At 66 high, the tab leaves a gap of 8 in the hub's pitch of 74.
 */
const SIZE = { width: TAB_WIDTH, height: 66 };

export default (
  <node name="wonderfulActivitiesItem" {...SIZE} is={[wonderfulActivitiesItem, Reminder]}>
    <Frame name="_btn" look="row" {...SIZE} />
    <node name="_img" {...SIZE}>
      <Sprite spriteFrame={picture('kit/tabSide')} type="sliced" border={[6, 0, 0, 0]} />
    </node>
    <Text name="_title" lan="" size={font.body} bold tint={color.text} width={TAB_WIDTH - 36} />
  </node>
);

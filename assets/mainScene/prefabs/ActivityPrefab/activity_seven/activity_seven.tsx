/*
 * Supplies the day tab and the reward row for the seven day page; `SevenPage` does the layout.
 */
import { ClaimRow, Frame, font, Image, Text } from '@kit';
import { activity_seven } from '@/activities/general/sevenTasks/activity_seven';
import { activity_seven_item } from '@/activities/general/sevenTasks/activity_seven_item';
import { activity_seven_reward_item } from '@/activities/general/sevenTasks/activity_seven_reward_item';
import { hex } from '@/engine';
import { Reminder } from '@/player/Reminder';
import { DAY_TAB, SevenPage } from './sevenPage';

/**
 * The tab's states are layers of the same `DAY_TAB` size, drawn in order: the base plate, the
 * lock, then two frames that cover what is beneath them. `_day` follows so that its words stay
 * readable over each state, and the reminder comes last to lie on top.
 */
const tab = (
  <node name="activity_seven_item" {...DAY_TAB} is={activity_seven_item}>
    <Frame name="_btn" look="plate" border={8} tint={hex('#22364a')} {...DAY_TAB} />
    <node name="_btn_selec1" {...DAY_TAB}>
      <Image path="kit/iconLock" width={20} height={20} x={-40} />
    </node>
    <Frame name="_btn_selec2" look="buttonPlain" border={16} {...DAY_TAB} />
    <Frame name="_btn_selec3" look="plate" border={8} tint={hex('#1f7f95')} {...DAY_TAB} />
    <Text name="_day" lan="" size={font.small} bold width={90} />
    <node name="_rootReminder" {...DAY_TAB} is={Reminder} />
  </node>
);

/**
 * These props name the row's nodes, which its class must find under the same names.
 */
const row = (
  <ClaimRow
    name="activity_seven_reward_item"
    text="_text"
    received="_img_receive"
    ahead="_labNotComplete"
    go="_btnJump"
    is={activity_seven_reward_item}
  />
);

export default <SevenPage tab={tab} row={row} is={activity_seven} />;

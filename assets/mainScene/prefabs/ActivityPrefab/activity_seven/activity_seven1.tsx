/*
 * Builds the seven-day task page by handing SevenPage two templates, a day tab and a task row.
 * SevenPage repeats the tab in its _days list and the row in its _tasks list, while the classes
 * given through is supply the behaviour.
 */
import { ClaimRow, Frame, font, Image, Text } from '@kit';
import { activity_seven_item1 } from '@/activities/general/sevenTasks/activity_seven_item1';
import { activity_seven_reward_item1 } from '@/activities/general/sevenTasks/activity_seven_reward_item1';
import { activity_seven1 } from '@/activities/general/sevenTasks/activity_seven1';
import { picture, Sprite } from '@/engine';
import { Reminder } from '@/player/Reminder';
import { DAY_TAB, SevenPage } from './sevenPage';

/**
 * The plain, selected and locked looks lie over each other at the one DAY_TAB size, so SevenPage's
 * spacing of 128 + 7 = 135 holds for each.
 */
const tab = (
  <node name="activity_seven_item1" {...DAY_TAB} is={activity_seven_item1}>
    <Frame name="_btn" look="row" {...DAY_TAB} />
    <Frame name="_btn_selec1" look="buttonPlain" border={16} {...DAY_TAB} />
    <node name="_btn_selec2" {...DAY_TAB}>
      <Sprite spriteFrame={picture('kit/tab')} type="sliced" border={[0, 0, 0, 4]} />
    </node>
    <Text name="_day" lan="" size={font.small} bold width={100} />
    <node name="_mask" {...DAY_TAB}>
      <Image path="kit/iconLock" width={18} height={18} x={-46} />
    </node>
    <node name="_rootReminder" {...DAY_TAB} is={Reminder} />
  </node>
);

/**
 * The row has no bar and shows two counts instead, which meet in the middle: _num ends at x = -2
 * and _allNum starts at 0.
 */
const row = (
  <ClaimRow
    name="activity_seven_reward_item1"
    hasBar={false}
    received="_img_receive"
    ahead="_labNotComplete"
    go="_btnJump"
    is={activity_seven_reward_item1}
  >
    <Frame name="done" look="row" width={96} height={28} x={-404} y={-32}>
      <Text name="_num" size={font.small} bold align="right" x={-2} width={44} />
      <Text name="_allNum" size={font.small} bold align="left" x={0} width={44} />
    </Frame>
  </ClaimRow>
);

export default <SevenPage tab={tab} row={row} is={activity_seven1} />;

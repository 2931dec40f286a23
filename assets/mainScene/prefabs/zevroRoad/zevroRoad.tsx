/*
 * Builds the road screen from the pieces of its neighbouring files: the level label and task list
 * on the left, the goal with its rewards on the right. The row size comes from the task file, so
 * list and row agree on it. The strip along the bottom is only a sized holder here.
 */
import { Bar, color, Frame, font, HomeButton, ItemIcon, ItemNum, List, Screen, Text, TextButton } from '@kit';
import { type Piece, Sprite, Widget } from '@/engine';
import { Reminder } from '@/player/Reminder';
import { zevroRoad } from '@/tasks/road/zevroRoad';
import LevelLabel from './zevroRoadLev';
import FloatingReward from './zevroRoadReward';
import TaskRow, { ROW } from './zevroRoadTask';

const bar: Piece = (
  <>
    <ItemNum name="_itemNumGold" x={300} y={-36} />
    <ItemNum name="_itemNumDiamond" x={470} y={-36} />
    <HomeButton />
  </>
);

/**
 * The floating reward comes after the big icon and before the caption frame, so it draws over the
 * first and under the second. The claim button and the two state texts all sit at y -226, and
 * nothing here hides them, so the one that fits has to be picked at run time.
 */
const Goal = (): Piece => (
  <node name="goal" width={420} height={480} x={400} y={34}>
    <node name="_rewardIcon" width={300} height={300} y={84}>
      <Sprite />
    </node>
    {FloatingReward}
    <Frame name="_rewardBg1" look="toast" border={[90, 0, 90, 0]} width={400} height={56} y={-32}>
      <Text name="_labMoreDesc" lan="" size={font.small} tint={color.gold} width={330} />
    </Frame>
    <Bar name="_progressBar" width={300} height={14} x={-30} y={-82} />
    <Text name="_labProgress" size={font.body} bold tint={color.accent} align="left" x={134} y={-82} width={70} />
    <Frame name="_rewardsBg" look="row" width={400} height={96} y={-146}>
      <List
        name="_rewards"
        horizontal
        width={350}
        height={84}
        space={88}
        settings={{ center: true }}
        cell={<ItemIcon name="itemIconPrefab" size={80} />}
      />
    </Frame>
    <TextButton
      name="_btnReceiveLev"
      lan="zevroRoad_claim"
      kind="main"
      width={240}
      height={52}
      y={-226}
      is={Reminder}
    />
    <Text name="_taskGet" lan="activity_claimed" tint={color.good} y={-226} />
    <Text name="_tasking" lan="zevroRoad_open" tint={color.soft} y={-226} />
  </node>
);

/**
 * Rows of 94 plus 8 make a pitch of 102, so exactly four fit in 408. The list ends at x 164 and
 * the goal starts at 190.
 */
export default (
  <Screen title="zevroRoad_title" bar={bar} is={zevroRoad}>
    {LevelLabel}
    <List name="_scrollview" width={ROW.width} height={408} space={ROW.height + 8} x={-226} y={18} cell={TaskRow} />
    <Goal />
    <node name="_bottomLayer" width={1280} height={130} y={-295}>
      <Widget left={0} right={0} />
    </node>
  </Screen>
);

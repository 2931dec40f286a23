/*
 * Builds the main dispatch screen: level, tasks and points along the top, a list of dispatches in
 * two columns, and the controls for automatic dispatch and refreshing at the foot. The rows are
 * the template from dispatchItem, spaced by its exported size. The popup from
 * dispatchGetTaskPrefab is put in as the last child, so it is drawn over everything before it.
 */
import { color, Frame, font, HomeButton, Image, ItemNum, List, Screen, Tag, Text, TextButton } from '@kit';
import { dispatchPrefab } from '@/economy/dispatch/dispatchPrefab';
import { Sprite } from '@/engine';
import { Reminder } from '@/player/Reminder';
import dispatchGetTaskPrefab from './dispatchGetTaskPrefab';
import dispatchItem, { ROW } from './dispatchItem';

/**
 * Both refresh buttons use this and the same x of 490, so the free one and the paid one take turns
 * on one spot and only one may be active.
 */
const bottom = { height: 56, y: -316 };

/**
 * The currency display is placed by hand to the left of the home button.
 */
const bar = (
  <>
    <ItemNum x={480} y={-36} />
    <HomeButton />
  </>
);

/**
 * Two rows of 596 take 1192 of the list's width of 1212, so a wider ROW soon needs a wider list.
 * The step between rows is 116 + 8 = 124. The Reminder component sits directly on the button for
 * the tasks, so that button is the node it works on.
 */
export default (
  <Screen title="dispatch_title" bar={bar} is={dispatchPrefab}>
    <Frame width={1240} height={560} y={-6} />
    <Text name="_labLevel" lan="" size={font.head} bold align="left" x={-600} y={248} width={220} />
    <TextButton
      name="_btnLevel"
      is={Reminder}
      lan="dispatch_tasks"
      size={font.small}
      width={130}
      height={40}
      x={-320}
      y={248}
    />
    <Tag name="_imgPrivilege" lan="dispatch_privilege" tint={color.gold} width={120} height={26} x={-170} y={248} />
    <Tag name="_imgExclusive" lan="dispatch_exclusive" tint={color.accent} width={120} height={26} x={-40} y={248} />
    <Text lan="dispatch_points" size={font.small} tint={color.soft} align="right" x={430} y={248} width={200} />
    <node name="_imgPoint" width={40} height={40} x={460} y={248}>
      <Sprite />
    </node>
    <Text name="_labPoint" bold align="left" x={490} y={248} width={120} />
    <List name="_scrollview" width={1212} height={476} space={ROW.height + 8} columns={2} y={-24} cell={dispatchItem} />
    <Text name="_labEmpty" lan="dispatch_empty" size={font.head} tint={color.soft} active={false} />
    <Frame name="_btn_auto" look="field" width={260} height={50} x={-480} y={-316}>
      <Image path="kit/box" width={32} height={32} x={-104} />
      <Image name="_checkmark" path="kit/iconCheck" width={26} height={26} x={-104} />
      <Text lan="dispatch_auto" size={font.small} align="left" x={-78} width={190} />
    </Frame>
    <TextButton name="_btn_freeRefresh" lan="dispatch_freeRefresh" kind="main" width={240} {...bottom} x={490} />
    <TextButton name="_btn_refresh" width={240} {...bottom} x={490}>
      <Text lan="dispatch_refresh" bold x={-46} width={120} />
      <node name="_freshMoneySp" width={36} height={36} x={42}>
        <Sprite />
      </node>
      <Text name="_freshMoney" bold align="left" x={64} width={50} />
    </TextButton>
    {dispatchGetTaskPrefab}
  </Screen>
);

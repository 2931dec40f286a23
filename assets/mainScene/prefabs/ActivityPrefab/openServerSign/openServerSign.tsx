/*
 * Lays out the sign-in activity with a large showcase on the left and the day cards on the right.
 * The showcase stacks a hero picture under a translucent plate of texts, and the page component
 * covers both halves. Each day is a DayCard with its own component.
 */
import { ActivityPage, color, DayCard, DayCards, Frame, font, IconButton, Text } from '@kit';
import { openServerSign } from '@/activities/open_server/sign/openServerSign';
import { openServerSignItem } from '@/activities/open_server/sign/openServerSignItem';
import { Sprite } from '@/engine';

/**
 * Shared by the four plate texts so that they line up. The plate is 316 wide, so its left edge is
 * at -158 and the texts start 12 inside it.
 */
const left = { align: 'left', x: -146, width: 220 } as const;

export default (
  <ActivityPage title="activity_openServerSign" text="openServerSign_text" time="_time" is={openServerSign}>
    <node name="_showcase" width={400} height={460} x={-310}>
      <node name="_hero" width={400} height={460} y={20}>
        <Sprite />
      </node>
      <Frame look="plate" border={8} tint={{ ...color.deep, a: 215 }} width={316} height={124} x={-12} y={-178}>
        <Text name="_labDayTitle" lan="" size={font.small} bold tint={color.gold} {...left} y={42} />
        <Text name="_labName" lan="" size={font.head} bold {...left} y={12} />
        <Text name="_labNickname" lan="" size={font.small} tint={color.soft} {...left} y={-16} />
        <Text name="_labStar" lan="" size={font.small} tint={color.accent} {...left} y={-42} />
        <IconButton name="_btnLook" icon="iconHelp" width={48} height={48} x={122} />
      </Frame>
    </node>
    <DayCards x={156} cell={<DayCard name="openServerSignItem" is={openServerSignItem} />} />
  </ActivityPage>
);

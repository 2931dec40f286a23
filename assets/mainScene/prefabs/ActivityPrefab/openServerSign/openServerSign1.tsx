/*
 * Lays out the sign-in days as a dialog with one horizontal strip. The dialog carries two
 * components, openServerSign1 and unfolding, and each day cell wraps a kit DayCard in its own
 * backgrounds.
 */
import { color, DAY_CARD, DayCard, Dialog, Frame, font, Image, List, Text, unfolding } from '@kit';
import { openServerSign1 } from '@/activities/open_server/sign/openServerSign1';
import { openServerSignItem1 } from '@/activities/open_server/sign/openServerSignItem';

const DAYS = 7;
/**
 * Card width plus a gap of 10. The list is SPACE * DAYS wide, so all seven days fit without
 * scrolling.
 */
const SPACE = DAY_CARD.width + 10;

/**
 * Sibling order is drawing order: the gold background covers the plain one of the same size, and
 * the card comes last to stay on top.
 */
const cell = (
  <node name="openServerSignItem1" {...DAY_CARD} is={openServerSignItem1}>
    <Frame name="_itemBg" look="row" {...DAY_CARD} />
    <Frame name="_itemBg2" look="row" tint={color.gold} {...DAY_CARD}>
      <Image path="kit/glow" tint={{ ...color.gold, a: 120 }} width={170} height={150} y={16} />
    </Frame>
    <DayCard name="card" />
  </node>
);

export default (
  <Dialog title="activity_openServerSign" width={1160} height={400} is={[openServerSign1, unfolding]}>
    <Text lan="openServerSign_text" size={font.small} tint={color.soft} y={112} width={900} />
    <List name="_days" horizontal width={SPACE * DAYS} height={DAY_CARD.height} y={-40} space={SPACE} cell={cell} />
  </Dialog>
);

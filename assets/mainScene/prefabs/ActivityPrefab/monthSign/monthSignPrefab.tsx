/*
 * Draws a sign-in calendar as a grid of seven columns. `cell` is a day with its item, tick and
 * extra tag, and the grid's size is computed from the day's size and the gap.
 */
import { ActivityPage, Claimed, color, Frame, font, Image, ItemIcon, List, Tag, Text } from '@kit';
import { monthSignItem } from '@/activities/general/monthSign/monthSignItem';
import { monthSignPrefab } from '@/activities/general/monthSign/monthSignPrefab';

const DAY = { width: 128, height: 94 };
const GAP = 8;
const COLUMNS = 7;

/**
 * `_select` is 4 larger than the day, so 2 show on each side. The red dot is its child and
 * disappears with it.
 */
const cell = (
  <Frame name="monthSignItem" look="row" {...DAY} is={monthSignItem}>
    <Frame name="_select" look="select" tint={color.accent} width={DAY.width + 4} height={DAY.height + 4}>
      <Image name="red" path="kit/dot" width={20} height={20} x={56} y={40} />
    </Frame>
    <ItemIcon size={64} y={10} />
    <Claimed name="_gou" scaleX={0.64} scaleY={0.64} y={10} />
    <Text name="_labDay" lan="" size={font.tiny} tint={color.soft} y={-35} width={110} />
    <Tag name="_extra" lan="monthSign_extra" tint={color.gold} width={76} height={22} y={-12} />
  </Frame>
);

/**
 * The list measures 136 * 7 = 952 by 102 * 5 = 510: five lines, enough for 35 days.
 */
export default (
  <ActivityPage title="monthSign_title" text="monthSign_text" time="_labTips" is={monthSignPrefab}>
    <List
      name="_scrollview"
      width={(DAY.width + GAP) * COLUMNS}
      height={(DAY.height + GAP) * 5}
      space={DAY.height + GAP}
      columns={COLUMNS}
      cell={cell}
    />
  </ActivityPage>
);

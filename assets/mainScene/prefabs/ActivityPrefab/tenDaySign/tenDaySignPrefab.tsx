/*
 * Lays out a sign page of day cards in five columns, with a task strip below them. The page,
 * through tenDaySignPrefab, and the day card, through tenDaySignItemPrefab, carry separate
 * components. The strip is as wide as the list, so a change to the card width or gap needs the
 * strip's 940 changed too.
 */
import { ActivityPage, Claimed, color, Frame, font, ItemIcon, List, Text, TextButton } from '@kit';
import { tenDaySignItemPrefab } from '@/activities/festival/panels/tenDaySign/tenDaySignItemPrefab';
import { tenDaySignPrefab } from '@/activities/festival/panels/tenDaySign/tenDaySignPrefab';

const DAY = { width: 176, height: 180 };
/**
 * Goes into both directions of the grid: five columns of 176 + 12 make the list 940 wide, and rows
 * repeat every 180 + 12 = 192. Two rows need 372, which fits the height of 378.
 */
const GAP = 12;

const day = (
  <Frame name="tenDaySignItemPrefab" look="row" {...DAY} is={tenDaySignItemPrefab}>
    <Text name="_day" lan="" size={font.small} bold tint={color.accent} y={70} width={150} />
    <ItemIcon size={82} y={12} />
    <Claimed name="_mask" scaleX={0.84} scaleY={0.84} y={12} />
    <TextButton name="_getBtn" lan="activity_claim" kind="main" size={font.small} width={124} height={40} y={-62} />
  </Frame>
);

export default (
  <ActivityPage title="tenDaySign_title" text="tenDaySign_text" time="_timeCoutdown" is={tenDaySignPrefab}>
    <List
      name="_scrollview"
      width={(DAY.width + GAP) * 5}
      height={378}
      y={66}
      space={DAY.height + GAP}
      columns={5}
      cell={day}
    />
    <Frame name="_task" look="row" width={940} height={104} y={-190}>
      <Text lan="tenDaySign_task" size={font.body} bold align="left" x={-446} y={20} width={460} />
      <Text name="_active" lan="" size={font.small} tint={color.gold} align="left" x={-446} y={-18} width={300} />
      <ItemIcon size={82} x={160} />
      <Claimed name="_gou" scaleX={0.84} scaleY={0.84} x={160} />
      <TextButton name="_goBtn" lan="activity_go" size={font.small} width={120} height={48} x={276} />
      <TextButton
        name="_getRewardBrn"
        lan="activity_claim"
        kind="main"
        size={font.small}
        width={120}
        height={48}
        x={400}
      />
    </Frame>
  </ActivityPage>
);

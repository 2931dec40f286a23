import { ActivityPage, CLAIM_ROW, color, Frame, font, List, Text, TextButton, TickedItem } from '@kit';
import type { Parts, Piece } from '@/engine';

export const DAY_TAB = { width: 128, height: 50 } as const;

interface SevenPageProps {
  is: Parts;
  /** The tab of a day, and the row of a task. */
  tab: Piece;
  row: Piece;
}

/** The days across the page, what the chosen one brings in all, and its tasks. */
export const SevenPage = ({ is, tab, row }: SevenPageProps): Piece => (
  <ActivityPage title="activitySeven_title" text="activitySeven_text" time="_timeCoutdown" is={is}>
    <List
      name="_days"
      horizontal
      width={940}
      height={DAY_TAB.height + 18}
      y={228}
      space={DAY_TAB.width + 7}
      cell={tab}
    />
    <Frame name="sum" look="plate" border={8} tint={{ ...color.deep, a: 160 }} width={940} height={82} y={154}>
      <Text name="_labDay" lan="" size={font.body} bold tint={color.gold} align="left" x={-452} width={350} />
      <List name="_rewards" horizontal width={384} height={74} x={108} space={78} cell={<TickedItem size={70} />} />
      <TextButton name="_btnDay" lan="activity_claim" kind="main" size={font.small} width={136} height={50} x={386} />
    </Frame>
    <List name="_tasks" width={940} height={364} y={-76} space={CLAIM_ROW.space} cell={row} />
  </ActivityPage>
);

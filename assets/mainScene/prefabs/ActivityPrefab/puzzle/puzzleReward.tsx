/*
 * Lays out the puzzle's task dialog: one tab for each possible picture above a list of claim rows.
 * The tab count comes from the same constant as on the activity page.
 */
import { CLAIM_ROW, ClaimRow, Dialog, List, Row, Tab } from '@kit';
import { part, ToggleGroup } from '@/engine';
import { MOST_PICTURES, puzzleReward, puzzleRewardItem } from '@/modes/challenge/jigsaw/puzzleReward';
import { Reminder } from '@/player/Reminder';

const task = <ClaimRow name="puzzleRewardItem" ahead="_ahead" hasBar={false} is={puzzleRewardItem} />;

export default (
  <Dialog title="puzzle_tasks" width={1010} height={620} is={puzzleReward}>
    <Row gap={12} y={210}>
      <ToggleGroup />
      {Array.from({ length: MOST_PICTURES }, (_, i) => (
        <Tab name={`_tab${i}`} lan="" width={170} height={48}>
          {part(Reminder)}
        </Tab>
      ))}
    </Row>
    <List name="_scrollview" width={CLAIM_ROW.width} height={450} space={CLAIM_ROW.space} y={-56} cell={task} />
  </Dialog>
);

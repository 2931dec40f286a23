/*
 * A dialog around one scrolling list of common chapter rewards, whose row width and step come from
 * the cell's own ROW.
 */
import { Dialog, List } from '@kit';
import { chapterCommonRewardPrefab } from '@/mainline/screens/chapterCommonRewardPrefab';
import cell, { ROW } from './chapterCommonRewardPrefabItem';

/**
 * Rows are 110 high and step by 118, which leaves 8 between them.
 */
export default (
  <Dialog title="chapter_reward_common" width={760} height={580} is={chapterCommonRewardPrefab}>
    <List name="_scrollView" width={ROW.width} height={464} y={-30} space={ROW.height + 8} cell={cell} />
  </Dialog>
);

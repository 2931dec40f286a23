/*
 * Pairs the shared tab column with a list of claim rows in a wide dialog.
 */
import { CLAIM_ROW, ClaimRow, Dialog, List } from '@kit';
import { farSailListItemPrefab, farSailTimesPrefab } from '@/activities/far_sail/farSailTimesPrefab';
import { SailTabs } from './farSailTabPrefab';

const cell = <ClaimRow name="farSailListItemPrefab" ahead="_ahead" is={farSailListItemPrefab} />;

/**
 * The tabs end at x -388, and the list is centred at 112 to clear them.
 */
export default (
  <Dialog title="farSail_times" width={1220} height={620} is={farSailTimesPrefab}>
    <SailTabs height={500} x={-488} />
    <List name="_scrollview" width={CLAIM_ROW.width} height={500} x={112} y={-34} space={CLAIM_ROW.space} cell={cell} />
  </Dialog>
);

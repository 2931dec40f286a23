/*
 * Dialog with one line of five gifts and, below it, a claim button or the words that they were
 * claimed.
 */
import { color, Dialog, ItemList, Text, TextButton } from '@kit';
import { abountyRewardPrefab } from '@/activities/capsules/abountyRewardPrefab';

/**
 * `_btnReceive` and `_received` share y -130, so they would overlap if both were shown.
 */
export default (
  <Dialog title="abounty_daily" width={640} height={400} is={abountyRewardPrefab}>
    <ItemList name="_scrollview" columns={5} lines={1} size={96} y={20} />
    <TextButton name="_btnReceive" lan="activity_claim" kind="main" width={220} y={-130} />
    <Text name="_received" lan="activity_claimed" tint={color.good} y={-130} width={220} />
  </Dialog>
);

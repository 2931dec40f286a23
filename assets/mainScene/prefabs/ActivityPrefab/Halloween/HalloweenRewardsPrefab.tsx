/*
 * Shows the prizes of the capsule pool in six columns across 680, about 113 for each.
 */
import { Dialog, List, PrizeCell } from '@kit';
import { HalloweenRewardsPrefab } from '@/activities/capsules/capsuleShops';

export default (
  <Dialog title="capsules_pool" width={760} height={560} is={HalloweenRewardsPrefab}>
    <List name="_scrollview" width={680} height={440} columns={6} space={132} y={-30} cell={<PrizeCell />} />
  </Dialog>
);

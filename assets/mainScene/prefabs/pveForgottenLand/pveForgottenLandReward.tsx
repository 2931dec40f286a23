/*
 * Shows the rewards of a chapter as one line of items above their claim state.
 */
import { ClaimState, Dialog, ItemList } from '@kit';
import { pveForgottenLandReward } from '@/modes/pve/forgotten_land/pveForgottenLandReward';

export default (
  <Dialog title="rift_chapterReward" width={640} height={380} is={pveForgottenLandReward}>
    <ItemList columns={5} lines={1} y={20} />
    <ClaimState y={-120} />
  </Dialog>
);

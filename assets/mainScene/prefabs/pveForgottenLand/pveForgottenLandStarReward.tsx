/*
 * Lists the star reward bands of the forgotten land, each with title, progress, up to three items
 * in view and its claim state.
 */
import { ClaimState, color, Dialog, Frame, font, ItemList, List, Text } from '@kit';
import {
  pveForgottenLandStarReward,
  pveForgottenLandStarRewardItem,
} from '@/modes/pve/forgotten_land/pveForgottenLandStarReward';

const ROW = { width: 760, height: 112 } as const;
const left = -ROW.width / 2;

/**
 * `-left` is the right edge, so the claim state sits at 380 - 110 = 270.
 */
const Band = (
  <Frame name="pveForgottenLandStarRewardItem" look="row" {...ROW} is={pveForgottenLandStarRewardItem}>
    <Text name="_labTitle" lan="" bold align="left" x={left + 24} y={16} width={190} />
    <Text name="_labProgress" size={font.small} tint={color.gold} align="left" x={left + 24} y={-18} width={190} />
    <ItemList columns={3} lines={1} size={84} x={-10} />
    <ClaimState x={-left - 110} />
  </Frame>
);

export default (
  <Dialog title="rift_starReward" width={840} height={500} is={pveForgottenLandStarReward}>
    <List name="_bands" width={ROW.width} height={372} space={ROW.height + 10} y={-28} cell={Band} />
  </Dialog>
);

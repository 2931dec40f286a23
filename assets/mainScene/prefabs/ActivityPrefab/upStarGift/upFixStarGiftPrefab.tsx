/*
 * Builds the star page from its own step and reward components, and adds a star label as a child.
 */
import { color, font, Text } from '@kit';
import { upFixStarGiftItem, upFixStarGiftReward } from '@/economy/gifts/starUp/upFixStarGiftItem';
import { upFixStarGiftPrefab } from '@/economy/gifts/starUp/upFixStarGiftPrefab';
import { StarPage, StarStep } from './starGifts';

const step = (
  <StarStep
    name="upFixStarGiftItem"
    reward={upFixStarGiftReward}
    rewardName="upFixStarGiftReward"
    is={upFixStarGiftItem}
  />
);

/**
 * The label at y 222 lies just inside the unit frame, whose top edge is at 244.
 */
export default (
  <StarPage step={step} is={upFixStarGiftPrefab}>
    <Text name="_labStar" lan="8_upStarGift_10" size={font.small} tint={color.gold} x={-330} y={222} width={270} />
  </StarPage>
);

/*
 * Builds the star page with its default prompt; upStarGiftItem goes on the step and
 * upStarGiftItem2 on each reward in it.
 */
import { upStarGiftItem } from '@/economy/gifts/starUp/upStarGiftItem';
import { upStarGiftItem2 } from '@/economy/gifts/starUp/upStarGiftItem2';
import { upStarGiftPrefab } from '@/economy/gifts/starUp/upStarGiftPrefab';
import { StarPage, StarStep } from './starGifts';

const step = (
  <StarStep name="upStarGiftItem" reward={upStarGiftItem2} rewardName="upStarGiftItem2" is={upStarGiftItem} />
);

export default <StarPage step={step} is={upStarGiftPrefab} />;

/*
 * Reuses the star page of the neighbouring folder with components of its own, upStarGift2Item for
 * the step and upStarGift2Item2 for the rewards.
 */
import { upStarGift2Item } from '@/economy/gifts/starUp/upStarGift2Item';
import { upStarGift2Item2 } from '@/economy/gifts/starUp/upStarGift2Item2';
import { upStarGift2Prefab } from '@/economy/gifts/starUp/upStarGift2Prefab';
import { StarPage, StarStep } from '../upStarGift/starGifts';

const step = (
  <StarStep name="upStarGift2Item" reward={upStarGift2Item2} rewardName="upStarGift2Item2" is={upStarGift2Item} />
);

export default <StarPage step={step} is={upStarGift2Prefab} />;

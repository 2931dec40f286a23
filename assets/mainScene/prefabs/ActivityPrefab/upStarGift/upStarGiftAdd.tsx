/*
 * Puts upStarGiftAdd on the shared unit dialog and upStarGiftAddItem on its cells.
 */
import { upStarGiftAdd } from '@/economy/gifts/starUp/upStarGiftAdd';
import { upStarGiftAddItem } from '@/economy/gifts/starUp/upStarGiftAddItem';
import { UnitDialog } from './starGifts';

export default <UnitDialog cell="upStarGiftAddItem" is={[upStarGiftAdd, upStarGiftAddItem]} />;

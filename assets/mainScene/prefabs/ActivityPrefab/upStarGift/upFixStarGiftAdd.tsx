/*
 * Puts upFixStarGiftAdd on the shared unit dialog and upFixStarGiftAddItem on its cells.
 */
import { upFixStarGiftAdd } from '@/economy/gifts/starUp/upFixStarGiftAdd';
import { upFixStarGiftAddItem } from '@/economy/gifts/starUp/upFixStarGiftAddItem';
import { UnitDialog } from './starGifts';

export default <UnitDialog cell="upFixStarGiftAddItem" is={[upFixStarGiftAdd, upFixStarGiftAddItem]} />;

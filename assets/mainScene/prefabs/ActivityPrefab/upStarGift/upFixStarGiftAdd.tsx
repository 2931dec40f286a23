import { upFixStarGiftAdd } from '@/economy/gifts/upFixStarGiftAdd';
import { upFixStarGiftAddItem } from '@/economy/gifts/upFixStarGiftAddItem';
import { UnitDialog } from './starGifts';

export default <UnitDialog cell="upFixStarGiftAddItem" is={[upFixStarGiftAdd, upFixStarGiftAddItem]} />;

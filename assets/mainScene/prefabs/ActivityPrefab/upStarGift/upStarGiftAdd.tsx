import { upStarGiftAdd } from '@/economy/gifts/upStarGiftAdd';
import { upStarGiftAddItem } from '@/economy/gifts/upStarGiftAddItem';
import { UnitDialog } from './starGifts';

export default <UnitDialog cell="upStarGiftAddItem" is={[upStarGiftAdd, upStarGiftAddItem]} />;

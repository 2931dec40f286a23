/*
 * Uses the shared gift dialog with its icon and cost enabled.
 */
import { GiftDialog } from '@kit';
import { limitTimeGiftBuy } from '@/activities/general/limitTimeGift/limitTimeGiftBuy';

export default <GiftDialog hasIcon hasCost is={limitTimeGiftBuy} />;

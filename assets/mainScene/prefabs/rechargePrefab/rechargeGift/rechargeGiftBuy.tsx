/*
 * Builds the buy dialog from the shared GiftDialog, with both icon and cost switched on.
 */
import { GiftDialog } from '@kit';
import { rechargeGiftBuy } from '@/economy/recharge/rechargeGiftBuy';

export default <GiftDialog hasIcon hasCost is={rechargeGiftBuy} />;

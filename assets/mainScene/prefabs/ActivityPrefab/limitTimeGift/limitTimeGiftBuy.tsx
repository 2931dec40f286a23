import { GiftDialog } from '@kit';
import { limitTimeGiftBuy } from '@/activities/general/limitTimeGiftBuy';

export default <GiftDialog hasIcon hasCost is={limitTimeGiftBuy} />;

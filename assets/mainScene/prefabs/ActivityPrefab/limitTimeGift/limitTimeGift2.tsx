/*
 * Pairs another page component with the same card that `limitTimeGift` uses.
 */
import { GiftsPage } from '@kit';
import { limitTimeGift2 } from '@/activities/general/limitTimeGift/limitTimeGift2';
import { limitTimeGiftItem } from '@/activities/general/limitTimeGift/limitTimeGiftItem';

export default <GiftsPage card={limitTimeGiftItem} is={limitTimeGift2} />;

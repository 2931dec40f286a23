/*
 * Puts the gift page together with its default columns and card width.
 */
import { GiftsPage } from '@kit';
import { limitTimeGift } from '@/activities/general/limitTimeGift/limitTimeGift';
import { limitTimeGiftItem } from '@/activities/general/limitTimeGift/limitTimeGiftItem';

export default <GiftsPage card={limitTimeGiftItem} is={limitTimeGift} />;

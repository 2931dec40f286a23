/*
 * A standard gift page that shares its card component with `limitTimeGift`.
 */
import { GiftsPage } from '@kit';
import { limitTimeGiftConfig1 } from '@/activities/general/limitTimeGift/limitTimeGiftConfig1';
import { limitTimeGiftItem } from '@/activities/general/limitTimeGift/limitTimeGiftItem';

export default <GiftsPage card={limitTimeGiftItem} is={limitTimeGiftConfig1} />;

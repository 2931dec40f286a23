/*
 * A gift page with its own card component, in three columns of 306 each.
 */
import { GiftsPage } from '@kit';
import { limitTimeGift1 } from '@/activities/general/limitTimeGift/limitTimeGift1';
import { limitTimeGiftItem1 } from '@/activities/general/limitTimeGift/limitTimeGiftItem1';

export default <GiftsPage card={limitTimeGiftItem1} columns={3} width={306} is={limitTimeGift1} />;

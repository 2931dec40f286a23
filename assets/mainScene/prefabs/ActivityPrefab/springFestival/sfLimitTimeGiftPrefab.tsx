/*
 * Builds the gifts page, with sfLimitTimeGiftPrefab on the page and sfLimitTimeGiftItemPrefab on
 * its cards.
 */
import { GiftsPage } from '@kit';
import {
  sfLimitTimeGiftItemPrefab,
  sfLimitTimeGiftPrefab,
} from '@/activities/festival/panels/gifts/sfLimitTimeGiftPrefab';

export default <GiftsPage card={sfLimitTimeGiftItemPrefab} is={sfLimitTimeGiftPrefab} />;

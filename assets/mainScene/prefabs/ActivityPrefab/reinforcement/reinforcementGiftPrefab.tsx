/*
 * Fills the kit's gifts page with this activity's title and text keys, its card component and the
 * component for the page itself.
 */
import { GiftsPage } from '@kit';
import { reinforcementGiftItemPrefab } from '@/activities/general/reinforcement/reinforcementGiftItemPrefab';
import { reinforcementGiftPrefab } from '@/activities/general/reinforcement/reinforcementGiftPrefab';

export default (
  <GiftsPage
    title="reinforcement_gift"
    text="reinforcement_giftText"
    card={reinforcementGiftItemPrefab}
    is={reinforcementGiftPrefab}
  />
);

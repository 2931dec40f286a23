/*
 * Leaves the layout to the kit's gift dialog and supplies just the component class.
 */
import { GiftDialog } from '@kit';
import { reinforcementGiftBuyPrefab } from '@/activities/general/reinforcement/reinforcementGiftBuyPrefab';

export default <GiftDialog is={reinforcementGiftBuyPrefab} />;

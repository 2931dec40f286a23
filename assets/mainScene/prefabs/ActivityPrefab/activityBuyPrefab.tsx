/*
 * Binds the kit's shared count purchase dialog to the general `activityBuyPrefab`.
 */
import { CountPurchase } from '@kit';
import { activityBuyPrefab } from '@/activities/general/activityBuyPrefab';

export default <CountPurchase is={activityBuyPrefab} />;

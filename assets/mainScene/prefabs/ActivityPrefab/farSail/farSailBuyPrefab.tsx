/*
 * Binds the shared count purchase dialog to its far sail component.
 */
import { CountPurchase } from '@kit';
import { farSailBuyPrefab } from '@/activities/general/packs/farSailBuyPrefab';

export default <CountPurchase is={farSailBuyPrefab} />;

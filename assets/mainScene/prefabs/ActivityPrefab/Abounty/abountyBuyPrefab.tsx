/*
 * Binds the kit's shared count purchase dialog to the capsule activity's `abountyBuyPrefab`.
 */
import { CountPurchase } from '@kit';
import { abountyBuyPrefab } from '@/activities/capsules/abountyBuyPrefab';

export default <CountPurchase is={abountyBuyPrefab} />;

import { GiftDialog } from '@kit';
import { reinforcementGiftBuyPrefab } from '@/activities/general/reinforcementGiftBuyPrefab';

export default <GiftDialog is={reinforcementGiftBuyPrefab} />;

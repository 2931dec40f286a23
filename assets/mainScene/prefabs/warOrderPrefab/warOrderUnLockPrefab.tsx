/*
 * Attaches `warOrderUnLockPrefab` to the kit's `PassSale`, which supplies the whole layout.
 */
import { PassSale } from '@kit';
import { warOrderUnLockPrefab } from '@/economy/battle_pass/warOrderUnLockPrefab';

export default <PassSale is={warOrderUnLockPrefab} />;

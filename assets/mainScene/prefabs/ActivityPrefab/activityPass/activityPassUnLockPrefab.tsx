/*
 * Binds the kit's pass sale dialog to the activity pass's unlock class.
 */
import { PassSale } from '@kit';
import { activityPassUnLockPrefab } from '@/economy/battle_pass/activityPassUnLockPrefab';

export default <PassSale is={activityPassUnLockPrefab} />;

/*
 * Reuses the kit's AmountPicker layout with newWorldBuyPrefab as its component.
 */
import { AmountPicker } from '@kit';
import { newWorldBuyPrefab } from '@/mainline/newWorld/newWorldBuyPrefab';

export default <AmountPicker title="recovery_count" is={newWorldBuyPrefab} />;

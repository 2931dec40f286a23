/*
 * Binds the fortress damage component to the shared BossTierBar layout.
 */
import { BossTierBar } from '@kit';
import { pveMFHurtsPrefab } from '@/modes/pve/mobile_fortress/pveMFHurts';

export default <BossTierBar is={pveMFHurtsPrefab} />;

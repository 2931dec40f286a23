/*
 * Binds the shared upgrade dialog to this mode's component.
 */
import { ArenaUpgradeDialog } from '@kit';
import { pvpPeakUpgrade } from '@/modes/arena/ArenaUpgrade';

export default <ArenaUpgradeDialog is={pvpPeakUpgrade} />;

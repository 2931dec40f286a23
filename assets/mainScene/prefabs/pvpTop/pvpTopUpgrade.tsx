/*
 * Binds the shared upgrade dialog of the arena to pvpTopUpgrade.
 */
import { ArenaUpgradeDialog } from '@kit';
import { pvpTopUpgrade } from '@/modes/arena/ArenaUpgrade';

export default <ArenaUpgradeDialog is={pvpTopUpgrade} />;

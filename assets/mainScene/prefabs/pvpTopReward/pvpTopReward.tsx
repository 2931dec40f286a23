/*
 * Binds the shared reward dialog of the arena to pvpTopReward.
 */
import { ArenaRewardDialog } from '@kit';
import { pvpTopReward } from '@/modes/arena/ArenaReward';

export default <ArenaRewardDialog is={pvpTopReward} />;

/*
 * Binds the shared reward dialog to this mode's component.
 */
import { ArenaRewardDialog } from '@kit';
import { pvpPeakReward } from '@/modes/arena/ArenaReward';

export default <ArenaRewardDialog is={pvpPeakReward} />;

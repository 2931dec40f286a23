/*
 * Binds the shared DanValue piece to this mode's rank component.
 */
import { DanValue } from '@kit';
import { pvpPeakRankValue } from '@/modes/arena/ArenaRankValue';

export default <DanValue name="pvpPeakRankValue" is={pvpPeakRankValue} />;

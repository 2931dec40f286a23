/*
 * Binds the dan value of the kit to its script and name.
 */
import { DanValue } from '@kit';
import { pvpTopRankValue } from '@/modes/arena/ArenaRankValue';

export default <DanValue name="pvpTopRankValue" is={pvpTopRankValue} />;

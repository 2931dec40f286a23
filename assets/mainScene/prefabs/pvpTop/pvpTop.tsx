/*
 * Binds the arena pages of the kit to pvpTop.
 */
import { ArenaPages } from '@kit';
import { pvpTop } from '@/modes/arena/ArenaScreen';

export default <ArenaPages title="13_pvp_5" is={pvpTop} />;

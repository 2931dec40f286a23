/*
 * Binds the shared match page of the arena to pvpTopMatch.
 */
import { ArenaMatchPage } from '@kit';
import { pvpTopMatch } from '@/modes/arena/ArenaMatch';

export default <ArenaMatchPage is={pvpTopMatch} />;

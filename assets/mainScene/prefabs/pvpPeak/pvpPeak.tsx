/*
 * Uses the shared arena pages under this mode's title.
 */
import { ArenaPages } from '@kit';
import { pvpPeak } from '@/modes/arena/ArenaScreen';

export default <ArenaPages title="5_pvpPeak31" is={pvpPeak} />;

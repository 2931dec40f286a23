/*
 * Hands the duel's area component and row to the shared `ArenaAreasDialog`.
 */
import { ArenaAreasDialog } from '@kit';
import { pvpDuelArea, pvpDuelAreaItem } from '@/modes/duel/pvpDuelSchedule';

export default <ArenaAreasDialog is={pvpDuelArea} row={pvpDuelAreaItem} item="pvpDuelAreaItem" />;

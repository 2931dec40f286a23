/*
 * Gives the shared area dialog its row name and both scripts.
 */
import { ArenaAreasDialog } from '@kit';
import { pvpTopArea, pvpTopAreaItem } from '@/modes/arena/ArenaAreas';

export default <ArenaAreasDialog item="pvpTopAreaItem" row={pvpTopAreaItem} is={pvpTopArea} />;

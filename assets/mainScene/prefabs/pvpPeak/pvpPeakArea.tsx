/*
 * Joins the shared area dialog to this mode's row component.
 */
import { ArenaAreasDialog } from '@kit';
import { pvpPeakArea, pvpPeakAreaItem } from '@/modes/arena/ArenaAreas';

export default <ArenaAreasDialog item="pvpPeakAreaItem" row={pvpPeakAreaItem} is={pvpPeakArea} />;

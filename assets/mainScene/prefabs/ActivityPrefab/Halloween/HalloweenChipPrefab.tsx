/*
 * Binds the kit's chip set page to the Halloween class from `christmasSetPrefab`.
 */
import { ChipSetPage } from '@kit';
import { HalloweenChipPrefab } from '@/activities/festival/panels/chipSet/christmasSetPrefab';

export default <ChipSetPage title="chipSet_title" is={HalloweenChipPrefab} />;

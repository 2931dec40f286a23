/*
 * Builds a chip set page whose component comes from the christmasSetPrefab module.
 */
import { ChipSetPage } from '@kit';
import { soChristmasSetPrefab } from '@/activities/festival/panels/chipSet/christmasSetPrefab';

export default <ChipSetPage title="chipSet_title" is={soChristmasSetPrefab} />;

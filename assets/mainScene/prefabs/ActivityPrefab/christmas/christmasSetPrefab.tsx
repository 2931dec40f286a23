/*
 * Binds the shared chip set page to the christmas component.
 */
import { ChipSetPage } from '@kit';
import { christmasSetPrefab } from '@/activities/festival/panels/chipSet/christmasSetPrefab';

export default <ChipSetPage title="chipSet_title" is={christmasSetPrefab} />;

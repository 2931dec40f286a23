/*
 * Binds the shared custom packs page to `newYearsSetPrefab`.
 */
import { CustomPacksPage } from '@kit';
import { newYearsSetPrefab } from '@/activities/festival/panels/customPacks/newYearsSetPrefab';

export default <CustomPacksPage title="customPack_title" is={newYearsSetPrefab} />;

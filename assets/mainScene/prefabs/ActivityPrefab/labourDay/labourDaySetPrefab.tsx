/*
 * Reuses the custom packs page; its component lives in the New Year's module.
 */
import { CustomPacksPage } from '@kit';
import { labourDaySetPrefab } from '@/activities/festival/panels/customPacks/newYearsSetPrefab';

export default <CustomPacksPage title="customPack_title" is={labourDaySetPrefab} />;

/*
 * Configures the shared festival screen with its title, tab and page component.
 */
import { FestivalScreen } from '@kit';
import { labourDayPrefab, labourDayTabItemPrefab } from '@/activities/festival/hubs/labourDayPrefab';

export default <FestivalScreen title="city_labourDay" tab={labourDayTabItemPrefab} is={labourDayPrefab} />;

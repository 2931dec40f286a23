/*
 * Festival hub for the national day, from the kit's screen with its own tab class.
 */
import { FestivalScreen } from '@kit';
import { NationalDayPrefab, NationalDayTabItemPrefab } from '@/activities/festival/hubs/NationalDayPrefab';

export default <FestivalScreen title="city_nationalDay" tab={NationalDayTabItemPrefab} is={NationalDayPrefab} />;

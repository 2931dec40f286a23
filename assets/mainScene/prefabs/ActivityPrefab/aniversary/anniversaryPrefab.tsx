/*
 * Fills the shared FestivalScreen with the anniversary title, tab class and screen class.
 */
import { FestivalScreen } from '@kit';
import { anniversaryPrefab, anniversaryTabItemPrefab } from '@/activities/festival/hubs/anniversaryPrefab';

export default <FestivalScreen title="city_anniversary" tab={anniversaryTabItemPrefab} is={anniversaryPrefab} />;

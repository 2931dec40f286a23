/*
 * Fills the shared FestivalScreen with the Christmas title, tab class and screen class.
 */
import { FestivalScreen } from '@kit';
import { christmasPrefab, christmasTabItemPrefab } from '@/activities/festival/hubs/christmasPrefab';

export default <FestivalScreen title="city_christmas" tab={christmasTabItemPrefab} is={christmasPrefab} />;

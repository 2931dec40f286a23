/*
 * Festival hub built from the kit's screen, given its tab and screen classes.
 */
import { FestivalScreen } from '@kit';
import { BlackFivePrefab, BlackFiveTabItemPrefab } from '@/activities/festival/hubs/BlackFivePrefab';

export default <FestivalScreen title="city_blackFive" tab={BlackFiveTabItemPrefab} is={BlackFivePrefab} />;

/*
 * Builds the spring festival screen, with one component for the screen and another for its tabs.
 */
import { FestivalScreen } from '@kit';
import { springFestivalItemPrefab, springFestivalPrefab } from '@/activities/festival/hubs/springFestivalPrefab';

export default <FestivalScreen title="city_springFestival" tab={springFestivalItemPrefab} is={springFestivalPrefab} />;

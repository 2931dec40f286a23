/*
 * Builds the summer festival screen, with separate components for the screen and its tabs.
 */
import { FestivalScreen } from '@kit';
import { summerFestivalPrefab, summerFestivalTabItemPrefab } from '@/activities/festival/hubs/summerFestivalPrefab';

export default <FestivalScreen title="city_summer" tab={summerFestivalTabItemPrefab} is={summerFestivalPrefab} />;

/*
 * Builds the New Year festival screen by handing its tab component and main component to
 * FestivalScreen.
 */
import { FestivalScreen } from '@kit';
import { newYearsPrefab, newYearsTabItemPrefab } from '@/activities/festival/hubs/newYearsPrefab';

export default <FestivalScreen title="city_newYears" tab={newYearsTabItemPrefab} is={newYearsPrefab} />;

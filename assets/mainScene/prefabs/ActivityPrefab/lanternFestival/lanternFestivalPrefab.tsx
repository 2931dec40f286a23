/*
 * Configures the festival screen like its siblings, but with the `hasWords` option on.
 */
import { FestivalScreen } from '@kit';
import { lanternFestivalPrefab, lanternFestivalTabItemPrefab } from '@/activities/festival/hubs/lanternFestivalPrefab';

export default (
  <FestivalScreen title="city_lantern" tab={lanternFestivalTabItemPrefab} hasWords is={lanternFestivalPrefab} />
);

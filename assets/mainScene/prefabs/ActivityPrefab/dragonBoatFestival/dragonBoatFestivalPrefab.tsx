/*
 * Builds the dragon boat festival screen from the shared one, giving it a tab component and a
 * screen component.
 */
import { FestivalScreen } from '@kit';
import {
  dragonBoatFestivalPrefab,
  dragonBoatFestivalTabItemPrefab,
} from '@/activities/festival/hubs/dragonBoatFestivalPrefab';

export default (
  <FestivalScreen title="city_dragonBoat" tab={dragonBoatFestivalTabItemPrefab} is={dragonBoatFestivalPrefab} />
);

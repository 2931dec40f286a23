/*
 * Binds the shared week card page to the dragon boat component.
 */
import { WeekCardPage } from '@kit';
import { dragonBoatFestivalGiftPrefab } from '@/activities/festival/panels/weekGift/soOpenWeekGiftPrefab';

export default <WeekCardPage title="weekCard_title" is={dragonBoatFestivalGiftPrefab} />;

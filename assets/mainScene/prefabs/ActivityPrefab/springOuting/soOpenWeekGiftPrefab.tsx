/*
 * Builds a week card page and puts soOpenWeekGiftPrefab on it.
 */
import { WeekCardPage } from '@kit';
import { soOpenWeekGiftPrefab } from '@/activities/festival/panels/weekGift/soOpenWeekGiftPrefab';

export default <WeekCardPage title="weekCard_title" is={soOpenWeekGiftPrefab} />;

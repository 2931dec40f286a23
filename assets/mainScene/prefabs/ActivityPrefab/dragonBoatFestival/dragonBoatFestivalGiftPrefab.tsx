import { WeekCardPage } from '@kit';
import { dragonBoatFestivalGiftPrefab } from '@/activities/festival/panels/weekGift/soOpenWeekGiftPrefab';

export default <WeekCardPage title="weekGift_title" is={dragonBoatFestivalGiftPrefab} />;

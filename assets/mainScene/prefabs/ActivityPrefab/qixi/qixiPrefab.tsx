/*
 * Builds the Qixi festival screen from FestivalScreen, with hasWords switched on.
 */
import { FestivalScreen } from '@kit';
import { qixiPrefab, qixiTabItemPrefab } from '@/activities/festival/hubs/qixiPrefab';

export default <FestivalScreen title="city_qixi" tab={qixiTabItemPrefab} hasWords is={qixiPrefab} />;

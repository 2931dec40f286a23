/*
 * Reuses the hurt tip's layout; its component comes from the task item's module.
 */
import { HurtTip } from '@kit';
import { lanternFestivalRewardPrefab } from '@/activities/festival/panels/tasks/lanternFestivalTaskItemPrefab';

export default <HurtTip name="lanternFestivalRewardPrefab" is={lanternFestivalRewardPrefab} />;

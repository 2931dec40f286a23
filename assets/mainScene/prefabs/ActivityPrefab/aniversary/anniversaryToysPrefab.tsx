/*
 * Titles the kit's capsule page for the anniversary and attaches HalloweenDayPrefab.
 */
import { CapsuleToysPage } from '@kit';
import { HalloweenDayPrefab } from '@/activities/capsules/HalloweenDayPrefab';

export default <CapsuleToysPage title="capsules_anniversary" is={HalloweenDayPrefab} />;

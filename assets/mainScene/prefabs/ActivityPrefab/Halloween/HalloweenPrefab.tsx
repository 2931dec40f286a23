/*
 * Festival hub for Halloween, from the kit's screen with its own tab class.
 */
import { FestivalScreen } from '@kit';
import { HalloweenPrefab, HalloweenTabItemPrefab } from '@/activities/festival/hubs/HalloweenPrefab';

export default <FestivalScreen title="city_halloween" tab={HalloweenTabItemPrefab} is={HalloweenPrefab} />;

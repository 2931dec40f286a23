/*
 * Sets up the kit's wheel page with a single pool.
 */
import { WheelPage } from '@kit';
import { sfActivityTurntablePrefab } from '@/activities/festival/panels/turntable/soActivityTurntablePrefab';

export default <WheelPage title="turntable_spring" pools={1} is={sfActivityTurntablePrefab} />;

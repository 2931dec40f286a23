/*
 * Builds a wheel page for three pools, with soActivityTurntablePrefab as its component.
 */
import { WheelPage } from '@kit';
import { soActivityTurntablePrefab } from '@/activities/festival/panels/turntable/soActivityTurntablePrefab';

export default <WheelPage title="turntable_outing" pools={3} is={soActivityTurntablePrefab} />;

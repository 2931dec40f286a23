/*
 * Fits the shared level-raising window with an artifact at its upper left.
 */
import { Artifact, RaiseLevel } from '@kit';
import { revStudyStrongUpPrefab } from '@/fleet/artifacts/revStudyStrongUpPrefab';

export default (
  <RaiseLevel is={revStudyStrongUpPrefab}>
    <Artifact x={-320} y={130} />
  </RaiseLevel>
);

/*
 * Fits the shared star-raising window with an artifact at its upper left.
 */
import { Artifact, RaiseStar } from '@kit';
import { revStudyUpStarPrefab } from '@/fleet/artifacts/revStudyUpStarPrefab';

export default (
  <RaiseStar is={revStudyUpStarPrefab}>
    <Artifact x={-320} y={130} />
  </RaiseStar>
);

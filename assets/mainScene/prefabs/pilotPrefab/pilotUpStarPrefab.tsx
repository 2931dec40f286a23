import { PilotHead, RaiseStar } from '@kit';
import { pilotUpStarPrefab } from '@/fleet/pilot/pilotUpStarPrefab';

export default (
  <RaiseStar is={pilotUpStarPrefab}>
    <PilotHead x={-320} y={130} />
  </RaiseStar>
);

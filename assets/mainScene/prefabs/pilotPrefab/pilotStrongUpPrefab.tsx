import { PilotHead, RaiseLevel } from '@kit';
import { pilotStrongUpPrefab } from '@/fleet/pilot/pilotStrongUpPrefab';

export default (
  <RaiseLevel is={pilotStrongUpPrefab}>
    <PilotHead x={-320} y={130} />
  </RaiseLevel>
);

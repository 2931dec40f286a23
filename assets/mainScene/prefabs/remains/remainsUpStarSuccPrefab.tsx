/*
 * Builds the result window for a relic that gained a star by filling StagedResult with stars, icon
 * and gains.
 */
import { ItemIcon, MaxStars, RelicGains, StagedResult } from '@kit';
import { remainsUpStarSuccPrefab } from '@/fleet/relic/remainsUpStarSuccPrefab';

export default (
  <StagedResult title="pilot_starred" stars={<MaxStars size={28} />} height={380} is={remainsUpStarSuccPrefab}>
    <ItemIcon size={140} x={-280} y={-10} />
    <RelicGains x={80} y={120} />
  </StagedResult>
);

/*
 * Shows an awakened pilot as a result screen, icon left and gains right.
 */
import { ItemIcon, RelicGains, Result } from '@kit';
import { remainsAwaken } from '@/fleet/relic/remainsAwaken';

export default (
  <Result title="pilot_awakened" height={380} is={remainsAwaken}>
    <ItemIcon size={140} x={-280} />
    <RelicGains x={80} y={160} />
  </Result>
);

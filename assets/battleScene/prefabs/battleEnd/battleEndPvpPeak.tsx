/*
 * Wraps the shared points block in a 560 by 92 node.
 */
import { PointsBlock } from '@kit';
import { battleEndPvpPeak } from '@/battle/ui/results/battleEndPvpPeak';

export default (
  <node width={560} height={92} is={battleEndPvpPeak}>
    <PointsBlock />
  </node>
);

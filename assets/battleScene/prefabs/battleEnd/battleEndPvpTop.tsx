/*
 * Gives `battleEndPvpTop` the shared points block inside a fixed-size node.
 */
import { PointsBlock } from '@kit';
import { battleEndPvpTop } from '@/battle/ui/results/battleEndPvpTop';

export default (
  <node width={560} height={92} is={battleEndPvpTop}>
    <PointsBlock />
  </node>
);

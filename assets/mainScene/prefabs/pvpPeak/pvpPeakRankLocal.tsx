/*
 * Shows the PveFortRank ranking alone, on a plain node without dialog or page around it.
 */
import { pvpPeakRankLocal } from '@/modes/arena/ArenaRank';
import { PveFortRank } from '../rankPrefab/pveFortRank/pveFortRank';

export default (
  <node width={1000} height={640} is={pvpPeakRankLocal}>
    <PveFortRank name="_pveFortRank" />
  </node>
);

/*
 * Hands the shared rank page a PveFortRank as its ranking, set 20 below centre.
 */
import { ArenaRankPage } from '@kit';
import { pvpPeakRank } from '@/modes/arena/ArenaRank';
import { PveFortRank } from '../rankPrefab/pveFortRank/pveFortRank';

export default <ArenaRankPage is={pvpPeakRank} ranking={<PveFortRank name="_pveFortRank" y={-20} />} />;

/*
 * Fills the arena rank page with PveFortRank, named and lowered by 20.
 */
import { ArenaRankPage } from '@kit';
import { pvpTopRank } from '@/modes/arena/ArenaRank';
import { PveFortRank } from '../rankPrefab/pveFortRank/pveFortRank';

export default <ArenaRankPage is={pvpTopRank} ranking={<PveFortRank name="_pveFortRank" y={-20} />} />;

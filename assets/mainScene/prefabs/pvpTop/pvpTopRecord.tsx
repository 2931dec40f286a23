/*
 * Uses the same records dialog as qualifying, but with a points caption and hasOthers set.
 */
import { BattleRecord, RecordsDialog } from '@kit';
import { pvpTopRecord, pvpTopRecordItem } from '@/modes/arena/ArenaRecord';

const Row = <BattleRecord name="pvpTopRecordItem" rank="record_points" is={pvpTopRecordItem} />;

export default <RecordsDialog hasOthers cell={Row} is={pvpTopRecord} />;

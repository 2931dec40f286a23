/*
 * Lists past battles in the shared records dialog, with its hasOthers option on.
 */
import { BattleRecord, RecordsDialog } from '@kit';
import { pvpPeakRecord, pvpPeakRecordItem } from '@/modes/arena/ArenaRecord';

const Row = <BattleRecord name="pvpPeakRecordItem" rank="record_points" is={pvpPeakRecordItem} />;

export default <RecordsDialog hasOthers cell={Row} is={pvpPeakRecord} />;

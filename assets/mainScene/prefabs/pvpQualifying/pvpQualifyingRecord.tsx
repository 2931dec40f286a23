/*
 * Hands the shared records dialog a row with its own script and a rank caption.
 */
import { BattleRecord, RecordsDialog } from '@kit';
import { pvpQualifyingRecord, pvpQualifyingRecordItem } from '@/modes/qualifying/pvpQualifyingRecord';

const Row = <BattleRecord name="pvpQualifyingRecordItem" rank="record_rank" is={pvpQualifyingRecordItem} />;

export default <RecordsDialog cell={Row} is={pvpQualifyingRecord} />;

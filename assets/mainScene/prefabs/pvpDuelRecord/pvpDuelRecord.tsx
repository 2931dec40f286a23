/*
 * Fills the shared `MatchList` with the duel's own components, title and empty text.
 */
import { MatchList } from '@kit';
import { pvpDuelRecord, pvpDuelRecordItem } from '@/modes/duel/pvpDuelRecord';

export default (
  <MatchList
    title="record_title"
    is={pvpDuelRecord}
    item="pvpDuelRecordItem"
    row={pvpDuelRecordItem}
    none="duel_noMatch"
  />
);

/*
 * Fills the shared match list with this mode's title, row component and text for an empty list.
 */
import { MatchList } from '@kit';
import { pvpEliteRecord, pvpEliteRecordItem } from '@/modes/elite/pvpEliteRecord';

export default (
  <MatchList
    title="5_pvpElite9"
    is={pvpEliteRecord}
    item="pvpEliteRecordItem"
    row={pvpEliteRecordItem}
    none="elite_noMatch"
  />
);

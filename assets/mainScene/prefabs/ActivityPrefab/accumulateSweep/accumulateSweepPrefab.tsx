/*
 * Activity page that lists claimable rows, all made from one `ClaimRow` cell.
 */
import { CLAIM_ROW, ClaimRow, ListPage } from '@kit';
import { accumulateSweepItemPrefab } from '@/activities/general/sweep/accumulateSweepItemPrefab';
import { accumulateSweepPrefab } from '@/activities/general/sweep/accumulateSweepPrefab';

/**
 * The props `text`, `ahead` and `go` carry node names, not words, so they must match what the
 * row's class looks for.
 */
const cell = (
  <ClaimRow
    name="accumulateSweepItemPrefab"
    text="_text"
    ahead="_labNotComplete"
    go="_btnJump"
    is={accumulateSweepItemPrefab}
  />
);

export default (
  <ListPage
    title="accumulateSweep_title"
    text="accumulateSweep_text"
    space={CLAIM_ROW.space}
    cell={cell}
    is={accumulateSweepPrefab}
  />
);

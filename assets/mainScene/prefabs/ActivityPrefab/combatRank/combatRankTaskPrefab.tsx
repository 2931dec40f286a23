/*
 * Fills the shared claim dialog with claim rows for rank tasks; `received` and `ahead` give node
 * names to the row.
 */
import { ClaimDialog, ClaimRow } from '@kit';
import { combatRankTaskItemPrefab, combatRankTaskPrefab } from '@/activities/general/combatRank/combatRankTaskPrefab';

const cell = (
  <ClaimRow
    name="combatRankTaskItemPrefab"
    received="_labReceive"
    ahead="_labNotComplete"
    is={combatRankTaskItemPrefab}
  />
);

export default <ClaimDialog title="rank_tasks" cell={cell} is={combatRankTaskPrefab} />;

/*
 * Shows the boss challenge's tasks in the kit's claim dialog, using a ClaimRow whose labels for
 * the received and unfinished states get their node names here.
 */
import { ClaimDialog, ClaimRow } from '@kit';
import { bossChallengeTaskItemPrefab } from '@/activities/general/bossChallenge/bossChallengeTaskItemPrefab';
import { bossChallengeTaskPrefab } from '@/activities/general/bossChallenge/bossChallengeTaskPrefab';

const cell = (
  <ClaimRow
    name="bossChallengeTaskItemPrefab"
    received="_labReceive"
    ahead="_labNotComplete"
    is={bossChallengeTaskItemPrefab}
  />
);

export default <ClaimDialog title="bossChallenge_tasks" cell={cell} is={bossChallengeTaskPrefab} />;

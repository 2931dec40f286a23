import { CLAIM_ROW, ClaimRow, Dialog, List } from '@kit';
import { bossChallengeTaskItemPrefab } from '@/activities/general/bossChallengeTaskItemPrefab';
import { bossChallengeTaskPrefab } from '@/activities/general/bossChallengeTaskPrefab';

const cell = (
  <ClaimRow
    name="bossChallengeTaskItemPrefab"
    received="_labReceive"
    ahead="_labNotComplete"
    is={bossChallengeTaskItemPrefab}
  />
);

export default (
  <Dialog title="bossChallenge_tasks" width={1010} height={600} is={bossChallengeTaskPrefab}>
    <List name="_scrollview" width={CLAIM_ROW.width} height={490} space={CLAIM_ROW.space} y={-30} cell={cell} />
  </Dialog>
);

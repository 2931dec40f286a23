import { Dialog, List, MATCH_ROW, MatchRow } from '@kit';
import { pvpEliteRecord, pvpEliteRecordItem } from '@/modes/elite/pvpEliteRecord';

export default (
  <Dialog title="5_pvpElite9" width={660} height={620} is={pvpEliteRecord}>
    <List
      name="_scrollview"
      width={MATCH_ROW.width}
      height={490}
      y={-34}
      space={MATCH_ROW.space}
      cell={<MatchRow name="pvpEliteRecordItem" is={pvpEliteRecordItem} />}
    />
  </Dialog>
);

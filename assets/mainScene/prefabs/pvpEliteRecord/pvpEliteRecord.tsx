import { Dialog, ELITE_MATCH, EliteMatchRow, List } from '@kit';
import { pvpEliteRecord, pvpEliteRecordItem } from '@/modes/elite/pvpEliteRecord';

export default (
  <Dialog title="5_pvpElite9" width={660} height={620} is={pvpEliteRecord}>
    <List
      name="_scrollview"
      width={ELITE_MATCH.width}
      height={490}
      y={-34}
      space={ELITE_MATCH.space}
      cell={<EliteMatchRow name="pvpEliteRecordItem" is={pvpEliteRecordItem} />}
    />
  </Dialog>
);

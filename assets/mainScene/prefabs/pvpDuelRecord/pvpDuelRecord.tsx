import { Dialog, List, MATCH_ROW, MatchRow } from '@kit';
import { pvpDuelRecord, pvpDuelRecordItem } from '@/modes/duel/pvpDuelRecord';

export default (
  <Dialog title="record_title" width={660} height={620} is={pvpDuelRecord}>
    <List
      name="_scrollview"
      width={MATCH_ROW.width}
      height={490}
      y={-34}
      space={MATCH_ROW.space}
      cell={<MatchRow name="pvpDuelRecordItem" is={pvpDuelRecordItem} />}
    />
  </Dialog>
);

import { font, IconButton, ItemList, QuestionDialog, Rich, Text } from '@kit';
import { rewardReview } from '@/bag/rewardReview';

export default (
  <QuestionDialog is={rewardReview}>
    <node name="head" width={560} height={20}>
      <Text name="_lblTitle" lan="" size={font.title} bold width={440} y={8} />
      <IconButton name="_btnClose" icon="iconClose" x={262} y={8} />
    </node>
    <Rich name="_labTip" width={520} />
    <ItemList />
  </QuestionDialog>
);

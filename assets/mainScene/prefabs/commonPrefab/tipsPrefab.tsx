import { font, QuestionDialog, Rich } from '@kit';
import { tipsPrefab } from '@/ui/tipsPrefab';

export default (
  <QuestionDialog is={tipsPrefab}>
    <Rich name="_labTip" size={font.head} width={520} />
  </QuestionDialog>
);

/*
 * Lays out a question with rich text and, below it, a checkbox for silencing the question.
 */
import { CheckBox, font, QuestionDialog, Rich } from '@kit';
import { asToastPrefab } from '@/player/asToastPrefab';

export default (
  <QuestionDialog is={asToastPrefab}>
    <Rich name="_labTip" size={font.head} width={520} />
    <node name="_silence" width={400} height={40}>
      <CheckBox name="_toggleSilent" lan="asToast_silent" x={-80} />
    </node>
  </QuestionDialog>
);

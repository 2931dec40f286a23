/*
 * Adds two rich texts to the shared question dialog, which decides where they sit.
 */
import { color, font, QuestionDialog, Rich } from '@kit';
import { Confirm } from '@/ui/overlays/Confirm';

export default (
  <QuestionDialog is={Confirm}>
    <Rich name="_labTip" size={font.head} width={520} />
    <Rich name="_labTipCenter" width={520} tint={color.soft} />
  </QuestionDialog>
);

/*
 * Lays out a question dialog that shows a rich text tip and, below it, a cost row with an item
 * picture and its name. The texts and the item come from outside at run time, through setData on
 * the component given as the dialog's is.
 */
import { Frame, font, ItemIcon, QuestionDialog, Rich, Text } from '@kit';
import { tipsPrefab } from '@/bag/tipsPrefab';

export default (
  <QuestionDialog is={tipsPrefab}>
    <Rich name="_labTip" size={font.head} width={520} />
    <Frame name="_cost" look="row" width={320} height={84}>
      <ItemIcon size={68} x={-116} />
      <Text name="_labCostName" size={font.head} bold align="left" width={210} x={-66} />
    </Frame>
  </QuestionDialog>
);

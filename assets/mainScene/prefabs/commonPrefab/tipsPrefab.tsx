import { Frame, font, QuestionDialog, Rich, Text } from '@kit';
import { hex } from '@/engine';
import { tipsPrefab } from '@/ui/tipsPrefab';

/** The colours of items are made for light grounds. */
const plate = hex('#c3d6e2');

export default (
  <QuestionDialog is={tipsPrefab}>
    <Rich name="_labTip" size={font.head} width={520} />
    <node name="_cost" width={300} height={68}>
      <Frame look="white" tint={plate} width={250} height={44} x={25} />
      <node name="_itemIconPrefab" width={68} height={68} x={-116} />
      <Text name="_labCostName" size={font.body} bold align="left" width={204} x={-66} />
    </node>
  </QuestionDialog>
);

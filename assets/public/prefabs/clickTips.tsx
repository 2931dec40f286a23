import { Frame, Image, Rich } from '@kit';
import { Layout } from '@/engine';
import { clickTips } from '@/ui/overlays/clickTips';

export default (
  <node is={clickTips} width={0} height={0}>
    <node name="_nodeClickAnim" width={0} height={0}>
      <Image name="_ring" path="kit/ring" width={72} height={72} />
      <Image name="_hand" path="kit/hand" width={72} height={84} anchorX={0.3} anchorY={0.9} />
    </node>
    <Frame name="_nodeDialogue" look="bubble" border={20} width={300} y={120}>
      <Layout type="vertical" paddingTop={20} paddingBottom={20} />
      <Rich name="_RichText" width={260} />
    </Frame>
  </node>
);

/*
 * Shows a line of rich text on a toast, which is given a height but no width; the Layout pads it
 * by 100 on both sides.
 */
import { Frame, font, Rich } from '@kit';
import { Layout } from '@/engine';
import { TooltipText } from '@/ui/overlays/TooltipText';

export default (
  <node is={TooltipText}>
    <Frame name="_toast" look="toast" border={[90, 0, 90, 0]} height={64}>
      <Layout paddingLeft={100} paddingRight={100} />
      <Rich name="_lab" size={font.head} />
    </Frame>
  </node>
);

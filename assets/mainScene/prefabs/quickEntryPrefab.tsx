/*
 * Spans the screen with a place for the side panel and a handle at the right edge. _node_close
 * covers the whole area and comes before the panel. The panel keeps 64 units from the edge and the
 * 36 wide handle none, which leaves 28 between them.
 */
import { Fill, Frame, Image } from '@kit';
import { Button, part, Widget } from '@/engine';
import { quickEntryPrefab } from '@/guidance/quickEntry/quickEntryPrefab';
import { ButtonScaler } from '@/ui/motion/ButtonScaler';
import { ClearOfNotch } from '@/ui/screens/ClearOfNotch';

export default (
  <node width={1280} height={720} is={quickEntryPrefab}>
    <Fill />
    <node name="_node_close" width={1280} height={720}>
      <Fill />
    </node>
    <node name="_node_jump" width={400} height={560}>
      <Widget right={64} />
      {part(ClearOfNotch)}
    </node>
    <Frame name="_img_mu_right" look="mainScene/img/city/glass" border={18} width={36} height={84} y={-50}>
      {[part(Button), part(ButtonScaler), part(ClearOfNotch)]}
      <Widget right={0} />
      <Image path="kit/iconBack" width={26} height={26} />
      <Image name="_img_red" path="kit/dot" width={22} height={22} x={-12} y={38} />
    </Frame>
  </node>
);

/*
 * Lists attributes in two separate scrolling blocks, one above the other, both with the same row
 * layout.
 */
import { color, Dialog, Frame, font, List, Text } from '@kit';
import { remainsAttributePrefab } from '@/fleet/relic/remainsAttributePrefab';
import { remainsPreviewPrefab } from '@/fleet/relic/remainsPreviewPrefab';

/**
 * Two columns share 800, so rows 390 wide leave room between them, and a step of 42 leaves 6 below
 * each.
 */
const LINE = { width: 390, height: 36 };

/**
 * The name ends at x 60 and the value starts at 72, so longer names have little room to grow.
 */
const Attribute = (
  <Frame name="remainsAttributePrefab" look="row" {...LINE} is={remainsAttributePrefab}>
    <Text name="_carrier_proName" lan="" size={font.small} tint={color.soft} align="left" x={-180} width={240} />
    <Text name="_carrier_proValue" size={font.small} bold align="right" x={182} width={110} />
  </Frame>
);

export default (
  <Dialog title="pilot_overview" width={880} height={600} is={remainsPreviewPrefab}>
    <List name="_scrollview" width={800} height={130} y={150} space={42} columns={2} cell={Attribute} />
    <List name="_scrollview1" width={800} height={330} y={-100} space={42} columns={2} cell={Attribute} />
  </Dialog>
);

/*
 * Shows the easings as a grid of small graphs, four to a row, each drawn by the component on its
 * cell.
 */
import { color, Dialog, Frame, font, List, Text } from '@kit';
import { cfgSkillCameraEventEasing, cfgSkillCameraEventEasing1 } from '@/devtools/camera/cfgSkillCameraEventEasing';
import { Graphics } from '@/engine';

/**
 * The drawing's origin is moved to the lower left of the frame, 21 from its left edge and 10 above
 * its bottom.
 */
const cell = (
  <node name="cfgSkillCameraEventEasing1" width={200} height={200} is={cfgSkillCameraEventEasing1}>
    <Frame name="_bg" look="row" width={192} height={196} />
    <Text name="_lab" size={font.small} y={80} />
    <node name="_Graphics" x={-75} y={-88}>
      <Graphics />
    </node>
  </node>
);

export default (
  <Dialog width={900} height={640} close="_btnHide" is={cfgSkillCameraEventEasing}>
    <Text text="缓动" size={font.head} tint={color.gold} y={282} />
    <List name="_scrollview" width={816} height={520} y={-20} space={208} columns={4} cell={cell} />
  </Dialog>
);

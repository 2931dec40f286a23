/*
 * Lets the player pick from a grid at the left and read the robot's facts at the right, with a
 * cancel and a confirm button below.
 */
import { color, Dialog, Frame, Image, ItemIcon, List, RobotFacts, TextButton } from '@kit';
import { itemIconSelect } from '@/bag/itemIconSelect';
import { buildActivitySelItemPrefab } from '@/economy/draws/activity/buildActivitySelItemPrefab';
import { Button, part } from '@/engine';
import { pibroInfoPreview } from '@/fleet/pibro/pibroInfoPreview';

const CELL = { width: 100, height: 100 };

/**
 * _nodeClick covers the whole 100 by 100 cell, so a press also counts outside the 92 icon. The
 * select frame is 104, 2 past the cell on each side, which the list's spacing of 112 leaves room
 * for.
 */
const choice = (
  <node name="itemIconSelect" {...CELL} is={itemIconSelect}>
    <ItemIcon size={92} />
    <Frame name="_imgSelect" look="select" tint={color.accent} width={104} height={104}>
      <Image path="kit/iconCheck" tint={color.good} width={30} height={30} x={34} y={34} />
    </Frame>
    <node name="_nodeClick" {...CELL}>
      {part(Button)}
    </node>
  </node>
);

/**
 * The preview runs its own class, pibroInfoPreview, apart from the dialog's.
 */
export default (
  <Dialog title="11_activity234" width={1000} height={600} is={buildActivitySelItemPrefab}>
    <List name="_scrollview" width={340} height={400} x={-300} y={10} space={112} columns={3} cell={choice} />
    <node name="_pibroInfoPreview" width={520} height={430} x={204} y={10} is={pibroInfoPreview}>
      <node name="_mask" active={false} />
      <RobotFacts y={130} attributes={132} />
    </node>
    <TextButton name="_cancel" lan="3_common1" width={200} x={-120} y={-248} />
    <TextButton name="_qure" lan="3_common2" kind="main" width={200} x={120} y={-248} />
  </Dialog>
);

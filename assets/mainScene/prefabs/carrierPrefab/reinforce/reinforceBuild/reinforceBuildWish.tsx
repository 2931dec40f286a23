/*
 * Builds the wish dialog, with the current choice on the left, a grid of candidates on the right,
 * and buttons for the privilege and for confirming.
 */
import { color, Dialog, Frame, font, Image, ItemIcon, List, Text, TextButton } from '@kit';
import { itemIconSelect } from '@/bag/itemIconSelect';
import { reinforceBuildWish } from '@/economy/draws/reinforce/reinforceBuildWish';
import { Button, part } from '@/engine';

const CELL = { width: 100, height: 100 };

/**
 * _nodeClick comes last, so its Button lies above the icon and the selection frame and receives
 * the touch. The frame is 104 wide and sticks out 2 beyond the cell on either side; the list's row
 * spacing of 110 still leaves 6 between two frames.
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

export default (
  <Dialog title="reinforce_wish" width={760} height={500} is={reinforceBuildWish}>
    <ItemIcon size={120} x={-250} y={70} />
    <Text name="_labName" lan="" bold x={-250} y={-14} width={220} />
    <Text name="_labAdd" lan="" size={font.small} tint={color.good} x={-250} y={-48} width={220} />
    <List name="_scrollview" width={440} height={260} x={110} y={24} space={110} columns={4} cell={choice} />
    <TextButton name="_btnPrivilege" lan="reinforce_privilege" width={200} x={-120} y={-186} />
    <TextButton name="_btnOk" lan="3_common2" kind="main" width={200} x={120} y={-186} />
  </Dialog>
);

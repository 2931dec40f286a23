/*
 * Task dialog with three tabs above one list, so switching tabs has to refill the same
 * `_scrollview`. Its rows are the `PassTask` cell of the plain task dialog.
 */
import { Dialog, Frame, List, PASS_TASK, Text } from '@kit';
import { warOrderTaskColonizePrefab } from '@/economy/battle_pass/warOrderTaskListPrefab';
import { Button, type Piece, part } from '@/engine';
import { Reminder } from '@/player/Reminder';
import { PassTask } from './warOrderTaskListPrefab';

const TAB = { width: 180, height: 46 };

/**
 * Both page frames have the same child names in each tab, so they must be looked up under that
 * tab's own node and not from the dialog.
 */
const Tab = ({ name, lan, x }: { name: string; lan: string; x: number }): Piece => (
  <node name={name} {...TAB} x={x} y={186}>
    {[part(Button), part(Reminder)]}
    <Frame name="common_page_unsel" look="buttonPlain" {...TAB} />
    <Frame name="common_page_green" look="select" {...TAB} />
    <Text lan={lan} width={160} />
  </node>
);

export default (
  <Dialog title="warOrder_tasks" mask="_bg" width={820} height={600} is={warOrderTaskColonizePrefab}>
    <Tab name="_everyday" lan="warOrder_daily" x={-200} />
    <Tab name="_fiveday" lan="warOrder_fiveDays" x={0} />
    <Tab name="_season" lan="warOrder_season" x={200} />
    <List name="_scrollview" width={PASS_TASK.width} height={430} space={PASS_TASK.space} y={-62} cell={PassTask} />
  </Dialog>
);
